import { useQueryClient } from "@tanstack/react-query";
import { useState } from "react";

import { showFailure } from "@/components/overlays/feedback";
import { useCloseScreen } from "@/core/hooks/useCloseScreen";
import { useSubmit } from "@/core/hooks/useSubmit";
import type { Id } from "@/core/utils/sameId";

import { ExpressApi } from "../shared/ExpressApi";
import { expressKeys } from "./keys";

/** Asks for a reason, cancels the delivery, and leaves its screen. For `DeliveryCancelReasonDialog`. */
export function useCancelExpress(requestId?: Id) {
  const close = useCloseScreen();
  const cache = useQueryClient();
  const [visible, setVisible] = useState(false);
  const { submit, isBusy } = useSubmit();

  async function cancel(reason: string) {
    if (requestId === undefined) return;
    try {
      await ExpressApi.cancelExpress({ express_id: requestId, reason });
      void cache.invalidateQueries({ queryKey: expressKeys.trip(requestId) });
      void cache.invalidateQueries({ queryKey: expressKeys.history });
      close();
    } catch (failure) {
      showFailure(failure);
    }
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
