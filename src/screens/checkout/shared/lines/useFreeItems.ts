import { useState } from "react";

import type { FreeItemPromotion, OrderEstimation } from "@/screens/store/shared/estimation";

import { sameOffer } from "./sameOffer";

/** Which of the items that a store gives away come with the order. */
export function useFreeItems() {
  const [chosen, setChosen] = useState<FreeItemPromotion[]>([]);
  /** What was offered for which order when it was declined: the same isn't a new question. */
  const [declined, setDeclined] = useState<string>();
  const idsOf = (items: FreeItemPromotion[]) => items.map(({ item }) => item.id);

  return {
    /** For the next estimate. Nothing until something is chosen. */
    takenIds: chosen.length ? idsOf(chosen) : undefined,

    /** What an estimate makes of the choice. */
    readOffer(estimation?: OrderEstimation) {
      const offers = estimation?.free_item_promotion ?? [];
      const isAutomatic = !!estimation?.auto_add_free_item;
      const taken = isAutomatic
        ? offers
        : offers.filter((offer) => chosen.some((one) => sameOffer(one)(offer)));
      const content = JSON.stringify([offers, estimation?.sub_total, estimation?.total]);
      return {
        offers,
        taken,
        isAsking: !isAutomatic && offers.length > 0 && !taken.length && content !== declined,
        accept: setChosen,
        decline: () => setDeclined(content),
        /** For the order: an empty list declines what is offered. */
        orderedIds: isAutomatic || !offers.length ? undefined : idsOf(taken),
      };
    },
  };
}
