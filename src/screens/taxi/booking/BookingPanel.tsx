/*
 * Lays out the lower part of the booking screen: vehicles, errors, coupon, tip, payment, note and
 * the booking button. The ride itself lives in the `booking` object, which is handed on to the
 * button and the sheets, so a choice made in one place shows in the others. The panel keeps for
 * itself just which sheet is open and whose details are shown. Its measured height goes back to
 * the parent through `onHeight`.
 */
import { useNavigation } from "@react-navigation/native";
import { useState } from "react";
import { View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";

import { LoadError } from "@/components/lists/LoadError";
import { StyleHelper } from "@/components/theme/StyleHelper";
import { Analytics } from "@/core/analytics/Analytics";
import type { TaxiVehicle } from "@/core/store/taxi";
import type { Id } from "@/core/utils/sameId";

import { TaxiMessageWarningPayment } from "../parts/TaxiMessageWarningPayment";
import { TaxiHomeCoupon } from "../paying/TaxiHomeCoupon";
import { TaxiHomeDriverTip } from "../paying/TaxiHomeDriverTip";
import { TaxiHomePaymentSelected } from "../paying/TaxiHomePaymentSelected";
import { VehicleDetailModal } from "../shared/VehicleDetailModal";
import { NoVehicles } from "../vehicles/NoVehicles";
import { TaxiHomeVehicles } from "../vehicles/TaxiHomeVehicles";
import { BookButton } from "./BookButton";
import { type BookingSheet, BookingSheets } from "./BookingSheets";
import { TaxiConfirmPickupModal } from "./TaxiConfirmPickupModal";
import { TextButton } from "./TextButton";
import type { TaxiBooking } from "./useTaxiBooking";

interface Props {
  /**
   * Holds the ride's state together with the setters that change it; the panel makes no copy of
   * either.
   */
  booking: TaxiBooking;
  /** The person's position is still looked for. */
  isLocating: boolean;
  serviceId?: Id;
  /** Goes with a new card back to this screen. */
  routeParams?: object;
  /** It covers what the map leaves. */
  minHeight: number;
  /**
   * Called on each layout, so also when a warning or an error row makes the panel taller.
   */
  onHeight(height: number): void;
  /**
   * Handed on to the sheets, where the cash-only one calls it.
   */
  pickDropOff(): void;
}

/** What the person rides in, how it is paid, and the booking. */
export function BookingPanel({
  booking,
  isLocating,
  serviceId,
  routeParams,
  minHeight,
  onHeight,
  pickDropOff,
}: Props) {
  const navigation = useNavigation();
  // The inset is used as bottom padding, but never less than 10: an inset of 34 gives 34, and 0
  // gives 10.
  const { bottom } = useSafeAreaInsets();
  // One value serves the four sheets, so opening one closes another, and undefined means that none
  // is open.
  const [sheet, setSheet] = useState<BookingSheet>();
  // The vehicle doubles as the modal's visibility: setting it opens the details, and clearing it
  // closes them.
  const [detail, setDetail] = useState<TaxiVehicle>();
  const { price, group, vehicle, payment, pay, coupon, coupons, dropOff } = booking;

  // The coupon screen gets `booking.setCoupon` as a param, so a coupon that is accepted there
  // lands in this booking without passing through the panel. The group and vehicle ids are those
  // at the moment of the press.
  const openCoupons = () => {
    Analytics.logTaxiPromotionPress();
    // An empty coupon list is sent as undefined, the same as one that hasn't loaded.
    navigation.navigate("DeliveryApplyCouponScreen", {
      title: "Apply coupon for taxi",
      type: "ride",
      onSuccess: booking.setCoupon,
      coupons: coupons?.length ? coupons : undefined,
      group_id: booking.group_id,
      vehicleId: booking.vehicleId,
    });
  };

  // Vehicles give way to `NoVehicles` when the list is empty or absent. A failure to find nearby
  // drivers is shown just while there is no earlier answer to go by, whereas a failed estimate is
  // shown whenever there is one. The coupon gets the chosen vehicle's id alone, or the ids of the
  // whole group while no vehicle is chosen: a group of vehicles 1 and 3 gives [1, 3], and choosing
  // 3 gives [3]. The pickup confirmation isn't one of the sheets: `booking.isFar` opens it, and
  // the booking closes it.
  return (
    <View
      className="justify-end rounded-t-2xl bg-background"
      style={[{ minHeight, paddingBottom: Math.max(bottom, 10) }, StyleHelper.shadow(10, 0.15)]}
      onLayout={({ nativeEvent }) => onHeight(nativeEvent.layout.height)}
    >
      <View className="mx-auto w-full max-w-2xl">
        {price.data.vehicleGroup?.length ? (
          <TaxiHomeVehicles
            vehicleGroup={price.data.vehicleGroup}
            selectedVehicleGroup={group}
            selectedVehicle={vehicle}
            onSelectedVehicleGroup={booking.onSelectVehicleGroup}
            onSelectVehicle={booking.onSelectVehicle}
            showDetail={setDetail}
            isJustGoLayout={booking.isJustGo}
            hasDropOff={Boolean(dropOff)}
            isOutdated={price.isOutdated}
          />
        ) : (
          <NoVehicles price={price} isLocating={isLocating} />
        )}
        {price.estimateError && (
          <LoadError isInline error={price.estimateError} onRetry={price.askAgain} />
        )}
        {booking.nearby.error && !booking.nearby.data && (
          <LoadError
            isInline
            error={booking.nearby.error}
            onRetry={() => void booking.nearby.refetch()}
          />
        )}
        <View className="gap-1 px-3">
          {!!booking.warning && <TaxiMessageWarningPayment message={booking.warning} />}
          <View className="flex-row items-center border-t border-border pt-1">
            <TaxiHomeCoupon
              couponCode={coupon}
              vehicleIds={(vehicle ? [vehicle] : (group?.vehicles ?? [])).map(({ id }) => id)}
              hashCoupon={Boolean(coupons?.length)}
              showPromoCodeView={openCoupons}
              onClearCoupon={() => booking.setCoupon(undefined)}
            />
            <TaxiHomeDriverTip
              isContainTip={booking.isContainTip}
              selectedTip={booking.selectedTip}
              openDriverTip={() => setSheet("tips")}
            />
            <TaxiHomePaymentSelected
              {...payment}
              isNoDestinationCanPayOnlyCash={booking.isNoDestinationCanPayOnlyCash}
              onOpenPaymentMethod={() => setSheet("payment")}
              openPayOnlyCash={() => setSheet("cash")}
              clearPaymentMethod={pay.onClearPaymentMethod}
            />
          </View>
          <View className="flex-row items-center gap-1">
            <View className="max-w-1/3">
              <TextButton
                label="note"
                icon="create-outline"
                description={booking.note || undefined}
                onPress={() => setSheet("note")}
              />
            </View>
            <View className="min-w-0 flex-1">
              <BookButton booking={booking} />
            </View>
          </View>
        </View>
      </View>

      <VehicleDetailModal
        visible={Boolean(detail)}
        vehicle={detail}
        onRequestClose={() => setDetail(undefined)}
      />
      <BookingSheets
        booking={booking}
        open={sheet}
        onOpen={setSheet}
        serviceId={serviceId}
        routeParams={routeParams}
        pickDropOff={pickDropOff}
      />
      <TaxiConfirmPickupModal
        visible={booking.isFar}
        pickupLocation={booking.pickup}
        isBusy={booking.isBusy}
        onRequestClose={booking.closeConfirmation}
        onUserConfirmPickup={booking.onUserConfirmPickup}
      />
    </View>
  );
}
