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
  /** All that is booked, and what of its payment the server is told. */
  wanted: object;
  way: object;
  /** Dollars for the sender, once there is a price. */
  price: number | undefined;
  method: PaymentMethod;
  send(key: string): ReturnType<typeof ExpressApi.dispatchExpress>;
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

  const book = ({ requestId, wanted, price, send, ...order }: Order) =>
    pay<Made>({
      ...order,
      form: requestId === undefined ? "express" : `express-${requestId}`,
      name: "express_delivery",
      price: price?.toFixed(2),
      draft: wanted,
      purpose: "for_express",
      async create({ key }) {
        const { request_id, data } = await send(key);
        return { request_id, isLater: !!data?.has_destination_later };
      },
      idOf: ({ request_id }) => request_id,
      isPaid: null,
      isOver,
      abandon:
        requestId === undefined
          ? ({ request_id }) =>
              ExpressApi.cancelExpress({ express_id: request_id, reason: "I changed my mind" })
          : undefined,
      onSettled: () => void dispatch(clearInfo()),
      onPaid: follow,
      showRecords: () => openAbove("ExpressHistoryScreen"),
    });

  return { isPaying, book };
}
