/*
 * Builds each account's notices about market ads and serves them as an inbox; only account 1 gets
 * any. The notices are made from the ads in the market's state. The route takes the caller's own
 * and joins their stored read flag with the posts that account has seen, so the unread count
 * follows without changing a notice.
 */
import { feature } from "../Backend";
import { ByAccount } from "../ByAccount";
import market from "./market";

/** What people are told about ads. */
export default feature({
  seed: (backend) => ({
    notices: new ByAccount(({ id: account }) => {
      const { ads } = backend.state(market);
      const about = account === 1 ? [ads[4], ads[1], ads[21]] : [];
      // An ad that isn't there becomes an empty list, which flatMap drops, so it yields no notice.
      const told = about.flatMap((ad, index) =>
        ad
          ? {
              post_id: ad.id,
              read: index === 2,
              body: index
                ? "Lim Vannak replied to your comment"
                : { vTitle: "រស់ ចិន្តា សួរអំពីការផ្សាយរបស់អ្នក" },
              title: ad.title,
              date: backend.clock.text(-index * 7_200_000),
              image: ad.galleries.find(({ has_video }) => !has_video)?.image ?? null,
            }
          : [],
      );
      const gone = { ...told[1]!, post_id: 1, title: "Old bicycle", image: null };
      return told.length ? [...told, gone] : [];
    }),
  }),

  start(backend, { notices }) {
    backend.api.get("/user/market/inbox", (c) => {
      const seen = backend.own(c, backend.state(market).seen);
      const data = backend
        .own(c, notices)
        .map((notice) => ({ ...notice, read: notice.read || seen.has(notice.post_id) }));
      return c.json({ data, unread: data.filter(({ read }) => !read).length });
    });
  },
});
