import { useState } from "react";

import { useDefaultPayment } from "@/screens/payment/shared/ways/useDefaultPayment";
import type { PaymentOffer } from "@/screens/store/shared/estimation";

import { noChoice, type PaymentChoice, tipsFor, withDefault, withOffer } from "./paymentChoice";

/** Holds how the person wants to pay. The estimate is asked with it, and then has its say. */
export function usePaymentChoice() {
  const [choice, setChoice] = useState<PaymentChoice>(noChoice);
  const defaults = useDefaultPayment();
  return { choice, setChoice, ...defaults };
}

/**
 * Applies what each new estimate says to the choice, and the remembered method with the first. Returns
 * the tips that can be given.
 */
export function useOfferedPayment(
  { choice, setChoice, defaultPayment, isKnown }: ReturnType<typeof usePaymentChoice>,
  estimation: PaymentOffer | undefined,
) {
  const [isStarted, setIsStarted] = useState(false);
  const [seen, setSeen] = useState<PaymentOffer>();

  if (estimation && isKnown && !isStarted) {
    setIsStarted(true);
    // The person may have been quicker.
    if (choice === noChoice) setChoice(withDefault(choice, defaultPayment, estimation));
  } else if (estimation && estimation !== seen) {
    setSeen(estimation);
    setChoice(withOffer(choice, estimation));
  }
  return estimation ? tipsFor(choice, estimation) : [];
}
