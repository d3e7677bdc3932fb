/*
 * Serves sign-in for the app: checking a number, registering, logging in by password or provider,
 * renewing and ending sessions, and suspending an account. Registration, login and the provider
 * route each find or make an account and end in signIn, which turns away the suspended and hands
 * out the grant. Proofs of a phone number or an identity are read through the state of codes,
 * which the features that issue them share. The identities map remembers which account a
 * provider's person opened.
 */
import type { Context } from "hono";
import { z } from "zod";

import { type Account, fullNumber } from "../Accounts";
import { bearer, fail, read, secret, text } from "../answers";
import { feature } from "../Backend";
import codes from "./codes";
import { welcomeFriend } from "./referrals";

/**
 * Each field has a default, so a sign-in that tells nothing of its device still goes through.
 */
const device = {
  device_name: z.string().default(""),
  device_uuid: z.string().default(""),
  device_type: z.string().default("android"),
  device_token: z.string().default(""),
};

/** A dialling code or a number, which the app sends as text or as number. */
const digits = z.union([z.string(), z.number()]).transform(String);

/** The same in every language: the app goes by it. */
const phoneExists = "This phone number already exist";

export default feature({
  seed: () => ({
    /** Accounts by what opens them at a provider, as in "google:dara@example.com". */
    identities: new Map<string, Account>(),
  }),

  start(backend, { identities }) {
    const { api, accounts } = backend;
    const proofs = backend.state(codes);

    // The last step of each way in. It reads the request once more, for the device fields alone,
    // so the routes need not list them.
    async function signIn(c: Context, account: Account) {
      if (account.suspended)
        fail(403, { en: "This account has been suspended.", km: "គណនីនេះត្រូវបានផ្អាក។" });
      const grant = accounts.signIn(account, await read(c, device));
      return c.json({ data: account.user, ...grant, pubkey: "pub-local", subkey: "sub-local" });
    }

    // Hono runs handlers in the order of registration, so this must stand before the routes that
    // it guards. Any non-empty value will do: the sign-up pages send "false", which passes because
    // it is a string.
    api.use("/auth/*", async (c, next) => {
      if (!c.req.header("device-emulator")) fail(400, "The device is unknown.");
      await next();
    });

    api.post("/auth/phone/available", async (c) => {
      if (c.req.header("app-attestation") === undefined) fail(400, "The app is unknown.");
      const { phone, country_code, email } = await read(c, {
        phone: digits,
        country_code: digits,
        email: z.string().default(""),
      });
      const number = fullNumber(country_code, phone);
      // The one-time-code service reaches phones in Cambodia only.
      const verifier = number.startsWith("855") ? "phone" : "firebase";
      // Answers directly and not through fail, because the app needs the verifier next to the
      // message.
      if (accounts.withPhone(number)) return c.json({ message: phoneExists, verifier }, 422);
      if (accounts.withEmail(email))
        fail(422, { en: "This email already exist", km: "អ៊ីមែលនេះមានគណនីរួចហើយ" });
      return c.json({ verifier });
    });

    api.post("/auth/register", async (c) => {
      const { phone_number, referral_code, ...person } = await read(c, {
        phone_number: digits,
        referral_code: z.string().nullish(),
        country_code: digits,
        first_name: text,
        last_name: text,
        email: z.string().default(""),
        password: secret,
      });
      const number = fullNumber(person.country_code, phone_number);
      // The proof travels in the Authorization header here, and comes before the lookups, so that
      // nobody registers a number that they have not shown to be theirs.
      proofs.checkPhone(c.req.header("Authorization"), number);
      if (accounts.withPhone(number)) fail(422, phoneExists);
      if (accounts.withEmail(person.email))
        fail(422, { en: "This email already exist", km: "អ៊ីមែលនេះមានគណនីរួចហើយ" });
      const account = accounts.add({ ...person, phone: phone_number }, person.password);
      welcomeFriend(backend, account, referral_code);
      return signIn(c, account);
    });

    api.post("/auth/login", async (c) => {
      const { loginfield, password } = await read(c, { loginfield: text, password: secret });
      // The login may be an email or a number. An email wins; a number is taken as typed, without
      // a separate dialling code.
      const account =
        accounts.withEmail(loginfield) ?? accounts.withPhone(fullNumber("", loginfield));
      // An unknown login gives undefined here and fails the same comparison as a wrong password,
      // so both get one answer.
      if (account?.password !== password)
        return fail(422, {
          en: "The login or the password is not correct.",
          km: "គណនី ឬពាក្យសម្ងាត់មិនត្រឹមត្រូវ។",
        });
      return signIn(c, account);
    });

    api.post("/auth/firebase", async (c) => {
      // The token must carry an identity, as those from /identity/sign-in do. One that proves a
      // phone alone ends in the 422.
      const { identity, email = "" } = proofs.read(bearer(c));
      if (!identity)
        return fail(422, {
          en: "This sign-in has expired. Please try again.",
          km: "ការចូលនេះផុតកំណត់ហើយ។ សូមព្យាយាមម្ដងទៀត។",
        });
      const known = identities.get(identity) ?? accounts.withEmail(email);
      // Known people leave before the fields below are read, so a returning person needs no phone
      // number. A new one gets the 422 for the missing number, and can send the same token again
      // with phone_number and otp_token.
      if (known) return signIn(c, known);

      const { phone_number, country_code, otp_token, ...person } = await read(c, {
        phone_number: digits.optional(),
        country_code: digits.default("855"),
        otp_token: z.string().optional(),
        first_name: z.string().nullish(),
        last_name: z.string().nullish(),
        referral_code: z.string().nullish(),
      });
      if (!phone_number) return fail(422, { en: "Phone number is required", km: "សូមបញ្ចូលលេខទូរសព្ទ" });
      const number = fullNumber(country_code, phone_number);
      proofs.checkPhone(otp_token, number);
      // Somebody who already has an account with this proven number keeps it: the provider is tied
      // to that account, the names sent are ignored, and no host is told of a new friend.
      const member = accounts.withPhone(number);
      const account =
        member ??
        accounts.add({
          first_name: person.first_name ?? "",
          last_name: person.last_name ?? "",
          email,
          phone: phone_number,
          country_code,
        });
      if (!member) welcomeFriend(backend, account, person.referral_code);
      // From now on the first lookup above finds the account, even if its email changes.
      identities.set(identity, account);
      return signIn(c, account);
    });

    api.post("/auth/refresh", (c) =>
      c.json(
        accounts.renew(bearer(c)) ?? fail(401, { en: "Unauthenticated.", km: "សូមចូលគណនីម្ដងទៀត។" }),
      ),
    );

    api.post("/auth/logout", (c) => {
      accounts.signOut(backend.session(c));
      return c.json({});
    });

    api.post("/auth/token/renew", async (c) => {
      const session = backend.session(c);
      session.device_token = (await read(c, { device_token: text })).device_token;
      return c.json({});
    });

    api.post("/purchase/check/phone", async (c) => {
      // Its result is dropped; the call is there to require an account behind the request.
      backend.account(c);
      const { phone, country_code } = await read(c, { phone: digits, country_code: digits });
      const account = accounts.withPhone(fullNumber(country_code, phone));
      if (!account)
        return fail(422, { en: "This phone number does not exist", km: "លេខទូរសព្ទនេះមិនមានទេ" });
      return c.json({ data: { name: account.user.fullname } });
    });

    api.post("/request/suspend", async (c) => {
      const account = backend.account(c);
      const { otp_token } = await read(c, { otp_token: text });
      // Being signed in is not enough to suspend: the number on the account has to be proven as
      // well.
      proofs.checkPhone(otp_token, fullNumber(account.user.country_code, account.user.phone));
      // Both steps are needed. The flag makes signIn refuse from now on, and signOutAll deals with
      // the sessions that are already open.
      account.suspended = true;
      accounts.signOutAll(account);
      return c.json({});
    });
  },
});
