/*
 * Keeps the filter sheet's draft in local state, seeded from the route, and turns it into a filter
 * set on request. Toggles change this draft alone, so leaving the sheet without calling
 * toFilterSet has no effect on the list behind it.
 */
import { useState } from "react";

import type { Cuisine } from "@/core/api/HomeContentApi";
import type { ScreenProps } from "@/core/navigation";
import { AppStore } from "@/core/store";
import { pointOf } from "@/core/utils/LocationUtils";
import { type Id, sameId } from "@/core/utils/sameId";

import type { FilterChoice } from "../shared/catalogueRecords";
import type { FilterSet, SortOption } from "./filterSet";

/** What is chosen in the filter sheet, until it is applied. */
export function useFilterChoices({ params }: ScreenProps<"StoreFilterModalScreen">["route"]) {
  const { serviceId, allow_delivery_method_by_service, initialData = {} } = params;
  // The params only seed the states on the first render; a later change to them does not reset the
  // draft.
  const [deliveryMethod, setDeliveryMethod] = useState(params.deliveryMethod);
  const [sort, setSort] = useState(initialData.sort);
  const [filterParam, setFilterParam] = useState(initialData.filterParam);
  const [freeDelivery, setFreeDelivery] = useState(!!initialData.freeDelivery);
  const [specialOffer, setSpecialOffer] = useState(!!initialData.specialOffer);
  const [cuisines, setCuisines] = useState(initialData.categories ?? []);
  // Compares ids, not objects, as cuisines from the route and from the request can be different
  // objects for the same cuisine.
  const hasCuisine = (id: Id) => cuisines.some(({ cuisine_id }) => sameId(cuisine_id, id));

  return {
    deliveryMethod,
    setDeliveryMethod,
    sort,
    // One sort at most: another option replaces the current one, and pressing the current one
    // again returns to the usual order.
    toggleSort: (option: SortOption) => setSort(sort?.field === option.field ? undefined : option),
    filterParam,
    // Works like the sort, so although the rows are checkboxes, choosing a second filter drops the
    // first.
    toggleFilter: (filter: FilterChoice) =>
      setFilterParam(sameId(filterParam?.id, filter.id) ? undefined : filter),
    freeDelivery,
    toggleFreeDelivery: () => setFreeDelivery(!freeDelivery),
    specialOffer,
    toggleSpecialOffer: () => setSpecialOffer(!specialOffer),
    hasCuisine,
    // Both branches make a new array, since React skips the update when it is handed the same one.
    toggleCuisine: (cuisine: Cuisine) =>
      setCuisines(
        hasCuisine(cuisine.cuisine_id)
          ? cuisines.filter(({ cuisine_id }) => !sameId(cuisine_id, cuisine.cuisine_id))
          : [...cuisines, cuisine],
      ),

    // Cuisines go out in id order, so pressing 4 and then 1 gives the same set as 1 and then 4;
    // toSorted copies, which leaves the state untouched. Free delivery is dropped under pickup
    // here but kept in the draft, so switching back to delivery brings the choice back.
    toFilterSet: (): FilterSet => ({
      serviceId,
      ...pointOf(AppStore.getState().cart.deliveryAddress),
      sort,
      filterCuisineOptions: cuisines.toSorted(
        (one, other) => Number(one.cuisine_id) - Number(other.cuisine_id),
      ),
      filterParam,
      freeDelivery: freeDelivery && deliveryMethod === "delivery",
      specialOffer,
      deliveryMethod,
      allow_delivery_method_by_service,
    }),
  };
}
