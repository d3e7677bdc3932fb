/*
 * Checks the addresses that AppConfig builds, and that the README keeps up with the settings the
 * code reads. Expected values start from the exported base addresses, so the cases hold whichever
 * servers are configured.
 */
import { readdirSync, readFileSync } from "node:fs";

import AppConfig, { API_ENDPOINT, SCHEME_UNIVERSAl_LINK, WEBSOCKET_V2 } from "./AppConfig";
import { dispatch } from "./store";
import { APP_LOCALE_CHANGED } from "./store/application";

const { url, urlNotification } = WEBSOCKET_V2;
const access = { channel: "trip.7", token: "t.o-k_en" };
const queries = [
  { key: "a", value: "1" },
  { key: "b", value: "2" },
];

// In `A$&1` the `$` must become `%24` and the `&` `%26`; a bare `&` would end the order number and
// start another parameter.
test.each([
  [WEBSOCKET_V2.getUrl(access), `${url}?channel=trip.7&Authorization=t.o-k_en`],
  [
    WEBSOCKET_V2.getUrl({ ...access, queries }),
    `${url}?channel=trip.7&Authorization=t.o-k_en&a=1&b=2`,
  ],
  [
    WEBSOCKET_V2.getNotificationUrl(access),
    `${urlNotification}?channel=trip.7&Authorization=t.o-k_en`,
  ],
  [
    AppConfig.Chatwood.getAdminDeliveryDetailUrl("A$&1"),
    `${API_ENDPOINT}/admin/utility/order/search?orderno=A%24%261`,
  ],
  [AppConfig.Chatwood.getAdminExpressDetailUrl(7), `${API_ENDPOINT}/admin/express/detail/7`],
])("builds %s", (built, expected) => {
  expect(built).toBe(expected);
});

test.each([
  ["en", ""],
  ["km", "/km"],
] as const)("the site's pages open in the app's language: %s", (locale, part) => {
  // The locale is read from the store at each call, so it has to be set before the address is
  // asked for.
  dispatch({ type: APP_LOCALE_CHANGED, locale });
  expect(AppConfig.AuthWebWiew.getLocaleSocialSetPhoneURL()).toBe(
    `${SCHEME_UNIVERSAl_LINK}${part}/mobile/register-with-social-phone-number-v2`,
  );
});

test("the README tells of every setting", () => {
  const code = readdirSync("src", { recursive: true, encoding: "utf8" })
    .filter((file) => /\.tsx?$/.test(file))
    .map((file) => readFileSync(`src/${file}`, "utf8"))
    .join();
  const readme = readFileSync("README.md", "utf8");
  const settings = new Set(code.match(/\bEXPO_PUBLIC_[A-Z_]+\b/g));
  // The backticks belong to the search, so a setting isn't taken as described just because a
  // longer name starts with it. A failure lists the names that are absent.
  expect([...settings].filter((setting) => !readme.includes(`\`${setting}\``))).toEqual([]);
});
