import type { Id } from "@/core/utils/sameId";

export interface TaxiCoupon {
  code: string;
  /** As the server puts it, such as "20%". */
  discount?: string | null;
  description?: string | null;
  /** For which it is valid; none for all. */
  vehicles?: { id: Id; icon?: string | null; name?: string | null }[] | null;
  /** Not one that the estimate offered. */
  isManual?: boolean;
}
