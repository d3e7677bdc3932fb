import { useIsFocused } from "@react-navigation/native";
import { useEffect, useRef, useState } from "react";

import { confirm, inform, showFailure, showToast } from "@/components/overlays/feedback";
import { useEngaged } from "@/core/user/engaged";
import { firstMessage } from "@/core/utils/ErrorUtils";

import type { PaymentOutcome, PaymentPlan } from "./run/PaymentPlan";
import { runPayment } from "./run/runPayment";
import { refreshWallet } from "./walletBalance";

interface Telling {
  /** Opens the list in which the person can see whether it exists. */
  showRecords?(): void;
  /** In place of the usual message, where the form can help with what was refused. */
  onRefused?(failure: unknown): void;
}

/** Says how a payment ended that isn't paid. */
async function tell(outcome: PaymentOutcome<unknown>, { showRecords, onRefused }: Telling) {
  switch (outcome.status) {
    case "refused":
      return onRefused ? onRefused(outcome.failure) : showFailure(outcome.failure);
    case "unpaid":
      return showToast({
        text: firstMessage(outcome.failure) ?? "msg_payment_not_made",
        type: "error",
      });
    case "unknown":
      return inform({ title: "payment", text: "msg_payment_unknown" });
    case "lost":
      if (await confirm({ text: "msg_answer_lost", action: showRecords && "view_history" }))
        showRecords?.();
  }
}

/** Milliseconds in which the wait fades and the form's own message comes up. */
const settling = 1000;

/**
 * Pays for what a form has put together, and says how it ended unless it is paid. While it runs, the
 * form shows that it is busy and takes no changes.
 */
export function usePayment() {
  const [isPaying, setIsPaying] = useState(false);
  const [isAsking, setIsAsking] = useState(false);
  const runs = useRef(0);
  const paidAt = useRef(-Infinity);
  const isFocused = useIsFocused();
  const isShown = useRef(true);
  const isOpen = useRef(true);
  useEffect(() => {
    isShown.current = isFocused;
    isOpen.current = true;
    return () => {
      isShown.current = false;
      isOpen.current = false;
    };
  }, [isFocused]);

  useEngaged("purchase", isPaying);

  async function pay<Made>(plan: PaymentPlan<Made> & Telling): Promise<PaymentOutcome<Made>> {
    // Until the form has said that it is paid, another press would buy the same again.
    if (Date.now() - paidAt.current < settling) return { status: "cancelled" };
    runs.current += 1;
    setIsPaying(true);
    const outcome = await runPayment({
      ...plan,
      onPinPrompt: setIsAsking,
      isShown: () => isShown.current,
    });
    if (outcome.status === "paid") paidAt.current = Date.now();
    runs.current -= 1;
    // A second press ends at once, and the first goes on.
    setIsPaying(runs.current > 0);
    // It may have paid, or got back what was refused.
    if (outcome.status !== "cancelled") refreshWallet();
    // The form that would say so is gone.
    if (outcome.status === "paid" && !isOpen.current) showToast({ text: "paid", type: "success" });
    void tell(outcome, plan);
    return outcome;
  }

  return {
    pay,
    /** Not while the person types the PIN or pays on another screen: the form's wait would cover that. */
    isPaying: isPaying && isFocused && !isAsking,
  };
}
