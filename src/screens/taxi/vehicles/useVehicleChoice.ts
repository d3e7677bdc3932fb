/*
 * Keeps the chosen group and vehicle valid against what the server currently offers. The store
 * holds the choice, but only its ids are trusted to match: the objects given back come from the
 * fresh lists. When the choice no longer fits, an effect picks a replacement and dispatches it,
 * which brings the new choice back through the selectors.
 */
import AsyncStorage from "@react-native-async-storage/async-storage";
import { useEffect, useEffectEvent } from "react";

import { StorageKeys } from "@/core/AppConstants";
import { dispatch, useTypedSelector } from "@/core/store/index";
import {
  removeVehicle,
  setVehicle,
  setVehicleGroup,
  type TaxiVehicle,
  type TaxiVehicleGroup,
} from "@/core/store/taxi";
import { JSONParse } from "@/core/utils/CoreUtils";
import { sameId } from "@/core/utils/sameId";

async function readLastVehicle() {
  // A failed read counts as nothing stored.
  const text = await AsyncStorage.getItem(StorageKeys.DEFAULT_VEHICLE).catch(() => null);
  const vehicle = JSONParse(text, null) as Partial<TaxiVehicle> | null;
  return vehicle?.id ? (vehicle as TaxiVehicle) : undefined;
}

function onSelectVehicle(vehicle: TaxiVehicle) {
  dispatch(setVehicle(vehicle));
  const text = JSON.stringify(vehicle);
  // A failed write loses only the memory for later; the store already has the vehicle.
  void AsyncStorage.setItem(StorageKeys.DEFAULT_VEHICLE, text).catch(() => {});
}

function onSelectVehicleGroup(group: TaxiVehicleGroup) {
  dispatch(setVehicleGroup(group));
  const [first] = group.vehicles ?? [];
  // In a random group no single vehicle may stay selected.
  if (group.random) dispatch(removeVehicle());
  else if (first) dispatch(setVehicle(first));
}

interface Offer {
  vehicleGroup?: TaxiVehicleGroup[];
  /** The vehicles at this place are known. */
  isReady: boolean;
}

/** What the person rides in: a kind of vehicle, or whichever of a group comes first. */
export function useVehicleChoice({ vehicleGroup: groups = [], isReady }: Offer) {
  const chosen = useTypedSelector(({ taxi }) => taxi.vehicleGroup);
  const selected = useTypedSelector(({ taxi }) => taxi.selectedVehicle);

  // As the server lists them now, with their fares.
  const group = groups.find(({ id }) => sameId(id, chosen?.id));
  // The chosen group is searched first, so it wins when a vehicle is listed in several.
  const vehicle = group?.random
    ? undefined
    : [group, ...groups]
        .flatMap((one) => one?.vehicles ?? [])
        .find(({ id }) => sameId(id, selected?.id));

  // Another place may have other vehicles, or the same ones in other groups.
  const needsChoice = isReady && (!group || (!group.random && !vehicle));
  // Comparing by reference works because the vehicle was taken from these same lists.
  const groupOfVehicle =
    vehicle && groups.find((one) => !one.random && one.vehicles?.includes(vehicle));
  const fallback = groupOfVehicle ?? groups.find((one) => one.default);
  const chooseFallback = useEffectEvent(async () => {
    if (!fallback) return;
    // Only the group changes here; selecting it in full would replace the person's vehicle with
    // the group's first.
    if (groupOfVehicle) return void dispatch(setVehicleGroup(groupOfVehicle));
    onSelectVehicleGroup(fallback);
    // The remembered vehicle serves only when the default group lists none.
    if (fallback.random || fallback.vehicles?.length) return;
    const last = await readLastVehicle();
    if (last) onSelectVehicle(last);
  });
  useEffect(() => {
    if (needsChoice) void chooseFallback();
  }, [needsChoice, fallback?.id]);

  return { group, vehicle, onSelectVehicle, onSelectVehicleGroup };
}
