/*
 * Pins down how MarketApi writes its list queries and how it reads flags and counts that arrive as
 * text. Whole query strings are compared, because order, separators and empty pairs all count.
 */
import { withBackend } from "../../../../jest/withBackend";
import { adsQuery, MarketApi, userAdsQuery } from "./MarketApi";

const platform = withBackend();

test("lists of ads are asked for in the server's own way of writing", () => {
  expect(adsQuery({})).toBe("");
  // Category 0 is left out like an unset one, while & = and # in the title are escaped so that
  // they can't break the pair apart.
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

test("a server may write a no as text", async () => {
  const galleries = [{ id: 1, image: "", has_video: "0" }];
  const body = { data: { id: 7, is_favorited: "0", views: "0", galleries } };
  platform.backend.inject("GET /customer/market/post/detail/7", { status: 200, body });
  expect(await MarketApi.adsDetail(7)).toMatchObject({
    is_favorited: false,
    views: 0,
    galleries: [{ has_video: false }],
  });
  const inbox = { data: [{ post_id: 7, read: "0" }] };
  platform.backend.inject("GET /user/market/inbox", { status: 200, body: inbox });
  expect((await MarketApi.getInbox()).data).toEqual([{ post_id: 7, read: false }]);
});
