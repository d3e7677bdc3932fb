/*
 * Follows one delivery live, from a history row or from a tracking id. A tracking id is first
 * exchanged for a request id, and that id drives the trip's query, the cancelling and the matching
 * of pushes. Regaining focus and incoming pushes refetch the trip, which then flows down to the
 * map, the contacts and the steps. A cancellation by the administration ends the tracking once its
 * message has been answered.
 */
import { useIsFocused } from "@react-navigation/native";
import { queryOptions, useQuery } from "@tanstack/react-query";
import { useEffect, useEffectEvent } from "react";
import { ScrollView, Vibration } from "react-native";

import { IconButton } from "@/components/buttons/IconButton";
import { TouchableOpacity } from "@/components/buttons/TouchableOpacity";
import { QueryView } from "@/components/lists/QueryView";
import { inform } from "@/components/overlays/feedback";
import { HeaderText } from "@/components/text/HeaderText";
import { TextI18n } from "@/components/text/TextI18n";
import { useOnFocus } from "@/core/hooks/useOnFocus";
import { useOwnScreen } from "@/core/hooks/useOwnScreen";
import type { ScreenProps } from "@/core/navigation";
import { idOf, textOf } from "@/core/push/pushFields";
import { useFirebaseMessagingListener } from "@/core/push/useFirebaseMessagingListener";
import { type Id, sameId } from "@/core/utils/sameId";
import { refreshWallet } from "@/screens/payment/shared/walletBalance";

import { DeliveryCancelReasonDialog } from "../parts/DeliveryCancelReasonDialog";
import { isProgress } from "../parts/pushedExpress";
import { useCancelExpress } from "../parts/useCancelExpress";
import { useExpressTrip } from "../parts/useExpressTrip";
import { ExpressApi } from "../shared/ExpressApi";
import { ExpressContacts } from "./ExpressContacts";
import { ExpressMap } from "./ExpressMap";
import { ExpressSteps } from "./ExpressSteps";

const trackingQuery = (trackingId: Id) =>
  queryOptions({
    queryKey: ["express-tracking", String(trackingId)],
    // The answer is the request id itself, not a trip.
    queryFn: ({ signal }) => ExpressApi.getExpressTracking(trackingId, signal),
  });

type Props = ScreenProps<"ExpressOrderTrackingScreen">;

/** Follows a delivery on its map and through its steps. Another one begins anew. */
export default function ExpressOrderTrackingScreen(props: Props) {
  const { historyItem, trackingId } = props.route.params;
  // The key remounts everything below for another delivery, so no query result or dialog state
  // carries over from the former one.
  return <TrackedDelivery key={String(historyItem?.request_id ?? trackingId)} {...props} />;
}

function TrackedDelivery({ route: { params }, navigation }: Props) {
  const { historyItem, trackingId = "" } = params;
  // Skipped when a history row already brings the request id.
  const link = useQuery({ ...trackingQuery(trackingId), enabled: !historyItem });
  const requestId = historyItem?.request_id ?? link.data;
  const query = useExpressTrip(requestId, historyItem, useIsFocused());
  const trip = query.data;
  // Does nothing until there is a trip. With `cancelRefetch: false` a fetch already running is
  // joined instead of being aborted and started again.
  useOnFocus(() => {
    if (trip) void query.refetch({ cancelRefetch: false });
  });
  const cancel = useCancelExpress(requestId);

  const screen = useOwnScreen();
  // The detail of the trip that this one repeats may lie below: returning to it would end the tracking.
  const openDetail = () =>
    trip && navigation.isFocused() && navigation.push("RidersDetailScreen", { data: trip });

  // An effect event reads the latest values without being a dependency, so the header is set again
  // only when the trip changes.
  const showHeader = useEffectEvent(() =>
    navigation.setOptions({
      headerTitle: () => (
        <TouchableOpacity disabled={!trip} onPress={openDetail}>
          <HeaderText textTransform="uppercase">
            <TextI18n code="Express" />
            {trip?.ride_no && ` #${trip.ride_no}`}
          </HeaderText>
        </TouchableOpacity>
      ),
      // Until the trip has loaded there is no detail to open, so the button is absent and the
      // title can't be pressed.
      headerRight: () =>
        trip && (
          <IconButton
            set="Ionicons"
            icon="information-circle-outline"
            label="delivery_detail"
            onPress={openDetail}
          />
        ),
    }),
  );
  useEffect(() => showHeader(), [trip]);

  useFirebaseMessagingListener({
    onMessage({ data }) {
      // There is no return in this branch: the same message still goes through the check for a
      // cancellation below.
      if (isProgress(data)) {
        Vibration.vibrate(2000);
        void query.refetch();
        refreshWallet(); // Cash that the driver has collected goes there.
      }
      const about = idOf(data.request_id);
      // A cancellation that names no delivery is taken to be about this one; one naming another
      // delivery is ignored.
      if (data.event !== "TripCancelByAdmin" || (about && !sameId(about, requestId))) return;
      void query.refetch();
      // The screen closes only after the message and once it is on top, so that a screen opened
      // above it isn't the one taken away.
      void inform({ title: textOf(data.vTitle), text: textOf(data.Message) }).then(
        async () => (await screen.untilOnTop()) && screen.close(),
      );
    },
  });

  // A failed exchange of the tracking id leaves the trip's query without an id, so the error is
  // shown from the link's query instead. Its data is blanked because the content below expects a
  // trip, not an id.
  return (
    <>
      <QueryView query={link.error && !trip ? { ...link, data: undefined } : query}>
        {(shown) => (
          <ScrollView
            className="flex-1 bg-background"
            showsVerticalScrollIndicator={false}
            contentContainerClassName="pb-8"
          >
            <ExpressMap trip={shown} />
            <ExpressContacts trip={shown} />
            <ExpressSteps trip={shown} onCancel={cancel.open} />
          </ScrollView>
        )}
      </QueryView>
      <DeliveryCancelReasonDialog {...cancel.dialog} />
    </>
  );
}
