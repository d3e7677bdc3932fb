import { useState } from "react";

import type { SortListing, StoreListBody } from "../shared/catalogueRecords";

/** How a list's stores can be sorted. An answer that doesn't say so leaves it as it was. */
export function useSortListing(answer?: StoreListBody) {
  const [known, setKnown] = useState<SortListing>();
  const told = answer?.sort_listing ?? known;
  if (told !== known) setKnown(told);
  return told;
}
