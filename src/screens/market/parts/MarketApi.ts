/*
 * Builds the market's paths and queries and brings the answers into the shape that the screens
 * expect. Lists of ads go through page, which keeps the envelope with its meta, while other plain
 * lists go through list, which yields bare entries. Changes go through act, except for a new ad,
 * whose answer is read for its message. Ads pass readAd and comments pass readReply, so their
 * flags reach callers as booleans. No state is kept here, and reads take a signal by which they
 * can be aborted.
 */
import { entriesOf, listBody, listOf, recordOf } from "@/core/api/answers";
import type { ApiEnvelope } from "@/core/api/ApiEnvelope";
import { segment } from "@/core/api/encode";
import { request, timeToSend } from "@/core/api/request";
import { parseErrorSync } from "@/core/utils/ErrorUtils";
import { isSet, readFlag } from "@/core/utils/flags";
import { numberOrZero } from "@/core/utils/money";
import type { Id } from "@/core/utils/sameId";

import type {
  MarketCategory,
  MarketComment,
  MarketInboxItem,
  MarketPost,
  MarketPostInput,
  MarketProvince,
  MarketReactionType,
  MarketReply,
  MarketTag,
} from "./MarketPost";

export interface MarketPostPage extends ApiEnvelope<MarketPost[]> {
  /**
   * The current page may come as text, so make it a number before counting on: "1" + 1 would give
   * "11".
   */
  meta?: { current_page?: number | string; last_page?: number; total?: number } | null;
  /** The reactions that ads can get. */
  reation_type?: MarketReactionType[] | null;
}

/**
 * A list drops the fields it doesn't write: userAdsQuery ignores sort and userId, and the
 * favorites take just the title and the paging.
 */
export interface AdsFilter {
  title?: string;
  category_id?: Id;
  province_id?: Id;
  type?: string;
  page?: number;
  per_page?: number;
  sort?: string;
  commercial?: string;
  userId?: Id;
}

const market = "/api/v1/customer/market";
const post = `${market}/post`;
const comment = "/api/v1/customer/comment";

/** With its photos, an ad can be some megabytes. */
const timeFor = (input: MarketPostInput) => ({ timeout: timeToSend(JSON.stringify(input).length) });

/** Done is done, whatever the answer says. */
const act = (path: string, body?: object, options?: { timeout: number }) =>
  request.post(path, body, { ...options, isUnread: true });

/**
 * Escapes the value but not the name, so the brackets of "filter[title]" go out as they are.
 */
const pair = (name: string, value: Id) => `${name}=${encodeURIComponent(value)}`;

/** The server wants these separators and empty pairs, which any tidy way of writing them would lose. */
export const adsQuery = (filter: AdsFilter) =>
  [
    ["filter[title]", filter.title],
    ["filter[category_id]", filter.category_id],
    ["filter[province_id]", filter.province_id],
    ["filter[type]", filter.type],
    ["page", filter.page],
    ["per_page", filter.per_page],
    ["sort", filter.sort],
    ["filter[commercial]", filter.commercial],
    ["filter[user_id]", filter.userId],
  ]
    .flatMap(([name, value]) => (value ? pair(String(name), value) : []))
    .join("&");

/**
 * Unlike adsQuery it also writes filters that are empty, and its defaults give them their values:
 * the lone space of commercial goes out as %20, category 0 as "0". Just the status is left out
 * when there is none.
 */
export const userAdsQuery = ({
  title = "",
  commercial = " ",
  category_id = 0,
  province_id = "",
  type = "",
  status,
  page = 1,
  per_page = 10,
}: AdsFilter & { status?: string }) => {
  const filters = [
    pair("filter[title]", title),
    pair("filter[commercial]", commercial),
    pair("filter[category_id]", category_id),
    pair("filter[province_id]", province_id),
    pair("filter[type]", type),
    ...(status ? [pair("filter[status]", status)] : []),
  ];
  // Filters are joined by && but the paging by a single &, so the defaults end in
  // "filter[type]=&page=1&per_page=10".
  return `${filters.join("&&")}&${pair("page", page)}&${pair("per_page", per_page)}`;
};

/**
 * A flag can arrive as the text "0", which JavaScript takes for true; unread, it would show the ad
 * as a favorite. Views of "0" become the number 0 for the same reason.
 */
const readAd = (ad: MarketPost): MarketPost => ({
  ...ad,
  is_favorited: readFlag(ad.is_favorited),
  views: numberOrZero(ad.views),
  notification: numberOrZero(ad.notification),
  galleries: entriesOf(ad.galleries).map((entry) => ({
    ...entry,
    has_video: readFlag(entry.has_video),
  })),
});

/**
 * Generic so that a comment keeps its own type, replies included, instead of being narrowed to a
 * reply.
 */
const readReply = <Reply extends MarketReply>(reply: Reply): Reply => ({
  ...reply,
  is_owner: readFlag(reply.is_owner),
});

async function page(path: string, signal?: AbortSignal) {
  const body = listBody(await request.get<MarketPostPage>(path, { signal }));
  // The rest of the body is kept, since callers need meta for paging and reation_type for
  // useReactionTypes.
  return { ...body, data: body.data.map(readAd) };
}

const list = async <Entry extends object>(path: string, signal?: AbortSignal) =>
  listOf<Entry>((await request.get<{ data: unknown }>(path, { signal })).data);

export const MarketApi = {
  getListState: (signal?: AbortSignal) => list<MarketProvince>("/api/v1/list/city", signal),
  getCategory: (signal?: AbortSignal) => list<MarketCategory>(`${market}/category`, signal),
  getTag: (signal?: AbortSignal) => list<MarketTag>(`${post}/tag`, signal),

  /** The ad, or null when its seller has taken it away. */
  async adsDetail(id: Id, signal?: AbortSignal) {
    const path = `${post}/detail/${segment(id)}`;
    try {
      const { data } = await request.get<{ data: unknown }>(path, { signal });
      return readAd(recordOf<MarketPost>(data));
    } catch (failure) {
      // A 404 alone means that the ad is gone. Other failures are passed on, so that being offline
      // isn't taken for a deleted ad.
      if (parseErrorSync(failure).status === 404) return null;
      throw failure;
    }
  },

  getAdsList: (filter: AdsFilter, signal?: AbortSignal) =>
    page(`${post}/list?${adsQuery(filter)}`, signal),
  getUserAdsList: (filter: Parameters<typeof userAdsQuery>[0], signal?: AbortSignal) =>
    page(`${post}/user?${userAdsQuery(filter)}`, signal),
  // The field page is renamed to number because the function page is called in the body.
  getListFavorite: (
    { title = "", page: number = 1, per_page = 10 }: AdsFilter,
    signal?: AbortSignal,
  ) =>
    page(
      `${post}/favorite?${pair("filter[title]", title)}&&${pair("page", number)}&&${pair("per_page", per_page)}`,
      signal,
    ),
  getListFeature: ({ page: number = 1, per_page = 10 }: AdsFilter, signal?: AbortSignal) =>
    page(`${post}/feature?${pair("page", number)}&&${pair("per_page", per_page)}`, signal),

  createAds: (input: MarketPostInput) =>
    request.post<{ message?: string }>(`${post}/store`, input, timeFor(input)),
  // The id goes into the path and is taken out of the body that is sent.
  editAds: ({ item_id, ...input }: MarketPostInput & { item_id: Id }) =>
    act(`${post}/update/${segment(item_id)}`, input, timeFor(input)),
  deletePost: (id: Id) => act(`${post}/delete/${segment(id)}`),

  addFavorite: (id: Id) => act(`${post}/favorite/${segment(id)}`),
  deleteFavorite: (id: Id) => act(`${post}/favorite/delete/${segment(id)}`),

  postReaction: (id: Id, reactionId: Id) =>
    act(`${post}/reaction/${segment(id)}/${segment(reactionId)}`),
  // Here delete stands before reaction, whereas a favorite is removed under favorite/delete, so
  // one path can't be derived from the other.
  deleteReaction: (id: Id, reactionId: Id) =>
    act(`${post}/delete/reaction/${segment(id)}/${segment(reactionId)}`),

  async getCommentList(id: Id, signal?: AbortSignal) {
    const path = `${comment}?${pair("id", id)}&&type=market-post`;
    // Replies that are null or undefined stay so, since && stops there; otherwise their flags are
    // read like the comment's own.
    return (await list<MarketComment>(path, signal)).map((one) => ({
      ...readReply(one),
      replies: one.replies && entriesOf(one.replies).map(readReply),
    }));
  },
  // Comments have an address outside the market's, so the type tells that the id is an ad's.
  commentStore: (id: Id, message: string) =>
    act(`${comment}/store`, { type: "market-post", id, message }),
  replyComment: (commentId: Id, { message, reply_id }: { message: string; reply_id: Id }) =>
    act(`${comment}/reply/${segment(commentId)}`, { message, reply_id }),
  updateComment: (commentId: Id, message: string) =>
    act(`${comment}/update/${segment(commentId)}`, { message }),
  deleteComment: (commentId: Id) => act(`${comment}/destroy/${segment(commentId)}`),

  async getInbox(signal?: AbortSignal) {
    const answer = await request.get<{ data: unknown; unread?: number }>(
      "/api/v1/user/market/inbox",
      { signal },
    );
    const data = listOf<MarketInboxItem>(answer.data);
    // The unread count is the server's own and isn't worked out from the notices; without one it
    // is 0.
    return {
      data: data.map((notice) => ({ ...notice, read: isSet(notice.read) })),
      unread: answer.unread ?? 0,
    };
  },
};
