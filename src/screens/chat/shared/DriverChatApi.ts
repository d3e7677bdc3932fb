import { nonempty, string, type } from "superstruct";

import { listOf, parse } from "@/core/api/answers";
import { getAuthorizationHeader } from "@/core/api/ApiClient";
import { segment } from "@/core/api/encode";
import { patience, request } from "@/core/api/request";
import AppConfig from "@/core/AppConfig";
import { withReadFlags } from "@/core/utils/flags";
import type { Id } from "@/core/utils/sameId";

/** Comes back with the stored message. */
export interface MessageExtra {
  /** The sender's own id for the message, until the server has given it one. */
  tmp_id?: number;
  sender_image?: string | null;
  sender_name?: string | null;
  service?: string;
}

/** A message between a customer and the driver of an order or trip. */
export interface TripChatMessage {
  id: Id;
  channel?: string;
  /** Date and time, with a blank between. */
  created_at?: string | null;
  /** The sender's id. */
  created_by?: Id | null;
  message?: string | null;
  /** "text", or the kind of file, such as "image/png". */
  type?: string | null;
  /** The file's address. */
  path?: string | null;
  width?: number | null;
  height?: number | null;
  /** Of a voice note, in seconds. */
  duration?: number | null;
  /** A video's picture. */
  thumbnail?: string | null;
  extra?: MessageExtra | null;
}

/** Newest first. */
export interface ChatPage {
  messages: TripChatMessage[];
  /** Where older messages go on. */
  next?: Id | null;
}

/** A text that people needn't type again. */
export interface CannedMessage {
  id: Id;
  body: string;
  /** Only false for those that the platform offers to everybody. */
  editable?: boolean;
  created_at?: string;
  updated_at?: string;
}

export interface CannedMessages {
  messages: CannedMessage[];
  next?: Id | null;
}

/** What is told about a file before it is sent. */
export interface FileDescription {
  filename: string;
  content_type: string;
  width?: number;
  height?: number;
  /** In milliseconds. */
  duration?: number;
  extra: MessageExtra;
  service?: string;
}

const Upload = type({ url: nonempty(string()) });

const at = (path: string, name: Id) => `${AppConfig.P2PChat.baseUrl}/${path}/${segment(name)}`;

/** The service may have a host of its own, which gets the person's token all the same. */
const asPerson = async () => ({ headers: await getAuthorizationHeader() });

async function getPage(channel: string, query: Record<string, Id>, signal?: AbortSignal) {
  const options = { ...(await asPerson()), query, signal };
  const page = await request.get<ChatPage>(at("message/history", channel), options);
  return { messages: listOf<TripChatMessage>(page.messages), next: page.next };
}

/** The chats with drivers, which are a service of their own. */
export const DriverChatApi = {
  getLatest: (channel: string, signal?: AbortSignal) => getPage(channel, { sort: "desc" }, signal),

  getOlder: (channel: string, next: Id, signal?: AbortSignal) =>
    getPage(channel, { sort: "desc", limit: 15, next }, signal),

  /** @param newest The id of the newest message that the app has. */
  async getNewer(channel: string, newest: Id, signal?: AbortSignal): Promise<ChatPage> {
    const page = await getPage(channel, { sort: "asc", limit: 100, next: newest }, signal);
    return { ...page, messages: page.messages.toReversed() };
  },

  send: async (channel: string, body: { message: string; extra: MessageExtra; service?: string }) =>
    request.post(at("message/send", channel), body, {
      ...(await asPerson()),
      isUnread: true,
      idempotencyKey: `${channel}-${body.extra.tmp_id}`,
      // The next text waits for this one.
      timeout: patience,
    }),

  /** The message appears in the history a few seconds later. */
  async sendFile(channel: string, file: Blob, description: FileDescription) {
    const answer = await request.post(
      at("message/presigned", channel),
      description,
      await asPerson(),
    );
    const { ok, status } = await fetch(parse(Upload, answer).url, {
      method: "PUT",
      body: file,
      headers: file.type ? { "Content-Type": file.type } : undefined,
    });
    if (!ok) throw new Error(`The file was not accepted: ${status}`);
  },

  async getCannedMessages(service: string, signal?: AbortSignal): Promise<CannedMessages> {
    const options = { ...(await asPerson()), query: { sort: "desc" }, signal };
    const page = await request.get<CannedMessages>(at("canned_message", service), options);
    const messages = listOf<CannedMessage>(page.messages);
    return { messages: messages.map((one) => withReadFlags(one, ["editable"])), next: page.next };
  },

  async createCannedMessage(service: string, text: string) {
    const options = { ...(await asPerson()), isUnread: true };
    await request.post(at("canned_message", service), { body: text, name: text }, options);
  },

  deleteCannedMessage: async (id: Id) =>
    request.delete(at("canned_message", id), { ...(await asPerson()), isUnread: true }),
};
