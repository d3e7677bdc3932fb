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

/** Whether it is cancelled now. The answer may be lost, and the delivery cancelled all the same. */
async function cancelExpress(express_id: Id, reason: string) {
  try {
    await ExpressApi.cancelExpress({ express_id, reason });
    return true;
  } catch (failure) {
    const trip = await ExpressApi.getExpressHistoryDetail(express_id).catch(() => undefined);
    const isDone = isCanceled(trip?.trip_status);
    if (!isDone) showFailure(failure);
    return isDone;
  }
}

/** Asks for a reason, cancels the delivery, and leaves its screen. For `DeliveryCancelReasonDialog`. */
export function useCancelExpress(requestId?: Id) {
  const close = useCloseScreen();
  const [visible, setVisible] = useState(false);
  const { submit, isBusy } = useSubmit();

  async function cancel(reason: string) {
    if (requestId === undefined) return;
    const isDone = await cancelExpress(requestId, reason);
    for (const queryKey of [expressKeys.trip(requestId), expressKeys.history])
      void queryClient.invalidateQueries({ queryKey });
    refreshWallet();
    if (isDone) close();
    setVisible(false);
  }

  return {
    open: () => setVisible(true),
    dialog: {
      visible,
      loading: isBusy,
      onConfirm: (reason: string) => void submit(() => cancel(reason)),
      onRequestClose: () => setVisible(false),
    },
  };
}
