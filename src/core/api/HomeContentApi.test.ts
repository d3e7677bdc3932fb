/*
 * Calls the content API against a fake backend and checks what arrives there: the route, the query
 * and the authorization header. The last request received is the one examined, so each call is
 * awaited before the backend is looked at.
 */
import { withBackend } from "../../../jest/withBackend";
import { HomeContentApi as Api } from "./HomeContentApi";

const platform = withBackend();

// What is asked matters here; what others answer is tested with them.
test.each<[string, () => Promise<unknown>, string, object]>([
  ["cuisines", () => Api.getCuisineList(), "GET /store/cuisine", { delivery_method: "delivery" }],
  [
    "featured cuisines",
    () =>
      Api.getCuisineList({ serviceId: 1, isFeatured: true, perPage: 5, deliveryMethod: "pickup" }),
    "GET /store/cuisine",
    { delivery_method: "pickup", service_id: "1", per_page: "5", "filter[is_feature]": "1" },
  ],
  [
    "announcements of a store",
    () => Api.getAnnouncement({ storeId: 7 }),
    "GET /announcement",
    { "filter[app_type]": "user", company_id: "7" },
  ],
  ["questions", () => Api.getFaq(), "GET /faq", { app: "customer", topic: "Loyalty_point" }],
  [
    "an id from a link",
    () => Api.getBannerInstructionDetail({ instructionId: "../../me?a" }),
    "GET /customer/banner/instruction/..%2F..%2Fme%3Fa",
    {},
  ],
])("asks for %s", async (_, ask, route, query) => {
  await platform.signIn();
  // The backend's answer may not suit the call. Only the request counts here, so a rejection is
  // ignored.
  await ask().catch(() => {});
  expect(platform.backend.received.at(-1)).toMatchObject({ route, token: expect.any(String) });
  // Compares the whole query, so a filter that was left unset but sent all the same, say as an
  // empty text, fails the test.
  expect(platform.backend.received.at(-1)?.query).toEqual(query);
});

test("side services get the token in their own way, or none at all", async () => {
  await platform.signIn();
  const headerOf = async (call: Promise<unknown>) => {
    await call.catch(() => {});
    return platform.backend.received.at(-1)?.headers.authorization;
  };
  // Matches a header that isn't empty and doesn't begin with "Bearer".
  expect(await headerOf(Api.getCurrentLocationByChannel({ channel: "1" }))).toMatch(/^(?!Bearer)./);
  expect(await headerOf(Api.getTrackingTripDetail("hash"))).toBeUndefined();
  expect(await headerOf(Api.generateSocketToken("trip"))).toBeUndefined();
  expect(await headerOf(Api.translate({ text: "a&b", sl: "km" }))).toMatch(/^Bearer/);
  // The ampersand arrives as part of the text, and `sl` travels under the name `ls`.
  expect(platform.backend.received.at(-1)?.query).toEqual({ text: "a&b", ls: "km" });
});
