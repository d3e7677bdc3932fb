import type { PointSummary } from "@/core/api/rewards";
import { toNumber } from "@/core/utils/money";

/** How far it is to the next level, from 0 to 1. */
export function levelProgress({ total, next_level_point }: PointSummary) {
  const share = (toNumber(total) ?? 0) / (toNumber(next_level_point) ?? 0);
  return Number.isNaN(share) ? 0 : Math.min(1, Math.max(0, share));
}
