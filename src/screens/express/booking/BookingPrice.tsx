/*
 * Shows the coupon, the price summary, the ways to pay and the driver's tip for a delivery that is
 * ready to be priced. Everything it changes lives in `home`, which the booking bar reads too, so a
 * choice made here decides what that bar offers. The summary needs an estimation; payment and tip
 * also need the sender to be the one who pays.
 */
import { useNavigation } from "@react-navigation/native";
import { View } from "react-native";

import { slugs } from "@/core/serviceMenu/services";
import { useServiceListApi } from "@/core/serviceMenu/useServiceListApi";
import { useDeliveryAddress } from "@/core/user/useDeliveryAddress";
import { numberOrZero } from "@/core/utils/money";
import { CouponBlock } from "@/screens/checkout/shared/bill/CouponBlock";
import { OrderPaymentSection } from "@/screens/checkout/shared/payment/OrderPaymentSection";
import { useCurrentBalanceApi } from "@/screens/payment/shared/walletBalance";

import { DriverTip } from "./DriverTip";
import { ExpressEstimationSummary } from "./ExpressEstimationSummary";
import type { DeliveryHome } from "./useDeliveryHomeController";

/** What the delivery costs, and how it is paid. */
export function BookingPrice({ home }: { home: DeliveryHome }) {
  const navigation = useNavigation();
  const { deliveryAddress } = useDeliveryAddress();
  // The list is needed only to find the express service's id, which stays undefined until the list
  // has loaded.
  const { serviceMenuList } = useServiceListApi(deliveryAddress);
  const { draft, estimate, payment, tips, coupon, setCoupon, isPaying } = home;
  const { estimation, isLoading, isOutdated, reload, isPriced } = estimate;
  const { balance } = useCurrentBalanceApi();
  // Stands below all the hooks, because React needs them called in the same order on every render.
  if (!draft.isComplete || !isPriced) return null;

  // The screen that opens gets `setCoupon` itself, so a coupon picked there lands in the same
  // state as one entered in the block below.
  const chooseCoupon = () =>
    navigation.navigate("DeliveryApplyCouponScreen", {
      title: "Apply coupon for delivery",
      vehicleId: draft.vehicle?.id,
      type: "express",
      onSuccess: setCoupon,
    });

  // An outdated estimation stays visible but pale, so the price doesn't vanish while a new one is
  // fetched. The summary is marked as shared as soon as one drop-off has a payer other than the
  // sender: with payers "sender" and "recipient" it is, with "sender" twice it isn't. When the
  // sender doesn't pay, the tip is passed as empty, so a tip chosen earlier isn't shown. A wallet
  // balance that isn't known yet counts as zero.
  return (
    <View className="gap-6 px-4">
      <CouponBlock
        coupon={coupon}
        offered={[]}
        isFixed={false}
        loading={false}
        onApplyCouponPress={chooseCoupon}
        onRemoveCouponPress={() => setCoupon(undefined)}
        onCouponApplied={setCoupon}
      />
      {estimation && (
        <ExpressEstimationSummary
          estimation={estimation}
          isPale={isOutdated}
          isShared={draft.dropOffs.some(({ dropoff }) => dropoff.payer !== "sender")}
          tip={isPaying ? payment.choice.tip : ""}
        />
      )}
      {estimation && isPaying && (
        <>
          <OrderPaymentSection
            payment={payment}
            estimation={{
              ...estimation,
              // A booking that was made before, and only sent off now, can't be paid by the wallet.
              wallet: draft.isCompletion ? 0 : numberOrZero(balance),
            }}
            loading={isLoading}
            providers={estimation.payment}
            hasChange={false}
            keepsCards
            address={deliveryAddress}
            serviceId={serviceMenuList.find(({ slug }) => slug === slugs.express)?.id}
            nextScreen="HomeScreen"
            onMethodsChange={reload}
          />
          <DriverTip payment={payment} tips={tips} estimation={estimation} />
        </>
      )}
    </View>
  );
}
