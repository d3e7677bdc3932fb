import { useState } from "react";

import { Analytics } from "@/core/analytics/Analytics";
import { MessageError } from "@/core/AppConstants";
import { useSubmit } from "@/core/hooks/useSubmit";
import { currentUserId, isStillHere } from "@/core/user/isStillHere";
import { firstMessage, parseErrorSync } from "@/core/utils/ErrorUtils";
import type { Id } from "@/core/utils/sameId";
import { within } from "@/core/utils/within";

import { endRunningTrip } from "../shared/runningTrip";
import { showTripFailure } from "./showTripFailure";
import { useCancelTaxiRequest } from "./tripChanges";

/** Milliseconds for the second request. */
const patience = 5000;

const isCancelled = (failure: unknown) =>
  firstMessage(failure) === MessageError["Request has already Cancelled"];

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
    const ask = () => mutateAsync({ dispatchId, reason });
    try {
      await ask();
    } catch (failure) {
      // Such as by an earlier press.
      if (isCancelled(failure)) return onCancelled();
      // Where no answer has come, a second request tells whether the first one was heard.
      const isUnanswered = parseErrorSync(failure).status === 0;
      const again = () => ask().then(() => true, isCancelled);
      if (!isUnanswered || !(await within(patience, again(), false))) {
        showTripFailure(failure);
        return onFailed?.();
      }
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
