import type { Context } from "hono";
import type { ContentfulStatusCode } from "hono/utils/http-status";
import { z } from "zod";

export interface Bilingual {
  en: string;
  km: string;
}

/** One text for both languages is for what the app goes by, and for what no person reads. */
type Text = string | Bilingual;
type Messages = string | string[] | Record<string, string | string[] | undefined>;

/** Ends a request with the platform's error form. */
export class Refusal extends Error {
  constructor(
    readonly status: ContentfulStatusCode,
    readonly text: Text,
    readonly errors?: Messages,
    /** Further fields of the answer. */
    readonly beside = {},
  ) {
    super(typeof text === "string" ? text : text.en);
  }

  answer(c: Context) {
    return c.json({ message: say(c, this.text), errors: this.errors, ...this.beside }, this.status);
  }
}

/**
 * Refuses the request: `fail(409, { en: "Already paid", km: "បានបង់ប្រាក់រួចហើយ" })`.
 * The app shows `errors` first, then the text.
 */
export function fail(status: ContentfulStatusCode, text: Text, errors?: Messages): never {
  throw new Refusal(status, text, errors);
}

/** The record, or 404: `const order = found(orders.get(id), "Order")`. */
export function found<Record>(record: Record | null | undefined, name = "Record"): Record {
  return record ?? fail(404, { en: `${name} not found`, km: "រកមិនឃើញទេ" });
}

/** The record that `:id` in the path names, or 404: `byId(c, orders, "order_id", "Order")`. */
export const byId = <Record>(
  c: Context,
  list: readonly Record[],
  key: keyof Record,
  name?: string,
) =>
  found(
    list.find((record) => String(record[key]) === c.req.param("id")),
    name,
  );

/** The token that a request carries. */
export const bearer = (c: Context) => (c.req.header("Authorization") ?? "").replace(/^Bearer /, "");

/** A text that must not be empty. */
export const text = z.string().trim().min(1);

/** Like `text`, for passwords and codes: blanks belong to them. */
export const secret = z.string().min(1);

/** A number, also one sent as text. */
export const number = z.preprocess(
  (value) => (typeof value === "string" && value.trim() ? Number(value) : value),
  z.number(),
);

export async function readBody(c: Context): Promise<unknown> {
  const type = c.req.header("Content-Type") ?? "";
  if (type.includes("json"))
    return c.req.json().catch(() => fail(400, "The request is not valid JSON."));
  if (type.includes("form")) return c.req.parseBody({ dot: true });
  return {};
}

/**
 * The request's query and body together, checked; wrong fields are refused with their messages:
 * `const { phone, note } = await read(c, { phone: text, note: text.optional() })`.
 */
export async function read<Shape extends z.ZodRawShape>(c: Context, shape: Shape) {
  const values = { ...c.req.query(), ...((await readBody(c)) as object) };
  const required = say(c, { en: "This field is required.", km: "សូមបំពេញចន្លោះនេះ។" });
  const wrong = say(c, { en: "This field is not correct.", km: "ចន្លោះនេះមិនត្រឹមត្រូវ។" });
  const result = z.object(shape).safeParse(values, {
    error: ({ input }) => (input === undefined || !String(input).trim() ? required : wrong),
  });
  if (result.success) return result.data;
  const errors: Record<string, string[]> = {};
  for (const { path, message } of result.error.issues)
    (errors[path.join(".")] ??= []).push(message);
  const invalid = { en: "The given data was invalid.", km: "ព័ត៌មានដែលបានបញ្ចូលមិនត្រឹមត្រូវ។" };
  return fail(422, invalid, errors);
}

/**
 * One page of a list, as the request asks for it, with `links` and `meta`: `return paged(c, orders)`.
 * `beside` holds further fields of the answer, and `toRecord` makes what the page shows of each entry.
 */
export function paged<Entry>(
  c: Context,
  list: readonly Entry[],
  defaultSize = 15,
  beside = {},
  toRecord: (entry: Entry) => unknown = (entry) => entry,
) {
  const size = Number(c.req.query("per_page")) || defaultSize;
  const page = Math.max(1, Math.floor(Number(c.req.query("page"))) || 1);
  const last = Math.max(1, Math.ceil(list.length / size));
  const addressOf = (target: number) => {
    const url = new URL(c.req.url);
    url.searchParams.set("page", String(target));
    // Apps add their conditions to the link again, page after page.
    const pairs = new Set(url.search.slice(1).split("&"));
    return `${url.origin}${url.pathname}?${[...pairs].join("&")}`;
  };
  return c.json({
    ...beside,
    data: list.slice((page - 1) * size, page * size).map(toRecord),
    meta: { current_page: page, last_page: last, per_page: size, total: list.length },
    links: {
      prev: page > 1 ? addressOf(page - 1) : null,
      next: page < last ? addressOf(page + 1) : null,
    },
  });
}

/** The language that the request asks for, of the two that the platform speaks. */
export const languageOf = (c: Context): keyof Bilingual =>
  c.req.header("Accept-Language")?.startsWith("km") ? "km" : "en";

/** A text in that language. */
export const say = (c: Context, text: Text) =>
  typeof text === "string" ? text : text[languageOf(c)];
