/*
 * Keeps the comments on ads in one flat array and builds the threads when a list is asked for.
 * Threads have two levels: a reply stores the id of its top-level comment in thread and the id of
 * what it answers in reply_id. The handlers and countOf, which market.ts calls for its records,
 * share this one array, so it must be changed in place and never replaced.
 */
import type { Context } from "hono";
import { z } from "zod";

import { byId, fail, read, text } from "../answers";
import { feature } from "../Backend";
import { opinions } from "./sampleAds";

interface Entry {
  id: number;
  ad: number;
  commenter: string;
  image: string | null;
  author: number;
  comment: string;
  date: string;
  /** The comment under which a reply stands, and what it answers. */
  thread?: number;
  reply_id?: number;
}

/** What people ask each other about ads. */
export default feature({
  seed({ clock, pictures }) {
    const entries: Entry[] = [];
    // The index selects the opinion, the author and the age together, so the same words come from
    // the same author.
    const add = (ad: number, index: number, answer?: Pick<Entry, "thread" | "reply_id">) => {
      const [commenter, comment] = opinions[index % opinions.length]!;
      const id = entries.length + 1;
      const date = clock.text(-index * 3_600_000);
      const image = pictures.icon(index % 2 ? "👨" : "👩");
      entries.push({ id, ad, commenter, image, author: 900 + index, comment, date, ...answer });
      return id;
    };
    // Covers every third ad from 5000 down to 4883, following the ids that seedAds gives. Ad 5000
    // gets opinions 0, 1 and 2; ad 4997 is odd and gets 1, 2, 3 and then 0 as a second comment of
    // its own.
    for (let ad = 5000; ad > 4880; ad -= 3) {
      const first = add(ad, ad % 4);
      const reply = add(ad, (ad + 1) % 4, { thread: first, reply_id: first });
      // Answers the first reply but stays in the thread of the first comment, which keeps the
      // nesting flat.
      add(ad, (ad + 2) % 4, { thread: first, reply_id: reply });
      if (ad % 2) add(ad, (ad + 3) % 4);
    }
    // Replies are counted too, and the count is taken anew at each call.
    return { entries, countOf: (ad: number) => entries.filter((entry) => entry.ad === ad).length };
  },

  start(backend, { entries }) {
    const { api, clock } = backend;

    api.get("/customer/comment", (c) => {
      const { id: viewer } = backend.account(c);
      const ad = Number(c.req.query("id"));
      // The author's account number is left out of the record; the viewer only learns whether the
      // comment is their own.
      const toRecord = ({ author, image, ...entry }: Entry) => ({
        ...entry,
        commenter_iamge: image,
        is_owner: author === viewer,
      });
      // Only comments without a thread start an item. A reply whose thread named another reply
      // would not show up anywhere.
      const data = entries
        .filter((entry) => entry.ad === ad && !entry.thread)
        .map((comment) => {
          const replies = entries.filter(({ thread }) => thread === comment.id).map(toRecord);
          return { ...toRecord(comment), ...(replies.length ? { replies } : {}) };
        });
      return c.json({ data });
    });

    type Place = Pick<Entry, "ad" | "comment" | "thread" | "reply_id">;
    const write = (c: Context, place: Place) => {
      const { id: author, user } = backend.account(c);
      // The 0 covers an empty list, where the first id becomes 1.
      const id = Math.max(0, ...entries.map((entry) => entry.id)) + 1;
      const { fullname: commenter, image } = user;
      // Name and picture are stored with the entry as they are at the time of writing.
      entries.push({ id, commenter, image, author, date: clock.text(), ...place });
      return c.json({});
    };
    const entryOf = (c: Context) => byId(c, entries, "id", "Comment");
    const ownEntryOf = (c: Context) => {
      const entry = entryOf(c);
      if (entry.author !== backend.account(c).id)
        fail(403, { en: "Someone else wrote this.", km: "អ្នកផ្សេងបានសរសេរមតិនេះ។" });
      return entry;
    };

    api.post("/customer/comment/store", async (c) => {
      const { id, message } = await read(c, {
        type: z.literal("market-post"),
        id: z.coerce.number(),
        message: text,
      });
      return write(c, { ad: id, comment: message });
    });
    api.post("/customer/comment/reply/:id", async (c) => {
      // The id in the path becomes the thread, so it has to be that of the top-level comment;
      // reply_id in the body may name any reply within it.
      const { ad, id } = entryOf(c);
      const { message, reply_id } = await read(c, { message: text, reply_id: z.coerce.number() });
      return write(c, { ad, comment: message, thread: id, reply_id });
    });
    api.post("/customer/comment/update/:id", async (c) => {
      const entry = ownEntryOf(c);
      entry.comment = (await read(c, { message: text })).message;
      return c.json({});
    });
    api.post("/customer/comment/destroy/:id", (c) => {
      const { id } = ownEntryOf(c);
      // Removing a top-level comment takes its replies along. Removing a reply leaves the rest of
      // the thread, including answers to it.
      const rest = entries.filter((entry) => entry.id !== id && entry.thread !== id);
      // Refills the same array, because countOf and the other handlers hold on to it.
      entries.splice(0, entries.length, ...rest);
      return c.json({});
    });
  },
});
