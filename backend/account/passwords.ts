/*
 * Sets a new password in three ways: with a mailed code, with a proven phone number, or with the
 * current password. The mailed way takes two calls, tied together by the mailed map, while the
 * phone way relies on a proof issued through the state of codes. Each compares the two typed
 * passwords before it looks at anything else that was sent.
 */
import { z } from "zod";

import { fullNumber } from "../Accounts";
import { bearer, fail, read, secret, text } from "../answers";
import { feature } from "../Backend";
import { hour } from "../Clock";
import codes from "./codes";

/**
 * The confirmation takes any string, because it has to equal a password that secret has already
 * let through.
 */
const newPassword = { password: secret, password_confirmation: z.string() };

/**
 * Ends the request through fail, so callers carry on without looking at a result.
 */
const checkConfirmation = (password: string, confirmation: string) => {
  if (password !== confirmation)
    fail(422, { en: "The password confirmation does not match.", km: "ពាក្យសម្ងាត់មិនដូចគ្នា។" });
};

export default feature({
  seed: () => ({
    /** When each mailbox was last sent a reset code. */
    mailed: new Map<string, number>(),
  }),

  start(backend, { mailed }) {
    const { api, accounts, clock } = backend;
    const proofs = backend.state(codes);

    api.post("/password/forgot", async (c) => {
      const { loginfield } = await read(c, { loginfield: text });
      const account = accounts.withEmail(loginfield);
      if (!account)
        return fail(422, {
          en: "There is no account with this email.",
          km: "គ្មានគណនីដែលប្រើអ៊ីមែលនេះទេ។",
        });
      // The key is the address on the account and not the one typed, so that the reset looks in
      // the same place. Asking again starts the hour anew.
      mailed.set(account.user.email, clock.now);
      return c.json({});
    });

    api.post("/password/reset", async (c) => {
      const { loginfield, token, password, password_confirmation } = await read(c, {
        loginfield: text,
        token: text,
        ...newPassword,
      });
      checkConfirmation(password, password_confirmation);
      const account = accounts.withEmail(loginfield);
      // Without a mail the time is -Infinity, which counts as run out in the check below. A code
      // mailed at 10:00 works until just before 11:00; at 11:00 sharp the sum equals the clock and
      // it is refused.
      const mailedAt = mailed.get(account?.user.email ?? "") ?? -Infinity;
      if (!account || token !== accounts.code || mailedAt + hour <= clock.now)
        return fail(422, {
          en: "This password reset token is invalid.",
          km: "លេខកូដកំណត់ពាក្យសម្ងាត់ថ្មីមិនត្រឹមត្រូវ។",
        });
      // A code works once: without this entry, a second reset fails like one that was never
      // mailed.
      mailed.delete(account.user.email);
      account.password = password;
      return c.json({});
    });

    api.post("/firebase/password/forgot", async (c) => {
      const { phone, country_code, password, password_confirmation } = await read(c, {
        phone: text,
        country_code: text,
        ...newPassword,
      });
      checkConfirmation(password, password_confirmation);
      const number = fullNumber(country_code, phone);
      // Comes before the lookup, so whether a number has an account is told to those who have
      // proven it.
      proofs.checkPhone(bearer(c), number);
      const account = accounts.withPhone(number);
      if (!account)
        return fail(422, {
          en: "There is no account with this phone number.",
          km: "គ្មានគណនីដែលប្រើលេខទូរសព្ទនេះទេ។",
        });
      account.password = password;
      return c.json({});
    });

    api.post("/customer/update/password", async (c) => {
      const account = backend.account(c);
      const { current_password, new_password, new_password_confirmation } = await read(c, {
        current_password: z.string(),
        new_password: secret,
        new_password_confirmation: z.string(),
      });
      checkConfirmation(new_password, new_password_confirmation);
      if (current_password !== account.password)
        return fail(422, {
          en: "The current password is not correct.",
          km: "ពាក្យសម្ងាត់បច្ចុប្បន្នមិនត្រឹមត្រូវ។",
        });
      account.password = new_password;
      return c.json({});
    });
  },
});
