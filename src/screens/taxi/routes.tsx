import type { Routes } from "@/core/navigation";

interface TaxiParams {
  TaxiHomeScreen: { experimental?: boolean; serviceId?: number | string } | undefined;
  TaxiEditDropsScreen: undefined;
  TaxiDispatchingScreen: undefined;
  ExploreTrackingTaxiScreen: { hash: string };
  TaxiHistoryScreen: undefined;
  TaxiEndTripScreen: undefined;
  TaxiHistoryDetailScreen: undefined;
  TaxiOnTripScreen: undefined;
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
