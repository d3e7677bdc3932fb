import type { ApiEnvelope } from "@/core/api/ApiEnvelope";
import type { AttributeItem, ItemOption, ItemRecord, StoreRecord } from "@/core/store/records";
import type { Id } from "@/core/utils/sameId";

// Names and titles per language, such as `name_en`, are read with `AppUtils.getLocaleField`.

/** What stores can be sorted by: the field to ask for, and its title. */
export type SortListing = Record<string, string>;

export interface StoreListBody extends ApiEnvelope<StoreRecord[]> {
  sort_listing?: SortListing | null;
}

/** Delivery-fee offers and promotions that a store's menu names. */
interface Notice {
  title?: string | null;
}

export interface ItemListBody extends ApiEnvelope<ItemRecord[]> {
  delivery_fee?: Notice[] | null;
  promotion?: Notice[] | null;
}

/** Add-ons that are chosen together. */
export interface AttributeGroup {
  /** Unique within an item. */
  title: string;
  items: AttributeItem[];
  min?: number | null;
  max?: number | null;
  /** "checkbox" when several may be chosen. */
  type?: string | null;
  /** Needs a choice even when `min` is 0. */
  required?: boolean | number | null;
}

/** What can be chosen with an item: one of its options, if it has any, and add-ons. */
export interface ItemOptions {
  options?: ItemOption[] | null;
  attributes?: AttributeGroup[] | null;
}

export interface MenuCategory {
  id: Id;
  name_en?: string | null;
  icon?: string | null;
  /** How many items it sells now. */
  count_active?: number | null;
  sub_categories?: { id: Id; name_en?: string | null }[] | null;
}

/** One of a service's own filters. */
export interface FilterChoice {
  id: Id;
  title_en?: string | null;
  icon?: string | null;
}

export interface BusinessHours {
  /** By day code, which is a translation key. */
  business_hour?: Record<string, { slot1?: string | null; slot2?: string | null } | null> | null;
}

export interface StoreReview {
  full_name?: string | null;
  img?: string | null;
  rating?: number | string | null;
  msg?: string | null;
  /** "31/12/2026 07:30 PM" */
  date?: string | null;
  store_reply?: string | null;
}

export interface ReviewListBody extends ApiEnvelope<StoreReview[]> {
  store_rate?: number | string | null;
}

export interface Spotlight {
  id: Id;
  title?: string | null;
  image?: string | null;
  badge?: string | null;
  service_id?: Id | null;
}

export interface SpotlightBody extends ApiEnvelope<(StoreRecord | ItemRecord)[]> {
  /** "food_item" when the rows are items. */
  type?: string | null;
  spotlight_image?: string | null;
}

export interface FeaturedBrandsBody extends ApiEnvelope<StoreRecord[]> {
  /** Seconds for which a page of them shows. */
  interval?: number | null;
}
