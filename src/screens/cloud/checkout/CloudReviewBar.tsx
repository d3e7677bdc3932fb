/*
 * Picks one bar for the foot of the checkout from the controller's state; the first reason that
 * holds the order up wins, and without one the button to the payment appears.
 */
import { Button } from "@/components/buttons/Button";
import { BottomBar } from "@/components/layout/BottomBar";
import { FailureBar, MessageBar, WaitingBar } from "@/screens/checkout/shared/CheckoutBar";

import type { useCloudCheckoutController } from "./useCloudCheckoutController";

/** Leads on to the payment, or says what keeps the order from it. */
export function CloudReviewBar({
  controller,
}: {
  controller: ReturnType<typeof useCloudCheckoutController>;
}) {
  const { estimate, failure, cart, isShut, isScheduleFirst } = controller;
  // Comes first, so that a failure or closure isn't shown while a new estimate may change it.
  if (estimate.isLoading) return <WaitingBar />;
  if (cart.deliveryAddress?.user_addr_id === undefined)
    return <MessageBar code="please_slect_address" />;
  if (failure) return <FailureBar failure={failure} onRetry={controller.retry} />;
  if (isShut) return <MessageBar code="store_closed" />;
  // Once a deliveryTime is chosen, the title no longer mentions scheduling, even if
  // isScheduleFirst still holds.
  return (
    <BottomBar>
      <Button
        title={
          isScheduleFirst && !cart.deliveryTime ? "schedule_n_proceed_to_pay" : "proceed_to_pay"
        }
        tone="brand"
        labelStyle={{ textTransform: "uppercase" }}
        disabled={!estimate.canProceedToPay}
        onPress={controller.handleProceedToPayment}
      />
    </BottomBar>
  );
}
