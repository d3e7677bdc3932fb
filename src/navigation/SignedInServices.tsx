/*
 * Runs the hooks for pushes, deep links, sockets, location sharing, parked chats and consent, and
 * draws nothing but the modal for an opened message. The user's id and the active taxi trip decide
 * what the two socket hooks are given. `MainTabs` mounts it, so it lives as long as the tabs do.
 */
import { useEffect } from "react";

import { Analytics } from "@/core/analytics/Analytics";
import { CrashReporter } from "@/core/analytics/CrashReporter";
import { TaxiStatus } from "@/core/AppConstants";
import { useDeeplinkHandler } from "@/core/deeplinks/useDeeplinkHandler";
import { useExpoNotification } from "@/core/push/useExpoNotification";
import { useFcmTokenSycnronizer } from "@/core/push/useFcmTokenSycnronizer";
import { useCallNotifySocket } from "@/core/sockets/useCallNotifySocket";
import { useShareMyLocation } from "@/core/sockets/useShareMyLocation";
import { useUserInfo } from "@/core/user/useUserInfo";
import { InboxDetailModal } from "@/screens/chat/shared/InboxDetailModal";
import { useGetActiveTaxiTrip } from "@/screens/taxi/shared/runningTrip";

import { useConsentQuestion } from "./consent/useConsentQuestion";
import { useOpenedPushes } from "./notifications/useOpenedPushes";
import { useParkedChats } from "./notifications/useParkedChats";

/** What runs for the whole app as long as someone is signed in. */
export function SignedInServices() {
  const userId = useUserInfo()?.id;
  const { data: trip } = useGetActiveTaxiTrip();
  // Either sign is enough, so an arrived driver still counts when the status is no longer
  // `TAXI_ACTIVE`.
  const isDriverComing = trip?.trip_status === TaxiStatus.TAXI_ACTIVE || trip?.is_arrived;

  useSetFirebaseAnalyticId();
  useFcmTokenSycnronizer();
  useExpoNotification();
  useDeeplinkHandler();
  // Hooks must be called at every draw, so the condition sits in the argument: undefined stands
  // for no user or a trip without the socket.
  useCallNotifySocket(trip?.enable_socket && userId ? String(userId) : undefined);
  // A truthy `isDriverComing` implies a trip, so its driver can be read here. Otherwise the list
  // of channels is empty.
  useShareMyLocation({ channels: isDriverComing ? [trip.driver?.id] : [] });
  useParkedChats();
  useConsentQuestion();
  const { message, closeMessage } = useOpenedPushes();

  return <InboxDetailModal visible={!!message} data={message} onRequestClose={closeMessage} />;
}

function useSetFirebaseAnalyticId() {
  const userId = useUserInfo()?.id;
  useEffect(() => {
    if (!userId) return;
    // An error thrown out of an effect would take down the tree up to the nearest boundary, so it
    // ends in a report here.
    try {
      Analytics.getInstance()?.setUserId(String(userId));
    } catch (error) {
      console.error(error);
      CrashReporter.recordError("Error setting Firebase Analytics user ID", error);
    }
  }, [userId]);
}
