import { coerce, create, literal, number, optional, string, type Struct } from "superstruct";

import { translateSync } from "@/core/i18n/I18n";

/** An answer that isn't what was asked for, such as the sign-in page of a hotel's Wi-Fi with status 200. */
export class OddAnswer extends Error {
  constructor(readonly detail: string) {
    super(translateSync("msg_estimate_unknown_error"));
  }
}

const isRecord = (value: unknown): value is object =>
  typeof value === "object" && value !== null && !Array.isArray(value);

/** Leaves out the empty entries of lists, however deep in an answer: the others can still be shown. */
export function dropGaps(value: unknown): unknown {
  if (Array.isArray(value)) return value.filter((entry) => entry !== null).map(dropGaps);
  if (!isRecord(value)) return value;
  return Object.fromEntries(Object.entries(value).map(([name, field]) => [name, dropGaps(field)]));
}

/** For what the app can show in part: any record will do, and its fields are read with care. */
export function recordOf<Record extends object>(value: unknown): Record {
  if (!isRecord(value)) throw new OddAnswer("no record");
  return value as Record;
}

/** The entries of a list. What is no record is dropped; what is no list is refused. */
export function listOf<Entry extends object>(value: unknown): Entry[] {
  if (!Array.isArray(value)) throw new OddAnswer("no list");
  return value.filter(isRecord) as Entry[];
}

/** Like `listOf`, for a list inside a record, which may be absent. */
export const entriesOf = <Entry extends object>(value: Entry[] | null | undefined): Entry[] =>
  Array.isArray(value) ? listOf(value) : [];

/** The same for a list of texts. */
export const textsOf = (value: unknown) =>
  Array.isArray(value) ? value.filter((text): text is string => typeof text === "string") : [];

/** The body of a list's answer, whose entries are checked likewise. */
export const listBody = <Body extends { data: object[] }>(body: Body): Body => ({
  ...body,
  data: listOf(body.data),
});

/** For sign-in, money and orders: refused if it lacks what it must have. */
export function parse<Value, Schema>(schema: Struct<Value, Schema>, value: unknown): Value {
  try {
    return create(value, schema);
  } catch (error) {
    throw new OddAnswer(error instanceof Error ? error.message : "");
  }
}

/** An id, which comes as number or as text, as text. */
export const id = () => coerce(string(), number(), String);

/** An amount of money or a quantity, which comes as number or as text such as "1,250.50". */
export const amount = () =>
  coerce(number(), string(), (text) =>
    text.trim() ? Number(text.replaceAll(",", "")) : Number.NaN,
  );

/** A field that may be absent or null. */
export const maybe = <Value, Schema>(schema: Struct<Value, Schema>) =>
  coerce(optional(schema), literal(null), () => undefined);
