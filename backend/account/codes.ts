/*
 * Sends codes to phones and turns a right code into a signed proof of the number. Its state is the
 * one Proofs object that the other account features reach through backend.state(codes), so what is
 * issued here can be checked there.
 */
import { z } from "zod";

import { fullNumber } from "../Accounts";
import { fail, read, text } from "../answers";
import { feature } from "../Backend";
import { credentials } from "../credentials";
import { Proofs } from "../Proofs";

/** The one-time-code service. */
export default feature({
  seed: ({ clock, accounts }) => new Proofs(clock, accounts.code),

  start({ app }, proofs) {
    app.use("/api/otp/v1/*", async (c, next) => {
      if (c.req.header("Authorization") !== `Bearer ${credentials.voice}`)
        fail(401, "Unauthorized");
      if (!c.req.header("udid")) fail(400, "The device is unknown.");
      await next();
    });

    app.post("/api/otp/v1/send", async (c) => {
      const { phone } = await read(c, { phone: text });
      return c.json({ data: { signed: proofs.sendCode(fullNumber("", phone)) } });
    });

    app.post("/api/otp/v1/verify", async (c) => {
      const { otp, signed } = await read(c, { otp: z.string(), signed: text });
      // checkCode gives back the number that the code was sent to, so the caller cannot name
      // another one at this step.
      return c.json({ data: { signed: proofs.issue({ phone: proofs.checkCode(signed, otp) }) } });
    });
  },
});
