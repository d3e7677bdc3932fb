/*
 * Fetches what the app shows around its shops, such as services, cuisines, announcements, terms
 * and questions, and serves trip tracking and translation too. Most calls go through `request`
 * with a path on the main server, and lists are unwrapped by `listBody`. The service list has its
 * own reader, which evens out flags and missing lists. Tracking and translation use other base
 * addresses and set their own authorization, or go as guest.
 */
import { deviceInfo } from "@/platform/deviceInfo";

import AppConfig from "../AppConfig";
import type { ServiceMenuItem } from "../serviceMenu/ServiceMenuItem";
import type { Sunsetting } from "../store/sunsetting";
import { isSet, readFlag, readFlags } from "../utils/flags";
import type { Id } from "../utils/sameId";
import { entriesOf, listBody, listOf, OddAnswer } from "./answers";
import ApiClient, { getAccessToken } from "./ApiClient";
import { type Place, query, segment } from "./encode";
import { request } from "./request";
import { type DriverLocation, getCurrentLocationByChannel, shareMyLocation } from "./TrackingApi";

// Names and texts per language, such as `name_en`, are read with `AppUtils.getLocaleField`.

export interface Cuisine {
  cuisine_id: Id;
  name: string;
  image?: string | null;
}

export interface Article {
  title?: string | null;
  thumnail?: string | null;
  /** HTML. */
  content?: string | null;
  /** Shown after the content. */
  images?: string[] | null;
}

export interface VideoItem {
  title?: string | null;
  url: string;
  youtubeId?: string | null;
}

export interface Announcement {
  title_en?: string | null;
  description_en?: string | null;
}

export interface BannerInstruction {
  steps?: { image?: string | null }[];
  /** HTML. */
  terms_and_conditions?: string | null;
}

export interface RefundPreference {
  type: string;
  title: string;
  description: string;
  selected: boolean;
}

export interface LoyaltyTermPage {
  page_name: string;
  title?: string | null;
  link: string;
}

export interface FaqEntry {
  title: string;
  answer: string;
}

/** Why, and for what, the app takes no new users. The texts come in the app's language. */
export interface RegistrationGate {
  disable: boolean;
  image?: string | null;
  title?: string | null;
  description?: string | null;
  deeplink?: string | null;
}

/**
 * The answer as it comes, before `readServices` has evened it out. Nothing here is certain to be
 * present, and flags within the entries may still have several forms.
 */
export interface ServiceListAnswer {
  data?: ServiceMenuItem[];
  modules?: ServiceMenuItem[];
  /** 2 for the grid of cells, anything else for rows of tiles. */
  service_layout?: number;
}

/**
 * Everything is optional. `getCuisineList` gives these fields the names that the server uses, and
 * a filter left out here is left out of the query as well.
 */
interface CuisineFilter {
  serviceId?: Id;
  perPage?: number;
  sort?: string;
  isFeatured?: boolean;
  deliveryMethod?: string;
}

/**
 * `storeId` is sent as `company_id`. `place` isn't part of the query written here: it is handed to
 * `request` as an option of its own.
 */
interface AnnouncementFilter {
  screen?: string;
  storeId?: Id;
  serviceId?: Id;
  place?: Place | null;
}

/**
 * Derived from the reader, so the two can't drift apart. Unlike in the raw answer, both lists are
 * present here, though perhaps empty.
 */
export type Services = ReturnType<typeof readServices>;

/** An entry that doesn't say whether it is active stays so. */
const readService = (entry: ServiceMenuItem): ServiceMenuItem => ({
  ...entry,
  is_active: entry.is_active === undefined ? undefined : isSet(entry.is_active),
  experimental: readFlag(entry.experimental),
  delivery_method: entry.delivery_method && readFlags(entry.delivery_method),
  trelis_redirect: entry.trelis_redirect && {
    ...entry.trelis_redirect,
    show_popup: isSet(entry.trelis_redirect.show_popup),
  },
});

/** Either list may be missing. An answer without both is no answer. */
export function readServices({ data, modules, service_layout }: ServiceListAnswer) {
  // One missing list becomes an empty one below. An empty list that was sent passes this check
  // too, since an empty array is truthy. The layout becomes a number: "2" gives 2, while 0 or a
  // text that is no number gives undefined.
  if (!data && !modules) throw new OddAnswer("no services");
  return {
    data: listOf<ServiceMenuItem>(data ?? []).map(readService),
    modules: listOf<ServiceMenuItem>(modules ?? []).map(readService),
    service_layout: Number(service_layout) || undefined,
  };
}

/** The driver-tracking service takes the bare token, and none at all from guests. */
const tracking = async () => ({ headers: { Authorization: await getAccessToken() } });
/**
 * Read once, when the module loads. A later change of these settings in `AppConfig` wouldn't reach
 * the calls below.
 */
const { trackingBaseUrl, VoiceCall } = AppConfig;

export const HomeContentApi = {
  // The coordinates go out twice, in the query and as `place`. Without an address both query
  // values are undefined and the list is asked for without a position.
  getServiceList: async (
    address?: { latitude: number | string; longitude: number | string } | null,
    signal?: AbortSignal,
  ) =>
    readServices(
      await request.get<ServiceListAnswer>("/api/v1/customer/service/list", {
        query: { latitude: address?.latitude, longitude: address?.longitude },
        place: address,
        headers: {
          "app-version": deviceInfo.appVersion,
          "x-switchable-layout": "true",
          device: "android",
        },
        signal,
      }),
    ),

  // Without a delivery method it asks for "delivery". `isFeatured` is sent as 1 or not at all,
  // never as 0, so false means "don't filter" rather than "only those not featured". For example,
  // `{ serviceId: 1, isFeatured: true }` asks with `service_id=1`, `filter[is_feature]=1` and
  // `delivery_method=delivery`.
  getCuisineList: async (
    { serviceId, perPage, sort, isFeatured, deliveryMethod }: CuisineFilter = {},
    signal?: AbortSignal,
  ) =>
    listBody(
      await request.get<{ data: Cuisine[] }>("/api/v1/store/cuisine", {
        query: {
          delivery_method: deliveryMethod ?? "delivery",
          service_id: serviceId,
          per_page: perPage,
          sort,
          "filter[is_feature]": isFeatured ? 1 : undefined,
        },
        dropEmpty: true,
        signal,
      }),
    ),

  getArticleList: async (signal?: AbortSignal) =>
    listBody(
      await request.get<{ data: Article[] }>("/api/v1/article/list?filter[app_type]=user_app", {
        signal,
      }),
    ),

  getVideoList: async (signal?: AbortSignal) =>
    listBody(await request.get<{ data: VideoItem[] }>("/api/v1/customer/video/list", { signal })),

  // The fixed filter stands in the path and the optional ones in `query`; the server receives both
  // together. With `{ storeId: 7 }` it gets `filter[app_type]=user` and `company_id=7`, and
  // nothing for the filters that weren't given.
  getAnnouncement: async (
    { screen, storeId, serviceId, place }: AnnouncementFilter = {},
    signal?: AbortSignal,
  ) =>
    listBody(
      await request.get<{ data: Announcement[] }>("/api/v1/announcement?filter[app_type]=user", {
        query: { screen, company_id: storeId, service_id: serviceId },
        place,
        dropEmpty: true,
        signal,
      }),
    ),

  // The id may come from a link, so it is encoded: "../../me?a" becomes "..%2F..%2Fme%3Fa" and
  // can't lead to another route. The body is returned whole, so callers take `data` from it
  // themselves.
  getBannerInstructionDetail: ({ instructionId }: { instructionId: Id }, signal?: AbortSignal) =>
    request.get<{ data: BannerInstruction }>(
      `/api/v1/customer/banner/instruction/${segment(instructionId)}`,
      { signal },
    ),

  getRefundPreferences: async (signal?: AbortSignal) =>
    listBody(
      await request.get<{ data: RefundPreference[] }>("/api/v1/customer/refund/preference", {
        signal,
      }),
    ),

  updateRefundPreference: (body: { preference: string }) =>
    request.post("/api/v1/customer/refund/preference/save", body, { isUnread: true }),

  // The address is absolute because this service has a base of its own. The options hold nothing
  // but the header from `tracking`, so a caller can't abort this call.
  getDriverLastLocation: async ({ driverId }: { driverId: Id }) =>
    request.get<DriverLocation>(
      `${trackingBaseUrl}/api/v1/trip/${segment(driverId)}/location`,
      await tracking(),
    ),

  getCurrentLocationByChannel,

  /** A trip that someone shared, for everyone who has its link. */
  getTrackingTripDetail: <Trip>(hash: string, signal?: AbortSignal) =>
    request.get<{ data: Trip }>(`/api/v1/taxi/track/${segment(hash)}`, { asGuest: true, signal }),

  /** Lets people without an account follow a shared trip. */
  generateSocketToken: (channel: string) =>
    request.post<{ token: string }>(
      `${trackingBaseUrl}/api/v2/tracking/token`,
      { channel },
      { asGuest: true },
    ),

  shareMyLocation,

  /** `sl` is the source language, `tl` the target. The answer is a text, not JSON. */
  translate: async ({ text, sl, tl }: { text: string; sl?: string; tl?: string }) =>
    (
      await ApiClient.get<string>(
        `/api/google/v1/translate${query({ text, ls: sl || undefined, tl: tl || undefined })}`,
        {
          baseURL: VoiceCall.triggerUrl,
          headers: { Authorization: `Bearer ${VoiceCall.triggerToken}` },
          // "10000" would be read as a number.
          responseType: "text",
        },
      )
    ).data,

  getLoyaltyTerms: async (signal?: AbortSignal) =>
    listBody(
      await request.get<{ data: LoyaltyTermPage[] }>("/api/v1/pages/loyalty/term", { signal }),
    ),

  agreeLoyaltyTerms: () =>
    request.post("/api/v1/customer/agreement", { loyalty_term_condition: 1 }, { isUnread: true }),

  /** A topic without questions may lack its list. */
  async getFaq(topic = "Loyalty_point", signal?: AbortSignal) {
    // Within this method the name hides the imported `query` helper, which `translate` uses to
    // build its address.
    const query = { app: "customer", topic };
    const { data } = await request.get<{ data?: FaqEntry[] | null }>("/api/v1/faq", {
      query,
      signal,
    });
    return entriesOf(data);
  },

  getRegistrationDisabled: (signal?: AbortSignal) =>
    request.get<{
      /**
       * Passed on unread. `data` and both of its parts may be missing, so callers must check each
       * before use.
       */
      data?: { disable_register?: RegistrationGate; user_redirect?: Sunsetting | null };
    }>("/api/v1/explore/customer/register/disable", { signal }),
};
