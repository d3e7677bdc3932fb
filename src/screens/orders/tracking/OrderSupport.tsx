import { useState } from "react";

import { CallSupportModal } from "@/screens/chat/shared/CallSupportModal";
import { useOrderSupportChat } from "@/screens/chat/shared/useOrderSupportChat";

import type { OrderCompany, OrderDetail } from "../shared/OrderDetail";
import { SupportButtons } from "../shared/SupportButtons";

interface Props {
  order: OrderDetail;
  /** Which support then knows of. */
  store?: OrderCompany | null;
  /** Only the chat is left. */
  isCallCentreClosed?: boolean;
}

/** Reaches support about an order, by phone and by chat. */
export function OrderSupport({ order, store, isCallCentreClosed }: Props) {
  const [isCalling, setIsCalling] = useState(false);
  const openChat = useOrderSupportChat();
  return (
    <>
      <SupportButtons
        onCall={isCallCentreClosed ? undefined : () => setIsCalling(true)}
        onChat={() => openChat({ order_no: order.order_no, store })}
      />
      <CallSupportModal visible={isCalling} onRequestClose={() => setIsCalling(false)} />
    </>
  );
}
