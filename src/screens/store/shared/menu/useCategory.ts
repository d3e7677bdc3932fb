import { useState } from "react";

import { type Id, sameId } from "@/core/utils/sameId";

import type { MenuCategory } from "../catalogueRecords";
import { useFetchStoreCategories } from "./useFetchStoreCategories";

/** For the widgets that offer them. */
export type Categories = ReturnType<typeof useCategory>;

/**
 * The category that a menu shows, or nothing for all. It begins with the one that the menu was
 * opened for, until the person chooses.
 */
export function useCategory(place: { serviceId: Id; storeId: Id }, first?: { id?: Id }) {
  const { data: list = [], isPending, error, refetch } = useFetchStoreCategories(place);
  const [chosen, setChosen] = useState<{ category?: MenuCategory }>();
  const category = chosen ? chosen.category : list.find(({ id }) => sameId(id, first?.id));
  return {
    list,
    isLoading: isPending,
    error,
    retry: () => void refetch(),
    category,
    /** The person has chosen it here. */
    isChosen: !!chosen?.category,
    setCategory: (next?: MenuCategory) => setChosen({ category: next }),
  };
}
