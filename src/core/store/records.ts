import type { Id } from "@/core/utils/sameId";

// Server records that the cart holds. A feature adds the fields that it reads.

export interface StoreRecord {
  store_id: Id;
}

export interface ItemOption {
  option_id: Id;
}

export interface AttributeItem {
  id: Id;
}

export interface ItemRecord {
  id: Id;
  name_en?: string | null;
  name_kh?: string | null;
  name_zh?: string | null;
  price: number;
  image?: string | null;
  galleries?: unknown[];
  item_option_url?: string | null;
}

/** A group of stores that share one cart and one delivery. */
export interface CloudGroup {
  id: Id;
}

interface Point {
  latitude: number | string;
  longitude: number | string;
}

/** An address from the user's address book. */
export interface DeliveryAddress extends Point {
  user_addr_id: Id;
  address?: string | null;
  /** The note to the driver. */
  landmark?: string | null;
  address_type?: string | null;
  type?: string | null;
  phone?: string | null;
  country_code?: string | null;
  image?: string | null;
}

/** A place that the user chose without saving it. */
export interface PickedLocation extends Point {
  user_addr_id?: undefined;
  isCurrentLocation?: boolean;
  address?: string;
}

export type DeliveryLocation = DeliveryAddress | PickedLocation;
