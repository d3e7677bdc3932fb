import { toAmount, toNumber } from "@/core/utils/money";

import type { ExpressCashCollectionTemplate } from "../shared/ExpressApi";

type Tier = ExpressCashCollectionTemplate["data"][number];

/** What taking so much cash will cost, as it is shown beforehand. The server decides. */
export function getCollectionCharge(tiers: Tier[], amount: string) {
  const cash = toAmount(amount);
  const tier = tiers.find(({ range_price }) => {
    const [least = Number.NaN, most = Number.NaN] = String(range_price).split("-").map(Number);
    return least <= cash && cash <= most;
  });
  if (!tier) return undefined;
  const { charge, charge_type } = tier;
  if (charge_type !== "%") return `${charge_type}${charge}`;
  return `$${((cash * (toNumber(charge) ?? 0)) / 100).toFixed(2)}`;
}
