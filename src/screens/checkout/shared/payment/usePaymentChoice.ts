import { useState } from "react";

import { useDefaultPayment } from "@/screens/payment/shared/ways/useDefaultPayment";
import type { PaymentOffer } from "@/screens/store/shared/estimation";

import {
  noChoice,
  type PaymentChoice,
  tipsFor,
  withDefault,
  withNothingToPay,
  withOfferedCash,
  withSomethingToPay,
} from "./paymentChoice";

/** Holds how the person wants to pay. The estimate is asked with it, and then has its say. */
export function usePaymentChoice() {
  const [choice, setChoice] = useState<PaymentChoice>(noChoice);
  const defaults = useDefaultPayment();
  return { choice, setChoice, ...defaults };
}

interface Rules {
  /** An order for nothing goes on as cash. */
  isFreeCash?: boolean;
  /** Without a driver there is nobody to tip. */
  hasNoTip?: boolean;
  /** The tip is typed, and need not be one of those offered. */
  hasFreeTip?: boolean;
}

/**
 * Applies what an estimate says to the choice: the remembered method once, and neither cash nor a tip
 * that isn't taken.
 */
export function useOfferedPayment(
  { choice: held, setChoice, defaultPayment, isKnown }: ReturnType<typeof usePaymentChoice>,
  estimation: PaymentOffer | undefined,
  { isFreeCash = false, hasNoTip = false, hasFreeTip = false }: Rules = {},
) {
  const [isStarted, setIsStarted] = useState(false);
  const [seen, setSeen] = useState<PaymentOffer>();

  if (estimation && isKnown && !isStarted) {
    setIsStarted(true);
    // The person may have been quicker.
    if (held === noChoice) setChoice(withDefault(held, defaultPayment, estimation));
  } else if (estimation && estimation !== seen) {
    setSeen(estimation);
    if (isFreeCash)
      setChoice(estimation.total === 0 ? withNothingToPay(held) : withSomethingToPay(held));
  }

  const choice = estimation ? withOfferedCash(held, estimation) : held;
  const tips = estimation && !hasNoTip ? tipsFor(choice, estimation) : [];
  const isOffered = hasFreeTip ? tips.length > 0 : tips.includes(choice.tip);
  return { tips, choice: isOffered ? choice : { ...choice, tip: "" } };
}
