/*
 * Turns an order into the attributes and the tag that a support conversation starts with, and
 * opens the chat with them.
 */
import AppConfig from "@/core/AppConfig";
import type { Id } from "@/core/utils/sameId";

import { useChatSupport } from "./useChatSupport";

interface Subject {
  order_no?: Id | null;
  store?: { name?: string | null; phone?: string | null } | null;
}

/** Opens the chat with support, who then knows which order it is about. */
export function useOrderSupportChat() {
  const { open } = useChatSupport();
  return ({ order_no, store }: Subject) => {
    // A missing number becomes "", so the chat still opens; "ZV-1001" gives the tag "order:
    // #ZV-1001".
    const orderNo = String(order_no ?? "");
    open({
      attributes: {
        Order: orderNo,
        ...(store && { Store: store.name, "Store Phone": store.phone }),
        Link: AppConfig.Chatwood.getAdminDeliveryDetailUrl(orderNo),
      },
      tags: [`order: #${orderNo}`],
    });
  };
}
