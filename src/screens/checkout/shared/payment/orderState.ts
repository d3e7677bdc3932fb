import { OrderStatusIDs } from "@/core/AppConstants";
import type { Id } from "@/core/utils/sameId";
import { OrderApi } from "@/screens/orders/shared/OrderApi";

const { PAYMENT_DECLINED, PAYMENT_NOT_INITIATED } = OrderStatusIDs;
const { CANCELLED, REFUNDED, DECLINED_BY_STORE } = OrderStatusIDs;
const unpaid: number[] = [PAYMENT_DECLINED, PAYMENT_NOT_INITIATED];
const over: number[] = [CANCELLED, REFUNDED, DECLINED_BY_STORE];

const statusOf = async (orderId: Id) =>
  Number((await OrderApi.getOrderDetail({ orderId })).status_code) || undefined;

/** Whether a placed order is paid, where its state tells. */
export async function isOrderPaid(orderId: Id) {
  const status = await statusOf(orderId);
  return status === undefined ? undefined : ![...unpaid, ...over].includes(status);
}

/** Whether a placed order can't be paid any more. */
export async function isOrderOver(orderId: Id) {
  const status = await statusOf(orderId);
  return !!status && over.includes(status);
}
