import type { Routes } from "@/core/navigation";
import type { DeliveryLocation } from "@/core/store/records";
import type { TaxiVehicle, TaxiVehicleGroup } from "@/core/store/taxi";
import type { Id } from "@/core/utils/sameId";
import type { Coordinate } from "@/platform/location";
import type { LocationType } from "@/screens/address/shared/taxiStops/TaxiStopApi";

import type { RebookParams } from "./booking/useRebook";
import type { RequestParam, RideRequest } from "./shared/dispatch";
import type { TaxiTrip } from "./shared/TaxiTrip";

/** What is booked, on its way to the live trip. */
export interface BookedRide {
  vehicleGroup?: TaxiVehicleGroup;
  vehicle?: TaxiVehicle;
  requestParam?: RequestParam;
  serviceId?: Id;
  /** Until the server knows the request, there is no way back. */
  disableCancelButton?: boolean;
  /** Several drivers are asked at once. */
  challenging?: boolean;
  /** What the server has made of it before the app's restart. */
  request?: RideRequest;
}

interface TaxiParams {
  TaxiHomeScreen:
    | { experimental?: boolean; serviceId?: Id; rebookParams?: RebookParams }
    | undefined;
  TaxiEditDropsScreen: {
    /** Without a location, the drop-off was removed. */
    onSelect(location: DeliveryLocation | undefined, kind: LocationType): void;
  };
  TaxiDispatchingScreen: BookedRide;
  ExploreTrackingTaxiScreen: { hash: string };
  /** Values of `TaxiStatus`; all when absent. */
  TaxiHistoryScreen: { filterStatuses?: string[] } | undefined;
  TaxiEndTripScreen: { requestId: Id };
  TaxiHistoryDetailScreen: {
    data: Pick<TaxiTrip, "trip_id" | "start_date">;
    /** Asks at once how the ride was. */
    showRatingModal?: boolean;
  };
  TaxiOnTripScreen:
    | BookedRide
    | {
        tripDetail: TaxiTrip;
        /** Null while the menu has no taxi service. */
        serviceId: Id | null;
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
  TaxiHomeScreen: {
    screen: () => import("./booking/TaxiHomeScreen"),
    isWide: true,
    options: { headerShown: false },
  },
  TaxiEditDropsScreen: {
    screen: () => import("./places/TaxiEditDropsScreen"),
    isWide: true,
    title: "update_routes",
  },
  TaxiDispatchingScreen: {
    screen: () => import("./dispatch/TaxiDispatchingScreen"),
    isWide: true,
    options: { headerShown: false, gestureEnabled: false },
  },
  ExploreTrackingTaxiScreen: {
    screen: () => import("./safety/ExploreTrackingTaxiScreen"),
    isWide: true,
    groups: ["guest", "signedIn"],
    title: "tracking_taxi",
  },
  TaxiHistoryScreen: {
    screen: () => import("./history/TaxiHistoryScreen"),
    title: "taxi_history",
  },
  TaxiEndTripScreen: {
    screen: () => import("./history/TaxiEndTripScreen"),
    options: { headerShown: false },
  },
  TaxiHistoryDetailScreen: {
    screen: () => import("./history/TaxiHistoryDetailScreen"),
    title: "trip_detail",
  },
  TaxiOnTripScreen: {
    screen: () => import("./trip/TaxiOnTripScreen"),
    isWide: true,
    options: { headerShown: false, gestureEnabled: false },
  },
  EmergencyScreen: {
    screen: () => import("./safety/EmergencyScreen"),
    title: "emergency_contact",
  },
};
