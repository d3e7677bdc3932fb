import { useNavigation } from "@react-navigation/native";
import { useEffect, useEffectEvent, useState } from "react";

import { useIsGone } from "@/core/hooks/useIsGone";
import { dispatch } from "@/core/store";
import {
  setRebook,
  type TaxiPlace,
  type TaxiVehicle,
  type TaxiVehicleGroup,
} from "@/core/store/taxi";
import { covertLatLng, type LoosePoint } from "@/core/utils/LocationUtils";
import type { Id } from "@/core/utils/sameId";
import type { LocationType } from "@/screens/address/shared/taxiStops/TaxiStopApi";

import type { SuggestionHandle } from "../places/TaxiHomeSuggestLocationModal";
import type { useRideEnds } from "../places/useRideEnds";
import { rebookTaxiUtils } from "./rebookTaxiUtils";

type LoosePlace = LoosePoint & { address?: string | null };

/** An earlier ride that is to be booked again. */
export interface RebookParams {
  pickup?: LoosePlace | null;
  drops?: LoosePlace[] | null;
  vehicle?: TaxiVehicle | null;
}

interface Options {
  rebook?: RebookParams;
  /** What is offered at the earlier pickup, once that is known. */
  groups?: TaxiVehicleGroup[];
  isReady: boolean;
  ends: ReturnType<typeof useRideEnds>;
  suggest: SuggestionHandle["onOpen"];
  moveTo(place: TaxiPlace): void;
}

const toPlace = (place: LoosePlace): TaxiPlace => ({
  ...covertLatLng(place),
  address: place.address,
});

/**
 * Fills in an earlier ride, once. Its ends move to the stops that stand for them now. Tells whether
 * there is still something to fill in, or to ask about it.
 */
export function useRebook({ rebook, groups, isReady, ends, suggest, moveTo }: Options) {
  const navigation = useNavigation();
  const isGone = useIsGone();
  const [isFilling, setIsFilling] = useState(false);
  if (rebook && !isFilling) setIsFilling(true);

  /** Without an answer in time the place stays where it was. */
  const findStop = async (end: LocationType, place?: TaxiPlace, vehicle_id?: Id) =>
    place &&
    (await ends.areas[end].onMutateInsideGeofence({ ...place, vehicle_id }))?.nearestLocation;

  const fillIn = useEffectEvent(async ({ pickup: from, drops, vehicle }: RebookParams) => {
    navigation.setParams({ rebookParams: undefined });
    const { rebookVehicleGroup, rebookSelectedVehicle } = rebookTaxiUtils(groups, vehicle?.id);
    const selectedVehicle = rebookVehicleGroup?.random ? undefined : rebookSelectedVehicle;
    const pickup = from ? toPlace(from) : undefined;
    const [dropOff] = (drops ?? []).map(toPlace);
    dispatch(
      setRebook({
        pickup,
        drops: dropOff && [dropOff],
        vehicleGroup: rebookVehicleGroup,
        selectedVehicle,
      }),
    );
    if (pickup) moveTo(pickup);

    const stops = await Promise.all([
      findStop("pickUp", pickup, selectedVehicle?.id),
      findStop("dropOff", dropOff, selectedVehicle?.id),
    ]);
    for (const [index, end] of (["pickUp", "dropOff"] as const).entries()) {
      const stop = stops[index];
      if (!stop || isGone()) continue;
      ends.put(end, stop);
      const confirmed = await suggest(end, stop);
      if (!confirmed) return;
      ends.put(end, confirmed);
    }
  });

  useEffect(() => {
    if (rebook && isReady) void fillIn(rebook).finally(() => setIsFilling(false));
  }, [rebook, isReady]);

  return isFilling;
}
