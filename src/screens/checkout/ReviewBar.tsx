/*
 * Shows one bar at the foot of the checkout's review, chosen from the controller's state. The
 * checks run from the most pressing down: waiting, a failure, a closed store, an unknown place,
 * and after those the buttons. Each one returns, so a later check can count on the earlier ones
 * having passed.
 */
import { View } from "react-native";

import { Button } from "@/components/buttons/Button";
import { BottomBar } from "@/components/layout/BottomBar";

import { FailureBar, MessageBar, WaitingBar } from "./shared/CheckoutBar";
import type { useStoreCheckoutController } from "./useStoreCheckoutController";

/** Leads on to the payment, or says what keeps the order from it. */
export function ReviewBar({
  controller,
}: {
  controller: ReturnType<typeof useStoreCheckoutController>;
}) {
  const { estimate, failure, cart, method, isShut, isScheduleFirst } = controller;
  const { isLoading, isPlaceKnown, canProceedToPay } = estimate;

  // Comes before the failure, so a retry that is loading shows the waiting bar even if the last
  // failure is still set.
  if (isLoading) return <WaitingBar />;
  if (failure) return <FailureBar failure={failure} onRetry={controller.retry} />;
  if (isShut) return <MessageBar code="store_closed" />;
  if (!isPlaceKnown) return <MessageBar code="please_slect_address" />;

  const upper = { textTransform: "uppercase" } as const;
  // When a time has to be chosen first, the main button says so itself, and a second one for later
  // would repeat it.
  const isLater = method === "pickup" && !isScheduleFirst;
  return (
    <BottomBar>
      <View className="flex-row gap-3">
        {isLater && (
          <Button
            title="pick_up_later"
            tone="outline"
            className="flex-1"
            labelStyle={upper}
            onPress={controller.openPicker}
          />
        )}
        <Button
          title={
            isScheduleFirst && !cart.deliveryTime ? "schedule_n_proceed_to_pay" : "proceed_to_pay"
          }
          tone="brand"
          className="flex-1"
          labelStyle={upper}
          disabled={!canProceedToPay}
          onPress={() => controller.handleProceedToPayment(cart.deliveryTime)}
        />
      </View>
    </BottomBar>
  );
}
