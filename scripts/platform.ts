import { Backend } from "../backend/Backend";
import payments from "../backend/payments/payments";

/** Runs the local platform in real time, and says whom to sign in as. */
async function main() {
  const backend = await Backend.start({ port: Number(process.env.PLATFORM_PORT) });
  backend.clock.run();
  const { accounts, url } = backend;
  const people = accounts.forDemo.map(
    ({ user, password }) =>
      `  ${user.phone_display} or ${user.email}, password ${password}  (${user.fullname})`,
  );
  console.log(`
The local platform runs. Sign in as
${people.join("\n")}
The one-time code is ${accounts.code}, and the payment PIN ${backend.state(payments).pins.get(1)}.
Faults, push messages and more are at ${url}/control/.
`);
}

void main();
