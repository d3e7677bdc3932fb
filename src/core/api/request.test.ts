/*
 * Follows `request` from the address and headers it builds to the body it hands back. Some tests
 * replace `ApiClient.request`, to inspect the config it is given or to feed in an answer; the
 * query test lets requests through to the backend and reads what arrived there.
 */
import { Platform } from "react-native";
import { number, type } from "superstruct";

import { withBackend } from "../../../jest/withBackend";
import { amount, id, listOf, maybe, OddAnswer, parse } from "./answers";
import ApiClient from "./ApiClient";
import { newKey, request } from "./request";

const platform = withBackend();

/**
 * Takes the last entry received, so call it only once the request has been awaited.
 */
const sent = () => platform.backend.received.at(-1)!;

// This also puts back `Platform.OS`, but not `globalThis.location`, which its test restores by
// hand.
afterEach(() => jest.restoreAllMocks());

/** Answers the next request as any server might. */
const answer = (data: unknown) =>
  jest.spyOn(ApiClient, "request").mockResolvedValue({ data, status: 200 });

test("only the API itself learns the person's token", async () => {
  await platform.signIn();
  const ask = jest.spyOn(ApiClient, "request").mockResolvedValue({ data: {} });
  const token = () => ask.mock.lastCall![0].headers!.Authorization as string | undefined;

  await request.get("/api/v1/announcement");
  expect(token()).toMatch(/^Bearer ./);
  // A full address keeps the token as long as its origin is the API's.
  await request.get(`${platform.backend.url}/api/v1/announcement?page=2`);
  expect(token()).toMatch(/^Bearer ./);
  await request.get("https://pages.example/next?page=2");
  expect(token()).toBeUndefined();
  await request.get("/api/v1/announcement", { asGuest: true });
  expect(token()).toBeUndefined();
});

test("what a request does is done once, in a browser by the page's own origin", async () => {
  const ask = jest.spyOn(ApiClient, "request").mockResolvedValue({ data: {} });
  const keyOf = async (address: string, idempotencyKey?: string) => {
    await request.post(address, {}, { idempotencyKey });
    return ask.mock.lastCall![0].headers!["Idempotency-Key"] as string | undefined;
  };
  const press = newKey();
  expect(await keyOf("/api/v1/orders", press)).toBe(press);
  const others = [await keyOf("/api/v1/orders"), await keyOf("/api/v1/orders")];
  // Four members are the press, undefined and two fresh keys; a missing or repeated key would
  // shrink the set.
  expect(new Set([press, undefined, ...others]).size).toBe(4);

  jest.replaceProperty(Platform, "OS", "web");
  const { location } = globalThis;
  // `takesKey` reads nothing but the origin. The relative address matches it and gets a key, while
  // the other origin loses even the key its caller named.
  globalThis.location = { origin: platform.backend.url } as Location;
  const named = [await keyOf("/api/v1/orders"), await keyOf("https://pay.example/orders", press)];
  globalThis.location = location;
  expect(named).toEqual([expect.any(String), undefined]);
});

test("what is to be done can be refused with a status of 200, and an empty answer is a yes", async () => {
  answer({ success: false, message: "Not enough money" });
  await expect(request.post("/api/v1/wallet/transfer")).rejects.toThrow("Not enough");
  await expect(request.post("/api/v1/request/suspend", {}, { isUnread: true })).rejects.toThrow(
    "Not",
  );
  // The empty text becomes {}, which has no `success` and so counts as a yes.
  answer("");
  expect(await request.post("/api/v1/wallet/transfer")).toEqual({});
});

test("a query joins the one that the address has", async () => {
  const query = { page: 0, name: "Fish & Chips", open: false, city: undefined };
  // Only the address sent matters here, so a failed answer is swallowed.
  await request.get("/api/v1/announcement?a=1", { query }).catch(() => {});
  expect(sent().query).toEqual({ a: "1", page: "0", name: "Fish & Chips", open: "false" });
  await request.get("/api/v1/announcement", { query, dropEmpty: true }).catch(() => {});
  expect(sent().query).toEqual({ name: "Fish & Chips" });
});

test("an answer that isn't what was asked for is a failure", async () => {
  answer("<html>Welcome to our Wi-Fi</html>");
  await expect(request.get("/api/v1/announcement")).rejects.toThrow(OddAnswer);
  await expect(request.post("/api/v1/feedback", {}, { isUnread: true })).rejects.toThrow(OddAnswer);
  // "OK" isn't blank, so a read refuses it; an unread answer is refused only if it begins with
  // "<".
  answer("OK");
  await expect(request.get("/api/v1/announcement")).rejects.toThrow(OddAnswer);
  await request.post("/api/v1/feedback", {}, { isUnread: true });
  expect(() => listOf(null)).toThrow(OddAnswer);
  expect(listOf([{ id: 1 }, null, "x"])).toEqual([{ id: 1 }]);
});

test("an empty entry is left out of a list, however deep, and an empty field stays", async () => {
  answer({ data: [null, { fee: null, offers: [{ title: "Free" }, null] }] });
  expect(await request.get("/api/v1/store/item")).toEqual({
    data: [{ fee: null, offers: [{ title: "Free" }] }],
  });
});

test("ids and amounts are of one kind, whatever the server sends", () => {
  const order = type({ id: id(), total: amount(), tip: maybe(number()) });
  // The comma goes before the conversion, so "1,250.50" gives 1250.5, and the null tip turns into
  // undefined, which `number()` alone would refuse.
  expect(parse(order, { id: 7, total: "1,250.50", tip: null })).toMatchObject({
    id: "7",
    total: 1250.5,
  });
  // An empty total becomes NaN, which `number()` rejects, and a null id isn't turned into the text
  // "null".
  for (const odd of [null, {}, { id: 7 }, { id: 7, total: "" }, { id: null, total: 1 }])
    expect(() => parse(order, odd)).toThrow(OddAnswer);
});
