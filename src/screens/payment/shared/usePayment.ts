import { useIsFocused } from "@react-navigation/native";
import { useRef, useState } from "react";

import { confirm, inform, showFailure, showToast } from "@/components/overlays/feedback";
import { useIsGone } from "@/core/hooks/useIsGone";
import { useOwnScreen } from "@/core/hooks/useOwnScreen";
import { translateSync } from "@/core/i18n/I18n";
import { delay } from "@/core/utils/CoreUtils";

import type { PaymentOutcome, PaymentPlan } from "./run/PaymentPlan";
import { runPayment } from "./run/runPayment";
import { refreshWallet } from "./walletBalance";

interface Telling<Made> {
  /** Changes what the app holds, such as the cart: at once, wherever the person is by then. */
  onSettled?(made: Made): void;
  /** Milliseconds in which the wait fades, which would cover what `onPaid` shows. */
  pause?: number;
  /** Says that it is paid, and leads on. The form is on top then. */
  onPaid(made: Made): unknown;
  /** Opens the list in which the person can see whether it exists. */
  showRecords?(): void;
  /** In place of the usual message, where the form can help with what was refused. */
  onRefused?(failure: unknown): void;
}

/**
 * Pays for what a form has put together, and says how it ended. While it runs, the form shows that it
 * is busy and takes no changes. It may lie below other screens, and whoever has closed it is told in a
 * toast.
 */
export function usePayment() {
  const { untilOnTop } = useOwnScreen();
  const isGone = useIsGone();
  const isFocused = useIsFocused();
  const [isWaiting, setIsWaiting] = useState(false);
  const hasBegun = useRef(false);

  async function tell<Made>(
    outcome: PaymentOutcome<Made>,
    plan: PaymentPlan<Made> & Telling<Made>,
  ) {
    const title = translateSync(plan.name);
    switch (outcome.status) {
      case "paid":
        plan.onSettled?.(outcome.made);
        if (plan.pause) await delay(plan.pause);
        if (await untilOnTop()) return void plan.onPaid(outcome.made);
        return showToast({
          text: translateSync("msg_x_went_through", { params: { x: title } }),
          type: "success",
        });
      case "refused":
        if (plan.onRefused && !isGone()) return plan.onRefused(outcome.failure);
        return showFailure(outcome.failure);
      case "unpaid":
        if (outcome.failure) return showFailure(outcome.failure);
        return showToast({ text: "msg_payment_not_made", type: "error" });
      case "left":
        return showToast({ text: "msg_payment_not_made", type: "error" });
      case "unconfirmed":
        return showToast({ text: "msg_payment_unconfirmed", type: "warn", duration: 6000 });
      // People can press again before they have read these two: they are asked then.
      case "unknown":
        return void inform({ title, text: "msg_payment_unknown" });
      case "lost": {
        const action = plan.showRecords && "view_history";
        void confirm({ title, text: "msg_answer_lost", action }).then(
          (isSure) => isSure && plan.showRecords?.(),
        );
      }
    }
  }

  async function pay<Made>(plan: PaymentPlan<Made> & Telling<Made>): Promise<PaymentOutcome<Made>> {
    const onWait = (isOn: boolean) => {
      hasBegun.current = true;
      setIsWaiting(isOn);
    };
    const form = { isOpen: () => !isGone(), untilOnTop, onWait };
    const ended = await runPayment(plan, form, (outcome) => {
      // It may have paid, or got back what was refused.
      if (outcome.status !== "cancelled") refreshWallet();
      return tell(outcome, plan);
    });
    // The same form is open below, and waits there to go on.
    if (!hasBegun.current) showToast({ text: "msg_payment_under_way", type: "warn" });
    return ended;
  }

  return {
    pay,
    /** Not while the person types the PIN or pays on another screen: the form's wait would cover that. */
    isPaying: isWaiting && isFocused,
  };
}
