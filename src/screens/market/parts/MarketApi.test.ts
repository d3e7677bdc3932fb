import { adsQuery, userAdsQuery } from "./MarketApi";

test("lists of ads are asked for in the server's own way of writing", () => {
  expect(adsQuery({})).toBe("");
  expect(adsQuery({ category_id: 0, title: "a&b=#", page: 2, userId: 7 })).toBe(
    "filter[title]=a%26b%3D%23&page=2&filter[user_id]=7",
  );
  expect(userAdsQuery({})).toBe(
    "filter[title]=&&filter[commercial]=%20&&filter[category_id]=0&&filter[province_id]=&&filter[type]=&page=1&per_page=10",
  );
  expect(userAdsQuery({ status: "draft", type: "new" })).toContain(
    "filter[type]=new&&filter[status]=draft&page=1",
  );
});
