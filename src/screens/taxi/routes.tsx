import type { Routes } from "@/core/navigation";
import type { Coordinate } from "@/platform/location";

import type { TaxiTrip } from "./shared/TaxiTrip";

interface TaxiParams {
  TaxiHomeScreen: { experimental?: boolean; serviceId?: number | string } | undefined;
  TaxiEditDropsScreen: undefined;
  TaxiDispatchingScreen: undefined;
  ExploreTrackingTaxiScreen: { hash: string };
  TaxiHistoryScreen: undefined;
  TaxiEndTripScreen: undefined;
  TaxiHistoryDetailScreen: { data: TaxiTrip };
  TaxiOnTripScreen: {
    tripDetail: TaxiTrip;
    /** Null while the menu has no taxi service. */
    serviceId: number | string | null;
    requestParam: { pickup: Coordinate };
  };
  EmergencyScreen: undefined;
}

declare global {
  namespace ReactNavigation {
    interface RootParamList extends TaxiParams {}
  }
}

export const routes: Routes<TaxiParams> = {
  TaxiHomeScreen: { options: { headerShown: false } },
  TaxiEditDropsScreen: { title: "update_routes" },
  TaxiDispatchingScreen: {},
  ExploreTrackingTaxiScreen: { groups: ["guest", "signedIn"], title: "tracking_taxi" },
  TaxiHistoryScreen: { title: "taxi_history" },
  TaxiEndTripScreen: { options: { headerShown: false } },
  TaxiHistoryDetailScreen: {},
  TaxiOnTripScreen: { options: { headerShown: false } },
  EmergencyScreen: { title: "emergency_contact" },
};
