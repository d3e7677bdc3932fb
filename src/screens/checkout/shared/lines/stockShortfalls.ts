import { entriesOf } from "@/core/api/answers";
import type { Id } from "@/core/utils/sameId";

/** An item of which the store has fewer than were ordered. */
export interface StockShortfall {
  id: Id;
  /** 0 for none at all. */
  stock?: number | string | null;
}

interface Refusal {
  response?: { data?: { errors?: { data?: StockShortfall[] } | string | null } | string | null };
}

/** What a refused estimate says of the store's stock. */
export function stockShortfalls(failure: unknown): StockShortfall[] {
  const body = (failure as Refusal | null)?.response?.data;
  const errors = typeof body === "object" ? body?.errors : undefined;
  return typeof errors === "object" ? entriesOf(errors?.data) : [];
}
