import type { Place } from "@/core/api/encode";
import type { Cuisine } from "@/core/api/HomeContentApi";
import type { AppSettings } from "@/core/api/SettingsApi";
import type { DeliveryMethod } from "@/core/store/CartActions";
import type { Id } from "@/core/utils/sameId";

import type { FilterChoice, SortListing } from "../shared/catalogueRecords";

export interface SortOption {
  field: string;
  title: string;
}

/** What a service lets people choose, beside the app's own settings. */
export interface ServiceMethods {
  deliveryMethod?: DeliveryMethod;
  allow_delivery_method_by_service?: AppSettings["delivery_method"];
}

/** Everything that the stores of a service can be filtered by. */
export interface FilterSet extends Place, ServiceMethods {
  serviceId: Id;
  sort?: SortOption;
  filterCuisineOptions?: Cuisine[];
  filterParam?: FilterChoice;
  freeDelivery?: boolean;
  specialOffer?: boolean;
  ecoFriendly?: boolean;
  isFeaturedNewest?: boolean;
  isFeaturedSpecialOffer?: boolean;
  isFeaturedFreeDelivery?: boolean;
  filterName?: string;
}

/** The choices among what the server can sort by. Its usual order is none of them. */
export const toSortOptions = (listing: SortListing | null | undefined): SortOption[] =>
  Object.entries(listing ?? {})
    .filter(([field]) => field !== "default_sort")
    .map(([field, title]) => ({ field, title }));

/** What the filter sheet opens with. */
export interface FilterChoices extends Pick<
  FilterSet,
  "sort" | "filterParam" | "freeDelivery" | "specialOffer"
> {
  categories?: Cuisine[];
}
