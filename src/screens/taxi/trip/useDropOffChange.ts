/*
 * Changes a running ride's drop-off in three steps: a place is picked, the server prices it, and
 * the passenger confirms that price. `change` carries the state between the steps, and `race`
 * makes sure that only the latest question may write its answer. The dialog is opened before the
 * price is known and shows the asking state meanwhile.
 */
import { useState } from "react";

import { useSubmit } from "@/core/hooks/useSubmit";
import { useMainStackNavigation } from "@/core/navigation";
import { createRace } from "@/core/utils/createRace";
import { getCurrentLocation, pointOf } from "@/core/utils/LocationUtils";
import type { Id } from "@/core/utils/sameId";
import type { Coordinate } from "@/platform/location";

import { showTripFailure } from "../parts/showTripFailure";
import { useConfirmChangeDropOff, useRequestEstimate } from "../parts/tripChanges";
import type { ChangedRoute } from "../shared/TaxiApi";

type Amount = number | string | undefined;
type Drop = Coordinate & { address?: string | null };

interface Change {
  drop: Drop;
  isAsking: boolean;
  /** What the server has priced, which is what is confirmed. */
  priced?: { params: ChangedRoute; previous_total: Amount; total: Amount };
}

/** Moves the end of a running ride, at a price that is known before. */
export function useDropOffChange(requestId: Id | undefined, reload: () => unknown) {
  const { mainStackNavigation: navigation } = useMainStackNavigation();
  const { mutateAsync: estimate } = useRequestEstimate();
  const { mutateAsync: confirmChange } = useConfirmChangeDropOff();
  const confirming = useSubmit();
  // Passed as an initializer, so one race lasts as long as the hook. A new one per render would no
  // longer know of earlier questions.
  const [race] = useState(createRace);
  const [change, setChange] = useState<Change>();
  const [isOpen, setIsOpen] = useState(false);

  async function price(drop: Drop) {
    if (!requestId) return;
    const isLatest = race.enter();
    // Replaces the whole change, so an older price is gone at once and can't be confirmed for the
    // new place.
    setChange({ drop, isAsking: true });
    try {
      const { latitude, longitude } = await getCurrentLocation();
      const params = { pickup: { latitude, longitude }, drops: [drop] };
      const { previous_total, total } = await estimate({ requestId, params });
      // A missing total counts as a failure, but a total of 0 is a valid price.
      if (total == null) throw new Error();
      if (isLatest())
        setChange({ drop, isAsking: false, priced: { params, previous_total, total } });
    } catch (failure) {
      // If place B was picked while A was still being priced, a failure for A is dropped without a
      // word.
      if (!isLatest()) return;
      // The drop is kept so that `onRetry` can price it again.
      setChange({ drop, isAsking: false });
      showTripFailure(failure);
    }
  }

  async function confirm() {
    if (!requestId || !change?.priced) return;
    try {
      // Sends the params that were priced, including the position taken then, not a newly read
      // one.
      await confirmChange({ requestId, params: change.priced.params });
      // Reached only on success. After a failure the dialog stays open with its price, so the
      // passenger can confirm again.
      setIsOpen(false);
      void reload();
    } catch (failure) {
      showTripFailure(failure);
    }
  }

  return {
    pick: () =>
      navigation.navigate("SelectLocationScreen", {
        onSelect(location) {
          const point = pointOf(location);
          // A place without a usable point opens nothing and leaves an earlier change as it was.
          if (!point) return;
          setIsOpen(true);
          void price({ ...point, address: location.address });
        },
      }),
    dialog: {
      visible: isOpen,
      priceChanged: change?.priced,
      isAsking: Boolean(change?.isAsking),
      loading: confirming.isBusy,
      onConfirmChanged: () => void confirming.submit(confirm),
      onRetry: () => change && void price(change.drop),
      onRequestClose() {
        // Nobody waits for its price any more.
        race.enter();
        setIsOpen(false);
      },
    },
  };
}
