import type { SortListing } from "../shared/catalogueRecords";

/** How items can be sorted. The titles are the same in every language, as those of the server are. */
export const itemSortOptions: SortListing = {
  price: "Cheapest",
  "-price": "Most Expensive",
  distance: "Near Me",
};
