import type { Id } from "@/core/utils/sameId";

// Server records that the cart holds. Lists may give fewer fields than a record's own answer.

type Text = string | null;
/** Parse with `toNumber` before arithmetic. */
type Numeric = number | string | null;

/** A service under which a store sells. Its names come in each language. */
export interface StoreService {
  id: Id;
  name?: Text;
  name_en?: Text;
  icon?: Text;
}

/** The store also sells in the partner's app. */
export interface PartnerRedirect {
  title?: Text;
  body?: Text;
  link?: Text;
  /** For when `link` can't be opened. */
  link_fallback?: Text;
  /** The offer leads away by itself. */
  force_redirect?: boolean;
  popup_title?: Text;
  popup_body?: Text;
  image_link?: Text;
  /** Seconds. */
  timeout?: Numeric;
}

/** Another store of the same brand. */
export interface Outlet {
  store_id: Id;
  company_name?: Text;
  free_delivery?: boolean;
  rating?: Numeric;
  delivery_duration?: Numeric;
  delivery_fee?: Numeric;
}

export interface StoreRecord {
  store_id: Id;
  company_name?: Text;
  service_slug?: Text;
  company_slug?: Text;
  /** Its own service, for when it is opened without one. */
  service_id?: Id | null;
  services?: StoreService[] | null;
  image?: Text;
  cover?: Text;
  video?: Text;
  video_thumb?: Text;
  cover_thumb?: Text;
  address?: Text;
  latitude?: Numeric;
  longitude?: Numeric;
  categories?: string[] | null;
  /** 0 for one that isn't rated yet. */
  rating?: Numeric;
  count_rating?: Numeric;
  /** 0 for free delivery. A text may hold its "$" already. */
  delivery_fee?: Numeric;
  /** Minutes. */
  delivery_duration?: Numeric;
  /** Minutes, for those who pick up. */
  prepare_time?: Numeric;
  badge_label?: { name?: Text; color?: Text; image?: Text } | null;
  is_free_delivery?: boolean;
  title_free_delivery?: Text;
  is_feature_special_offer?: boolean;
  title_promotion?: Text;
  free_items?: Record<string, string> | null;
  announcements?: string[] | null;
  store_open?: boolean;
  /** Tells when a closed store opens. */
  store_open_at?: Text;
  /** Only false keeps a closed store from taking orders for later. */
  can_order_for_later?: boolean;
  is_favorite?: boolean;
  /** The look of its menu: 1, 2, or else 3. */
  using_layout?: Numeric;
  using_eticket?: boolean;
  is_wholesale?: boolean;
  trelis_redirect?: PartnerRedirect | null;
  branches?: Outlet[] | null;
  /** Of a featured brand: the group whose stores are listed together. */
  branch_id?: Id | null;
  filter_icons?: string[] | null;
  /** In a spotlight's list, and in a Cloud's: the service to open the store under. */
  spotlight_service_id?: Id | null;
  cloud_service_id?: Id | null;
}

/** One of an item's kinds, such as its size. */
export interface ItemOption {
  option_id: Id;
  name?: Text;
  /** Added to the item's price. */
  price?: number | null;
  /** Replaces the item's price, unless it is 0. */
  option_price?: number | null;
  original_price?: number | null;
  image?: Text;
  input_type?: Text;
  default?: Text;
}

/** An add-on. */
export interface AttributeItem {
  id: Id;
  name?: Text;
  price?: number | null;
  /** What it costs with an option, by "option_" and the option's id. */
  pricing?: Record<string, { price?: number | null; original?: number | null }> | null;
  /** Offered with that option only. */
  option_id?: Id | null;
  image?: Text;
  default?: Text;
}

/** Its names and descriptions come in each language. */
export interface ItemRecord {
  id: Id;
  name_en?: Text;
  name_kh?: Text;
  name_zh?: Text;
  description_en?: Text;
  price: number;
  /** A former price. */
  original_price?: number | null;
  currency_symbol?: Text;
  image?: Text;
  video?: Text;
  galleries?: { image: string; has_video?: boolean; title?: Text }[] | null;
  /** The gallery stands under the item instead of in its header. */
  is_showcase?: boolean;
  /** Where its options and add-ons are, if it has any. */
  item_option_url?: Text;
  /** 0 counts as 1. */
  min_order?: number | null;
  /** 0 for no limit. */
  max_order?: number | null;
  enabled_stock?: boolean;
  stock?: number | null;
  category_id?: Id | null;
  category_name?: Text;
  /** "Yes", or not. */
  recommended?: Text;
  allow_instruction?: boolean;
  allow_availability_option?: boolean;
  encrypted_id?: Text;
  /** Only where items of several stores are listed. */
  store?: StoreRecord | null;
  service_id?: Id | null;
}

/** A group of stores that share one cart and one delivery. */
export interface CloudGroup {
  id: Id;
  title?: Text;
  description?: Text;
  cover?: Text;
  latitude?: Numeric;
  longitude?: Numeric;
  /** The most of its stores that one cart may hold. */
  max_stores?: number | null;
  is_open?: boolean;
  open_at?: Text;
  is_free_delivery?: boolean;
  title_free_delivery?: Text;
  is_feature_special_offer?: boolean;
  title_promotion?: Text;
  delivery_fee?: { price?: Numeric; label?: Text } | null;
  /** For each store of an order. */
  pickup_fee?: Numeric;
}

interface Point {
  latitude: number | string;
  longitude: number | string;
}

/** An address from the user's address book. */
export interface DeliveryAddress extends Point {
  user_addr_id: Id;
  user_id?: Id;
  /** Home and work addresses have their labels here too, in lower case. */
  type?: string | null;
  user_type?: string | null;
  address?: string | null;
  /** The note to the driver. */
  landmark?: string | null;
  /** The label that the user chose. */
  address_type?: string | null;
  /** Older addresses keep it apart from the note. */
  building_no?: string | null;
  phone?: string | null;
  /** The dialling code, without its "+". */
  country_code?: string | null;
  image?: string | null;
  facebook?: string | null;
  telegram?: string | null;
  whatsapp?: string | null;
}

/** A place that the user chose without saving it. */
export interface PickedLocation extends Point {
  user_addr_id?: undefined;
  isCurrentLocation?: boolean;
  address?: string;
  address_display?: string;
  /** The name of a place that was searched for, as note and label. */
  landmark?: string;
  address_type?: string;
}

export type DeliveryLocation = DeliveryAddress | PickedLocation;

/** The body of the address book's answer. */
export interface AddressBook {
  data?: {
    home?: DeliveryAddress | null;
    work?: DeliveryAddress | null;
    others?: (DeliveryAddress | null)[];
  };
  /** Addresses that a store offers, when the question named one. */
  special_delivery_address?: DeliveryAddress[];
  /** Whether that store also delivers to places that aren't saved. */
  checkout_current_location?: boolean;
}

/** Someone to whom people can donate. */
export interface Donee {
  id: Id;
  name?: string | null;
  image?: string | null;
  logo?: string | null;
  description?: string | null;
  phone?: string | null;
  email?: string | null;
}
