/*
 * Runs a top-up in two steps that share the `purchase` state: prepare asks the server for an id
 * and a fee and opens the confirmation, and confirm hands the stored purchase to the payment hook.
 * Since confirm reads only what was stored, edits to the form in between change neither the amount
 * nor the provider that is paid.
 */
import { useState } from "react";

import type { PaymentProvider } from "@/core/api/payments";
import { useSubmit } from "@/core/hooks/useSubmit";
import type { Id } from "@/core/utils/sameId";
import { PaymentApi } from "@/screens/payment/shared/PaymentApi";
import { usePayment } from "@/screens/payment/shared/usePayment";

/** What the server has noted, with what it was noted for: the form may have changed since. */
export interface Purchase {
  id: Id;
  /** Dollars. */
  fee: number;
  amount: string;
  provider: PaymentProvider;
}

/** Notes a top-up at the server, and pays for it once the person has seen the fee. */
export function useTopUp() {
  const { submit, ...preparation } = useSubmit();
  const { pay, isPaying } = usePayment();
  const [purchase, setPurchase] = useState<Purchase>();
  const [isConfirming, setIsConfirming] = useState(false);
  const [paid, setPaid] = useState<{ amount: string }>();

  const prepare = (amount: string, provider: PaymentProvider) =>
    submit(async () => {
      const { id, service_charge } = await PaymentApi.getPurchaseConfirmation({
        amount,
        service_type: "wallet",
        payment_type: "card",
        payment_option: provider.value,
      });
      // A missing service charge counts as a fee of 0. If the request throws, neither setter runs,
      // so the confirmation doesn't open for a purchase without an id.
      setPurchase({ id, fee: service_charge ?? 0, amount, provider });
      setIsConfirming(true);
    });

  function confirm() {
    if (!purchase) return;
    setIsConfirming(false);
    const { amount, provider } = purchase;
    void pay({
      form: "wallet-top-up",
      name: "wallet_top_up",
      price: amount,
      draft: null,
      method: { type: "online", provider },
      // The server has noted the purchase already, so this hands back the stored one instead of
      // asking for a second.
      create: async () => purchase,
      idOf: ({ id }) => id,
      amount,
      retriesCheck: true,
      isPaid: null,
      pause: 700,
      onPaid: (made) => setPaid({ amount: made.amount }),
    });
  }

  return {
    prepare,
    preparation,
    purchase,
    isConfirming,
    stopConfirming: () => setIsConfirming(false),
    confirm,
    isPaying,
    paid,
    clearPaid: () => setPaid(undefined),
  };
}
