import { useMutation } from "@tanstack/react-query";
import { useEffect, useEffectEvent, useRef, useState } from "react";

import { useAppStateChange } from "@/core/hooks/useAppStateChange";
import { useLocale } from "@/core/i18n/useLocale";
import { AppStore } from "@/core/store";
import type { DeliveryLocation } from "@/core/store/records";
import { useDeliveryAddress } from "@/core/user/useDeliveryAddress";
import { useDeliveryAddressOnFocus } from "@/core/user/useDeliveryAddressOnFocus";
import { distanceInMeters, getCurrentLocation, pointOf } from "@/core/utils/LocationUtils";
import { within } from "@/core/utils/within";
import { type Coordinate, getCurrentLocationFallback, type Position } from "@/platform/location";
import { PlaceApi } from "@/screens/address/shared/PlaceApi";

/** How far people move before the home follows them. */
const tolerance = 100;

/** After so long without a position the person may choose a place. One that comes later still counts. */
const patience = 8000;

const currentChoice = () => AppStore.getState().cart.deliveryAddress;

function distanceTo(place: DeliveryLocation, position: Coordinate) {
  const [latitude, longitude] = [Number(place.latitude), Number(place.longitude)];
  return latitude && longitude ? distanceInMeters({ latitude, longitude }, position) : 0;
}

/** Where orders go: where the device is, until the person chooses another place. */
export function useHomeLocation() {
  const place = useDeliveryAddressOnFocus();
  const { setDeliveryAddress } = useDeliveryAddress();
  const [isUnknown, setIsUnknown] = useState(false);
  const { mutateAsync: findAddress } = useMutation({
    mutationFn: (point: Coordinate) => PlaceApi.reverseGeoCoding(point),
    retry: 10,
    retryDelay: 6000,
  });

  /** The answer may take a minute. It is dropped when `expected` is no longer the choice by then. */
  async function moveTo({ latitude, longitude }: Coordinate, expected: DeliveryLocation) {
    const found = await findAddress({ latitude, longitude }).catch(() => undefined);
    if (!found || currentChoice() !== expected) return;
    const address = found.formatted_address;
    setDeliveryAddress({ isCurrentLocation: true, latitude, longitude, address });
  }

  function startAt({ coords: { latitude, longitude } }: Position) {
    if (currentChoice()) return;
    const point = { latitude, longitude, address: "" };
    setDeliveryAddress(point);
    void moveTo(point, point);
  }

  const search = () =>
    new Promise<void>((end) => {
      const onPosition = (position: Position) => {
        startAt(position);
        end();
      };
      // A new fix can take seconds, for which nothing would show.
      getCurrentLocationFallback(onPosition, () => end(), { maximumAge: 120_000 }).catch(end);
    });

  const locate = () => within(patience, search()).then(() => setIsUnknown(!currentChoice()));

  const onMissing = useEffectEvent(() => void locate());
  const isMissing = !place;
  useEffect(() => {
    if (isMissing) onMissing();
  }, [isMissing]);

  async function follow(held: DeliveryLocation) {
    const position = await getCurrentLocation().catch(() => undefined);
    if (position && distanceTo(held, position) > tolerance) await moveTo(position, held);
  }

  useAppStateChange({
    onResumeFromBackground() {
      const held = currentChoice();
      if (!held) void locate();
      else if ("isCurrentLocation" in held && held.isCurrentLocation) void follow(held);
    },
  });

  // The address is in the language that it was asked for in.
  const { locale } = useLocale();
  const writtenIn = useRef(locale);
  const onLanguage = useEffectEvent(() => {
    const held = currentChoice();
    const point = pointOf(held);
    if (held && point && "isCurrentLocation" in held && held.isCurrentLocation)
      void moveTo(point, held);
  });
  useEffect(() => {
    if (writtenIn.current !== locale) onLanguage();
    writtenIn.current = locale;
  }, [locale]);

  return {
    place,
    isLocating: !place && !isUnknown,
    /** Looks once more for a person whom nobody has found yet. */
    relocate: async () => {
      if (!currentChoice()) await locate();
    },
  };
}
