import { Platform } from "react-native";

import { API_ENDPOINT } from "@/core/AppConfig";

import { dropGaps, OddAnswer } from "./answers";
import ApiClient, { getAuthorizationHeader } from "./ApiClient";
import { type Place, placeHeader, query as toQuery, type QueryValues } from "./encode";
import { accepted } from "./refusals";

interface Options {
  /** Added to the path, which may have a query of its own. Absent values are left out. */
  query?: QueryValues;
  /** Leaves out 0, false and "" as well. */
  dropEmpty?: boolean;
  /** The query cache's, so that nobody waits for an answer that nobody wants. */
  signal?: AbortSignal;
  headers?: Record<string, string | number | undefined>;
  /** Where it is asked for, as long as the person has chosen no place, which the client sends. */
  place?: Place | null;
  /**
   * By which a server knows a repeated request, and does it once. Browsers and phones repeat some by
   * themselves, so each has a key. Where a person can repeat it, name their press (`newKey`).
   */
  idempotencyKey?: string;
  /** Without the person's token. */
  asGuest?: boolean;
  /** Milliseconds. */
  timeout?: number;
  /** Nothing of the answer is needed: a mere "OK" will do, though still no page. */
  isUnread?: boolean;
}

/** A screen that reads offers to try again long before the client itself gives up. */
export const patience = 15_000;

/** Milliseconds for what is large: a minute, and what the bytes take over a weak connection. */
export const timeToSend = (bytes: number) => 60_000 + bytes / 32;

const apiOrigin = new URL(API_ENDPOINT).origin;

function addressOf(path: string, { query = {}, dropEmpty }: Options) {
  const values = dropEmpty
    ? Object.fromEntries(Object.entries(query).filter(([, value]) => value))
    : query;
  const added = toQuery(values);
  return path.includes("?") ? path + added.replace("?", "&") : path + added;
}

/** Some answers name further addresses, and none but the API's own may learn the token. */
const isOwn = (address: string) => new URL(address, API_ENDPOINT).origin === apiOrigin;

/** A browser asks any other origin first whether it may send the header, and gives up on a no. */
const takesKey = (address: string) =>
  Platform.OS !== "web" || new URL(address, API_ENDPOINT).origin === globalThis.location.origin;

/** For one press, however often what it sends is repeated. Another purchase has a new one. */
export const newKey = () => `${Date.now().toString(36)}-${Math.random().toString(36).slice(2)}`;

/** A status of 200 proves nothing: a hotel's Wi-Fi answers with a page. */
function readBody<Body>(body: unknown, isUnread?: boolean): Body {
  const isOdd = isUnread ? /^\s*</ : /\S/;
  if (typeof body === "string" && isOdd.test(body)) throw new OddAnswer("no JSON");
  return (dropGaps(body) || {}) as Body;
}

async function send<Body>(method: string, path: string, options: Options, data?: unknown) {
  const url = addressOf(path, options);
  const { signal, headers, idempotencyKey = newKey(), asGuest, timeout, isUnread, place } = options;
  const isDeed = method !== "get";
  const authorization = asGuest || !isOwn(url) ? {} : await getAuthorizationHeader();
  const key = isDeed && takesKey(url) ? { "Idempotency-Key": idempotencyKey } : {};
  const answer = await ApiClient.request<unknown>({
    method,
    url,
    data,
    headers: { ...authorization, ...key, ...placeHeader(place ?? undefined), ...headers },
    signal,
    timeout,
  });
  const result = readBody<Body>(answer.data, isUnread);
  return isDeed ? accepted(result) : result;
}

/** Asks the REST API in the person's name. Gives the body, whose records `answers.ts` checks. */
export const request = {
  get: <Body = unknown>(path: string, options: Options = {}) =>
    send<Body>("get", path, { timeout: patience, ...options }),
  post: <Body = unknown>(path: string, body: unknown = {}, options: Options = {}) =>
    send<Body>("post", path, options, body),
  put: <Body = unknown>(path: string, body: unknown = {}, options: Options = {}) =>
    send<Body>("put", path, options, body),
  delete: <Body = unknown>(path: string, options: Options = {}) =>
    send<Body>("delete", path, options),
};
