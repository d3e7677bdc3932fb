/*
 * Holds a conversation for each channel, which begins with greetings, and has a driver answer what
 * customers send. Texts come in one request; a file is announced first, and becomes a message when
 * its bytes arrive. Both pass through `add`, which stores and signals them, and then `answer`,
 * which has the driver write through `say` after a delay. `say` also sends a push message to the
 * account that opened the history last. The sample actions use `say` as well.
 */
import { readFileSync } from "node:fs";
import { join } from "node:path";

import { z } from "zod";

import { fullName } from "../Accounts";
import type { Account } from "../Accounts";
import { found, number, read, text } from "../answers";
import { feature } from "../Backend";
import { minute } from "../Clock";
import { drivers } from "../world";
import { answerTo, arrival, greetings } from "./driverTalk";
import { sampleVoiceNote } from "./sampleVoiceNote";

interface Message {
  id: number;
  channel: string;
  created_at: string;
  updated_at: string;
  created_by: string;
  user_type: "user" | "driver";
  type: string;
  message?: string;
  path?: string;
  width?: number;
  height?: number;
  duration?: number;
  thumbnail?: string;
  service?: string;
  extra: Record<string, unknown>;
}

/**
 * What the driver sends, apart from what `say` fills in. A `service` or `extra` given here is
 * replaced there.
 */
type Content = Pick<Message, "type"> & Partial<Message>;

/**
 * `service` is that of the customer's latest text, and goes out with each message that the driver
 * writes afterwards.
 */
interface Conversation {
  messages: Message[];
  /** Whoever opened it last gets push messages. */
  customer?: Account;
  service: string;
}

const video = join(__dirname, "../chat/ride.webm");
const pageSize = 20;

/** A driver's channel is "driver-" and the id. Of any other, one of them takes care. */
const driverOf = (channel: string) =>
  (drivers.find(({ person }) => channel === `driver-${person.id}`) ?? drivers[0]).person;

/**
 * Keeps whatever fields the app sends, and gives an empty object when there are none, as a message
 * must have `extra`.
 */
const wish = z.looseObject({}).default({});

/** Chats between customers and drivers. A driver answers everything, and every second time in Khmer. */
export default feature({
  seed: () => ({
    conversations: new Map<string, Conversation>(),
    /** Files that are announced, and not yet sent. */
    uploads: new Map<string, (file: File) => Promise<void>>(),
    lastId: 0,
    /** Tests may want a driver who says nothing. */
    isSilent: false,
  }),

  start(backend, state) {
    const { actions, app, clock, pictures, pusher, url } = backend;
    const { conversations, uploads } = state;

    // Ids are counted over all channels, so one id names one message everywhere. `ago` is in
    // milliseconds and puts the message into the past.
    function create(channel: string, sender: Pick<Message, "created_by" | "user_type">, ago = 0) {
      const time = clock.text(-ago).slice(0, -3); // Nobody needs the seconds.
      return {
        id: ++state.lastId,
        channel,
        created_at: time,
        updated_at: time,
        extra: {},
        ...sender,
      };
    }

    const byDriver = (channel: string) => {
      const driver = driverOf(channel);
      return { created_by: String(driver.id), user_type: "driver" } as const;
    };

    /** Each begins with what the driver has said already. */
    function open(channel: string) {
      const known = conversations.get(channel);
      if (known) return known;
      // With three greetings, they would be dated three, two and one minutes ago, in English,
      // Khmer and English.
      const messages = greetings.map(({ en, km }, index) => ({
        ...create(channel, byDriver(channel), (greetings.length - index) * minute),
        type: "text",
        message: index % 2 ? km : en,
      }));
      const conversation: Conversation = { messages, service: "delivery" };
      conversations.set(channel, conversation);
      return conversation;
    }

    // The event carries just the id, and whoever gets it has to fetch the message. So it is stored
    // before it is signalled.
    function add(message: Message) {
      open(message.channel).messages.push(message);
      pusher.trigger(`private-channels.${message.channel}`, "message.sent", { id: message.id });
    }

    /** The driver writes, which a customer who isn't looking gets as a push message. */
    function say(channel: string, content: Content) {
      const driver = driverOf(channel);
      const { customer, service } = open(channel);
      const extra = {
        sender_name: fullName(driver),
        sender_image: pictures.icon(driver.face),
        service,
      };
      // The order counts: `content` may replace what `create` has set, while the conversation's
      // `service` and the sender's `extra` replace both.
      const message = { ...create(channel, byDriver(channel)), ...content, service, extra };
      add(message);
      // Until somebody has opened the history, there is no account to push to.
      if (!customer) return;
      backend.pushTo(customer, {
        notification: { title: extra.sender_name, body: message.message ?? "📎" },
        data: {
          action: "chat_by_channel",
          channel,
          extra: JSON.stringify(extra),
          message: JSON.stringify(message),
        },
      });
    }

    function answer(message: Message) {
      if (state.isSilent) return;
      // The count is taken when the driver writes, not when the customer does. So two quick
      // messages get answers in different languages: with two driver messages so far the first
      // answer is in Khmer, and with three the second is in English.
      clock.after(3000, () => {
        const { messages } = open(message.channel);
        const count = messages.filter(({ user_type }) => user_type === "driver").length;
        const line = answerTo(message, count);
        say(message.channel, { type: "text", message: count % 2 ? line.en : line.km });
      });
    }

    app.get("/p2p/v1/message/history/:channel", async (c) => {
      const conversation = open(c.req.param("channel"));
      // Reading the history is what makes an account the receiver of push messages for this
      // channel.
      conversation.customer = backend.account(c);
      const { sort, limit, next } = await read(c, {
        sort: z.enum(["asc", "desc"]),
        limit: number.default(pageSize),
        next: number.optional(),
      });
      // `next` is the id of the last message on the page before, which is itself left out. With
      // ids 1 to 50, "desc" and 20 a page, the first page holds 50 to 31 and gives 31, the second
      // holds 30 to 11 and gives 11, and the third holds 10 to 1 and gives null.
      const isWanted = ({ id }: Message) =>
        next === undefined || (sort === "asc" ? id > next : id < next);
      const wanted = conversation.messages.filter(isWanted);
      const list = sort === "asc" ? wanted : wanted.toReversed();
      const page = list.slice(0, limit);
      return c.json({ messages: page, next: list.length > limit ? page.at(-1)?.id : null });
    });

    app.post("/p2p/v1/message/send/:channel", async (c) => {
      const { id } = backend.account(c);
      const channel = c.req.param("channel");
      const body = await read(c, { message: text, extra: wish, service: z.string().optional() });
      const sender = { created_by: String(id), user_type: "user" } as const;
      const message: Message = { ...create(channel, sender), type: "text", ...body };
      open(channel).service = body.service ?? "delivery";
      add(message);
      answer(message);
      return c.json({ id: message.id });
    });

    // Only announces a file: the answer is an address to send it to. The message is made when the
    // file arrives, so an upload that never comes leaves nothing in the chat.
    app.post("/p2p/v1/message/presigned/:channel", async (c) => {
      const { id } = backend.account(c);
      const channel = c.req.param("channel");
      const { content_type, duration, extra } = await read(c, {
        filename: text,
        content_type: text,
        width: number.optional(),
        height: number.optional(),
        duration: number.optional(),
        extra: wish,
        service: z.string().optional(),
      });
      const name = crypto.randomUUID();
      const sender = { created_by: String(id), user_type: "user" } as const;
      uploads.set(name, async (file) => {
        const isPicture = content_type.startsWith("image/");
        const { default: sharp } = await import("sharp");
        // A picture is measured here, whatever size was announced. For other files this is false,
        // and spreading false adds no fields. The duration is announced in milliseconds and kept
        // in seconds: 6000 becomes 6.
        const size = isPicture && (await sharp(await file.arrayBuffer()).metadata());
        const message: Message = {
          ...create(channel, sender),
          type: content_type,
          path: pictures.keep(file),
          ...(size && { width: size.width, height: size.height }),
          ...(duration && { duration: duration / 1000 }),
          extra,
        };
        add(message);
        answer(message);
      });
      return c.json({ url: `${url}/p2p/upload/${name}` });
    });

    app.put("/p2p/upload/:name", async (c) => {
      const name = c.req.param("name");
      const receive = found(uploads.get(name), "Upload");
      // Each address takes one file. It is forgotten before the first wait, so sending again gives
      // 404, also while the first file is still being worked on.
      uploads.delete(name);
      const type = c.req.header("Content-Type") ?? "";
      // "audio/webm;codecs=opus" gives "webm"; without a type there is no second part, and it is
      // "bin".
      const [, extension = "bin"] = type.split(";")[0]!.split("/");
      await receive(new File([await c.req.arrayBuffer()], `file.${extension}`, { type }));
      return c.body(null);
    });

    /** Where people chat now, or would after the sample message. */
    const latest = () =>
      [...conversations].findLast(([, { customer }]) => customer)?.[0] ?? "driver.1";
    // `content` is a function, so that files are read and kept when the action is used, and not at
    // the start.
    const sample = (name: string, content: () => Content) =>
      actions.set(name, () => say(latest(), content()));

    sample("The driver in the chat writes in English", () => ({
      type: "text",
      message: arrival.en,
    }));
    sample("The driver in the chat writes in Khmer", () => ({ type: "text", message: arrival.km }));
    sample("The driver in the chat sends a picture", () => ({
      type: "image/png",
      path: pictures.photo("🛵🍜"),
      width: 900,
      height: 600,
    }));
    sample("The driver in the chat sends a voice note", () => ({
      type: "audio/wav",
      path: pictures.keep(sampleVoiceNote(6)),
      duration: 6,
    }));
    sample("The driver in the chat sends a video", () => ({
      type: "video/webm",
      path: pictures.keep(new File([readFileSync(video)], "ride.webm", { type: "video/webm" })),
      thumbnail: pictures.photo("🛵🏙️"),
      width: 640,
      height: 360,
    }));
    // Forty messages fill two pages of the default size, so what was written before them needs a
    // third. Odd numbers take the second greeting and even ones the first.
    actions.set("The driver in the chat has written a lot", () => {
      for (let index = 1; index <= 40; index++)
        say(latest(), { type: "text", message: `${index}. ${greetings[index % 2]!.en}` });
    });
  },
});
