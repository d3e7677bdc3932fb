import { useState } from "react";

import { type Id, sameId } from "@/core/utils/sameId";

import type { MenuCategory } from "../catalogueRecords";
import { useFetchStoreCategories } from "./useFetchStoreCategories";

/**
 * The category that a menu shows, or nothing for all. It begins with the one that the menu was
 * opened for, until the person chooses.
 */
export function useCategory(place: { serviceId: Id; storeId: Id }, first?: { id?: Id }) {
  const { data: categories = [] } = useFetchStoreCategories(place);
  const [chosen, setChosen] = useState<{ category?: MenuCategory }>();
  const category = chosen ? chosen.category : categories.find(({ id }) => sameId(id, first?.id));
  return {
    categories,
    category,
    /** The person has chosen it here. */
    isChosen: !!chosen?.category,
    setCategory: (next?: MenuCategory) => setChosen({ category: next }),
  };
}
