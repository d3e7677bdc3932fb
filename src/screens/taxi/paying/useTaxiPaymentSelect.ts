import { useState } from "react";

import type { PaymentCard, PaymentProvider } from "@/core/api/payments";
import { findDefault, useDefaultPayment } from "@/screens/payment/shared/ways/useDefaultPayment";

interface Payment {
  paymentMethod: "Cash" | "Card";
  /** One of the two, for "Card". */
  onlinePayment?: PaymentProvider;
  cardPayment?: PaymentCard;
  applyWallet: boolean;
}

const cash: Payment = { paymentMethod: "Cash", applyWallet: false };

/** How the ride is paid: by the remembered card until the person chooses, if rides can be. */
export function useTaxiPaymentSelect(cards?: PaymentCard[]) {
  const { defaultPayment } = useDefaultPayment();
  const [chosen, setChosen] = useState<Payment>();
  const remembered = findDefault(defaultPayment, { cards });
  const card = remembered?.type === "card" ? remembered.card : undefined;

  return {
    payment:
      chosen ?? (card ? { ...cash, paymentMethod: "Card" as const, cardPayment: card } : cash),
    onSelectOnlinePayment: (onlinePayment: PaymentProvider) =>
      setChosen({ ...cash, paymentMethod: "Card", onlinePayment }),
    onSelectCardPayment: (cardPayment: PaymentCard) =>
      setChosen({ ...cash, paymentMethod: "Card", cardPayment }),
    onClearPaymentMethod: () => setChosen(cash),
    /** The wallet pays what it can, and cash the rest. */
    onApplyWallet: () => setChosen({ ...cash, applyWallet: true }),
  };
}
