/*
 * Fits an express trip into the shared TripCard, with its date on top, its places in the middle,
 * and its status and total at the foot. The handlers come from the parent and pass straight
 * through.
 */
import type { ComponentProps } from "react";
import { View } from "react-native";

import { TextI18n } from "@/components/text/TextI18n";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { formatPrice } from "@/core/utils/format";
import { TripCard } from "@/screens/orders/shared/TripCard";

import { StatusBadge } from "../parts/StatusBadge";
import type { ExpressTrip } from "../shared/ExpressTrip";

/**
 * Picked from TripCard's own props, so the types of these handlers can't drift apart from it.
 */
interface Props extends Pick<
  ComponentProps<typeof TripCard>,
  "onPress" | "onRate" | "onCallSupport" | "onMessageSupport"
> {
  /**
   * A rating above 0 wins over allow_rating: "4" gives "rated", while null gives "rate" if rating
   * is allowed and undefined if not.
   */
  data: ExpressTrip;
}

/** A delivery among others. */
export const ExpressHistoryListItem = ({ data: trip, ...props }: Props) => (
  <TripCard
    {...props}
    head={
      !!trip.requested_date && (
        <TextProximaSoft fontSize={16} className="font-bold">
          {trip.requested_date}
        </TextProximaSoft>
      )
    }
    fromIcon={<View className="size-2.5 rounded-full bg-brand" />}
    from={trip.address}
    toIcon={<View className="size-2.5 rounded-full bg-destructive" />}
    drops={trip.drop_off_locations}
    missing="waiting_for_location"
    foot={
      <View className="flex-row items-center justify-between gap-3">
        <StatusBadge status={trip.trip_status} />
        <TextProximaSoft className="font-bold">
          <TextI18n code="total" />
          {`: $ ${formatPrice(trip.total) ?? ""}`}
        </TextProximaSoft>
      </View>
    }
    hasSupport={!!trip.contact_support}
    rating={Number(trip.rating) > 0 ? "rated" : trip.allow_rating ? "rate" : undefined}
  />
);
