import { useEffect, useEffectEvent } from "react";
import { ScrollView, Vibration, View } from "react-native";

import { IconButton } from "@/components/buttons/IconButton";
import { QueryView } from "@/components/lists/QueryView";
import { NetworkFastImage } from "@/components/pictures/NetworkFastImage";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { TextTranslator } from "@/components/text/TextTranslator";
import { useFirebaseMessagingListener } from "@/core/hooks/useFirebaseMessagingListener";
import type { ScreenProps } from "@/core/navigation";

import { DeliveryCancelReasonDialog } from "../shared/DeliveryCancelReasonDialog";
import { type ExpressTrip, isPending } from "../shared/ExpressTrip";
import { isAddressOf } from "../shared/pushedExpress";
import { StatusBadge } from "../shared/StatusBadge";
import { useCancelExpress } from "../shared/useCancelExpress";
import { useExpressTrip } from "../shared/useExpressTrip";
import { TripEnd } from "./TripEnd";
import { DropStop, PickupStop } from "./TripStops";

/** A delivery in full, whatever has become of it. */
export default function RidersDetailScreen({
  route: { params },
  navigation,
}: ScreenProps<"RidersDetailScreen">) {
  const { request_id } = params.data;
  const query = useExpressTrip(request_id, params.data);
  const { data: trip, isFetching, refetch } = query;
  const cancel = useCancelExpress(request_id);

  useFirebaseMessagingListener({
    onMessage({ data }) {
      if (!isAddressOf(data, request_id)) return;
      Vibration.vibrate(2000);
      void refetch();
    },
  });

  const isWaiting = !!trip && isPending(trip) && !trip.available_to_dispatch;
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
  useEffect(() => showReload(), [isWaiting, isFetching]);

  return (
    <>
      <QueryView query={query}>
        {(shown) => (
          <ScrollView className="flex-1 bg-background" contentContainerClassName="gap-5 p-4 pb-10">
            <TripHead trip={shown} onCancel={cancel.open} />
            <View className="gap-2">
              <Heading code="deliver_from" />
              <PickupStop trip={shown} />
            </View>
            {shown.drop_off_locations.length > 0 && (
              <View className="gap-2">
                <Heading code="deliver_to" />
                {shown.drop_off_locations.map((drop, index) => (
                  <DropStop key={index} trip={shown} drop={drop} />
                ))}
              </View>
            )}
            <TripEnd trip={shown} />
          </ScrollView>
        )}
      </QueryView>
      <DeliveryCancelReasonDialog {...cancel.dialog} />
    </>
  );
}

const Heading = ({ code }: { code: "deliver_from" | "deliver_to" | "note" }) => (
  <TextProximaSoft role="heading" code={code} fontSize={16} className="font-bold" />
);

const picture = { width: 50, height: 50 };

/** When it was, how far it is, and what drives. */
function TripHead({ trip, onCancel }: { trip: ExpressTrip; onCancel(): void }) {
  const { vehicle_types: vehicle, note, start_date } = trip;
  return (
    <>
      {!!start_date && (
        <TextProximaSoft role="heading" fontSize={20} className="font-bold">
          {start_date}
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
      {vehicle && (
        <View className="flex-row items-center gap-3">
          <NetworkFastImage
            source={{ uri: vehicle.icon_orange, ...picture }}
            contentFit="contain"
            style={picture}
          />
          <TextTranslator
            item={vehicle}
            prefix="name"
            defaultValue={vehicle.name_en}
            className="font-bold"
          />
        </View>
      )}
      {!!note && (
        <View className="gap-2">
          <Heading code="note" />
          <TextProximaSoft className="rounded-lg border border-dashed border-muted-foreground p-3">
            {note}
          </TextProximaSoft>
        </View>
      )}
    </>
  );
}
