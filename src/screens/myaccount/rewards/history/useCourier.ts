/*
 * Looks up the courier's mini app among the services and opens it in the app's browser, either to
 * book the collection of a redeemed item or to follow a trip that exists already. Both need the
 * service's address. Until the lookup has found one, `isOffered` is false and both functions
 * return without navigating, so a caller can use it to decide whether to show its buttons.
 */
import { useNavigation } from "@react-navigation/native";
import { queryOptions, useQuery } from "@tanstack/react-query";

import type { RedeemHistoryEntry, RedemptionExpressTrip } from "@/core/api/rewards";
import { findService } from "@/core/serviceMenu/findService";
import { slugs } from "@/core/serviceMenu/services";

const courierQuery = queryOptions({
  queryKey: ["courier-service"],
  // React Query treats undefined as a failed query, so a service that isn't found is stored as
  // null.
  queryFn: async () => (await findService(({ slug }) => slug === slugs.express_miniapp)) ?? null,
  refetchOnWindowFocus: false,
});

/** The courier's mini app, which fetches a redeemed item at the company. */
export function useCourier(
  redemption: RedeemHistoryEntry,
  trip: RedemptionExpressTrip | null | undefined,
) {
  const navigation = useNavigation();
  const { data: service } = useQuery(courierQuery);
  const uri = service?.base_url;

  return {
    isOffered: !!uri,

    // Describes the pickup to the mini app: the reward's code, the place, the phone and the
    // company, whose name serves as both address and contact. Absent fields get a fallback, so the
    // parameters hold no null or undefined.
    bookExpress() {
      const { pickup_latitude, pickup_longitude, contact_phone, company_name } = redemption;
      if (!uri) return;
      const params = {
        pickup_ref_code: redemption.redeem?.reward?.code ?? "",
        pickup_lat: pickup_latitude ?? "",
        pickup_lng: pickup_longitude ?? "",
        pickup_phone: contact_phone ?? "",
        pickup_address_name: company_name ?? "",
        pickup_name: company_name ?? "",
      };
      navigation.navigate("AppPortalBrowser", { uri, params });
    },

    // Passes on nothing but the three identifiers of the trip, and does nothing while there is no
    // trip.
    openExpress() {
      if (!uri || !trip) return;
      const { request_id, ride_no, trip_id } = trip;
      navigation.navigate("AppPortalBrowser", { uri, params: { request_id, ride_no, trip_id } });
    },
  };
}
