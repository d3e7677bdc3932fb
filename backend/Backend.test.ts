/*
 * Runs requests over HTTP against a live backend and checks the rules that its routes share: how
 * bodies are read, who is recognised, paging, faults, repeated requests, the control pages and
 * pictures. A test that needs a route adds one to `platform.backend.api`, which serves under
 * /api/v1, and calls it through `address`. Faults wait in the backend until a matching request
 * comes, so the order of `inject` and the calls after it decides which answer is spoilt.
 */
import { setTimeout } from "node:timers/promises";

import axios from "axios";
import sharp from "sharp";

import { withBackend } from "../jest/withBackend";
import { number, paged, read, text } from "./answers";
import { ByAccount } from "./ByAccount";
import type { OddAnswer } from "./oddAnswers";

const platform = withBackend();
/**
 * With each status accepted, a refusal comes back as a normal answer whose status and body can be
 * compared. Only a broken connection or a timeout rejects.
 */
const http = axios.create({ validateStatus: () => true });
/**
 * Reads the backend's url at each call, not once while the tests are being set up.
 */
const address = (path: string) => platform.backend.url + path;

test("a request that lacks something is told what", async () => {
  const { api } = platform.backend;
  api.post("/notes", async (c) => c.json(await read(c, { text, stars: number.optional() })));
  const post = async (body: object) => (await http.post(address("/api/v1/notes"), body)).data;

  // The body is converted as well as checked: " Good " loses its spaces and the text "5" becomes
  // the number 5.
  expect(await post({ text: " Good ", stars: "5" })).toEqual({ text: "Good", stars: 5 });
  // Both fields are reported in one answer: an empty text counts as lacking, and "many" is no
  // number.
  expect(await post({ text: "", stars: "many" })).toMatchObject({
    message: "The given data was invalid.",
    errors: { text: ["This field is required."], stars: [expect.any(String)] },
  });
  expect((await http.get(address("/api/v1/nowhere"))).status).toBe(404);
});

test("a refusal speaks the language of the request, and records belong to their account", async () => {
  const { accounts, api, own } = platform.backend;
  // Made from the account itself, so the answer shows whose token was recognised.
  const notes = new ByAccount(({ user }) => [user.first_name]);
  api.get("/notes", (c) => c.json(own(c, notes)));
  const get = async (headers: Record<string, string>) =>
    (await http.get(address("/api/v1/notes"), { headers })).data;
  expect(await get({})).toEqual({ message: "Unauthenticated." });
  // The range is the Unicode block for Khmer, so any Khmer wording passes.
  expect((await get({ "Accept-Language": "km" })).message).toMatch(/^[\u1780-\u17ff]+/);
  for (const account of accounts.forDemo) {
    const { access_token } = accounts.signIn(account);
    expect(await get({ Authorization: `Bearer ${access_token}` })).toEqual([
      account.user.first_name,
    ]);
  }
});

test("a list comes in pages, whose links keep the filters", async () => {
  platform.backend.api.get("/numbers", (c) => paged(c, [1, 2, 3, 4, 5], 2));
  const pages = [];
  let next = address("/api/v1/numbers?kind=odd&page=1");
  // Follows the links as an app would: five entries by two make pages of 2, 2 and 1. The loop ends
  // only when a page has no next link.
  for (; next; next = pages.at(-1).links.next) {
    // Checked before each request, so it covers the links that the backend wrote as well as the
    // first address.
    expect(next).toContain("kind=odd");
    pages.push((await http.get(next)).data);
  }
  expect(pages.map(({ data }) => data)).toEqual([[1, 2], [3, 4], [5]]);
  expect(pages.map(({ meta }) => meta.current_page)).toEqual([1, 2, 3]);
});

test("faults hit one request, or all until they are lifted", async () => {
  const { backend } = platform;
  const get = () => http.get(address("/api/v1/phone/prefix"));
  // Without `lasts`, the fault is removed by the first request that meets it, which is why the
  // second one gets 200.
  backend.inject("GET /phone/prefix", { hangUp: true });
  await expect(get()).rejects.toThrow(/hang up|ECONNRESET/);
  expect((await get()).status).toBe(200);

  // "*" serves routes that have no fault of their own, and `lasts` keeps it in place for both
  // requests until `lift` removes it.
  const lift = backend.inject("*", { status: 503, lasts: true });
  expect([(await get()).status, (await get()).status]).toEqual([503, 503]);
  lift();
  expect((await get()).status).toBe(200);
});

test("a request with a known key is done once, unless it was refused", async () => {
  const { accounts, api } = platform.backend;
  const notes: string[] = [];
  api.post("/notes", async (c) => {
    const note = await read(c, { text });
    // Keeps the first request busy long enough for a second with the same key to arrive before it
    // is done.
    await setTimeout(50);
    // `push` returns the new length, so the number tells how many notes were really added up to
    // then.
    return c.json({ number: notes.push(note.text) });
  });
  const [sophea, dara] = accounts.forDemo.map((account) => accounts.signIn(account).access_token);
  const post = async (key: string, body = { text: "Hi" }, token = sophea) => {
    const headers = { "Idempotency-Key": key, Authorization: `Bearer ${token}` };
    // A refusal has no `number`, so `post` then gives undefined.
    return (await http.post(address("/api/v1/notes"), body, { headers })).data.number;
  };

  // The connection breaks, and the platform acts all the same.
  platform.backend.inject("POST /notes", { hangUp: true });
  await expect(post("a")).rejects.toThrow(/hang up|ECONNRESET/);
  // The broken request has already added note 1, so both repeats get 1, though they are sent
  // together.
  expect(await Promise.all([post("a"), post("a")])).toEqual([1, 1]);
  // A key counts per account: "a" is still 1 for the first person, "b" adds note 2, and the same
  // "a" from the second person adds note 3.
  expect([await post("a"), await post("b"), await post("a", undefined, dara)]).toEqual([1, 2, 3]);

  expect(await post("c", { text: "" })).toBeUndefined();
  // The refused try added no note and didn't use up its key, so "c" now adds note 4.
  expect(await post("c")).toBe(4);
});

test("faults can send what is no failure by its status", async () => {
  const { backend } = platform;
  backend.api.get("/numbers", (c) => paged(c, [1, 2, 3], 2));
  const get = async (odd: OddAnswer) => {
    backend.inject("GET /numbers", { odd });
    // The short timeout is for "silence", which would otherwise leave the request waiting.
    return (await http.get(address("/api/v1/numbers"), { timeout: 300 })).data;
  };
  expect(await get("page")).toMatch(/^<!doctype html>/);
  expect(await get("{}")).toEqual({});
  // Only the entries are spoilt; the total of 3 stays as it was.
  expect(await get("no data")).toMatchObject({ data: null, meta: { total: 3 } });
  // The null comes in front of the page's real entries, 1 and 2.
  expect(await get("null entries")).toMatchObject({ data: [null, 1, 2] });
  expect(await get("no entries")).toMatchObject({ data: [], links: { next: null } });
  await expect(get("silence")).rejects.toThrow(/timeout/);
});

test("people can do the same by hand", async () => {
  const { backend } = platform;
  const { now } = backend.clock;
  const post = (path: string, body: object) => http.post(address(`/control/${path}`), body);
  await post("fault", { route: "GET /phone/prefix", answer: 500, message: "Oh" });
  // Requests to /control/ pass by the faults, so this one doesn't use up the fault set just
  // before.
  await post("time", { minutes: 5 });
  expect((await http.get(address("/api/v1/phone/prefix"))).data).toEqual({ message: "Oh" });
  // Five minutes are 5 × 60 × 1000 = 300,000 milliseconds.
  expect(backend.clock.now).toBe(now + 300_000);
  expect((await http.get(address("/control/"))).data).toContain(backend.accounts.code);
});

test("other sites in the browser can't, and passwords aren't shown to anybody", async () => {
  const { clock, url } = platform.backend;
  const { now } = clock;
  // Browsers set this header themselves, and a page's scripts can't change it.
  const foreign = { headers: { "Sec-Fetch-Site": "cross-site" } };
  // The outcome doesn't matter: a request is recorded before it is answered, so even a failed
  // login would be listed.
  await http.post(address("/api/v1/auth/login"), { loginfield: "maly", password: "s3cret" });
  expect((await http.get(`${url}/control/received`, foreign)).status).toBe(403);
  expect((await http.post(`${url}/control/time`, { minutes: 5 }, foreign)).status).toBe(403);
  // DNS rebinding: a site whose own name leads here looks like the same origin.
  const rebound = { headers: { Host: "shop.example" } };
  expect((await http.get(`${url}/control/received`, rebound)).status).toBe(403);
  const page = await http.get(`${url}/control/`);
  expect(page.headers["content-security-policy"]).toBe("frame-ancestors 'none'");
  // The refused request must not have moved the clock either.
  expect(clock.now).toBe(now);
  // Both views are checked: the list as JSON and the page for people as HTML, which arrives as a
  // string.
  for (const path of ["received", ""]) {
    const { data } = await http.get<unknown>(`${url}/control/${path}`);
    const shown = typeof data === "string" ? data : JSON.stringify(data);
    expect(shown).toContain("maly");
    expect(shown).not.toContain("s3cret");
  }
});

test("an uploaded page is no page beside the app", async () => {
  const { pictures } = platform.backend;
  // The content stays the same, so only the type that the uploader states can make the difference.
  const typeOf = async (type: string) =>
    (await http.get(pictures.keep(new File(["<script>"], "ad", { type })))).headers["content-type"];
  expect(await typeOf("video/mp4")).toBe("video/mp4");
  // Browsers don't render this type as a page, so the script inside wouldn't run.
  expect(await typeOf("text/html")).toBe("application/octet-stream");
});

// The second row has two question marks, and its width must still be found. With only a width, the
// height follows the picture's shape: 150 gives 100 for a photo and 50 gives 50 for an icon.
test.each([
  ["photo", "?w=150&h=100&q=80&blur=2", 150, 100],
  ["photo", "?v=2?w=150", 150, 100],
  ["icon", "?w=50", 50, 50],
  ["none", "?", 400, 400],
] as const)("a picture (%s%s) comes at the size asked for", async (kind, query, width, height) => {
  const { pictures } = platform.backend;
  const url = kind === "none" ? pictures.none : pictures[kind]("🍜");
  const { data } = await http.get(url + query, { responseType: "arraybuffer" });
  // Measures the image that arrived, not what its address or headers claim.
  expect(await sharp(data).metadata()).toMatchObject({ width, height });
});
