/*
 * Decides what the bottom of the booking screen offers. An incomplete draft shows nothing; a
 * priced one passes through waiting, failure, a missing PIN and a missing payment choice, in that
 * order, and the first that applies replaces the buttons. Only when none is left can the delivery
 * be booked, now or later. A draft that isn't priced skips these checks.
 */
import { View } from "react-native";

import { Button } from "@/components/buttons/Button";
import { BottomBar } from "@/components/layout/BottomBar";
import {
  FailureBar,
  MessageBar,
  SetPinBar,
  WaitingBar,
} from "@/screens/checkout/shared/CheckoutBar";
import { isChosen } from "@/screens/checkout/shared/payment/paymentChoice";
import { usePaymentPinIsSetApi } from "@/screens/payment/shared/pin/usePaymentPinIsSetApi";

import type { DeliveryHome } from "./useDeliveryHomeController";

interface Props {
  home: DeliveryHome;
  /** Shows the ways to pay. */
  onChoosePress(): void;
  /** Asks when the driver is to come. */
  onLater(): void;
}

/** Books the delivery, or says what is missing for that. */
export function BookingBar({ home, onChoosePress, onLater }: Props) {
  const pin = usePaymentPinIsSetApi();
  const { draft, estimate, payment, isPaying, book } = home;
  const { isPriced, estimation, isLoading, errors, reload } = estimate;

  // Asks for both the PIN's state and the price, since either may have changed while the person
  // was away setting the PIN.
  const askAgain = () => {
    void pin.refetch();
    reload();
  };

  if (!draft.isComplete) return null;
  if (isPriced) {
    // Waiting comes before failure, so a retry shows progress even while the last error is still
    // held. A missing estimation counts as a failure too, because there would be no price to agree
    // to.
    if (isLoading) return <WaitingBar />;
    if (errors.http || !estimation) return <FailureBar failure={errors.http} onRetry={reload} />;
    // What recipients pay needs nothing of the sender.
    if (isPaying && payment.choice.saved && !pin.data && !pin.isFetching)
      return <SetPinBar onBack={askAgain} />;
    // Reached also while the PIN's state is being fetched, since the check above waits for that to
    // finish before it asks for a PIN.
    if (isPaying && !isChosen(payment.choice))
      return <MessageBar code="msg_select_payment_opt" onPress={onChoosePress} />;
  }
  return (
    <BottomBar>
      <View className="flex-row gap-3">
        <Button
          title="pick_up_later"
          tone="secondary"
          className="flex-1"
          labelStyle={{ textTransform: "uppercase" }}
          onPress={onLater}
        />
        <Button
          title="pick_up_now"
          tone="brand"
          className="flex-1"
          labelStyle={{ textTransform: "uppercase" }}
          onPress={() => book()}
        />
      </View>
    </BottomBar>
  );
}
