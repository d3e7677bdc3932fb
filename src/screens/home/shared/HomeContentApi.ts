/*
 * Describes the answers of the home's content requests and gathers the requests in one object.
 * Many of them go through `get`, which adds the authorization. Those for driver locations take
 * another base URL and header from `tracking`, and translation brings its own. Following a shared
 * trip passes no authorization, since guests do it too. The methods hand back the client's promise
 * and catch nothing, so failures are the caller's to handle.
 */
import ApiClient, { getAccessToken, withAuthorization } from "@/core/api/ApiClient";
import { query, segment } from "@/core/api/encode";
import { shareMyLocation } from "@/core/api/TrackingApi";
import AppConfig from "@/core/AppConfig";
import type { Sunsetting } from "@/core/store/sunsetting";
import type { Id } from "@/core/utils/sameId";
import { deviceInfo } from "@/platform/deviceInfo";

import type { ServiceMenuItem } from "./ServiceMenuItem";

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

/**
 * The type lists only the English fields. Those of other languages have to be looked up by name at
 * run time.
 */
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

/**
 * Both location requests use this shape, one for a single answer and the other for a list. Only
 * the coordinates are sure to be there, so direction, time and speed need a fallback.
 */
export interface DriverLocation {
  latitude: number;
  longitude: number;
  bearing?: number | null;
  heading?: number | null;
  time?: number;
  is_moving?: boolean;
  speed?: number | null;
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
 * Both lists are optional, so a reader has to cope with an answer that has neither.
 */
export interface ServiceListAnswer {
  data?: ServiceMenuItem[];
  modules?: ServiceMenuItem[];
  /** 2 for the grid of cells, anything else for rows of tiles. */
  service_layout?: number;
}

interface CuisineFilter {
  serviceId?: Id;
  perPage?: number;
  sort?: string;
  isFeatured?: boolean;
  deliveryMethod?: string;
}

interface AnnouncementFilter {
  screen?: string;
  storeId?: Id;
  serviceId?: Id;
}

/**
 * Asks for the authorization at each call and waits for it before the request starts. Extra
 * headers go through `withAuthorization` instead of being set beside it.
 */
async function get<Body>(path: string, headers?: object) {
  return ApiClient.get<Body>(path, await withAuthorization({ headers }));
}

/** The driver-tracking service takes the bare token, and none at all from guests. */
const tracking = async () => ({
  baseURL: AppConfig.trackingBaseUrl,
  headers: { Authorization: await getAccessToken() },
});

export const HomeContentApi = {
  // Without an address both coordinates are undefined, and the list is asked for without a place.
  // Strings are accepted, as saved addresses may hold coordinates that way.
  getServiceList: (address?: { latitude: number | string; longitude: number | string } | null) =>
    get<ServiceListAnswer>(
      `/api/v1/customer/service/list${query({ latitude: address?.latitude, longitude: address?.longitude })}`,
      { "app-version": deviceInfo.appVersion, "x-switchable-layout": "true", device: "android" },
    ),

  // `||` makes 0 and an empty string count as not given, while `??` replaces only a missing
  // delivery method. `{ serviceId: 3, perPage: 0 }` thus gives service 3, no page size and
  // "delivery". `isFeatured: false` is the same as leaving it out: it doesn't ask for the cuisines
  // that aren't featured.
  getCuisineList: ({ serviceId, perPage, sort, isFeatured, deliveryMethod }: CuisineFilter = {}) =>
    get<{ data: Cuisine[] }>(
      `/api/v1/store/cuisine${query({
        delivery_method: deliveryMethod ?? "delivery",
        service_id: serviceId || undefined,
        per_page: perPage || undefined,
        sort: sort || undefined,
        "filter[is_feature]": isFeatured ? 1 : undefined,
      })}`,
    ),

  getArticleList: () => get<{ data: Article[] }>("/api/v1/article/list?filter[app_type]=user_app"),

  getVideoList: () => get<{ data: VideoItem[] }>("/api/v1/customer/video/list"),

  // The store's id travels as `company_id`. The app type is fixed, and empty filters become
  // undefined as for cuisines.
  getAnnouncement: ({ screen, storeId, serviceId }: AnnouncementFilter = {}) =>
    get<{ data: Announcement[] }>(
      `/api/v1/announcement${query({
        "filter[app_type]": "user",
        screen: screen || undefined,
        company_id: storeId || undefined,
        service_id: serviceId || undefined,
      })}`,
    ),

  // The id becomes part of the path, so it goes through `segment` and not `query`.
  getBannerInstructionDetail: ({ instructionId }: { instructionId: Id }) =>
    get<{ data: BannerInstruction }>(
      `/api/v1/customer/banner/instruction/${segment(instructionId)}`,
    ),

  getRefundPreferences: () =>
    get<{ data: RefundPreference[] }>("/api/v1/customer/refund/preference"),

  // Calls the client directly, since `get` can't send a body. The authorization is the third
  // argument here, after the body.
  updateRefundPreference: async (body: { preference: string }) =>
    ApiClient.post("/api/v1/customer/refund/preference/save", body, await withAuthorization()),

  // Uses `tracking` in place of `withAuthorization`, because this service has its own address and
  // expects the token without a "Bearer" in front.
  getDriverLastLocation: async ({ driverId }: { driverId: Id }) =>
    ApiClient.get<DriverLocation>(`/api/v1/trip/${segment(driverId)}/location`, await tracking()),

  /** The first location is the latest. */
  getCurrentLocationByChannel: async ({ channel }: { channel: Id }) =>
    ApiClient.get<{ locations?: DriverLocation[] }>(
      `/api/v2/driver/${segment(channel)}/locations`,
      await tracking(),
    ),

  /** A trip that someone shared, for everyone who has its link. */
  getTrackingTripDetail: <Trip>(hash: string) =>
    ApiClient.get<{ data: Trip }>(`/api/v1/taxi/track/${segment(hash)}`),

  /** Lets people without an account follow a shared trip. */
  generateSocketToken: (channel: string) =>
    ApiClient.post<{ token: string }>(
      "/api/v2/tracking/token",
      { channel },
      { baseURL: AppConfig.trackingBaseUrl },
    ),

  shareMyLocation,

  /** `sl` is the source language, `tl` the target. */
  translate: ({ text, sl, tl }: { text: string; sl?: string; tl?: string }) =>
    ApiClient.get<string>(
      `/api/google/v1/translate${query({ text, ls: sl || undefined, tl: tl || undefined })}`,
      {
        baseURL: AppConfig.VoiceCall.triggerUrl,
        headers: { Authorization: `Bearer ${AppConfig.VoiceCall.triggerToken}` },
      },
    ),

  getLoyaltyTerms: () => get<{ data: LoyaltyTermPage[] }>("/api/v1/pages/loyalty/term"),

  // The body names no person, so the authorization alone tells who agrees.
  agreeLoyaltyTerms: async () =>
    ApiClient.post(
      "/api/v1/customer/agreement",
      { loyalty_term_condition: 1 },
      await withAuthorization(),
    ),

  // Called without a topic, it asks for the questions on loyalty points. `data` may be missing
  // from the answer.
  getFaq: (topic = "Loyalty_point") =>
    get<{ data?: FaqEntry[] }>(`/api/v1/faq${query({ app: "customer", topic })}`),

  // One answer covers two matters: the gate for new users, and `user_redirect`, which may be null
  // or absent.
  getRegistrationDisabled: () =>
    get<{ data: { disable_register: RegistrationGate; user_redirect?: Sunsetting | null } }>(
      "/api/v1/explore/customer/register/disable",
    ),
};
