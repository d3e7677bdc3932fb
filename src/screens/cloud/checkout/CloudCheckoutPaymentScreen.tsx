/*
 * Takes the payment for a cart filled from several stores: the bill, the ways to pay and the tip
 * stand in a scrolling form above the bar that places the order. One controller hook holds the
 * state. Its estimate feeds the bill and the payment and tip sections, and the tip chosen there
 * lands in payment.choice, from which the bill and the bar read it back. An empty cart replaces
 * the whole form, and until there is an estimate the sections that depend on it are left out.
 */
import { useRef } from "react";
import { type ScrollView, View } from "react-native";

import { FormPage } from "@/components/layout/FormPage";
import { ListRow } from "@/components/lists/ListRow";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { useOwnScreen } from "@/core/hooks/useOwnScreen";
import { useLocale } from "@/core/i18n/useLocale";
import type { ScreenProps } from "@/core/navigation";
import { AppUtils } from "@/core/utils/AppUtils";
import { pointOf } from "@/core/utils/LocationUtils";
import { EstimationBill } from "@/screens/checkout/shared/bill/EstimationBill";
import { CartEmpty } from "@/screens/checkout/shared/CartEmpty";
import { FirstOrderMessage } from "@/screens/checkout/shared/FirstOrderMessage";
import { OrderPaymentSection } from "@/screens/checkout/shared/payment/OrderPaymentSection";
import { PlaceOrderBar } from "@/screens/checkout/shared/payment/PlaceOrderBar";
import { PlacingStatus } from "@/screens/checkout/shared/payment/PlacingStatus";
import { TipSection } from "@/screens/checkout/shared/payment/TipSection";
import { CheckoutBanners } from "@/screens/payment/shared/ways/CheckoutBanners";

import { useCloudPaymentController } from "./useCloudPaymentController";

/** The second step of an order from several stores: how it is paid. */
export default function CloudCheckoutPaymentScreen(
  props: ScreenProps<"CloudCheckoutPaymentScreen">,
) {
  const screen = useOwnScreen();
  const controller = useCloudPaymentController(props);
  // The tip lives in payment.choice. TipSection changes it through an updater that spreads the
  // former choice, so that a new tip leaves the rest of the choice as it was.
  const { cart, deliveryAddress, estimate, payment, tips, order, placeOrder } = controller;
  // itemCount decides between the form and the empty cart. reload goes to the payment section, so
  // that a change in the payment methods asks for the estimate again.
  const { estimation, isLoading, itemCount, reload } = estimate;
  // Without a deliveryTime the schedule row is left out.
  const { deliveryTime, cloudServiceId } = cart;
  const { locale } = useLocale();
  // onChoosePress of the bar scrolls the form to its end through this ref. As a hook it has to
  // stand above the return for an empty cart, or the number of hooks would change between renders.
  const page = useRef<ScrollView>(null);

  // The order has been placed, and the person has come back to its form.
  if (!itemCount)
    return (
      <View className="flex-1 bg-background">
        <CartEmpty onOrderNowPress={() => screen.returnTo("HomeScreen")} />
      </View>
    );

  // The bar stands outside the form, so it stays in place while the form scrolls. An address
  // counts for it only with a user_addr_id; coordinates alone are not enough.
  return (
    <View className="flex-1 bg-background">
      <FormPage ref={page} className="flex-1" contentContainerClassName="gap-5 py-4">
        <FirstOrderMessage text={estimation?.first_order_message} />
        {estimation && !!deliveryTime && (
          <ListRow
            title="delivery_schedule"
            right={AppUtils.formatDateWithLocale(deliveryTime, "DD-MMM, hh:mm A", { locale })}
          />
        )}
        {estimation && (
          <View className="gap-6 px-4">
            <View className="gap-2.5">
              <TextProximaSoft
                role="heading"
                code="store_bill"
                fontSize={16}
                className="font-bold"
              />
              <EstimationBill
                isCloud
                estimation={estimation}
                isPale={estimate.isOutdated}
                tip={payment.choice.tip}
              />
            </View>
            <OrderPaymentSection
              payment={payment}
              estimation={estimation}
              loading={isLoading}
              providers={estimation.payment}
              address={deliveryAddress}
              serviceId={cloudServiceId}
              nextScreen="CloudCheckoutScreen"
              nextScreenParam={{}}
              onMethodsChange={reload}
            />
            <TipSection
              offer={estimation.tip_predefined}
              tips={tips}
              tip={payment.choice.tip}
              onChange={(tip) => payment.setChoice((former) => ({ ...former, tip }))}
            />
          </View>
        )}
        <CheckoutBanners address={pointOf(deliveryAddress)} serviceId={cloudServiceId} />
      </FormPage>
      <PlaceOrderBar
        estimate={estimate}
        choice={payment.choice}
        hasAddress={deliveryAddress?.user_addr_id !== undefined}
        needsKnownPin
        onChoosePress={() => page.current?.scrollToEnd()}
        onPress={() => void placeOrder()}
      />
      <PlacingStatus order={order} estimation={estimation} />
    </View>
  );
}
