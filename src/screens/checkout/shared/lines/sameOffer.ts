import { sameId } from "@/core/utils/sameId";
import type { FreeItemPromotion } from "@/screens/store/shared/estimation";

/** One item may be offered by several promotions. */
export const sameOffer = (one: FreeItemPromotion) => (other: FreeItemPromotion) =>
  sameId(one.item.id, other.item.id) && sameId(one.free_promotion_id, other.free_promotion_id);
