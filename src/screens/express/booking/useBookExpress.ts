import { openAbove } from "@/core/navigation";
import { dispatch } from "@/core/store";
import { clearInfo } from "@/core/store/ExpressActions";
import type { Id } from "@/core/utils/sameId";
import type { PaymentMethod } from "@/screens/payment/shared/run/PaymentPlan";
import { usePayment } from "@/screens/payment/shared/usePayment";

import { ExpressApi, type ExpressBooking } from "../shared/ExpressApi";
import { isCanceled } from "../shared/ExpressTrip";

interface Order {
  /** A booking that was there already is sent off, instead of another one being made. */
  requestId?: Id;
  /** All that is booked, and what of its payment the server is told. */
  wanted: object;
  way: object;
  /** Dollars for the sender, once there is a price. */
  price: number | undefined;
  method: PaymentMethod;
  send(key: string): Promise<ExpressBooking>;
}

async function isOver({ request_id }: ExpressBooking) {
  const { is_finished, trip_status } = await ExpressApi.getExpressHistoryDetail(request_id);
  return !!is_finished || isCanceled(trip_status);
}

/**
 * Books a delivery and pays for it, once. One that is there but not paid is taken up by the next
 * press, or cancelled before a changed one goes out.
 */
export function useBookExpress(follow: (made: ExpressBooking) => void) {
  const { pay, isPaying } = usePayment();

  const book = ({ requestId, wanted, price, send, ...order }: Order) =>
    pay<ExpressBooking>({
      ...order,
      form: requestId === undefined ? "express" : `express-${requestId}`,
      name: "express_delivery",
      price: price?.toFixed(2),
      draft: wanted,
      purpose: "for_express",
      create: ({ key }) => send(key),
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
