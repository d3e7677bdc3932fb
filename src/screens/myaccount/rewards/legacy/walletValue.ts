import type { PointRate } from "@/core/api/rewards";
import { toNumber } from "@/core/utils/money";

/**
 * What points are worth in dollars, such as "5.00". Nothing while the rate is unknown or odd, or when
 * it is less than a cent.
 */
export function walletValue(points: number | undefined, rate: PointRate | null | undefined) {
  // Its first letter is the currency's sign.
  const worth = toNumber(rate?.wallet?.slice(1));
  const price = toNumber(rate?.point);
  if (!points || !worth || !price) return undefined;
  // 1.005 is a little less in binary, and must still become 1.01.
  const cents = Math.round(((points * worth) / price) * 100 + 1e-6);
  return cents > 0 ? (cents / 100).toFixed(2) : undefined;
}
