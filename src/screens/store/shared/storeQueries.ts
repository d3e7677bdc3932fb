/*
 * Describes the searches for stores and for items, and turns each into a list of name and value
 * pairs for the address. Names used in the app are mapped here to those the server expects, so a
 * new filter needs both a field and a pair. Pairs are used instead of an object because one name
 * may have to appear twice.
 */
import { type Place, placePairs, toPairs } from "@/core/api/encode";
import type { Id } from "@/core/utils/sameId";

/**
 * Latitude and longitude come from Place and lie at the top level here, while ItemQuery holds them
 * under location.
 */
export interface StoreQuery extends Place {
  deliveryMethod?: string;
  /** A brand's group of stores. */
  branch_id?: Id;
  page?: number;
  perPage?: number;
  /** A key of the answer's `sort_listing`. */
  sort?: string;
  filter?: {
    name?: string;
    cuisineIds?: Id[];
    description?: string;
    discountType?: string;
    isFreeDelivery?: boolean | number;
    isFriendly?: boolean | number;
    isPromotion?: boolean | number;
    isFeaturedNewest?: boolean | number;
    isFeaturedSpecialOffer?: boolean | number;
    isFeaturedFreeDelivery?: boolean | number;
    isAcceptPickup?: boolean | number;
    /** One of the service's own filters. */
    filterId?: Id;
    cloudGroupId?: Id;
  };
}

export interface ItemQuery {
  /** The store. */
  companyId?: Id;
  categoryId?: Id;
  subCategoryId?: Id;
  /**
   * Sent as cloud_group_id, outside the filters; for stores the group is a filter.
   */
  cloudId?: Id;
  perPage?: number;
  page?: number;
  sort?: string;
  deliveryMethod?: string;
  /**
   * May be null as well as left out; both count as no place.
   */
  location?: Place | null;
  filter?: {
    name?: string;
    description?: string;
    status?: string;
    isAvailable?: boolean | number;
    isBestSeller?: boolean | number;
    isRecommended?: boolean | number | string;
    /**
     * Goes out as fields[lang], not as a filter.
     */
    lang?: string;
  };
}

/**
 * Cuisines travel as one text: [3, 7] becomes "3,7". A true isFriendly is sent as 1, whereas the
 * other flags go as they are given. A list for delivery with isAcceptPickup set yields two
 * filter[delivery_method] pairs, first its own and then pickup. The default for filter covers only
 * a missing one, so null must not be passed.
 */
export const buildStoreQueryParams = ({ filter = {}, ...store }: StoreQuery) =>
  toPairs(
    ["filter[delivery_method]", store.deliveryMethod],
    ["latitude", store.latitude],
    ["longitude", store.longitude],
    ["branch_id", store.branch_id],
    ["page", store.page],
    ["per_page", store.perPage],
    ["sort", store.sort],
    ["filter[name]", filter.name],
    ["filter[cuisine_id]", filter.cuisineIds?.join(",")],
    ["filter[description]", filter.description],
    ["filter[discount_type]", filter.discountType],
    ["filter[is_free_delivery]", filter.isFreeDelivery],
    ["filter[is_friendly]", filter.isFriendly && 1],
    ["filter[is_promotion]", filter.isPromotion],
    ["filter[is_feature_new]", filter.isFeaturedNewest],
    ["filter[is_feature_special_offer]", filter.isFeaturedSpecialOffer],
    ["filter[is_feature_free_delivery]", filter.isFeaturedFreeDelivery],
    // Comes beside the list's own method.
    ["filter[delivery_method]", filter.isAcceptPickup && "pickup"],
    ["filter[filter_id]", filter.filterId],
    ["filter[cloud_group_id]", filter.cloudGroupId],
  );

/**
 * Joins three lists, since placePairs already returns pairs. It takes undefined but is never
 * handed null, hence the conversion.
 */
export const buildItemQueryParams = ({ filter = {}, ...item }: ItemQuery) => [
  ...toPairs(
    ["company_id", item.companyId],
    ["category_id", item.categoryId],
    ["sub_category_id", item.subCategoryId],
    ["per_page", item.perPage],
    ["page", item.page],
    ["sort", item.sort],
    ["cloud_group_id", item.cloudId],
    ["filter[name]", filter.name],
    ["filter[description]", filter.description],
    ["filter[status]", filter.status],
    ["filter[is_available]", filter.isAvailable],
    ["filter[is_recommended]", filter.isRecommended],
    ["filter[is_best_seller]", filter.isBestSeller],
    ["fields[lang]", filter.lang],
  ),
  ...placePairs(item.location ?? undefined),
  ...toPairs(["filter[delivery_method]", item.deliveryMethod]),
];
