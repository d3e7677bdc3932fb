/*
 * Shows what an order from several stores holds and gathers what it still needs: address,
 * utensils, delivery option, note to the driver, time and free items. The controller hook owns the
 * state, and this screen hands its values and callbacks to the sections. The store cards are drawn
 * from the cart and so stand without an estimate, while the bill and the delivery wishes wait for
 * one. The bar below leads on to the payment, and three modals lie over the form for a scheduled
 * time, a pre-order time and the free items.
 */
import { type PropsWithChildren, useRef, useState } from "react";
import { type ScrollView, View } from "react-native";

import { FormPage } from "@/components/layout/FormPage";
import { Spinner } from "@/components/layout/tinted";
import type { ScreenProps } from "@/core/navigation";
import { pointOf } from "@/core/utils/LocationUtils";
import { CheckoutAddressList } from "@/screens/checkout/shared/address/CheckoutAddressList";
import { EstimationBill } from "@/screens/checkout/shared/bill/EstimationBill";
import { CartEmpty } from "@/screens/checkout/shared/CartEmpty";
import { CheckoutHeader } from "@/screens/checkout/shared/CheckoutHeader";
import { DeliveryOptions } from "@/screens/checkout/shared/DeliveryOptions";
import { FreeItemModal } from "@/screens/checkout/shared/lines/FreeItemModal";
import { stockShortfalls } from "@/screens/checkout/shared/lines/stockShortfalls";
import { NoteToDriver } from "@/screens/checkout/shared/NoteToDriver";
import { DeliveryTimePickerModal_Two } from "@/screens/checkout/shared/schedule/DeliveryTimePickerModal_Two";
import { StoreHeader } from "@/screens/checkout/shared/StoreHeader";
import { UtensilBox } from "@/screens/checkout/shared/UtensilBox";
import { usePrefetchCheckoutBanners } from "@/screens/payment/shared/ways/CheckoutBanners";

import { CloudStoreCard } from "../parts/CloudStoreCard";
import { CloudReviewBar } from "./CloudReviewBar";
import { PreOrderDateTimePicker } from "./PreOrderDateTimePicker";
import { useCloudCheckoutController } from "./useCloudCheckoutController";

/** The first step of an order from several stores: what it holds, where it goes, and when. */
export default function CloudCheckoutScreen(props: ScreenProps<"CloudCheckoutScreen">) {
  const controller = useCloudCheckoutController(props);
  // A single value, picker, says which of the two time pickers is open, so they can't both be
  // visible.
  const { cart, entries, place, estimate, freeItems, picker, wishes } = controller;
  const { estimation, isLoading, itemCount } = estimate;
  // Shared by the form and the driver's note, which gets the ref to the page it lies in.
  const page = useRef<ScrollView>(null);
  // Asks with the same point and service id that the payment screen gives to CheckoutBanners, so
  // that the banners are fetched ahead for that step. It is a hook and must stay above the early
  // return.
  usePrefetchCheckoutBanners({
    address: pointOf(cart.deliveryAddress),
    serviceId: cart.cloudServiceId,
  });

  // itemCount is the sum of the quantities over the stores of the cart. It doesn't depend on the
  // estimate, so a cart with dishes isn't shown as empty while prices load.
  if (itemCount <= 0)
    return (
      <View className="flex-1 bg-background">
        <CheckoutHeader />
        <CartEmpty onOrderNowPress={props.navigation.goBack} />
      </View>
    );

  // The groups of the free item modal must keep the sequence of offering: accept in
  // useCloudCheckFreeItem matches each selection to its store by place alone. Sorting or filtering
  // them here would give one store's items to another.
  return (
    <View className="flex-1 bg-background">
      <CheckoutHeader onTimePress={controller.hasTimeChip ? controller.openSchedule : undefined} />
      <FormPage ref={page} className="flex-1" contentContainerClassName="gap-5 py-4">
        <CheckoutAddressList
          title="delivery_address"
          addresses={place.addresses.userAddresses}
          selected={cart.deliveryAddress}
          estimation={estimation}
          loading={place.addresses.isLoading}
          error={place.addresses.error}
          onRetry={() => void place.addresses.reload()}
          estimating={isLoading}
          onPress={place.select}
          onEditPress={place.edit}
          onAddressUpdate={place.add}
        />
        <View className="gap-5 px-4">
          {entries.map((entry) => (
            <CloudStoreCard
              key={entry.store.store_id}
              entry={entry}
              cloud={cart.cloud}
              errors={stockShortfalls(controller.failure)}
              freeItems={freeItems.taken[entry.store.store_id]}
            />
          ))}
          <Estimated isLoading={isLoading}>
            {estimation && (
              <EstimationBill isCloud estimation={estimation} isPale={estimate.isOutdated} />
            )}
          </Estimated>
          <UtensilBox {...wishes.utensil} />
          <Estimated>
            {estimation && (
              <>
                <DeliveryOptions options={estimation.delivery_options} {...wishes.deliveryOption} />
                <NoteToDriver {...wishes.note} page={page} />
              </>
            )}
          </Estimated>
        </View>
      </FormPage>
      <CloudReviewBar controller={controller} />

      <DeliveryTimePickerModal_Two
        isLater={controller.isScheduleFirst}
        visible={picker === "schedule"}
        schedulesData={controller.days}
        onChange={controller.chooseTime}
        onClose={controller.closePicker}
      />
      <PreOrderDateTimePicker
        visible={picker === "pre-order"}
        minDate={estimation?.pre_order_date?.min}
        maxDate={estimation?.pre_order_date?.max}
        stepMn={estimation?.pre_order_date?.stepMn}
        buttonTitle="proceed_to_pay"
        onChange={(time) => void controller.choosePreOrder(time)}
        onRequestClose={controller.closePicker}
      />
      <FreeItemModal
        allowsNone
        isVisible={freeItems.isAsking}
        groups={freeItems.offering.map(({ store, offers }) => ({
          header: <StoreHeader store={store} />,
          offers,
        }))}
        autoAddFreeIteText={estimation?.auto_add_free_item_text}
        onSelectFreeItem={freeItems.accept}
        onClose={freeItems.decline}
      />
    </View>
  );
}

/** Keeps its room while there is no estimate, so that the lines stay where they are. */
function Estimated({ isLoading = false, children }: PropsWithChildren<{ isLoading?: boolean }>) {
  // The last measured height of the children, 0 until they have been laid out once. The caller
  // must pass a single expression as children: two would arrive as an array, which is truthy even
  // if both are empty, and the placeholder would not appear.
  const [height, setHeight] = useState(0);
  if (children)
    return (
      <View className="gap-5" onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}>
        {children}
      </View>
    );
  // If the content was 240 high, the placeholder is 240 high too, and what lies below doesn't
  // jump. The spinner shows only where isLoading is passed, so the two places on this screen don't
  // both spin.
  return <View style={{ height }}>{isLoading && <Spinner className="p-8" />}</View>;
}
