import { OrderStatusIDs } from "@/core/AppConstants";
import type { Id } from "@/core/utils/sameId";
import { OrderApi } from "@/screens/orders/shared/OrderApi";
import { isCancelled } from "@/screens/orders/shared/orderEnd";

const { PAYMENT_DECLINED, PAYMENT_NOT_INITIATED, PENDING } = OrderStatusIDs;
const unpaid: number[] = [PAYMENT_DECLINED, PAYMENT_NOT_INITIATED];

const statusOf = async (orderId: Id) =>
  Number((await OrderApi.getOrderDetail({ orderId })).status_code) || undefined;

/** Whether a placed order is paid, where its state tells. */
export async function isOrderPaid(orderId: Id) {
  const status = await statusOf(orderId);
  if (!status || status === PENDING) return undefined;
  return !unpaid.includes(status) && !isCancelled(status);
}

/** Whether a placed order can't be paid any more. */
export const isOrderOver = async (orderId: Id) => isCancelled(await statusOf(orderId));
