import { useRef, useState } from "react";
import { type as shape } from "superstruct";

import { confirm, inform } from "@/components/overlays/feedback";
import { Analytics } from "@/core/analytics/Analytics";
import { id, parse } from "@/core/api/answers";
import { useOwnScreen } from "@/core/hooks/useOwnScreen";
import { AppStore, dispatch } from "@/core/store";
import { type OrderedLine, recordGoPaymentPage, removeOrdered } from "@/core/store/CartActions";
import { onPersonForgotten } from "@/core/user/forgetPerson";
import { toNumber } from "@/core/utils/money";
import { usePayment } from "@/screens/payment/shared/usePayment";
import type { OrderEstimation } from "@/screens/store/shared/estimation";

import { showOrderFailure } from "../estimateFailure";
import { useOrderReceivedConfirmation } from "../received/useOrderReceivedConfirmation";
import { isOrderOver, isOrderPaid } from "./orderState";
import { methodOf, type PaymentChoice } from "./paymentChoice";

interface Order {
  /** Names the step that places it. */
  form: string;
  /** When it is wanted, if not as soon as possible. */
  time?: number;
  estimation: OrderEstimation;
  choice: PaymentChoice;
  body: object;
  /** Gives the answer's data, which holds the new order's id. */
  send(): Promise<unknown>;
  /** The gateway may take a moment to report. */
  retriesCheck?: boolean;
  /** It is sold as tickets instead of being delivered. */
  isTicket?: boolean;
  /** Asks once more for the price and the times on offer, which may have changed. */
  reload(): void;
}

interface Made {
  id: string;
  /** What leaves the cart with it. */
  lines: OrderedLine[];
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

/** Steps whose last order may have been placed without anyone knowing its id. */
const doubtful = new Set<string>();
onPersonForgotten(() => doubtful.clear());

/** Places an order and pays for it, once, and takes the person to where they can follow it. */
export function usePlaceOrder() {
  const screen = useOwnScreen();
  const received = useOrderReceivedConfirmation();
  const { pay, isPaying } = usePayment();
  const isRunning = useRef(false);
  const [isAskingTime, setIsAskingTime] = useState(false);

  const showOrders = () => screen.returnTo("HomeScreen", { screen: "OrdersMainScreen" });

  async function run({
    form,
    time,
    estimation,
    choice,
    body,
    send,
    isTicket,
    reload,
    ...order
  }: Order) {
    const lines = linesOfCart();
    // The phone may have rested since it was chosen.
    if (time && time < Date.now()) {
      await inform({ title: "delivery_schedule", text: "msg_time_passed" });
      reload();
      setIsAskingTime(true);
      return undefined;
    }
    if (!(await received.confirm(estimation))) return undefined;
    const again = { text: "msg_answer_lost", action: "place_order_now" };
    if (doubtful.has(form) && !(await confirm(again))) return undefined;

    const outcome = await pay<Made>({
      ...order,
      form,
      draft: { body, card: choice.saved?.id },
      method: methodOf(choice),
      purpose: "for_order",
      cardFields: { card_id: choice.saved?.id },
      async create() {
        const made = parse(shape({ id: id() }), await send());
        dispatch(recordGoPaymentPage());
        Analytics.logBeginCheckout({ value: toNumber(estimation.sub_total) ?? 0, currency: "USD" });
        return { id: made.id, lines };
      },
      idOf: ({ id }) => id,
      isPaid: ({ id }) => isOrderPaid(id),
      isOver: ({ id }) => isOrderOver(id),
      showRecords: showOrders,
      // What was chosen stays.
      onRefused(failure) {
        showOrderFailure(failure);
        reload();
      },
    });
    if (outcome.status === "lost") doubtful.add(form);
    else if (outcome.status !== "cancelled") doubtful.delete(form);

    if (outcome.status === "paid") {
      const { id: orderId } = outcome.made;
      const params = { orderId, backToHome: true };
      if (isTicket) screen.replace("ETicketDetailScreen", params);
      else screen.replace("OrderTrackingScreen", { ...params, order: { id: orderId } });
      dispatch(removeOrdered(outcome.made.lines));
    }
    return outcome;
  }

  return {
    received,
    isPlacing: isPaying,
    isAskingTime,
    endTimeQuestion: () => setIsAskingTime(false),
    /** Does nothing while it runs already. */
    async place(order: Order) {
      if (isRunning.current) return undefined;
      isRunning.current = true;
      try {
        return await run(order);
      } finally {
        isRunning.current = false;
      }
    },
  };
}
