import { useState } from "react";

import { type Id, sameId } from "@/core/utils/sameId";
import { useCart } from "@/screens/store/shared/cart/useCart";
import type { FreeItemPromotion } from "@/screens/store/shared/estimation";

import type { CloudEstimation } from "../parts/cloudEstimation";

/** By store. An empty list stands for offers that were declined. */
export type FreeItems = Record<Id, FreeItemPromotion[]>;

/** Which of the items that a Cloud's stores give away come with the order. */
export function useCloudCheckFreeItem(estimation?: CloudEstimation) {
  const { cart, storeIds } = useCart();
  /** Counts as long as the stores offer the same. */
  const [answer, setAnswer] = useState<{ offers: string; taken: FreeItems }>();
  /** What was offered for which order when it was declined: the same isn't a new question. */
  const [declined, setDeclined] = useState<string>();

  const offering = storeIds.flatMap((id) => {
    const { store, serviceId } = cart.stores[id]!;
    const part = estimation?.orders.find(
      ({ company_id, service_id }) =>
        sameId(company_id, store.store_id) && sameId(service_id, serviceId),
    );
    return part?.free_item_promotion.length ? { id, store, offers: part.free_item_promotion } : [];
  });
  const offers: FreeItems = Object.fromEntries(offering.map((one) => [one.id, one.offers]));
  const isAutomatic = !!estimation?.auto_add_free_item;

  // By content: each answer of the server brings new records.
  const content = JSON.stringify(offers);
  const question = JSON.stringify([offers, estimation?.sub_total, estimation?.total]);
  const known = answer?.offers === content ? answer.taken : undefined;
  const hasOffers = offering.length > 0;
  // What was chosen stays in sight while another estimate is on its way.
  const taken = known ?? (isAutomatic ? offers : (!estimation && answer?.taken) || {});
  const answerWith = (choice: FreeItems) => setAnswer({ offers: content, taken: choice });

  return {
    offering,
    /** What the stores offer now. */
    offers,
    taken,
    isAsking: hasOffers && !known && question !== declined,
    accept: (selected: FreeItemPromotion[][]) =>
      answerWith(Object.fromEntries(offering.map(({ id }, place) => [id, selected[place] ?? []]))),
    /** What is added by itself stays. */
    decline: () => (isAutomatic ? answerWith(offers) : setDeclined(question)),
    /** For the payment: what nobody took is declined. */
    ordered: Object.keys(taken).length
      ? taken
      : (Object.fromEntries(offering.map(({ id }) => [id, []])) as FreeItems),
  };
}
