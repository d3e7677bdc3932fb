/*
 * Runs the market: lists of ads with filters, the editor, favourites, reactions and videos. The
 * array of ads is the single store, which the handlers change in place. A listing goes through
 * listed, which picks and filters ads, then through page, which cuts the list and turns each ad
 * into a record for the viewer. Saving goes through readAd, which validates the body and turns
 * pictures and video references into media. A video has to be uploaded first, because an ad refers
 * to it by the reference that the upload returns.
 */
import type { Context } from "hono";
import { z } from "zod";

import { byId, fail, found, paged, read, say, text } from "../answers";
import { feature } from "../Backend";
import { ByAccount } from "../ByAccount";
import { type Ad, media, seedAds } from "./Ad";
import { categories, type Category, withinCategory } from "./categories";
import marketComments from "./marketComments";
import { provinces } from "./provinces";
import { tags } from "./sampleAds";
import { videoPage } from "./videoPage";

/**
 * The labels that records show in place of the stored value.
 */
const kinds: Record<string, string> = { sale: "Sale", rent: "Rent", both: "Sale/Rent" };

const input = {
  category_id: z.coerce.number().positive(),
  province_id: z.coerce.number().positive(),
  title: text,
  price: text,
  currency: z.enum(["usd", "khr"]),
  type: z.enum(["new", "used"]),
  commercial: z.enum(["sale", "rent", "both"]),
  description: z.string(),
  contact_name: text,
  phone: text,
  phone_code: z.coerce.string(),
  latitude: z.coerce.string(),
  longitude: z.coerce.string(),
  address: text,
  status: z.enum(["draft", "published", "archived"]),
  post_gallery: z
    .union([z.string().startsWith("data:image/"), z.object({ media: z.tuple([text]) })])
    .array()
    .max(6),
  delete_gallery: z.coerce.number().array(),
  tag: z.string().array(),
};

/** Ads that people put up for each other. */
const market = feature({
  seed(backend) {
    const { clock, pictures, url } = backend;
    // Sample videos are named by an emoji, uploaded ones by their reference. Both use the same
    // route.
    const videoOf = (emoji: string) => `${url}/market/video/${encodeURIComponent(emoji)}`;
    return {
      ads: seedAds(clock, pictures, videoOf),
      favourites: new ByAccount(({ id }) => new Set(id === 1 ? [4999, 4997, 4990, 4985] : [])),
      reactions: ["👍", "❤️", "😮"].map((emoji, index) => ({
        id: index + 1,
        icon: pictures.icon(emoji),
      })),
      videos: new Map<string, string>(),
      /** The ads that each person has looked at. */
      seen: new ByAccount(() => new Set<number>()),
    };
  },

  start(backend, { ads, favourites, reactions, videos, seen }) {
    const { api, app, clock, pictures, url } = backend;

    // The callback decides which ads may appear at all, and the query can only narrow that choice.
    // A filter that is absent reads as an empty string and lets everything through.
    const listed = (c: Context, of: (ad: Ad) => boolean) => {
      const wanted = (name: string) => (c.req.query(`filter[${name}]`) ?? "").trim().toLowerCase();
      // An empty filter becomes 0, which means no category. An unknown id gives an empty branch
      // instead, and so an empty list.
      const category = Number(wanted("category_id"));
      const within = category ? withinCategory(category) : [];
      const kind = wanted("commercial");
      // An ad for both sale and rent matches either kind, so rent finds "rent" and "both". Sorting
      // compares dates as text and works on a copy; without it the order of the store remains,
      // where new ads stand in front.
      return ads
        .filter(of)
        .filter(({ title }) => title.toLowerCase().includes(wanted("title")))
        .filter(({ category_id }) => !category || within.includes(category_id))
        .filter(({ province_id }) => [0, province_id].includes(Number(wanted("province_id"))))
        .filter(({ type }) => ["", type].includes(wanted("type")))
        .filter(({ status }) => ["", status].includes(wanted("status")))
        .filter(({ commercial }) => !kind || [kind, "both"].includes(commercial))
        .toSorted((a, b) =>
          c.req.query("sort") === "-created" ? b.created_date.localeCompare(a.created_date) : 0,
        );
    };
    const isPublished = ({ status }: Ad) => status === "published";

    // Works in two steps: the outer call looks up the viewer and their favourites once per
    // request, and the function it returns is applied to each ad.
    const toRecord = (c: Context) => {
      const { id: viewer, user } = backend.account(c);
      const hearts = backend.own(c, favourites);
      // The reactions are taken out because a Map would turn into an empty object in JSON. Records
      // carry counts instead.
      return ({ reactions: felt, ...ad }: Ad) => {
        // A viewer who has not reacted has no entry in the map, so nothing is found and
        // reaction_owner becomes null.
        const own = reactions.find(({ id }) => id === felt.get(viewer));
        const counts = reactions.map(({ id, icon }) => ({
          icon,
          count: [...felt.values()].filter((reaction) => reaction === id).length,
        }));
        const province = provinces.find(({ id }) => id === ad.province_id);
        const isOwn = ad.owner_id === viewer;
        // The ad is spread first so that the fields below can replace stored ones. The displayed
        // phone drops one leading zero: 012345 with code 855 becomes +855 12345.
        return {
          ...ad,
          commercial: kinds[ad.commercial],
          owner_avatar: isOwn ? user.image : ad.owner_avatar,
          contact_name: ad.contact_name || user.fullname,
          phone_display: `+${ad.phone_code} ${ad.phone.replace(/^0/, "")}`,
          province_name: province && say(c, province.name),
          reaction_counter: counts.filter(({ count }) => count),
          reaction_owner: own ? { reation_type: own } : null,
          total_comment: backend.state(marketComments).countOf(ad.id),
          notification: isOwn ? ad.views % 4 : 0,
          is_favorited: hearts.has(ad.id),
        };
      };
    };
    const page = (c: Context, list: Ad[], size = 10) =>
      paged(c, list, size, { reation_type: reactions }, toRecord(c));

    const adOf = (c: Context) => byId(c, ads, "id", "Ad");
    // Guards editing and deleting. It relies on fail not returning, since the ad is handed back
    // right after the check.
    const ownAdOf = (c: Context) => {
      const ad = adOf(c);
      if (ad.owner_id !== backend.account(c).id)
        fail(403, { en: "This ad is not yours.", km: "នេះមិនមែនជាការផ្សាយរបស់អ្នកទេ។" });
      return ad;
    };

    const toCategory = (c: Context, { id, name, emoji, children }: Category): object => ({
      id,
      name: say(c, name),
      image: emoji ? pictures.icon(emoji) : null,
      children: children.map((child) => toCategory(c, child)),
    });
    api.get("/customer/market/category", (c) =>
      c.json({ data: categories.map((category) => toCategory(c, category)) }),
    );
    api.get("/list/city", (c) =>
      c.json({ data: provinces.map(({ id, name }) => ({ city_id: id, city_name: say(c, name) })) }),
    );
    api.get("/customer/market/post/tag", (c) => c.json({ data: tags.map((name) => ({ name })) }));

    api.get("/customer/market/post/list", (c) => {
      // Without the filter this is NaN, which counts as no seller, and ads of all owners pass.
      const seller = Number(c.req.query("filter[user_id]"));
      return page(
        c,
        listed(c, (ad) => isPublished(ad) && (!seller || ad.owner_id === seller)),
      );
    });
    // Owners also see their drafts and archived ads, so there is no check for published ones; the
    // status filter can separate them.
    api.get("/customer/market/post/user", (c) => {
      const { id } = backend.account(c);
      return page(
        c,
        listed(c, ({ owner_id }) => owner_id === id),
      );
    });
    api.get("/customer/market/post/favorite", (c) => {
      const hearts = backend.own(c, favourites);
      // A favourite that is no longer published disappears from the list but stays in the set, so
      // it returns when the ad is published again.
      return page(
        c,
        listed(c, (ad) => hearts.has(ad.id) && isPublished(ad)),
      );
    });
    // Takes the published ads whose id is divisible by 3, such as 4998, and ignores the filters of
    // the query.
    api.get("/customer/market/post/feature", (c) =>
      page(
        c,
        ads.filter((ad) => isPublished(ad) && ad.id % 3 === 0),
      ),
    );
    api.get("/customer/market/post/detail/:id", (c) => {
      backend.own(c, seen).add(Number(c.req.param("id")));
      const ad = adOf(c);
      // Counted before the record is built, so the answer includes this view. Views by the owner
      // count too.
      ad.views++;
      return c.json({ data: toRecord(c)(ad) });
    });

    /** What the editor sends, as the ad keeps it. */
    const readAd = async (c: Context) => {
      // The fields left over are stored on the ad under their own names, so a field added to the
      // input also lands in the ad. Only tag is renamed, and the two gallery lists are handled
      // apart.
      const { tag, post_gallery, delete_gallery, ...fields } = await read(c, input);
      // A string is a picture in a data URL, and an object names an uploaded video. The reference
      // must be known before an address is built from it.
      const added = post_gallery.map((entry) => {
        if (typeof entry === "string") return media(pictures.keepData(entry));
        const [video] = entry.media;
        found(videos.get(video), "Video");
        return media(`${url}/market/video/${video}`, true);
      });
      return { fields: { ...fields, tags: tag }, added, removed: delete_gallery };
    };
    api.post("/customer/market/post/store", async (c) => {
      const { id, user } = backend.account(c);
      const { fields, added } = await readAd(c);
      // Put in front to keep the newest first. The id is one above the highest in use, so it does
      // not depend on the position or number of ads.
      ads.unshift({
        ...fields,
        id: Math.max(...ads.map((ad) => ad.id)) + 1,
        owner_id: id,
        owner_avatar: user.image,
        galleries: added,
        views: 0,
        created_date: clock.text(),
        reactions: new Map(),
      });
      const thanks = { en: "Your ad can be seen by everyone now.", km: "ការផ្សាយរបស់អ្នកបានបង្ហោះហើយ។" };
      return c.json({ message: say(c, thanks) });
    });
    api.post("/customer/market/post/update/:id", async (c) => {
      // Ownership is settled before the body is read, so a stranger's pictures are never stored.
      const ad = ownAdOf(c);
      const { fields, added, removed } = await readAd(c);
      const kept = ad.galleries.filter(({ id }) => !removed.includes(id));
      // The ad is changed in place, so its id, owner, views, date and reactions survive. New media
      // follow the kept ones.
      Object.assign(ad, fields, { galleries: [...kept, ...added] });
      return c.json({ message: "Updated" });
    });
    api.post("/customer/market/post/delete/:id", (c) => {
      // The lookup and the ownership check run before anything is removed.
      ads.splice(ads.indexOf(ownAdOf(c)), 1);
      return c.json({});
    });

    api.post("/customer/market/post/favorite/:id", (c) => {
      // Favourites are a set, so adding the same ad twice changes nothing.
      backend.own(c, favourites).add(adOf(c).id);
      return c.json({});
    });
    api.post("/customer/market/post/favorite/delete/:id", (c) => {
      backend.own(c, favourites).delete(adOf(c).id);
      return c.json({});
    });
    api.post("/customer/market/post/reaction/:id/:reaction", (c) => {
      const reaction = Number(c.req.param("reaction"));
      found(
        reactions.find(({ id }) => id === reaction),
        "Reaction",
      );
      // The map is keyed by account, so a person has one reaction per ad and a new one replaces
      // the old.
      adOf(c).reactions.set(backend.account(c).id, reaction);
      return c.json({});
    });
    api.post("/customer/market/post/delete/reaction/:id/:reaction", (c) => {
      // The reaction in the path is not read, as there is at most one to remove.
      adOf(c).reactions.delete(backend.account(c).id);
      return c.json({});
    });

    api.post("/upload/video", async (c) => {
      backend.account(c);
      const { video } = await c.req.parseBody();
      // A form field can also be plain text or absent, and neither counts as a video.
      if (!(video instanceof File))
        return fail(422, { en: "There is no video.", km: "មិនមានវីដេអូទេ។" });
      const reference = crypto.randomUUID();
      videos.set(reference, pictures.keep(video));
      return c.json({ data: { media: reference } });
    });
    app.get("/market/video/:name", (c) => {
      // An emoji is not a key of the uploaded videos, so the lookup gives undefined and the
      // callback can supply an icon for it.
      const name = c.req.param("name");
      return c.html(videoPage(videos.get(name), () => pictures.icon(name)));
    });
  },
});
export default market;
