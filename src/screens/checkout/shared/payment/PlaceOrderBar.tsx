/*
 * Shows exactly one bar, the first that applies: waiting, a failed estimate, no address, no way to
 * pay, no PIN, and at last the button that places the order. The order of the checks matters,
 * since the later ones rely on an estimate that has arrived.
 */
import { Button } from "@/components/buttons/Button";
import { BottomBar } from "@/components/layout/BottomBar";
import { usePaymentPinIsSetApi } from "@/screens/payment/shared/pin/usePaymentPinIsSetApi";
import type { OrderEstimation } from "@/screens/store/shared/estimation";

import { FailureBar, MessageBar, SetPinBar, WaitingBar } from "../CheckoutBar";
import { isChosen, type PaymentChoice } from "./paymentChoice";

interface Props {
  estimate: {
    estimation?: OrderEstimation;
    isLoading: boolean;
    errors: { http: unknown };
    reload(): void;
  };
  choice: PaymentChoice;
  hasAddress: boolean;
  /** Asks for a PIN also while nobody can say whether the person has one. */
  needsKnownPin?: boolean;
  /** Shows the ways to pay. */
  onChoosePress(): void;
  onPress(): void;
}

/** Places the order, or says what is missing for that. */
export function PlaceOrderBar({
  estimate,
  choice,
  hasAddress,
  needsKnownPin = false,
  onChoosePress,
  onPress,
}: Props) {
  const pin = usePaymentPinIsSetApi();
  const { estimation, isLoading, errors, reload } = estimate;
  // False and unknown differ here. With `data` undefined after a failed lookup, the PIN counts as
  // lacking only under `needsKnownPin`; `false` counts in both cases. During a fetch nothing is
  // lacking yet.
  const lacksPin = !pin.isFetching && (needsKnownPin ? !pin.data : pin.data === false);

  // The person may have set a PIN meanwhile, so it is looked up again along with the estimate.
  const askAgain = () => {
    void pin.refetch();
    reload();
  };

  if (isLoading) return <WaitingBar />;
  if (errors.http) return <FailureBar failure={errors.http} onRetry={reload} />;
  if (!hasAddress) return <MessageBar code="please_slect_address" />;
  // The total decides too: a gift card alone is enough at 0, but not at 2.
  if (!isChosen(choice, estimation?.total))
    return <MessageBar code="msg_select_payment_opt" onPress={onChoosePress} />;
  // Only a saved card needs the PIN; cash and gateways pass on to the button.
  if (choice.flags.card && choice.saved && lacksPin) return <SetPinBar onBack={askAgain} />;
  return (
    <BottomBar>
      <Button
        title={choice.gateway ? "proceed_to_pay" : "place_order_now"}
        tone="brand"
        disabled={!estimation}
        labelStyle={{ textTransform: "uppercase" }}
        onPress={onPress}
      />
    </BottomBar>
  );
}
