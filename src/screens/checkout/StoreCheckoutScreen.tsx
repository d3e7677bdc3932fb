/*
 * Shows the cart of one store for review and prices it again as the person changes it. The outer
 * component picks a key from the store and the past order, and the inner one draws everything from
 * a single controller. Address, wishes, free items and delivery time each have a part in that
 * controller, whose setters are handed to the sections. The estimate flows back into the bill, the
 * notices and the delivery options, while a failed one marks the lines that are short. The bar at
 * the bottom gets the whole controller and decides how the order goes on.
 */
import { useRef } from "react";
import { type ScrollView, View } from "react-native";

import { AnnouncementMarque } from "@/components/banners/AnnouncementMarque";
import { useGetAnnouncement } from "@/components/banners/useGetAnnouncement";
import { FormPage } from "@/components/layout/FormPage";
import { ListRow } from "@/components/lists/ListRow";
import { Skeleton } from "@/components/lists/Skeleton";
import { Icon } from "@/components/pictures/Icon";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { cn } from "@/core/cn";
import { useLocale } from "@/core/i18n/useLocale";
import type { ScreenProps } from "@/core/navigation";
import { ServiceIds } from "@/core/serviceMenu/services";
import { formatMinutes } from "@/core/utils/format";
import { pointOf } from "@/core/utils/LocationUtils";
import { sameId } from "@/core/utils/sameId";
import { usePrefetchCheckoutBanners } from "@/screens/payment/shared/ways/CheckoutBanners";
import { useCart } from "@/screens/store/shared/cart/useCart";

import { ReviewBar } from "./ReviewBar";
import { CheckoutAddressList } from "./shared/address/CheckoutAddressList";
import { StoreEstimationSummary } from "./shared/bill/StoreEstimationSummary";
import { useFirstMembership } from "./shared/bill/useFirstMembership";
import { CartEmpty } from "./shared/CartEmpty";
import { CheckoutHeader } from "./shared/CheckoutHeader";
import { DeliveryOptions } from "./shared/DeliveryOptions";
import { FreeItemModal } from "./shared/lines/FreeItemModal";
import { stockShortfalls } from "./shared/lines/stockShortfalls";
import { StoreCartItems } from "./shared/lines/StoreCartItems";
import { NoteToDriver } from "./shared/NoteToDriver";
import { DeliveryTimeLabel } from "./shared/schedule/DeliveryTimeLabel";
import { DeliveryTimePickerModal_Two } from "./shared/schedule/DeliveryTimePickerModal_Two";
import { StoreHeader } from "./shared/StoreHeader";
import { UtensilBox } from "./shared/UtensilBox";
import { useStoreCheckoutController } from "./useStoreCheckoutController";

type Props = ScreenProps<"StoreCheckoutScreen">;

/** The first step of an order from one store: what it holds, where it goes, and when. */
export default function StoreCheckoutScreen(props: Props) {
  // The cart's first store is used for the key when the route names none.
  const { storeIds } = useCart();
  // This route may be opened without params, so the fallback object keeps the destructuring from
  // throwing. Store 3 alone gives the key "3,", and repeating order 1006 there gives "3,1006", so
  // the state of the former review is dropped.
  const { store, originOrderId } = props.route.params ?? {};
  // The screen may still be open for another store or order: a new key remounts it.
  return <Review key={[store?.store_id ?? storeIds[0], originOrderId].join()} {...props} />;
}

/**
 * Kept apart from the screen so that the key can reset all of its hooks, the controller included.
 * State held in the outer component would survive a change of store.
 */
function Review(props: Props) {
  const { navigation } = props;
  const controller = useStoreCheckoutController(props);
  const { store, serviceId, cart, method, needsAddress, place, estimate, offer, wishes } =
    controller;
  const { estimation, isLoading, storeCart, itemCount } = estimate;
  // No setter is passed here, and the summary below hides plans and coupons; both are chosen on
  // the payment step.
  useFirstMembership(estimation);
  const { locale } = useLocale();
  // Shared by the form and the driver's note, which gets it to reach the scroll view it stands in.
  const page = useRef<ScrollView>(null);
  // This call and the next one concern the payment step: their results are not used here, and the
  // announcement shown on this page is the one for "checkout".
  usePrefetchCheckoutBanners({ address: pointOf(cart.deliveryAddress), serviceId });
  useGetAnnouncement({ screen: "checkout-payment", serviceId, storeId: store?.store_id });

  const isTicket = !!store?.using_eticket;
  // Decides where the time can be changed, so that it is offered in one place. For a priced
  // delivery that need not be scheduled first, the header takes the press and the row below is
  // left out. For a pickup with a time in the cart the header gets no handler and the row
  // "pickup_time" opens the picker instead.
  const hasTimeChip =
    !isTicket && !controller.isScheduleFirst && !!estimation && method === "delivery";

  // Stands after the hooks, because React needs them to run in the same order on each render, also
  // when the last line is removed. While loading, just the header shows, so a cart that is still
  // being read is not announced as empty.
  if (!store || !itemCount)
    return (
      <View className="flex-1 bg-background">
        <CheckoutHeader />
        {!isLoading && <CartEmpty onOrderNowPress={navigation.goBack} />}
      </View>
    );

  // The order of the sections follows the method: addresses, delivery options and the driver's
  // note need a delivery, and the last two an estimate as well. The placeholder shows just while
  // there is no estimate at all; later pricing keeps the old bill, paled once it is outdated.
  // Without a service id the store header cannot be pressed, since the listing is opened with one.
  // The free item modal gets a single group, so the first entry of its answer is the whole choice,
  // and a missing entry is accepted as an empty list.
  return (
    <View className="flex-1 bg-background">
      <CheckoutHeader onTimePress={hasTimeChip ? controller.openPicker : undefined} />
      <AnnouncementMarque screen="checkout" serviceId={serviceId} storeId={store.store_id} />
      <FormPage ref={page} className="flex-1" contentContainerClassName="py-4">
        {method === "pickup" && <ListRow title="delivery_option" right="pickup" />}
        {!needsAddress && !isTicket && !!store.prepare_time && (
          <ListRow
            title="preparation_time"
            right={formatMinutes(Number(store.prepare_time), locale)}
          />
        )}
        {needsAddress && (
          <CheckoutAddressList
            title="delivery_address"
            addresses={place.addresses.userAddresses}
            specialAddress={place.addresses.specialAddress}
            allowCurrentLocation={place.addresses.allowCurrentLocation}
            selected={place.selection}
            estimation={estimation}
            loading={place.addresses.isLoading}
            error={place.addresses.error}
            onRetry={() => void place.addresses.reload()}
            estimating={isLoading}
            onPress={place.select}
            onEditPress={place.edit}
            onAddressUpdate={place.add}
          />
        )}
        {!!cart.deliveryTime && !hasTimeChip && (
          <ListRow
            title={method === "delivery" ? "delivery_schedule" : "pickup_time"}
            right={
              <View className="flex-row items-center gap-1">
                <DeliveryTimeLabel />
                <Icon set="Ionicons" name="chevron-down" size={14} />
              </View>
            }
            onPress={controller.openPicker}
          />
        )}
        <View className={cn("gap-5 px-4", needsAddress && "pt-5")}>
          <NoticeMessage notices={estimation?.notices} />
          <StoreHeader
            store={store}
            hasMenuLink={controller.originOrderId !== undefined}
            onPress={
              serviceId
                ? () =>
                    navigation.navigate("StoreItemListingScreen", {
                      cloud: controller.cloud,
                      serviceId,
                      store,
                      deliveryMethod: method,
                      originOrderId: controller.originOrderId,
                    })
                : undefined
            }
          />
          <StoreCartItems
            cloud={cart.cloud}
            store={store}
            serviceId={serviceId}
            items={storeCart?.items}
            errors={stockShortfalls(controller.failure)}
            freeItems={offer.taken}
          />
          {!estimation && isLoading && <Skeleton className="h-[116px]" />}
          {estimation && (
            <StoreEstimationSummary
              estimation={estimation}
              isPale={estimate.isOutdated}
              hideCoupon
              hideVantra
            />
          )}
          {!isTicket && sameId(serviceId, ServiceIds.FOOD) && <UtensilBox {...wishes.utensil} />}
          {needsAddress && estimation && (
            <>
              <DeliveryOptions options={estimation.delivery_options} {...wishes.deliveryOption} />
              <NoteToDriver {...wishes.note} page={page} />
            </>
          )}
        </View>
      </FormPage>
      <ReviewBar controller={controller} />

      <DeliveryTimePickerModal_Two
        visible={!!controller.picker}
        schedulesData={controller.days}
        isDelivery={method === "delivery"}
        isLater={controller.isScheduleFirst}
        onChange={(time) => void controller.handleTimeChange(time)}
        onClose={controller.closePicker}
      />
      <FreeItemModal
        isVisible={offer.isAsking}
        groups={[{ offers: offer.offers }]}
        autoAddFreeIteText={estimation?.auto_add_free_item_text}
        onSelectFreeItem={([items = []]) => offer.accept(items)}
        onClose={offer.decline}
      />
    </View>
  );
}

/**
 * The default covers both a missing estimate and one without notices, and then nothing is drawn.
 * The boxes are returned as a plain list without a wrapper, so the parent's gap spaces them like
 * its other sections. The text itself is the key, so the notices of one estimate need to differ
 * from each other.
 */
const NoticeMessage = ({ notices = [] }: { notices?: string[] }) =>
  notices.map((notice) => (
    <View
      key={notice}
      role="note"
      className="flex-row items-center gap-2 rounded-lg bg-destructive p-3"
    >
      <Icon set="Ionicons" name="information-circle" size={20} className="text-white" />
      <TextProximaSoft className="min-w-0 flex-1 text-white">{notice}</TextProximaSoft>
    </View>
  ));
