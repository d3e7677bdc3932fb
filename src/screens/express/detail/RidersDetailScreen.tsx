/*
 * Shows one delivery in full and keeps it current while the screen is mounted. useExpressTrip
 * supplies the query that feeds both the body and the reload button in the header, and a push
 * message about the same delivery refetches it. The loaded trip goes down as a prop to the head,
 * the stops and the end. Cancelling starts in TripHead, which opens the dialog held by
 * useCancelExpress; the dialog is mounted beside the QueryView, so it doesn't depend on what the
 * query is showing.
 */
import { useEffect, useEffectEvent } from "react";
import { ScrollView, Vibration, View } from "react-native";

import { IconButton } from "@/components/buttons/IconButton";
import { QueryView } from "@/components/lists/QueryView";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import type { ScreenProps } from "@/core/navigation";
import { useFirebaseMessagingListener } from "@/core/push/useFirebaseMessagingListener";

import { DeliveryCancelReasonDialog } from "../parts/DeliveryCancelReasonDialog";
import { DeliverySection } from "../parts/DeliverySection";
import { DeliveryVehicle } from "../parts/DeliveryVehicle";
import { DriverNote } from "../parts/DriverNote";
import { isAddressOf } from "../parts/pushedExpress";
import { StatusBadge } from "../parts/StatusBadge";
import { useCancelExpress } from "../parts/useCancelExpress";
import { useExpressTrip } from "../parts/useExpressTrip";
import { type ExpressTrip, isPending } from "../shared/ExpressTrip";
import { TripEnd } from "./TripEnd";
import { DropStop, PickupStop } from "./TripStops";

type Props = ScreenProps<"RidersDetailScreen">;

/** A delivery in full, whatever has become of it. Another one begins anew. */
const RidersDetailScreen = (props: Props) => (
  <ShownDelivery key={String(props.route.params.data.request_id)} {...props} />
);

export default RidersDetailScreen;

function ShownDelivery({ route: { params }, navigation }: Props) {
  const { request_id } = params.data;
  const query = useExpressTrip(request_id, params.data);
  const { data: trip, isFetching, refetch } = query;
  const cancel = useCancelExpress(request_id);

  useFirebaseMessagingListener({
    onMessage({ data }) {
      // Whatever isAddressOf turns down ends here, so it neither vibrates the phone nor causes a
      // refetch.
      if (!isAddressOf(data, request_id)) return;
      // The number is in milliseconds, so two seconds on Android; iOS ignores it and uses its own
      // fixed length.
      Vibration.vibrate(2000);
      void refetch();
    },
  });

  // True only for a loaded trip that is pending and can't be dispatched yet. Before there is data
  // it is false, so the header stays empty.
  const isWaiting = !!trip && isPending(trip) && !trip.available_to_dispatch;
  // The navigator draws the header outside this tree, so the button has to be handed over with
  // setOptions. The effect event reads the latest values when it is called, which keeps navigation
  // and refetch out of the dependencies below.
  const showReload = useEffectEvent(() =>
    navigation.setOptions({
      headerRight: () =>
        isWaiting && (
          <IconButton
            set="Ionicons"
            icon="refresh"
            label="retry"
            isBusy={isFetching}
            onPress={() => void refetch()}
          />
        ),
    }),
  );
  // Both values decide how the button looks. Without isFetching here, a button handed over during
  // a fetch would stay busy after it ended.
  useEffect(() => showReload(), [isWaiting, isFetching]);

  return (
    <>
      <QueryView query={query}>
        {(shown) => (
          <ScrollView className="flex-1 bg-background" contentContainerClassName="gap-5 p-4 pb-10">
            <TripHead trip={shown} onCancel={cancel.open} />
            <DeliverySection title="deliver_from">
              <PickupStop trip={shown} />
            </DeliverySection>
            {shown.drop_off_locations.length > 0 && (
              <DeliverySection title="deliver_to">
                {shown.drop_off_locations.map((drop, index) => (
                  <DropStop key={index} trip={shown} drop={drop} />
                ))}
              </DeliverySection>
            )}
            <TripEnd trip={shown} />
          </ScrollView>
        )}
      </QueryView>
      <DeliveryCancelReasonDialog {...cancel.dialog} />
    </>
  );
}

/** When it was, how far it is, and what drives. */
function TripHead({ trip, onCancel }: { trip: ExpressTrip; onCancel(): void }) {
  return (
    <>
      {!!trip.start_date && (
        <TextProximaSoft role="heading" fontSize={20} className="font-bold">
          {trip.start_date}
        </TextProximaSoft>
      )}
      <View className="flex-row items-center justify-between gap-3">
        <View>
          <StatusBadge status={trip.trip_status} />
        </View>
        {isPending(trip) && !trip.allow_cancel && (
          <TextProximaSoft
            role="button"
            code="cancel_order"
            className="py-2 text-destructive underline"
            onPress={onCancel}
          />
        )}
      </View>
      <DeliveryVehicle vehicle={trip.vehicle_types} />
      <DriverNote note={trip.note} />
    </>
  );
}
