/*
 * Lays out the stops of the draft that useDeliveryHomeController supplies: the pickup, the
 * drop-offs, and the return trip once the draft is complete. Pressing a stop opens
 * DeliverySetInfoScreen with its present data as parameters, while a removal goes straight to the
 * store. When isCompletion is set, the same stops show, but they can't be pressed, removed or
 * added to.
 */
import { useNavigation } from "@react-navigation/native";
import { View } from "react-native";

import { Button } from "@/components/buttons/Button";
import { useTranslate } from "@/core/i18n/useTranslate";
import { dispatch } from "@/core/store";
import { removeDropOff } from "@/core/store/ExpressActions";

import { DeliverySection } from "../parts/DeliverySection";
import { DriverNote } from "../parts/DriverNote";
import { DeliveryPoint } from "./DeliveryPoint";
import { RemovableStop } from "./RemovableStop";
import { ReturnTrip } from "./ReturnTrip";
import type { DeliveryHome } from "./useDeliveryHomeController";

/** Where the parcels are collected, and where they go. */
export function BookingStops({ home }: { home: DeliveryHome }) {
  const navigation = useNavigation();
  const translate = useTranslate();
  const { draft, vehicles, estimate, note, returnTrip } = home;
  const { pickup, partialPickup, dropOffs, vehicle, isCompletion, isComplete } = draft;
  // Extra services are looked up by vehicle.id further down, so there must be a vehicle first. The
  // hooks stay above this return, as their order may not change between renders.
  if (!vehicle) return null;

  const destination_later = !!vehicles.data?.destination_later;
  const editPickup = () =>
    navigation.navigate("DeliverySetInfoScreen", {
      title: translate("set_pickup"),
      type: "pickup",
      data: partialPickup,
      destination_later,
    });
  // Without an argument the form opens empty, and index -1 says that the stop has no place in the
  // list yet. Extra services are kept by vehicle id, so those picked for another vehicle are not
  // passed on.
  const edit = (dropOff?: (typeof dropOffs)[number]) =>
    navigation.navigate("DeliverySetInfoScreen", {
      title: translate("set_dropoff"),
      type: "dropoff",
      vehicle,
      index: dropOff?.position ?? -1,
      data: dropOff?.dropoff,
      extraServices: dropOff?.extraServiceList[vehicle.id] ?? [],
      destination_later,
    });

  return (
    <View className="gap-5 px-4">
      <DriverNote note={note} />
      <DeliverySection title="collect_from">
        <DeliveryPoint
          type="pickup"
          stop={pickup}
          onPress={isCompletion ? undefined : editPickup}
        />
      </DeliverySection>
      <DeliverySection title="deliver_to">
        {!dropOffs.length && <DeliveryPoint type="dropoff" onPress={() => edit()} />}
        {dropOffs.map((dropOff, index) => {
          // The price is matched by the index among the shown stops, but editing and removing go
          // by dropOff.position. The two can differ, so one can't stand in for the other.
          const stop = {
            type: "dropoff",
            stop: dropOff.dropoff,
            leg: estimate.estimation?.detail[index],
            isPale: estimate.isOutdated,
            isAwaited: estimate.isLoading,
            extraServices: dropOff.extraServiceList[vehicle.id],
            onPress: () => edit(dropOff),
          } as const;
          // A row that stood aside is a new one once another has gone.
          const key = `${dropOff.position} of ${dropOffs.length}`;
          // onPress has to follow the spread, or the one in stop would win.
          if (isCompletion) return <DeliveryPoint key={key} {...stop} onPress={undefined} />;
          // A sole stop can't be swiped away, only edited.
          if (dropOffs.length === 1) return <DeliveryPoint key={key} {...stop} />;
          const remove = () => dispatch(removeDropOff(dropOff.position));
          return <RemovableStop key={key} {...stop} onRemove={remove} />;
        })}
        {dropOffs.length > 0 && !isCompletion && (
          <Button title="add_drop_off" icon="add" tone="outline" size={44} onPress={() => edit()} />
        )}
      </DeliverySection>
      {isComplete && (!isCompletion || returnTrip.isReturning) && (
        <ReturnTrip
          returnTrip={returnTrip}
          estimation={estimate.estimation}
          isPale={estimate.isOutdated}
          isFixed={isCompletion}
        />
      )}
    </View>
  );
}
