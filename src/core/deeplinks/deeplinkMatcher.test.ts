/*
 * Sends whole links through `stripPrefixes` and the matcher, and compares the route reached and
 * its params with a table. The links vary in scheme, language prefix, short-link wrapping and
 * encoding.
 */
import { SCHEME_SHORT_LINK, SCHEME_UNIVERSAl_LINK } from "../AppConfig";
import { deeplinkMatcher } from "./deeplinkMatcher";
import { stripPrefixes } from "./stripPrefixes";

const site = SCHEME_UNIVERSAl_LINK;

function follow(link: string) {
  const matcher = deeplinkMatcher();
  const reached: unknown[] = [];
  const keep = (path: string) =>
    matcher.add(path, (_, params) => reached.push([path, { ...params }]));
  // `/promotion/42` also fits `/:anything/:id`, but scores 201 here against 2 there, so the
  // literal route wins.
  keep("/promotion/:id");
  keep("/promotion/express/tracking/:id");
  keep("/:anything/:id");
  keep("/e-menu/:service/:store");
  keep("/spotlight");
  matcher.evaluate(stripPrefixes(link));
  // Undefined when no handler ran, be it that no route fits or that a param was refused.
  return reached[0];
}

// In `/promotion/5?id=9&tag&x=a=b` the path's id replaces the query's, `tag` becomes true, and `x`
// ends at its second "=". `%2E%2E` is refused because the check follows decoding.
test.each([
  ["zorvik://promotion/42", ["/promotion/:id", { id: "42" }]],
  [`${site}//promotion/42/`, ["/promotion/:id", { id: "42" }]],
  [`${site}/promotion/5?id=9&tag&x=a=b`, ["/promotion/:id", { id: "5", tag: true, x: "a" }]],
  [`${site}/Promotion/42`, ["/:anything/:id", { anything: "Promotion", id: "42" }]],
  [`${site}/promotion/express/tracking/7`, ["/promotion/express/tracking/:id", { id: "7" }]],
  [
    `${site}/km/e-menu/food/%E1%9E%96%20pizza%2F`,
    ["/e-menu/:service/:store", { service: "food", store: "ព pizza/" }],
  ],
  [
    `${SCHEME_SHORT_LINK}${site}/en/spotlight?service_id=3&spotlight_id=9`,
    ["/spotlight", { service_id: "3", spotlight_id: "9" }],
  ],
  [
    `${SCHEME_SHORT_LINK}${encodeURIComponent(`${site}/fr/spotlight?service_id=3`)}&apn=app`,
    ["/spotlight", { service_id: "3" }],
  ],
  [`${SCHEME_SHORT_LINK}${site}/promotion/noodles&apn=app`, ["/promotion/:id", { id: "noodles" }]],
  [
    `${SCHEME_SHORT_LINK.replace("link=", "apn=app&link=")}zorvik://promotion/42`,
    ["/promotion/:id", { id: "42" }],
  ],
  [`${site}/promotion/100%`, ["/promotion/:id", { id: "100%" }]],
  [`${site}/promotion/%2E%2E`, undefined],
  [`${site}/e-menu/food/..`, undefined],
  [`${site}/nowhere`, undefined],
])("%s", (link, expected) => {
  // The matcher warns whenever several routes fit, which is expected here.
  jest.spyOn(console, "warn").mockImplementation();
  expect(follow(link)).toEqual(expected);
});
