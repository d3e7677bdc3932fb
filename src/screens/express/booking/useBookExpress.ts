import { useRef } from "react";

import { confirm } from "@/components/overlays/feedback";
import { openAbove } from "@/core/navigation";
import { dispatch } from "@/core/store";
import { clearInfo } from "@/core/store/ExpressActions";
import type { Id } from "@/core/utils/sameId";
import type { PaymentMethod } from "@/screens/payment/shared/run/PaymentPlan";
import { usePayment } from "@/screens/payment/shared/usePayment";

import { ExpressApi } from "../shared/ExpressApi";
import { isCanceled } from "../shared/ExpressTrip";

interface Made {
  request_id: string;
  /** Addresses are still to come. */
  isLater: boolean;
}

interface Order {
  /** A booking that was there already is sent off, instead of another one being made. */
  requestId?: Id;
  /** What the server gets. */
  body: object;
  method: PaymentMethod;
  send(): ReturnType<typeof ExpressApi.dispatchExpress>;
}

async function isOver({ request_id }: Made) {
  const { is_finished, trip_status } = await ExpressApi.getExpressHistoryDetail(request_id);
  return !!is_finished || isCanceled(trip_status);
}

/**
 * Books a delivery and pays for it, once. One that is there but not paid is taken up by the next
 * press, or cancelled before a changed one goes out.
 */
export function useBookExpress(follow: (made: Made) => void) {
  const { pay, isPaying } = usePayment();
  const isRunning = useRef(false);
  const mayExist = useRef(false);

  async function run({ requestId, body, method, send }: Order) {
    // The last one may have been booked without anyone knowing its id.
    const again = { text: "msg_answer_lost", action: "place_order_now" };
    if (mayExist.current && !(await confirm(again))) return;

    const outcome = await pay<Made>({
      form: requestId === undefined ? "express" : `express-${requestId}`,
      draft: {
        body,
        way:
          method.type === "card"
            ? method.card.id
            : method.type === "online" && method.provider.value,
      },
      method,
      purpose: "for_express",
      async create() {
        const { request_id, data } = await send();
        return { request_id, isLater: !!data?.has_destination_later };
      },
      idOf: ({ request_id }) => request_id,
      isOver,
      abandon:
        requestId === undefined
          ? ({ request_id }) =>
              ExpressApi.cancelExpress({ express_id: request_id, reason: "I changed my mind" })
          : undefined,
      showRecords: () => openAbove("ExpressHistoryScreen"),
    });
    mayExist.current = outcome.status === "lost";
    if (outcome.status !== "paid") return;

    follow(outcome.made);
    // What was paid may be an earlier delivery: then the new one is still to be booked.
    if (!outcome.isEarlier) dispatch(clearInfo());
  }

  return {
    isPaying,
    /** Does nothing while it runs already. */
    async book(order: Order) {
      if (isRunning.current) return;
      isRunning.current = true;
      try {
        await run(order);
      } finally {
        isRunning.current = false;
      }
    },
  };
}
