import type { Context } from "hono";

interface Body {
  data?: unknown;
  links?: object;
}

/** Changes each list in a body, however deep. */
function changeLists(value: unknown, change: (list: unknown[]) => unknown[]): unknown {
  if (Array.isArray(value)) return change(value.map((entry) => changeLists(entry, change)));
  if (typeof value !== "object" || value === null) return value;
  return Object.fromEntries(
    Object.entries(value).map(([name, field]) => [name, changeLists(field, change)]),
  );
}

const toText = (value: unknown): unknown => {
  if (Array.isArray(value)) return value.map(toText);
  if (typeof value === "boolean") return value ? "1" : "0";
  if (typeof value !== "object" || value === null) return value === null ? null : String(value);
  return Object.fromEntries(Object.entries(value).map(([name, field]) => [name, toText(field)]));
};

/** In place of the real answer, and of whatever the request asks for. */
const replacements = {
  /** The sign-in page of a hotel's Wi-Fi. */
  page: (c: Context) => c.html("<!doctype html><title>Free Wi-Fi</title><h1>Welcome</h1>"),
  "{}": (c: Context) => c.json({}),
  silence: () => new Promise<never>(() => {}),
};

/** What becomes of the real answer. */
const changes = {
  "no data": (body: Body) => ({ ...body, data: null }),
  "null entries": (body: Body) => changeLists(body, (list) => [null, ...list]),
  /** As some servers write numbers and flags. */
  texts: toText,
  /** Not odd at all: what a new customer gets. */
  "no entries": (body: Body) => ({
    ...(changeLists(body, () => []) as Body),
    ...(body.links && { links: { prev: null, next: null } }),
  }),
};

export type OddAnswer = keyof typeof replacements | keyof typeof changes;

/** All have the status 200. A test can go through them: `test.each(oddAnswers)`. */
export const oddAnswers = [...Object.keys(replacements), ...Object.keys(changes)] as OddAnswer[];

/** Answers a request in an odd way. */
export async function answerOddly(c: Context, kind: OddAnswer, next: () => Promise<void>) {
  if (kind in replacements) return replacements[kind as keyof typeof replacements](c);
  await next();
  const change = changes[kind as keyof typeof changes];
  c.res = c.json(change((await c.res.json()) as Body) as object);
  return undefined;
}
