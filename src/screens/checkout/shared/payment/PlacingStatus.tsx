/*
 * Draws the three overlays that can appear while an order is placed: the notice to confirm, the
 * question for a delivery time, and the loading cover. Which of them is visible is decided by
 * `usePlaceOrder`, whose result comes in as `order`; answers go back through its handlers. Only
 * the picked time takes another path, straight into the cart store.
 */
import { LoadingModal } from "@/components/overlays/LoadingModal";
import { useDelay } from "@/core/hooks/useDelay";
import { useTranslate } from "@/core/i18n/useTranslate";
import { useMainStackNavigation } from "@/core/navigation";
import { dispatch } from "@/core/store";
import { setDeliveryTime } from "@/core/store/CartActions";
import { useCart } from "@/screens/store/shared/cart/useCart";
import type { OrderEstimation } from "@/screens/store/shared/estimation";

import { OrderReceivedConfirmationModal } from "../received/OrderReceivedConfirmationModal";
import { DeliveryTimePickerModal_Two } from "../schedule/DeliveryTimePickerModal_Two";
import { selectableDays } from "../schedule/scheduleTimes";
import type { usePlaceOrder } from "./usePlaceOrder";

interface Props {
  /**
   * Must be the same result that the placing screen uses; a second call of the hook would have its
   * own state.
   */
  order: ReturnType<typeof usePlaceOrder>;
  estimation?: OrderEstimation;
  /** The notice leads to the payment terms. */
  hasTerms?: boolean;
}

/** What `usePlaceOrder` shows over its step. */
export function PlacingStatus({
  order: { received, isPlacing, isAskingTime, endTimeQuestion },
  estimation,
  hasTerms = false,
}: Props) {
  const translate = useTranslate();
  const delay = useDelay();
  const { mainStackNavigation: navigation } = useMainStackNavigation();
  // Whatever isn't "pickup" counts as delivery, also a method that isn't set.
  const isDelivery = useCart().cart.deliveryMethod !== "pickup";
  // Undefined without an estimate, which leaves the notice's texts undefined as well.
  const notice = estimation?.goods_received_status;

  /** Ends the order; after reading the terms, the person places it again. */
  async function handleLearnMore() {
    // The rejection isn't awaited, so the page opens however it ends. The 700 ms after it leave
    // the notice time to go before the navigation starts.
    void received.handleReject();
    await delay(700);
    const page_name = translate("payment_terms_and_condition");
    navigation.navigate("PageScreen", { pages: { link: notice?.tc_link ?? "", page_name } });
  }

  // Picking a time and ending the question are separate calls: `onChange` stores the time,
  // `onClose` tells the hook that the question is over.
  return (
    <>
      <OrderReceivedConfirmationModal
        visible={received.modalVisible}
        title={notice?.confirm_message}
        message={notice?.tc_accept_message}
        tc_link={hasTerms ? notice?.tc_link : undefined}
        onConfirm={received.handleConfirm}
        onReject={() => void received.handleReject()}
        onLearnMore={() => void handleLearnMore()}
      />
      <DeliveryTimePickerModal_Two
        visible={isAskingTime}
        schedulesData={selectableDays(estimation?.schedules)}
        isDelivery={isDelivery}
        isLater
        onChange={(time) => dispatch(setDeliveryTime(time))}
        onClose={endTimeQuestion}
      />
      <LoadingModal visible={isPlacing} />
    </>
  );
}
