import { useState } from "react";
import { type as shape } from "superstruct";

import { inform } from "@/components/overlays/feedback";
import { Analytics } from "@/core/analytics/Analytics";
import { id, parse } from "@/core/api/answers";
import { useOwnScreen } from "@/core/hooks/useOwnScreen";
import { openAbove } from "@/core/navigation";
import { AppStore, dispatch } from "@/core/store";
import { type OrderedLine, recordGoPaymentPage, removeOrdered } from "@/core/store/CartActions";
import { toNumber } from "@/core/utils/money";
import { usePayment } from "@/screens/payment/shared/usePayment";
import type { OrderEstimation } from "@/screens/store/shared/estimation";

import { showOrderFailure } from "../price/estimateFailure";
import { useOrderReceivedConfirmation } from "../received/useOrderReceivedConfirmation";
import { isOrderOver, isOrderPaid } from "./orderState";
import { cashFields, methodOf, paymentFields, type PaymentChoice } from "./paymentChoice";

interface Order {
  /** Names the step that places it. */
  form: string;
  /** Where it is ordered. */
  name: string;
  /** When it is wanted, if not as soon as possible. */
  time?: number;
  estimation: OrderEstimation;
  choice: PaymentChoice;
  /** All that is ordered, and where to. How it is paid stands apart. */
  wanted: object;
  /** Gives the answer's data, which holds the new order's id. */
  send(key: string): Promise<unknown>;
  /** The gateway may take a moment to report. */
  retriesCheck?: boolean;
  /** It is sold as tickets instead of being delivered. */
  isTicket?: boolean;
  /** Asks once more for the price and the times on offer, which may have changed. */
  reload(): void;
}

interface Made {
  id: string;
  /** What leaves the cart with it. Former versions of the app kept none. */
  lines?: OrderedLine[];
}

const linesOfCart = (): OrderedLine[] =>
  Object.values(AppStore.getState().cart.stores).flatMap(({ store, items }) =>
    Object.entries(items).flatMap(([itemId, { variant }]) =>
      Object.entries(variant).map(([variantId, { quantity }]) => ({
        storeId: store.store_id,
        itemId,
        variantId,
        quantity,
      })),
    ),
  );

/** Places an order and pays for it, once, and takes the person to where they can follow it. */
export function usePlaceOrder() {
  const screen = useOwnScreen();
  const received = useOrderReceivedConfirmation();
  const { pay, isPaying } = usePayment();
  const [isAskingTime, setIsAskingTime] = useState(false);

  async function place({ time, estimation, choice, wanted, isTicket, ...order }: Order) {
    const { send, reload, ...plan } = order;
    const lines = linesOfCart();
    const { total, wallet_adjustment = 0 } = estimation;
    const empty = ({ lines: ordered = [] }: Made) => void dispatch(removeOrdered(ordered));
    const follow = ({ id: orderId }: Made) => {
      const home = { backToHome: true };
      if (isTicket) screen.conclude("ETicketDetailScreen", { orderId }, home);
      else screen.conclude("OrderTrackingScreen", { orderId, order: { id: orderId } }, home);
    };
    const outcome = await pay<Made>({
      ...plan,
      // Whatever part of it the wallet pays.
      price: (total + wallet_adjustment).toFixed(2),
      draft: wanted,
      way: { ...paymentFields(choice), ...cashFields(choice) },
      method: methodOf(choice),
      purpose: "for_order",
      cardFields: { card_id: choice.saved?.id },
      async agree() {
        // The chosen time may have passed while the phone rested.
        if (!time || time >= Date.now()) return received.confirm(estimation);
        await inform({ title: "delivery_schedule", text: "msg_time_passed" });
        reload();
        setIsAskingTime(true);
        return false;
      },
      async create({ key }) {
        const made = parse(shape({ id: id() }), await send(key));
        dispatch(recordGoPaymentPage());
        Analytics.logBeginCheckout({ value: toNumber(estimation.sub_total) ?? 0, currency: "USD" });
        return { id: made.id, lines };
      },
      idOf: ({ id }) => id,
      isPaid: ({ id }) => isOrderPaid(id),
      isOver: ({ id }) => isOrderOver(id),
      onSettled: empty,
      onPaid: follow,
      showRecords: () => openAbove("OrderHistoryScreen"),
      // Refusals of orders have words of the app's own. The person's choice stays.
      onRefused(failure) {
        showOrderFailure(failure);
        reload();
      },
    });
    // The cart still holds what the earlier order was made of: nothing else is to be ordered.
    const isSameCart = (made: Made) => JSON.stringify(made.lines) === JSON.stringify(lines);
    if (outcome.status === "earlier" && isSameCart(outcome.made)) {
      empty(outcome.made);
      follow(outcome.made);
    }
    return outcome;
  }

  return {
    received,
    isPlacing: isPaying,
    isAskingTime,
    endTimeQuestion: () => setIsAskingTime(false),
    place,
  };
}
