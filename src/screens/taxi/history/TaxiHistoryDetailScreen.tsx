/*
 * Shows one taxi ride from the history with its driver, bill, map, addresses and payment, and
 * offers to rebook or pay it. The navigation params give the ride's id, the header's date and
 * whether the rating sheet may open by itself; what is drawn in the body comes from the query that
 * useRideDetail runs on that id. The same hook's reload goes to useTripPayment, whose result is
 * shared by the payment row and the pay button, so both follow one busy state and one set of
 * methods. The outer component does nothing but key the inner one by trip id.
 */
import { useEffect, useEffectEvent } from "react";
import { ScrollView, View } from "react-native";

import { Button } from "@/components/buttons/Button";
import { BottomBar } from "@/components/layout/BottomBar";
import { QueryView } from "@/components/lists/QueryView";
import { MapTripDetail } from "@/components/map/MapTripDetail";
import { HeaderText } from "@/components/text/HeaderText";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { entriesOf } from "@/core/api/answers";
import { useTranslate } from "@/core/i18n/useTranslate";
import type { ScreenProps } from "@/core/navigation";
import { pointOf } from "@/core/utils/LocationUtils";

import { TripEnds } from "../parts/TripEnds";
import { TripPaymentMethod } from "../parts/TripPaymentMethod";
import { type TripPaymentActions, useTripPayment } from "../parts/useTripPayment";
import { DriverProfile } from "../shared/DriverProfile";
import { RebookButtons, useMayRebook } from "../shared/RebookButtons";
import { TaxiStatusBadge } from "../shared/TaxiStatusBadge";
import type { TaxiTrip } from "../shared/TaxiTrip";
import { FareLines } from "./FareLines";
import { TaxiRatingDriverModal } from "./TaxiRatingDriverModal";
import { useRideDetail } from "./useRideDetail";

type Props = ScreenProps<"TaxiHistoryDetailScreen">;

/** A ride with its bill. Another ride begins anew. */
const TaxiHistoryDetailScreen = (props: Props) => (
  <Ride key={String(props.route.params.data.trip_id)} {...props} />
);

export default TaxiHistoryDetailScreen;

function Ride({ route: { params }, navigation }: Props) {
  const translate = useTranslate();
  const { data: opened, showRatingModal = false } = params;
  // Takes just the id from the params, so a partial ride passed by the caller is enough to open
  // the screen.
  const { query, reload } = useRideDetail(opened.trip_id);
  // Runs before the ride has loaded, when query.data is still undefined, because hooks can't wait
  // inside the QueryView callback.
  const payment = useTripPayment(query.data, reload);

  // Read from the params and not from the query, so the header has its text while the ride is
  // still loading.
  const title = opened.start_date || translate("trip_detail");
  // An effect event sees the latest navigation and title without making them dependencies of the
  // effect below.
  const showTitle = useEffectEvent(() =>
    navigation.setOptions({ headerTitle: () => <HeaderText>{title}</HeaderText> }),
  );
  // Runs after mount and again when the title's text changes, as on a switch of language while the
  // ride has no start date.
  useEffect(() => showTitle(), [title]);

  return (
    <View className="flex-1 bg-background">
      <QueryView query={query}>
        {(trip) => (
          <>
            <ScrollView contentContainerClassName="pb-6">
              <DriverProfile trip={trip} />
              <TaxiRatingDriverModal trip={trip} showRating={showRatingModal} />
              <View className="h-2 bg-muted" />
              <View className="gap-4 p-4">
                <View className="flex-row items-center justify-between gap-3">
                  <TextProximaSoft className="font-bold">
                    {`${translate("your_trip")}${trip.ride_no ? ` #${trip.ride_no}` : ""}`}
                  </TextProximaSoft>
                  {!!trip.trip_status && <TaxiStatusBadge status={trip.trip_status} />}
                </View>
                <FareLines bill={trip} />
                {!!trip.note && (
                  <View className="rounded-lg border border-border p-3">
                    <TextProximaSoft>{trip.note}</TextProximaSoft>
                  </View>
                )}
              </View>
              <Way trip={trip} />
              <View className="p-4">
                <TripEnds trip={trip} />
              </View>
              <View className="h-2 bg-muted" />
              <View className="p-4">
                <TripPaymentMethod
                  trip={trip}
                  payment={payment}
                  serviceId={trip.service_id ?? undefined}
                />
              </View>
            </ScrollView>
            <Foot trip={trip} payment={payment} />
          </>
        )}
      </QueryView>
    </View>
  );
}

/**
 * Leaves out the whole bar when it would be empty: a ride that can neither be rebooked nor paid
 * gets none. With allow_pay set, the pay button stands beside whatever RebookButtons draws.
 */
function Foot({ trip, payment }: { trip: TaxiTrip; payment: TripPaymentActions }) {
  const mayRebook = useMayRebook(trip);
  if (!mayRebook && !trip.allow_pay) return null;
  return (
    <BottomBar>
      <RebookButtons ride={trip} />
      {!!trip.allow_pay && (
        <Button title="pay_now" tone="brand" loading={payment.isBusy} onPress={payment.payNow} />
      )}
    </BottomBar>
  );
}

/**
 * Draws the map from the pickup, the drop-offs in their given order and the points driven. Without
 * a pickup there is no map at all, even if drop-offs are known.
 */
function Way({ trip }: { trip: TaxiTrip }) {
  const pickup = pointOf(trip);
  // An entry without a point becomes an empty list, which flatMap removes: three drop-offs of
  // which the second has no position give two points.
  const drops = entriesOf(trip.drop_off_locations).flatMap((drop) => pointOf(drop) ?? []);
  const driven = entriesOf(trip.waypoints_route).flatMap((point) => pointOf(point) ?? []);
  if (!pickup) return null;
  return (
    <MapTripDetail
      // The map loads its route on mount only: a new key remounts it.
      key={JSON.stringify([pickup, drops])}
      coordinate={[pickup, ...drops]}
      drops={drops}
      waypoints_route={driven.length ? driven : undefined}
    />
  );
}
