/*
 * Describes the data of a banner: the places where it can stand, the redirects it can ask for, and
 * the record itself. Every field of the record is optional, so code that reads one must cope with
 * its absence. Several fields can name a destination at once; openBanner in useBannerClick.ts
 * tries them in a fixed order, and the first match decides.
 */
import type { Agreement } from "@/core/api/SettingsApi";
import type { DeliveryMethod } from "@/core/store/CartActions";
import type { ItemRecord, StoreRecord } from "@/core/store/records";
import type { Donee } from "@/core/store/records";
import type { Flag } from "@/core/utils/flags";
import type { Id } from "@/core/utils/sameId";

/** Where in the app a banner belongs. */
export type BannerPosition =
  | "front-top"
  | "front-service"
  | "front-bottom"
  | "front-donation"
  | "front-mid"
  | "front-popup"
  | "top"
  | "listing"
  | "featured-promotions"
  | "special-offer"
  | "checkout-payment"
  | "order-tracking"
  | "spotlight-detail"
  | "loyalty-spotlight"
  | "taxi-tracking"
  | "market-post";

export type RedirectService =
  | "gift-card"
  | "invite-friend"
  | "voucher"
  | "reward"
  | "wallet"
  | "wallet-withdraw";

/** `useBannerClick` tells where a tap leads. */
export interface Banner {
  id?: Id;
  position?: BannerPosition;
  title?: string | null;
  subtitle?: string | null;
  image?: string | null;
  /** A page that the pop-up shows in place of the picture. */
  webview?: string | null;
  button_title?: string | null;
  /** The address of a video on Vimeo. */
  video?: string | null;
  video_thumb?: string | null;

  external_link?: string | null;
  redirect_service?: RedirectService | null;
  service_id?: Id | null;
  service_slug?: string | null;
  /**
   * With a service_id, either this or `company` is enough to open a store's listing in place of
   * the service.
   */
  company_id?: Id | null;
  company?: StoreRecord | null;
  food_item?: ItemRecord | null;
  category?: object | null;
  deliveryMethod?: DeliveryMethod;
  spotlight_id?: Id | null;
  instruction_id?: Id | null;
  cloud_id?: Id | null;
  /**
   * Can come as 1, "0" or true, so read it through isSet: a plain truth test would take "0" for
   * yes.
   */
  is_donation?: Flag;
  feature?: "donation" | "gift-card" | null;
  donee?: Donee | null;
  is_consent?: Flag;
  agreement?: Pick<Agreement, "redirect_url"> | null;
  reward?: { type?: string | null; couponId?: Id | null } | null;
}
