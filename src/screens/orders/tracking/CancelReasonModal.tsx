import { useMutation } from "@tanstack/react-query";
import { useEffect, useRef, useState } from "react";
import { type TextInput, View } from "react-native";

import { Button } from "@/components/buttons/Button";
import { TextArea } from "@/components/fields/TextArea";
import { Spinner } from "@/components/layout/tinted";
import { showFailure, showToast } from "@/components/overlays/feedback";
import { Sheet } from "@/components/overlays/Sheet";
import { Paragraph } from "@/components/text/Paragraph";
import { SheetTitle } from "@/components/text/SheetTitle";
import { useSubmit } from "@/core/hooks/useSubmit";
import { useTranslate } from "@/core/i18n/useTranslate";
import type { Id } from "@/core/utils/sameId";
import { StoreOrderApi } from "@/screens/store/shared/StoreOrderApi";

import { isCancelled } from "../shared/isCancelled";
import { OrderApi } from "../shared/OrderApi";
import { reloadOrder } from "../shared/reloadOrder";

interface Props {
  visible: boolean;
  order: { order_id: Id };
  onRequestClose?(): void;
  /** The person has read that the order is cancelled. */
  onSuccess?(): void;
}

/** An order may be cancelled although the answer got lost, or by an earlier press. */
async function cancelOrder(request: Parameters<typeof StoreOrderApi.cancelOrder>[0]) {
  try {
    return await StoreOrderApi.cancelOrder(request);
  } catch (failure) {
    const orderId = request.order_id;
    const order = await OrderApi.getOrderDetail({ orderId }).catch(() => undefined);
    if (!isCancelled(order?.status_code)) throw failure;
    return { message: order?.status };
  }
}

/** Cancels an order, for a reason. A request goes on while the sheet is closed. */
export function CancelReasonModal({ visible, order, onRequestClose = () => {}, onSuccess }: Props) {
  const translate = useTranslate();
  const [reason, setReason] = useState("");
  const [wasVisible, setWasVisible] = useState(visible);
  if (visible !== wasVisible) {
    setWasVisible(visible);
    setReason("");
  }

  const field = useRef<TextInput>(null);
  useEffect(() => {
    // A browser would push the sheet up to show a field that is still below the screen.
    const timer = visible ? setTimeout(() => field.current?.focus(), 400) : undefined;
    return () => clearTimeout(timer);
  }, [visible]);

  const {
    mutateAsync,
    isPending,
    data: answer,
  } = useMutation({
    mutationFn: cancelOrder,
    onError: showFailure,
    // Also after a failure: nobody may have been able to tell.
    onSettled: () => reloadOrder(order.order_id),
  });

  const { submit } = useSubmit();

  function cancel() {
    if (reason.trim())
      void submit(() => mutateAsync({ cancel_reason: reason, order_id: order.order_id }));
    else showToast({ text: "Please provide your reason to cancel this order", type: "error" });
  }

  return (
    <Sheet open={visible} label={translate("cancel_order")} onClose={onRequestClose}>
      <SheetTitle title="cancel_order" />
      <View className="gap-4 px-4 pt-1">
        {isPending ? (
          <Spinner className="h-32" />
        ) : answer ? (
          <>
            <Paragraph className="text-center">{answer.message ?? ""}</Paragraph>
            <Button title="ok" tone="brand" onPress={onSuccess} />
          </>
        ) : (
          <>
            <TextArea
              inputRef={field}
              value={reason}
              placeholder="reason"
              onChangeText={setReason}
            />
            <Button title="cancel_now" tone="danger" onPress={cancel} />
          </>
        )}
      </View>
    </Sheet>
  );
}
