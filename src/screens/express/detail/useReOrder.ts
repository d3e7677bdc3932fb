/*
 * Offers two ways from a trip to the booking screen. Both end in open, which stores the draft
 * before navigating, so it is already there when the screen appears. reOrder first fetches what is
 * offered now, and its progress is returned as submit state; dispatchNow opens at once.
 */
import { useNavigation } from "@react-navigation/native";
import { useQueryClient } from "@tanstack/react-query";

import { useOwnScreen } from "@/core/hooks/useOwnScreen";
import { useSubmit } from "@/core/hooks/useSubmit";
import { dispatch } from "@/core/store";
import type { Reorder } from "@/core/store/express";
import { reOrder } from "@/core/store/ExpressActions";
import { minute } from "@/core/utils/durations";

import { packageTypesQuery, vehiclesQuery } from "../parts/expressQueries";
import type { ExpressTrip } from "../shared/ExpressTrip";
import { toDraft } from "./toDraft";

/**
 * Offers younger than this come from the query cache without a new request.
 */
const staleTime = minute;

/** Takes a trip to the booking screen: as a new one, or to send off one that waited for addresses. */
export function useReOrder(trip: ExpressTrip) {
  const navigation = useNavigation();
  const screen = useOwnScreen();
  const cache = useQueryClient();
  const { submit, ...state } = useSubmit();

  const open = (draft: Reorder) => {
    dispatch(reOrder(draft));
    navigation.navigate("DeliveryHomeScreen", {});
  };

  return {
    ...state,
    reOrder: () =>
      void submit(async () => {
        // If either fetch fails, the submission rejects before any draft is stored.
        const [vehicles, packageTypes] = await Promise.all([
          cache.fetchQuery({ ...vehiclesQuery, staleTime }),
          cache.fetchQuery({ ...packageTypesQuery, staleTime }),
        ]);
        // A call may have come in between.
        if (await screen.untilOnTop())
          open(toDraft(trip, { vehicles: vehicles.data, packageTypes }));
      }),
    // Without offers the trip keeps its own values; requestId ties the draft to the existing
    // request.
    dispatchNow: () =>
      open({ ...toDraft(trip), from: "PENDING_LOCATION", requestId: trip.request_id }),
  };
}
