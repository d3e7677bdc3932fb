import { recordOf } from "@/core/api/answers";
import { segment } from "@/core/api/encode";
import { request } from "@/core/api/request";
import type { Id } from "@/core/utils/sameId";

export interface OrderDetail {
  order_id: Id;
  /** 1 for tickets, 0 for anything that is delivered. */
  eticket?: number;
}

export const OrderApi = {
  async getOrderDetail({ orderId }: { orderId: Id }, signal?: AbortSignal) {
    const path = `/api/v1/customer/order/history/detail/${segment(orderId)}`;
    const { data } = await request.get<{ data: OrderDetail }>(path, { signal });
    return recordOf<OrderDetail>(data);
  },
};
