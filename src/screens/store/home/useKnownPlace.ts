/*
 * Gives the chosen delivery address and, while there is none, asks the device for its position and
 * stores that as the address. A failed lookup is tried again after a pause, for as long as the
 * place is missing.
 */
import { useEffect, useEffectEvent, useState } from "react";

import { AppStore } from "@/core/store";
import { useDeliveryAddress } from "@/core/user/useDeliveryAddress";
import { useDeliveryAddressOnFocus } from "@/core/user/useDeliveryAddressOnFocus";
import { getCurrentLocation } from "@/core/utils/LocationUtils";
import type { Coordinate } from "@/platform/location";

const pause = 3000;

/** Where deliveries go. While nobody has chosen a place, it is where the device is, once that is known. */
export function useKnownPlace() {
  const place = useDeliveryAddressOnFocus();
  const { setDeliveryAddress } = useDeliveryAddress();
  const [isUnknown, setIsUnknown] = useState(false);
  const [tries, setTries] = useState(0);
  const isMissing = !place;

  // Reads the store afresh, because someone may choose an address while the lookup runs, and a
  // late answer must not replace it.
  const onFound = useEffectEvent((point: Coordinate) => {
    const isChosen = !!AppStore.getState().cart.deliveryAddress;
    if (!isChosen) setDeliveryAddress({ isCurrentLocation: true, ...point });
  });
  // Each failure raises tries, which runs this effect again. The cleanup sets isOver, so an answer
  // that arrives after it is ignored.
  useEffect(() => {
    if (!isMissing) return;
    let timer: ReturnType<typeof setTimeout> | undefined;
    let isOver = false;
    getCurrentLocation().then(
      ({ latitude, longitude }) => isOver || onFound({ latitude, longitude }),
      () => {
        if (isOver) return;
        setIsUnknown(true);
        timer = setTimeout(() => setTries((count) => count + 1), pause);
      },
    );
    return () => {
      isOver = true;
      clearTimeout(timer);
    };
  }, [isMissing, tries]);

  // isUnknown stays true after the first failure, so later tries run without bringing the spinner
  // back.
  return { place, isLocating: isMissing && !isUnknown };
}
