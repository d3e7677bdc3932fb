import { bearer, fail, read, text } from "../answers";
import { feature } from "../Backend";
import { credentials } from "../credentials";
import { phrases } from "./driverTalk";

/** Knows what drivers say by themselves. Of anything else it gives the text, marked. */
export default feature({
  start({ app }) {
    app.get("/api/google/v1/translate", async (c) => {
      if (bearer(c) !== credentials.voice) fail(401, "Unauthorized");
      const { text: asked, tl } = await read(c, { text, tl: text });
      const known = phrases.find(({ en, km }) => en === asked || km === asked);
      return c.text(known?.[tl === "km" ? "km" : "en"] ?? `[${tl}] ${asked}`);
    });
  },
});
