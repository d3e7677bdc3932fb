import ApiClient, { withAuthorization } from "@/core/api/ApiClient";
import { segment } from "@/core/api/encode";
import type { Id } from "@/core/utils/sameId";

export interface OrderDetail {
  order_id: Id;
  /** 1 for tickets, 0 for anything that is delivered. */
  eticket?: number;
}

export const OrderApi = {
  getOrderDetail: async ({ orderId }: { orderId: Id }) =>
    ApiClient.get<{ data: OrderDetail }>(
      `/api/v1/customer/order/history/detail/${segment(orderId)}`,
      await withAuthorization(),
    ),
};
