/*
 * Fits a taxi ride into the general TripCard: status and date at the head, pickup and stops in the
 * middle, the total at the foot. The handlers come from the caller and pass straight through, and
 * the buttons for booking again are added as children on request.
 */
import type { ComponentProps } from "react";
import { View } from "react-native";

import { DropIcon, PickupIcon } from "@/components/map/pins";
import { TextI18n } from "@/components/text/TextI18n";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { entriesOf } from "@/core/api/answers";
import { TripCard } from "@/screens/orders/shared/TripCard";

import { RebookButtons } from "./RebookButtons";
import { TaxiStatusBadge } from "./TaxiStatusBadge";
import type { TaxiTrip } from "./TaxiTrip";

/**
 * Picked from TripCard's own props, so their types follow it. They are spread first in the card,
 * which lets the values set from the ride win.
 */
interface Props extends Pick<
  ComponentProps<typeof TripCard>,
  "isOpening" | "onPress" | "onRate" | "onCallSupport" | "onMessageSupport"
> {
  /**
   * Its missing parts are allowed for: no date leaves a gap at the head, no status becomes an
   * empty one, and without allow_rating no rating is offered.
   */
  ride: TaxiTrip;
  /** Offers to book the ride again. */
  canRebook?: boolean;
}

/** A ride with its way, and what can be done about it. */
export const RideCard = ({ ride, canRebook = false, ...props }: Props) => (
  <TripCard
    {...props}
    head={
      <View className="flex-row items-center justify-between gap-3">
        <TaxiStatusBadge status={ride.trip_status ?? ""} />
        {!!ride.start_date && <TextProximaSoft>{ride.start_date}</TextProximaSoft>}
      </View>
    }
    fromIcon={<PickupIcon />}
    from={ride.address}
    toIcon={<DropIcon />}
    drops={entriesOf(ride.drop_off_locations)}
    foot={
      <TextProximaSoft className="text-right">
        <TextI18n code="total" />
        {": $ "}
        <TextProximaSoft className="font-bold">{ride.total}</TextProximaSoft>
      </TextProximaSoft>
    }
    hasSupport={!!ride.contact_support}
    rating={ride.allow_rating ? "rate" : undefined}
  >
    {canRebook && <RebookButtons ride={ride} className="px-3 pb-3" />}
  </TripCard>
);
