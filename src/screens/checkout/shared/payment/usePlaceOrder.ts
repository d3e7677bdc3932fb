import { useRef } from "react";
import { type as shape } from "superstruct";

import { confirm } from "@/components/overlays/feedback";
import { Analytics } from "@/core/analytics/Analytics";
import { id, parse } from "@/core/api/answers";
import { useMainStackNavigation } from "@/core/navigation";
import { AppStore, dispatch } from "@/core/store";
import { clearCart, recordGoPaymentPage } from "@/core/store/CartActions";
import { onPersonForgotten } from "@/core/user/forgetPerson";
import { fingerprint } from "@/core/utils/fingerprint";
import { toNumber } from "@/core/utils/money";
import { usePayment } from "@/screens/payment/shared/usePayment";
import type { OrderEstimation } from "@/screens/store/shared/estimation";

import { useOrderReceivedConfirmation } from "../received/useOrderReceivedConfirmation";
import { isOrderOver, isOrderPaid } from "./orderState";
import { methodOf, type PaymentChoice } from "./paymentChoice";

interface Order {
  /** Names the step that places it. */
  form: string;
  estimation: OrderEstimation;
  choice: PaymentChoice;
  body: object;
  /** Gives the answer's data, which holds the new order's id. */
  send(): Promise<unknown>;
  /** The gateway may take a moment to report. */
  retriesCheck?: boolean;
  /** It is sold as tickets instead of being delivered. */
  isTicket?: boolean;
  /** The server refused to place it. What was chosen stays. */
  onRefused(failure: unknown): void;
}

interface Made {
  id: string;
  /** What the cart held. */
  cart: string;
}

const readCart = () => fingerprint(JSON.stringify(AppStore.getState().cart.stores));

/** Steps whose last order may have been placed without anyone knowing its id. */
const doubtful = new Set<string>();
onPersonForgotten(() => doubtful.clear());

/** Places an order and pays for it, once, and takes the person to where they can follow it. */
export function usePlaceOrder() {
  const { mainStackNavigation: navigation } = useMainStackNavigation();
  const received = useOrderReceivedConfirmation();
  const { pay, isPaying } = usePayment();
  const isRunning = useRef(false);

  const showOrders = () => navigation.navigate("HomeScreen", { screen: "OrdersMainScreen" });

  async function run({ form, estimation, choice, body, send, isTicket, ...order }: Order) {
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
        return { id: made.id, cart: readCart() };
      },
      idOf: ({ id }) => id,
      isPaid: ({ id }) => isOrderPaid(id),
      isOver: ({ id }) => isOrderOver(id),
      showRecords: showOrders,
    });
    if (outcome.status === "lost") doubtful.add(form);
    else if (outcome.status !== "cancelled") doubtful.delete(form);

    if (outcome.status === "paid") {
      const { id: orderId, cart } = outcome.made;
      const params = { orderId, backToHome: true };
      if (isTicket) navigation.navigate("ETicketDetailScreen", params);
      else navigation.navigate("OrderTrackingScreen", { ...params, order: { id: orderId } });
      // What was paid may be an earlier order. Then other things in the cart are still to be ordered.
      if (!outcome.isEarlier || cart === readCart()) dispatch(clearCart());
    }
    return outcome;
  }

  return {
    received,
    isPlacing: isPaying,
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
