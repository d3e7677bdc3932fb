/*
 * Asks for a reason, sends the cancellation and shows what came of it. The sheet has three faces,
 * in this order of precedence: a spinner while a request runs, the answer once there is one, and
 * otherwise the form. All of this state belongs to the component around the sheet, so an answer
 * that arrives while the sheet is closed shows when it opens again, provided the component stayed
 * mounted.
 */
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

import { OrderApi } from "../shared/OrderApi";
import { isCancelled } from "../shared/orderEnd";
import { reloadOrder } from "../shared/reloadOrder";

interface Props {
  visible: boolean;
  order: { order_id: Id };
  onRequestClose?(): void;
  /** The person has read that the order is cancelled. */
  onSuccess?(): void;
}

/** Cancels an order, for a reason. A request goes on while the sheet is closed. */
export function CancelReasonModal({ visible, order, onRequestClose = () => {}, onSuccess }: Props) {
  const translate = useTranslate();
  const [reason, setReason] = useState("");
  const [wasVisible, setWasVisible] = useState(visible);
  // Compared while rendering and not in an effect, so an old reason doesn't flash up. It is
  // cleared on opening and on closing, while the answer is left alone.
  if (visible !== wasVisible) {
    setWasVisible(visible);
    setReason("");
  }

  const field = useRef<TextInput>(null);
  useEffect(() => {
    // A browser would push the sheet up to show a field that is still below the screen.
    const timer = visible ? setTimeout(() => field.current?.focus(), 400) : undefined;
    // Closing within the 400 ms calls off the focus. `clearTimeout` accepts undefined.
    return () => clearTimeout(timer);
  }, [visible]);

  const { submit, isBusy } = useSubmit();
  const [answer, setAnswer] = useState<{ message?: string | null }>();

  // Finds out from the order itself whether it was cancelled, and then gives its status as the
  // message. It asks the service directly, so a cached record can't answer in its place.
  async function findCancellation() {
    const { status_code, status } = await OrderApi.getOrderDetail({ orderId: order.order_id });
    return isCancelled(status_code) ? { message: status } : undefined;
  }

  async function cancel() {
    // A reason of blanks only is refused before anything is sent.
    if (!reason.trim())
      return showToast({ text: "Please provide your reason to cancel this order", type: "error" });
    const request = { cancel_reason: reason, order_id: order.order_id };
    // Without a result the answer stays undefined, so the form comes back with the reason still in
    // it for another try.
    setAnswer(
      await submit<{ message?: string | null }>(() => StoreOrderApi.cancelOrder(request), {
        find: findCancellation,
        onFailure: showFailure,
      }),
    );
    // Also after a failure: nobody may have been able to tell.
    reloadOrder(order.order_id);
  }

  return (
    <Sheet open={visible} label={translate("cancel_order")} onClose={onRequestClose}>
      <SheetTitle title="cancel_order" />
      <View className="gap-4 px-4 pt-1">
        {isBusy ? (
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
            <Button title="cancel_now" tone="danger" onPress={() => void cancel()} />
          </>
        )}
      </View>
    </Sheet>
  );
}
