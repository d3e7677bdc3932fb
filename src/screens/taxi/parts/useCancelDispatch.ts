import { useState } from "react";

import { Analytics } from "@/core/analytics/Analytics";
import { MessageError } from "@/core/AppConstants";
import { useSubmit } from "@/core/hooks/useSubmit";
import { currentUserId, isStillHere } from "@/core/user/isStillHere";
import { firstMessage } from "@/core/utils/ErrorUtils";
import type { Id } from "@/core/utils/sameId";

import { endRunningTrip } from "../shared/runningTrip";
import { showTripFailure } from "./showTripFailure";
import { useCancelTaxiRequest } from "./tripChanges";

interface Listener {
  onCancelled(): void;
  onFailed?(): void;
}

/** Asks why a ride is to be cancelled, and cancels it, be it searched for or running. */
export function useCancelDispatch(dispatchId: Id | undefined, { onCancelled, onFailed }: Listener) {
  const [isOpen, setIsOpen] = useState(false);
  const { submit, isBusy } = useSubmit();
  const { mutateAsync } = useCancelTaxiRequest();

  async function cancel(reason: string) {
    if (!dispatchId) return onCancelled();
    const userId = currentUserId();
    try {
      await mutateAsync({ dispatchId, reason });
    } catch (failure) {
      // Such as by an earlier press whose answer got lost.
      if (firstMessage(failure) === MessageError["Request has already Cancelled"])
        return onCancelled();
      showTripFailure(failure);
      return onFailed?.();
    }
    if (!isStillHere(userId)) return;
    endRunningTrip();
    onCancelled();
    Analytics.logTaxiBookingPressCancel({ dispatch_id: dispatchId, cancel_reason: reason });
  }

  return {
    isCancelling: isBusy,
    askToCancel: () => setIsOpen(true),
    /** For `CancelReasonSheet`. */
    sheet: {
      open: isOpen,
      onClose: () => setIsOpen(false),
      isSubmitting: isBusy,
      onCancelDispatch: (reason: string) => void submit(() => cancel(reason)),
    },
  };
}
