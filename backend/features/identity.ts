/*
 * Turns a provider sign-in or a checked phone code into a token. All the routes share one `codes`
 * state, so the verification id that the send route hands out can be checked by the verify route.
 */
import { z } from "zod";

import { fullNumber } from "../Accounts";
import { read, text } from "../answers";
import { feature } from "../Backend";
import codes from "./codes";

/** Plays the identity service, and the providers behind it, for apps in a browser. */
export default feature({
  seed: () => ({}),

  start(backend) {
    const { app } = backend;
    const proofs = backend.state(codes);

    app.post("/identity/provider", async (c) => {
      const { provider, email } = await read(c, {
        provider: z.enum(["google", "facebook", "apple"]),
        email: z.email(),
      });
      // The provider is part of the identity, so one email used with google and with apple gives
      // two identities.
      return c.json({ token: proofs.issue({ identity: `${provider}:${email}`, email }) });
    });

    app.post("/identity/phone/send", async (c) => {
      const { phone } = await read(c, { phone: text });
      return c.json({ verificationId: proofs.sendCode(fullNumber("", phone)) });
    });

    app.post("/identity/phone/verify", async (c) => {
      const { verificationId, code } = await read(c, { verificationId: text, code: z.string() });
      const phone = proofs.checkCode(verificationId, code);
      // The token holds the number without the plus; only the answer adds it.
      return c.json({ token: proofs.issue({ phone }), phoneNumber: `+${phone}` });
    });
  },
});
