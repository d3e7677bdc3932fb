import { entriesOf } from "@/core/api/answers";
import type { PaymentProvider } from "@/core/api/payments";
import { toNumber } from "@/core/utils/money";
import type { Id } from "@/core/utils/sameId";
import {
  type FreeItemPromotion,
  type OrderEstimation,
  readEstimation,
} from "@/screens/store/shared/estimation";

/** What a Cloud's order costs, and what each of its stores gives away with it. */
export interface CloudEstimation extends OrderEstimation {
  /** The order names the estimate that it was placed by. */
  reference_key?: Id | null;
  /** The gateways to choose from. */
  payment: PaymentProvider[];
  orders: { company_id: Id; service_id: Id; free_item_promotion: FreeItemPromotion[] }[];
  /** The times of an order that must be placed in advance. */
  pre_order_date?: { min?: number; max?: number; stepMn?: number } | null;
}

export function readCloudEstimation(answer: unknown): CloudEstimation {
  const estimation = readEstimation<CloudEstimation>(answer);
  const { min, max, stepMn } = estimation.pre_order_date ?? {};
  return {
    ...estimation,
    pre_order_date: { min: toNumber(min), max: toNumber(max), stepMn: toNumber(stepMn) },
    payment: entriesOf(estimation.payment),
    orders: entriesOf(estimation.orders).map((order) => ({
      ...order,
      free_item_promotion: entriesOf(order.free_item_promotion).filter(({ item }) => !!item),
    })),
  };
}
