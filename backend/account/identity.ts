/*
 * Stands in for sign-in with a provider and for proving a phone by code. A provider token is
 * exchanged at /identity/sign-in for a token with an identity, which /auth/firebase then accepts.
 * The phone routes end in a token that proves a number. The Proofs object of codes issues and
 * reads all of these.
 */
import { z } from "zod";

import { fullNumber } from "../Accounts";
import { fail, read, text } from "../answers";
import { feature } from "../Backend";
import codes from "./codes";

/** Plays the identity service, and the providers behind it, for apps in a browser. */
export default feature({
  start(backend) {
    const { app, accounts } = backend;
    const proofs = backend.state(codes);

    /** Whom the providers' dialogs offer. */
    app.get("/identity/people", (c) =>
      c.json(accounts.all.map(({ user: { fullname, email } }) => ({ name: fullname, email }))),
    );

    app.post("/identity/provider", async (c) => {
      const { provider, email, name } = await read(c, {
        provider: z.enum(["google", "facebook", "apple"]),
        email: z.email(),
        name: z.string().default(""),
      });
      return c.json({ token: proofs.issue({ account: `${provider}:${email}`, email, name }) });
    });

    app.post("/identity/sign-in", async (c) => {
      const { account, email, name } = proofs.read((await read(c, { token: text })).token);
      if (!account)
        return fail(401, {
          en: "The provider does not know this person.",
          km: "ក្រុមហ៊ុននេះមិនស្គាល់អ្នកទេ។",
        });
      const token = proofs.issue({ identity: account, email });
      return c.json({ token, email, displayName: name });
    });

    app.post("/identity/phone/send", async (c) => {
      const { phone } = await read(c, { phone: text });
      return c.json({ verificationId: proofs.sendCode(fullNumber("", phone)) });
    });

    app.post("/identity/phone/verify", async (c) => {
      const { verificationId, code } = await read(c, { verificationId: text, code: z.string() });
      const phone = proofs.checkCode(verificationId, code);
      // The number is kept without a plus sign, so one is put in front for display while the token
      // holds the bare digits.
      return c.json({ token: proofs.issue({ phone }), phoneNumber: `+${phone}` });
    });
  },
});
