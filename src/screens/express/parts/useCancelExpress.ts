/*
 * Cancels a delivery once a reason is confirmed in a dialog. `open` shows the dialog, `onConfirm`
 * sends the request through `useSubmit`, and the outcome decides whether the screen closes or the
 * dialog alone. The hook itself stores just the dialog's visibility; trip, history and wallet are
 * refreshed where they are kept.
 */
import { useState } from "react";

import { showFailure } from "@/components/overlays/feedback";
import { useCloseScreen } from "@/core/hooks/useCloseScreen";
import { useSubmit } from "@/core/hooks/useSubmit";
import { queryClient } from "@/core/queryClient";
import type { Id } from "@/core/utils/sameId";
import { refreshWallet } from "@/screens/payment/shared/walletBalance";

import { ExpressApi } from "../shared/ExpressApi";
import { isCanceled } from "../shared/ExpressTrip";
import { expressKeys } from "./keys";

/** Asks for a reason, cancels the delivery, and leaves its screen. For `DeliveryCancelReasonDialog`. */
export function useCancelExpress(requestId?: Id) {
  const close = useCloseScreen();
  const [visible, setVisible] = useState(false);
  const { submit, isBusy } = useSubmit();

  async function cancel(reason: string) {
    if (requestId === undefined) return;
    const request = { express_id: requestId, reason };
    // `then` replaces the answer with true, so `isDone` does not hang on what the server sends
    // back.
    const isDone = await submit(() => ExpressApi.cancelExpress(request).then(() => true), {
      // Reads the trip afresh and gives true if it is canceled, otherwise undefined rather than
      // false.
      async find() {
        const { trip_status } = await ExpressApi.getExpressHistoryDetail(requestId);
        return isCanceled(trip_status) || undefined;
      },
      onFailure(failure) {
        showFailure(failure);
        setVisible(false);
      },
    });
    // Comes before the check of `isDone`, so the cached trip and history are renewed after a
    // failed attempt too.
    for (const queryKey of [expressKeys.trip(requestId), expressKeys.history])
      void queryClient.invalidateQueries({ queryKey });
    refreshWallet();
    if (!isDone) return;
    setVisible(false);
    close();
  }

  return {
    open: () => setVisible(true),
    dialog: {
      visible,
      loading: isBusy,
      onConfirm: (reason: string) => void cancel(reason),
      onRequestClose: () => setVisible(false),
    },
  };
}
