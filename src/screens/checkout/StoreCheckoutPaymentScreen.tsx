/*
 * Draws the payment step from one controller, which holds the cart, the estimate, the payment
 * choice, the coupon and the membership plan. The estimate drives the layout: placeholders stand
 * until the bill is ready, then the bill, payment ways and tips appear together. Choices made in
 * these sections or in the two modals go back through the controller's setters, and the next
 * render reads them from there. Placing the order is left to the controller, with the bar as its
 * trigger and a status view that follows the order. Local state covers what is open on the page
 * and whether the bill has been revealed.
 */
import { useRef, useState } from "react";
import { type ScrollView, View } from "react-native";

import { AnnouncementMarque } from "@/components/banners/AnnouncementMarque";
import { FormPage } from "@/components/layout/FormPage";
import { ListRow } from "@/components/lists/ListRow";
import { Skeleton } from "@/components/lists/Skeleton";
import { useOwnScreen } from "@/core/hooks/useOwnScreen";
import { useLocale } from "@/core/i18n/useLocale";
import type { ScreenProps } from "@/core/navigation";
import { AppUtils } from "@/core/utils/AppUtils";
import { pointOf } from "@/core/utils/LocationUtils";
import { sameId } from "@/core/utils/sameId";
import { CheckoutBanners } from "@/screens/payment/shared/ways/CheckoutBanners";
import type { MembershipPlan } from "@/screens/store/shared/estimation";

import { StoreEstimationSummary } from "./shared/bill/StoreEstimationSummary";
import { useFirstMembership } from "./shared/bill/useFirstMembership";
import { VantraDetailModal } from "./shared/bill/VantraDetailModal";
import { CartEmpty } from "./shared/CartEmpty";
import { ApplyCouponModal } from "./shared/coupon/ApplyCouponModal";
import { FirstOrderMessage } from "./shared/FirstOrderMessage";
import { OrderPaymentSection } from "./shared/payment/OrderPaymentSection";
import { PlaceOrderBar } from "./shared/payment/PlaceOrderBar";
import { PlacingStatus } from "./shared/payment/PlacingStatus";
import { TipSection } from "./shared/payment/TipSection";
import { useStorePaymentController } from "./useStorePaymentController";

/** The second step of an order from one store: how it is paid. */
export default function StoreCheckoutPaymentScreen(
  props: ScreenProps<"StoreCheckoutPaymentScreen">,
) {
  const screen = useOwnScreen();
  const controller = useStorePaymentController(props);
  const { store, serviceId, cart, method, estimate, payment, tips, deliveryAddress } = controller;
  const { coupon, setCoupon, vantra, setVantra } = controller;
  const { estimation, isLoading, reload } = estimate;
  const { locale } = useLocale();
  // Lets the bar at the bottom scroll the form to its end when it asks the person to choose, since
  // the payment and tip sections are the last ones in the form.
  const page = useRef<ScrollView>(null);
  const [isChoosingCoupon, setIsChoosingCoupon] = useState(false);
  // The plan whose details are open. The modal's visibility is derived from it, so undefined means
  // closed and no separate flag can disagree with it.
  const [detail, setDetail] = useState<MembershipPlan>();
  // Covers pickup and dine-in alike; the row below then tells the two apart.
  const isCollected = method !== "delivery";
  // Gets the setter as well, unlike the call on the step before, so a plan can be applied from
  // here. The reveal below waits for that plan.
  useFirstMembership(estimation, setVantra);
  // Its discount comes with the second estimate, and would push what stands below.
  const [isComplete, setIsComplete] = useState(false);
  // Setting state while rendering makes React render again before the children, so the unfinished
  // bill is not painted; the check on isComplete stops this from looping. With one available plan
  // and none applied, the first estimate keeps the placeholders. Once a plan is set and loading
  // ends, the bill shows. With an empty plan list the first finished estimate is enough. Nothing
  // sets the flag back, so removing the plan or pricing again later leaves the sections mounted.
  if (!isComplete && estimation && !isLoading && (vantra || !estimation.available_vantra.length))
    setIsComplete(true);
  // A delivery time may remain in the cart although this order is not scheduled, so it counts just
  // for a scheduled order, and not before an estimate exists.
  const time = estimation && controller.isSchedule ? cart.deliveryTime : undefined;

  // The order has been placed, and the person has come back to its form.
  if (!estimate.itemCount)
    return (
      <View className="flex-1 bg-background">
        <CartEmpty onOrderNowPress={() => screen.returnTo("HomeScreen")} />
      </View>
    );

  // If pricing has ended without an estimate, neither placeholders nor bill are drawn, and the
  // bar, which receives the whole estimate state, is what remains to respond. The tip is changed
  // through an updater on the former choice, so the payment way picked beside it is kept.
  return (
    <View className="flex-1 bg-background">
      <AnnouncementMarque
        screen="checkout-payment"
        serviceId={serviceId}
        storeId={store.store_id}
      />
      <FormPage ref={page} className="flex-1" contentContainerClassName="gap-5 py-4">
        {deliveryAddress && (
          <CheckoutBanners address={pointOf(deliveryAddress)} serviceId={serviceId} />
        )}
        <FirstOrderMessage text={estimation?.first_order_message} />
        {(isCollected || !!time) && (
          <View>
            {isCollected && (
              <ListRow
                title="delivery_option"
                right={method === "pickup" ? "order_for_pickup" : "for_dine_in"}
              />
            )}
            {!!time && (
              <ListRow
                title="delivery_schedule"
                right={AppUtils.formatDateWithLocale(time, "DD-MMM, hh:mm A", { locale })}
              />
            )}
          </View>
        )}
        {!isComplete && (estimation || isLoading) && (
          <View className="gap-6 px-4">
            {["h-16", "h-32", "h-56"].map((height) => (
              <Skeleton key={height} className={height} />
            ))}
          </View>
        )}
        {estimation && isComplete && (
          <View className="gap-6 px-4">
            <StoreEstimationSummary
              estimation={estimation}
              loading={isLoading}
              isPale={estimate.isOutdated}
              tip={payment.choice.tip}
              coupon={coupon}
              onApplyCouponPress={() => setIsChoosingCoupon(true)}
              onRemoveCouponPress={() => setCoupon(undefined)}
              onCouponApplied={setCoupon}
              vantraApplied={vantra}
              onDetailVantra={setDetail}
              onApplyVantra={setVantra}
              onRemoveApplyVantra={() => setVantra(undefined)}
            />
            <OrderPaymentSection
              payment={payment}
              estimation={estimation}
              loading={isLoading}
              providers={estimation.payment_v2}
              address={deliveryAddress}
              serviceId={serviceId}
              nextScreen="StoreCheckoutScreen"
              nextScreenParam={{ serviceId }}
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
      </FormPage>
      <PlaceOrderBar
        estimate={estimate}
        choice={payment.choice}
        hasAddress={estimate.isPlaceKnown}
        onChoosePress={() => page.current?.scrollToEnd()}
        onPress={() => void controller.placeOrder()}
      />

      <VantraDetailModal
        visible={!!detail}
        vantra={detail}
        isApplied={sameId(detail?.id, vantra?.id)}
        onApplyVantra={setVantra}
        onUnapplyVantra={() => setVantra(undefined)}
        onRequestClose={() => setDetail(undefined)}
      />
      <ApplyCouponModal
        visible={isChoosingCoupon}
        store={store}
        serviceId={serviceId}
        totalOrder={estimation?.total}
        itemIds={controller.itemIds}
        coupons={estimation?.coupons}
        deliveryMethod={cart.deliveryMethod}
        onSelected={setCoupon}
        onRequestClose={() => setIsChoosingCoupon(false)}
      />
      <PlacingStatus order={controller.order} estimation={estimation} hasTerms />
    </View>
  );
}
