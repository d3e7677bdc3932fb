/*
 * Shows a form for rating the store and the driver of one order, once the fetch of that order is
 * no longer pending. The form keeps its entries in its own state and sends them as one rating
 * through a mutation, which reloads the order histories however it ends. A lost answer is settled
 * by asking the server whether the order can still be rated. The screen closes after a rating has
 * gone through, by the close button, or when the person doesn't want to be asked again.
 */
import { useState } from "react";
import { View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";

import { Button } from "@/components/buttons/Button";
import { CloseButton } from "@/components/buttons/CloseButton";
import { TouchableOpacity } from "@/components/buttons/TouchableOpacity";
import { FormPage } from "@/components/layout/FormPage";
import { Spinner } from "@/components/layout/tinted";
import { showFailure } from "@/components/overlays/feedback";
import { TextI18n } from "@/components/text/TextI18n";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { useCloseScreen } from "@/core/hooks/useCloseScreen";
import { useSubmit } from "@/core/hooks/useSubmit";
import { useTranslate } from "@/core/i18n/useTranslate";
import type { ScreenProps } from "@/core/navigation";

import { refuseRating } from "../shared/isRatingRefused";
import { OrderApi } from "../shared/OrderApi";
import type { OrderDetail } from "../shared/OrderDetail";
import { findRating } from "../shared/rating/findRating";
import { toOpinion } from "../shared/rating/opinion";
import { DriverRatingBlock, isPoor, RatingBlock } from "../shared/rating/RatingBlock";
import { useOrderDetailApi } from "../shared/useOrderDetailApi";
import { useMutateRateOrder } from "./useMutateRateOrder";

type Props = ScreenProps<"OrderRatingModalScreen">;

/** Asks how an order was that has just arrived. */
export default function RatingModalScreen({ route }: Props) {
  const { top, bottom } = useSafeAreaInsets();
  const close = useCloseScreen();
  const { view } = useOrderDetailApi({ orderId: route.params.order_id });
  return (
    <View className="flex-1" style={{ paddingTop: top + 10 }}>
      <CloseButton look="round" className="mr-3 self-end" onPress={close} />
      {view.isPending ? (
        <Spinner className="grow" />
      ) : (
        <FormPage
          contentContainerClassName="gap-4 px-[15px]"
          contentContainerStyle={{ paddingBottom: bottom + 20 }}
        >
          {/* Without an answer the order can be rated all the same. */}
          <RatingForm
            key={route.params.order_id}
            orderId={route.params.order_id}
            order={view.data}
            onDone={close}
          />
        </FormPage>
      )}
    </View>
  );
}

interface FormProps {
  /**
   * Comes from the route rather than from the order, so it is there even when the order isn't.
   */
  orderId: string;
  /**
   * Absent when it couldn't be fetched. The heading then has no number or status, and the store's
   * name is empty.
   */
  order?: OrderDetail;
  /**
   * Called after a rating has been sent, and also after the person has refused to be asked.
   */
  onDone(): void;
}

/**
 * Submit stays disabled until both the store and the driver have stars, while comments may stay
 * empty. The parent gives the form the order's id as its key, so another order starts with a fresh
 * form instead of the entries for the last one.
 */
function RatingForm({ orderId, order, onDone }: FormProps) {
  const translate = useTranslate();
  const [store, setStore] = useState(toOpinion());
  const [driver, setDriver] = useState(toOpinion());
  const [isBlackListed, setIsBlackListed] = useState(false);
  const { mutateAsync } = useMutateRateOrder();
  const { submit, isBusy } = useSubmit();

  async function send() {
    // The ban counts only while the driver's stars are poor. Ticked at 1 star and then raised to
    // 3, it is still true in the state but goes out as false.
    const rating = {
      order_id: orderId,
      rate_to_store: store.rating,
      rate_to_driver: driver.rating,
      comment_on_store: store.comment,
      comment_on_driver: driver.comment,
      is_black_list: isBlackListed && isPoor(driver),
    };
    // The lookup fetches the order anew, because allow_rating in the order on the screen may date
    // from before the rating was sent.
    const isSent = await submit(() => mutateAsync(rating).then(() => true), {
      find: () => findRating(async () => (await OrderApi.getOrderDetail({ orderId })).allow_rating),
      onFailure: showFailure,
    });
    // Otherwise the form stays open with its entries, ready to be sent again.
    if (isSent) onDone();
  }

  return (
    <>
      <View className="items-center gap-1">
        <TextProximaSoft role="heading" fontSize={18} className="font-bold">
          <TextI18n code="rating" textTransform="capitalize" />
          {order && `: #${order.order_no ?? ""}`}
        </TextProximaSoft>
        {!!order?.status && (
          <TextProximaSoft className="text-brand">{translate(order.status)}</TextProximaSoft>
        )}
      </View>
      <RatingBlock
        name={order?.company?.name || order?.cloud?.title || ""}
        placeholder="comment_to_store_and_items"
        opinion={store}
        onChange={setStore}
      />
      <DriverRatingBlock
        opinion={driver}
        onChange={setDriver}
        isBlackListed={isBlackListed}
        onBlackList={setIsBlackListed}
      />
      <Button
        title="submit"
        tone="brand"
        disabled={!store.rating || !driver.rating}
        loading={isBusy}
        onPress={() => void send()}
      />
      <TouchableOpacity
        role="button"
        hitSlop={10}
        className="self-end"
        onPress={() => void refuseRating().then(onDone)}
      >
        <TextProximaSoft className="text-warning" code="not_show_me_again" />
      </TouchableOpacity>
    </>
  );
}
