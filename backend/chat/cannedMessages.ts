/*
 * Keeps a list of chat texts for each account, and offers those of one service together with the
 * common ones. Own texts are stored and can be deleted; common ones are made anew for each
 * listing, in the language of the request.
 */
import { byId, read, say, text } from "../answers";
import { feature } from "../Backend";
import { ByAccount } from "../ByAccount";

interface CannedMessage {
  id: number;
  service: string;
  body: string;
  editable: boolean;
  created_at: string;
  updated_at: string;
}

/** Offered to everybody. */
const common = [
  { en: "I'm waiting outside.", km: "ខ្ញុំកំពុងរង់ចាំនៅខាងក្រៅ។" },
  { en: "Please call me when you are here.", km: "ដល់ហើយ សូមទូរសព្ទមកខ្ញុំ។" },
];

const own: [service: string, body: string][] = [
  ["delivery", "Please leave it with the guard at the gate."],
  ["delivery", "សូមកុំចុចកណ្ដឹង កូនកំពុងគេង។"],
  ["taxi", "I'm the one with the yellow umbrella."],
];

/** The texts that people keep for their chats with drivers. */
export default feature({
  seed: ({ clock }) => {
    let lastId = 0;
    // One counter serves all accounts, so no two stored messages share an id.
    const create = (service: string, body: string, editable = true): CannedMessage => {
      const time = clock.text();
      return { id: ++lastId, service, body, editable, created_at: time, updated_at: time };
    };
    return {
      create,
      messages: new ByAccount(({ id }) =>
        id === 1 ? own.map(([service, body]) => create(service, body)) : [],
      ),
    };
  },

  start(backend, { create, messages }) {
    const { app } = backend;
    const path = "/p2p/v1/canned_message";

    app.get(`${path}/:service`, (c) => {
      const service = c.req.param("service");
      const mine = backend.own(c, messages).filter((message) => message.service === service);
      // Negative ids, here -1 and -2, can't meet those of stored messages, which begin at 1.
      const shared = common.map((body, index) => ({
        ...create(service, say(c, body), false),
        id: -1 - index,
      }));
      // Own messages come first, the newest at the top. All are sent at once, so there is no next
      // page.
      return c.json({ messages: [...mine.toReversed(), ...shared], next: null });
    });

    app.post(`${path}/:service`, async (c) => {
      const { body } = await read(c, { body: text, name: text });
      const message = create(c.req.param("service"), body);
      backend.own(c, messages).push(message);
      return c.json(message);
    });

    app.delete(`${path}/:id`, (c) => {
      const list = backend.own(c, messages);
      // `byId` ends the request with 404 before anything is cut out. Without that, `indexOf` could
      // give -1, and `splice` would remove the last message. Common texts aren't in the list, so
      // they can't be deleted.
      list.splice(list.indexOf(byId(c, list, "id", "Message")), 1);
      return c.json({});
    });
  },
});
