/*
 * Supplies the first step of a Cloud's checkout with its state and handlers. The cart, together
 * with a locally kept answer about age, feeds a price estimate, and from that estimate come the
 * free items, the wishes, the selectable days and whether a time must be picked first. Choices of
 * place and time are dispatched to the cart, so they come back through the next render and the
 * next estimate. Proceeding either opens a time picker or navigates to the payment screen. That
 * screen receives wishes and free items as params but reads address and time from the cart.
 */
import { useEffect, useEffectEvent, useState } from "react";

import { useCloseScreen } from "@/core/hooks/useCloseScreen";
import { useDelay } from "@/core/hooks/useDelay";
import type { ScreenProps } from "@/core/navigation";
import { AppStore, dispatch } from "@/core/store";
import type { CartState } from "@/core/store/cart";
import { setDeliveryAddress, setDeliveryTime } from "@/core/store/CartActions";
import type { DeliveryAddress, DeliveryLocation } from "@/core/store/records";
import { useUserInfo } from "@/core/user/useUserInfo";
import { pointOf } from "@/core/utils/LocationUtils";
import { sameId } from "@/core/utils/sameId";
import { useCheckoutAddresses } from "@/screens/checkout/shared/address/useCheckoutAddresses";
import { isClosed } from "@/screens/checkout/shared/isClosed";
import { hasTimes, selectableDays } from "@/screens/checkout/shared/schedule/scheduleTimes";
import { useFreshDeliveryTime } from "@/screens/checkout/shared/schedule/useFreshDeliveryTime";
import { useAgeQuestion } from "@/screens/checkout/shared/useAgeQuestion";
import { useOrderWishes } from "@/screens/checkout/shared/useOrderWishes";
import { useCart } from "@/screens/store/shared/cart/useCart";

import { useCloudGroupDetailApi } from "../parts/cloudQueries";
import { useCartEstimationByCloud } from "./useCartEstimationByCloud";
import { useCloudCheckFreeItem } from "./useCloudCheckFreeItem";

type Props = ScreenProps<"CloudCheckoutScreen">;

/** What the first step of a Cloud's checkout knows and does. */
export function useCloudCheckoutController({ navigation }: Props) {
  const { cart, storeIds } = useCart();
  const { cloud, cloudServiceId, deliveryAddress, deliveryTime } = cart;
  const delay = useDelay();
  const addresses = useCheckoutAddresses({
    userId: useUserInfo()?.id,
    cloud_id: cloud?.id,
    service_id: cloudServiceId,
    src_latitude: cloud?.latitude ?? undefined,
    src_longitude: cloud?.longitude ?? undefined,
  });
  // It is part of the estimate's input, so a yes to the age question makes for a different
  // estimate.
  const [isOldEnough, setIsOldEnough] = useState(false);
  const [picker, setPicker] = useState<"schedule" | "pre-order">();
  useFreshDeliveryTime();
  useLeavingWithOneStore(storeIds.length);

  const estimate = useCartEstimationByCloud({
    address: deliveryAddress,
    payment_option: "Cash",
    apply_wallet: false,
    is_verify_age: isOldEnough,
    fetchKey: "checkout",
  });
  const { estimation, errors, isLoading, reload } = estimate;
  // An error counts only once loading is over, so during a reload neither the screen nor the age
  // question acts on the previous one.
  const failure = isLoading ? undefined : errors.http;
  // A no normally leaves isOldEnough at false. The estimate's input then stays the same, and only
  // the explicit reload asks for it again.
  const allowAgeQuestion = useAgeQuestion(failure, (isAnsweredYes) => {
    setIsOldEnough(isAnsweredYes);
    if (!isAnsweredYes) reload();
  });

  const freeItems = useCloudCheckFreeItem(estimation);
  const wishes = useOrderWishes(estimation);
  // Until the first estimate arrives there are no schedules to choose from. isShut therefore also
  // demands an estimate, or a closed store would be called shut while its times are still unknown.
  const days = selectableDays(estimation?.schedules);
  const entries = useEntries(cart);
  // One closed store is enough to hold up the whole cart, since all its stores are ordered from
  // together with a single delivery time.
  const hasClosed = entries.some(({ store }) => isClosed(store));
  const isPreOrder = !!estimation?.required_pre_order;
  const isScheduleFirst = isPreOrder || hasClosed;

  const openPayment = () =>
    navigation.navigate("CloudCheckoutPaymentScreen", {
      title: cloud?.title ?? "",
      ...wishes.params,
      freeItems: freeItems.ordered,
      tempStoreFreeItems: freeItems.offers,
    });

  return {
    cart,
    entries,
    estimate,
    failure,
    retry() {
      allowAgeQuestion();
      reload();
    },
    freeItems,
    days,
    isScheduleFirst,
    /** Closed, without a time to schedule the order for. */
    isShut: hasClosed && !isPreOrder && !!estimation && !hasTimes(days),
    hasTimeChip: !!estimation || !hasClosed,
    wishes,

    place: {
      addresses,
      select: (address?: DeliveryLocation) => dispatch(setDeliveryAddress(address)),
      add(address: DeliveryAddress) {
        addresses.onAddNewAddress(address);
        dispatch(setDeliveryAddress(address));
      },
      edit: (address: DeliveryLocation) =>
        navigation.navigate("AddressScreen", {
          type: "edit",
          address: address as DeliveryAddress,
          // Runs when the address screen hands back its result, which may be many renders later.
          // The chosen id is therefore read from the store at that moment and not from the cart
          // captured here.
          onCallback({ address: edited }) {
            addresses.onUpdateAddress(edited);
            // The cart holds a copy of the address, which is updated with it.
            const chosen = AppStore.getState().cart.deliveryAddress?.user_addr_id;
            // Editing an address other than the chosen one updates the list of addresses and
            // leaves the cart alone.
            if (sameId(chosen, edited.user_addr_id)) dispatch(setDeliveryAddress(edited));
          },
        }),
    },

    picker,
    openSchedule: () => setPicker("schedule"),
    closePicker: () => setPicker(undefined),
    chooseTime: (time?: number) => dispatch(setDeliveryTime(time)),
    // The time has to be in the cart before the payment screen opens, because that screen reads it
    // from there and gets no time among its params.
    async choosePreOrder(time?: number) {
      dispatch(setDeliveryTime(time));
      await delay(700);
      openPayment();
    },

    // With a closed store and no time, this opens the "schedule" picker; if the estimate requires
    // a pre-order, it is "pre-order" instead. Once deliveryTime is set, or if neither condition
    // holds, it goes straight to payment.
    handleProceedToPayment() {
      if (!isScheduleFirst || deliveryTime) openPayment();
      else setPicker(isPreOrder ? "pre-order" : "schedule");
    },
  };
}

/**
 * The cart's stores, as the Cloud's menus below know them: one may have opened or closed since it was
 * ordered from.
 */
function useEntries(cart: CartState) {
  const place = pointOf(cart.deliveryAddress);
  // Disabled, so that this reads what the menus have already loaded without asking for it again.
  // The group and the point are given in the same form as in the group screen, since other
  // arguments would stand for another list.
  const known = useCloudGroupDetailApi({ groupId: cart.cloud?.id, ...place }, { enabled: false });
  return Object.values(cart.stores).map((entry) => {
    const store = known.entries.find(({ store_id }) => sameId(store_id, entry.store.store_id));
    // Only the store's record is replaced; the rest of the entry, with what was ordered, stays as
    // the cart has it. A store that isn't in the loaded list keeps the cart's own record.
    return store ? { ...entry, store } : entry;
  });
}

/** One store is ordered from by itself. What lies above the checkout stays, such as an item's detail. */
function useLeavingWithOneStore(count: number) {
  const close = useCloseScreen();
  // Keeps the effect tied to the count alone: a new close function on a later render doesn't run
  // it again, yet the latest one is called.
  const leave = useEffectEvent(close);
  useEffect(() => {
    // An empty cart, with a count of 0, doesn't close the screen here.
    if (count === 1) leave();
  }, [count]);
}
