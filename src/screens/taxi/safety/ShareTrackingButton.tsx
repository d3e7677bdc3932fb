/*
 * Offers the ride's tracking link, with its trip number, to the platform's share dialog, and drops
 * a failed share without a word.
 */
import { IconButton } from "@/components/buttons/IconButton";
import { share } from "@/platform/share";

import type { TaxiTrip } from "../shared/TaxiTrip";

/** Hands on a link by which others can follow the ride. */
export function ShareTrackingButton({ trip }: { trip: TaxiTrip }) {
  const { disable_sharing, share_tracking_link: link, trip_id } = trip;
  // Sharing can be turned off for a trip that has a link, so both are checked.
  if (disable_sharing || !link) return null;
  const message = `Here's the tracking link for my trip #${trip_id} on Zorvik. \n${link}`;
  return (
    <IconButton
      set="Ionicons"
      icon="share-social"
      label="share"
      look="overlay"
      size={18}
      className="-m-1"
      onPress={() => void share({ title: "Taxi tracking link", message }).catch(() => {})}
    />
  );
}
