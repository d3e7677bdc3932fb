/*
 * Shows a feedback button and, on demand, the form in a sheet. The id of the ride last given
 * feedback is kept in AsyncStorage; when it matches this trip, the button turns into thanks and
 * the form stays shut.
 */
import AsyncStorage from "@react-native-async-storage/async-storage";
import { queryOptions, useQuery } from "@tanstack/react-query";

import { Button } from "@/components/buttons/Button";
import { showToast } from "@/components/overlays/feedback";
import { Sheet } from "@/components/overlays/Sheet";
import { StorageKeys } from "@/core/AppConstants";
import { useTranslate } from "@/core/i18n/useTranslate";
import type { Id } from "@/core/utils/sameId";
import { FeedbackModal } from "@/screens/myaccount/shared/FeedbackModal";

/** The ride on which an opinion was given last. */
const feedbackLockQuery = (tripId: Id, isOpen: boolean) =>
  queryOptions({
    queryKey: ["queryFeedbackLock", isOpen, String(tripId)],
    // The query's key includes `isOpen`, so the form's open and closed states have separate cache
    // entries.
    queryFn: () => AsyncStorage.getItem(StorageKeys.TAXI_FEEDBACK_LOCK),
  });

interface Props {
  tripId: Id;
  serviceId?: Id;
  /** The form shows. */
  isOpen: boolean;
  /**
   * The parent holds the state, because it keeps the bill back while the form is open.
   */
  onOpen(isOpen: boolean): void;
}

/** Takes an opinion on a ride, once. */
export function TripFeedback({ tripId, serviceId, isOpen, onOpen }: Props) {
  const translate = useTranslate();
  const lock = useQuery(feedbackLockQuery(tripId, isOpen));
  // Storage returns text, so the id is compared as text too: 7 matches "7". Nothing stored gives
  // null, which matches no ride.
  const isGiven = lock.data === String(tripId);

  const remember = async () => {
    // Must be finished before the refetch, which would otherwise read the old id and leave the
    // form available.
    await AsyncStorage.setItem(StorageKeys.TAXI_FEEDBACK_LOCK, String(tripId));
    await lock.refetch();
  };

  return (
    <>
      <Button
        title={isGiven ? "feedback_thanks" : "give_feedback"}
        tone="outline"
        size={44}
        onPress={() => onOpen(!isGiven)}
      />
      <Sheet
        open={isOpen && !isGiven}
        label={translate("give_feedback")}
        onClose={() => onOpen(false)}
      >
        <FeedbackModal
          serviceId={serviceId}
          onFeedbackSuccess={() => void remember()}
          onClose={({ type, message }) => {
            // Closes the form whether it succeeded or not; the toast then tells which.
            onOpen(false);
            showToast({
              type: type === "success" ? "info" : "error",
              text: message,
              position: "TOP",
              duration: 4000,
            });
          }}
        />
      </Sheet>
    </>
  );
}
