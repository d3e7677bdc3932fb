/*
 * Gathers the state of a store's checkout before payment: the place, free items, the person's
 * wishes, the estimate and the time picker. Place, method, free items and the answer about age
 * feed the estimate, and its result decides on the offered days and whether a time must come
 * first. `handleProceedToPayment` then either opens the payment screen or the picker, and
 * `handleTimeChange` takes the picker's answer.
 */
import { useState } from "react";

import { useDelay } from "@/core/hooks/useDelay";
import type { ScreenProps } from "@/core/navigation";
import { AppStore, dispatch } from "@/core/store";
import { setDeliveryTime } from "@/core/store/CartActions";
import { useCart } from "@/screens/store/shared/cart/useCart";

import { isClosed } from "./shared/isClosed";
import { useFreeItems } from "./shared/lines/useFreeItems";
import { useCartEstimationByStoreApi } from "./shared/price/useCartEstimationByStoreApi";
import { hasTimes, selectableDays } from "./shared/schedule/scheduleTimes";
import { useFreshDeliveryTime } from "./shared/schedule/useFreshDeliveryTime";
import { useAgeQuestion } from "./shared/useAgeQuestion";
import { useOrderWishes } from "./shared/useOrderWishes";
import { useReviewPlace } from "./useReviewPlace";

type Props = ScreenProps<"StoreCheckoutScreen">;

/** What the first step of a store's checkout knows and does. */
export function useStoreCheckoutController({ route: { params = {} }, navigation }: Props) {
  const { serviceId = "", cloud, analyticBanner, analyticSpotlight, originOrderId } = params;
  const { cart, storeIds } = useCart();
  const delay = useDelay();
  const first = storeIds[0];
  // The cart forgets the store with its last line.
  const [held] = useState(first === undefined ? undefined : cart.stores[first]?.store);
  // A store given by the route wins over the one held from the cart.
  const store = params.store ?? held;
  const method = cart.deliveryMethod ?? "delivery";
  const needsAddress = !store?.using_eticket && method === "delivery";

  const place = useReviewPlace({ service_id: serviceId, store_id: store?.store_id });
  const freeItems = useFreeItems();
  const [isOldEnough, setIsOldEnough] = useState(false);
  /** "later" only keeps the time; "order" goes on with it. */
  const [picker, setPicker] = useState<"later" | "order">();

  useFreshDeliveryTime();

  const estimate = useCartEstimationByStoreApi({
    store,
    address: place.selection,
    service_id: serviceId,
    payment_option: "Cash",
    apply_wallet: false,
    delivery_method: method,
    is_verify_age: isOldEnough,
    taken_free_items: freeItems.takenIds,
  });
  const { estimation, errors, isLoading, reload } = estimate;
  // An error left from the previous estimate is hidden while a new one is loading.
  const failure = isLoading ? undefined : errors.http;

  const allowAgeQuestion = useAgeQuestion(failure, (isAnsweredYes) => {
    setIsOldEnough(isAnsweredYes);
    // After a no the flag is `false` as before, so the estimate's input doesn't change and it has
    // to be asked for explicitly.
    if (!isAnsweredYes) reload();
  });

  const offer = freeItems.readOffer(estimation);
  const wishes = useOrderWishes(estimation, params.delivery_instruction);
  const hasClosed = !!store && isClosed(store);
  // Either reason is enough: the estimate demands an order in advance, or the store is closed now.
  const isScheduleFirst = !!estimation?.required_pre_order || hasClosed;
  const days = selectableDays(estimation?.schedules);
  // No days at all doesn't count as full; `isShut` looks at empty schedules separately.
  const isFull = days.length > 0 && !hasTimes(days);

  // Reads the delivery time straight from the store, because `handleTimeChange` dispatches it just
  // before and the `cart` of this render would still hold the old one.
  function openPayment(time?: number) {
    if (!store) return;
    navigation.navigate("StoreCheckoutPaymentScreen", {
      title: store.company_name ?? "",
      store,
      cloud,
      serviceId,
      ...wishes.params,
      taken_free_items: offer.orderedIds,
      analyticBanner,
      analyticSpotlight,
      originOrderId,
      isSchedule: !!time || !!AppStore.getState().cart.deliveryTime,
      deliveryAddress: place.selection,
    });
  }

  return {
    store,
    serviceId,
    cloud,
    cart,
    method,
    needsAddress,
    place,
    estimate,
    failure,
    retry() {
      allowAgeQuestion();
      reload();
    },
    offer,
    days,
    /** Closed, without a time to schedule the order for. */
    isShut: hasClosed && !!estimation && (!estimation.schedules.length || isFull),
    isScheduleFirst,
    originOrderId,
    wishes,

    picker,
    openPicker: () => setPicker("later"),
    closePicker: () => setPicker(undefined),
    async handleTimeChange(time?: number) {
      dispatch(setDeliveryTime(time));
      if (picker !== "order") return;
      await delay(700);
      // As soon as possible has no time, so the present moment is passed to make `isSchedule`
      // true. The cart's own time stays empty.
      openPayment(time ?? Date.now());
    },

    /** Without a time the order comes as soon as possible, where the store can do that. */
    handleProceedToPayment(time?: number) {
      // A required advance order goes on to payment once a time is picked. A closed store only
      // keeps the picked time, and the person proceeds again. Without days there is nothing to
      // pick, so payment opens directly.
      if (!isScheduleFirst || time || !days.length) openPayment(time);
      else setPicker(estimation?.required_pre_order ? "order" : "later");
    },
  };
}
