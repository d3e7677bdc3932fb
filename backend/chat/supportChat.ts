/*
 * Serves two variants of the support page, and keeps the conversations that both of them show. The
 * page posts a line and asks for the list again and again, so the delayed reply needs no push to
 * reach it. An action switches the setting that says which variant is in use.
 */
import { fail, read, say, text } from "../answers";
import { feature } from "../Backend";
import { credentials } from "../credentials";
import settings from "../home/settings";
import { agentLines } from "./agentTalk";
import { hostedScript, supportPage, widgetScript } from "./supportPage";

interface Line {
  text: string;
  isMine: boolean;
}

/** The chat with support: the platform's own widget, and another firm's hosted page. */
export default feature({
  seed: () => ({
    /** By the token that the app keeps. */
    conversations: new Map<string, Line[]>(),
  }),

  start(backend, { conversations }) {
    const { actions, app, clock } = backend;

    app.get("/support-chat/widget", (c) => {
      if (c.req.query("website_token") !== credentials.supportChat) fail(401, "Unknown website");
      return c.html(supportPage(widgetScript));
    });
    app.get("/tawk", (c) => c.html(supportPage(hostedScript)));

    // An unknown conversation reads as empty and isn't stored until its first line is posted.
    app.get("/support-chat/messages/:conversation", (c) =>
      c.json(conversations.get(c.req.param("conversation")) ?? []),
    );
    app.post("/support-chat/messages/:conversation", async (c) => {
      const name = c.req.param("conversation");
      const lines = conversations.get(name) ?? [];
      // Stored before the body is awaited, so that two first lines sent at once land in the same
      // list.
      conversations.set(name, lines);
      lines.push({ text: (await read(c, { text })).text, isMine: true });
      clock.after(2500, () => {
        // Counted when the reply is due, so two quick messages get two different replies.
        const count = lines.filter(({ isMine }) => !isMine).length;
        lines.push({ text: say(c, agentLines[count % agentLines.length]!), isMine: false });
      });
      return c.json({});
    });

    actions.set("Change who hosts the chat with support", () => {
      const { supports } = backend.state(settings).settings;
      supports.chat_provider = supports.chat_provider === "tawkto" ? "chatwoot" : "tawkto";
    });
  },
});
