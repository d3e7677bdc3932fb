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
