import { HeaderText } from "@/components/text/HeaderText";
import type { Routes } from "@/core/navigation";
import type { ExpressExtraService, ExpressStop, ExpressVehicle } from "@/core/store/express";
import type { Id } from "@/core/utils/sameId";
import { backToOrders } from "@/screens/orders/shared/backToOrders";
import type { Coupon } from "@/screens/store/shared/estimation";

import type { LaterStop } from "./parts/DestinationLaterApi";
import type { ExpressTrip } from "./shared/ExpressTrip";

/** After a booking only its id is known: the screen asks for the rest. */
type OpenedTrip = Pick<ExpressTrip, "request_id"> & Partial<ExpressTrip>;

interface ExpressParams {
  DeliveryHomeScreen:
    | {
        pick_up?: ExpressStop;
        /** What the driver is sent to collect. */
        reward?: { name?: string | null; code?: string | null };
      }
    | undefined;
  DeliverySetInfoScreen: {
    type: ExpressStop["type"];
    /** The stop as it is now. */
    data?: ExpressStop;
    /** Its place in the draft; -1 or nothing for a new drop-off. */
    index?: number;
    /** Offers the extra services. */
    vehicle?: ExpressVehicle;
    extraServices?: ExpressExtraService[];
    /** The address may be left to be given later. */
    destination_later?: boolean;
    title?: string;
  };
  DeliverySetLocationScreen: {
    type: ExpressStop["type"];
    /** What is known of the stop. */
    data?: LaterStop;
    cab_request_id?: Id;
  };
  DeliveryConfirmScreen: { payload?: { deliveryDate?: string | number | Date } } | undefined;
  DeliveryApplyCouponScreen: {
    onSuccess?(coupon: Coupon & { isManual?: boolean }): void;
    type: "ride" | "express";
    vehicleId?: Id;
    group_id?: Id;
    /** On offer before anything is typed. */
    coupons?: Coupon[];
    title?: string;
  };
  SelectPaymentScreen:
    | { onPaymentBack?(payment: { name: string; code: string }): void }
    | undefined;
  ExpressHistoryScreen: { type?: "ONLY_FINISH" } | undefined;
  ExpressOrderTrackingScreen: {
    historyItem?: OpenedTrip;
    /** Of a shared link. */
    trackingId?: Id;
    /** Back then goes to the orders tab. */
    backToListing?: boolean;
    title?: string;
  };
  RidersDetailScreen: { title?: string; data: OpenedTrip };
}

declare global {
  namespace ReactNavigation {
    interface RootParamList extends ExpressParams {}
  }
}

const stopTitle = (params?: { type?: string }) => (
  <HeaderText
    code={params?.type === "pickup" ? "colection_details" : "deliver_to"}
    textTransform="capitalize"
  />
);

export const routes: Routes<ExpressParams> = {
  DeliveryHomeScreen: {
    screen: () => import("./booking/DeliveryHomeScreen"),
    options: {
      headerTitle: () => <HeaderText code="express_delivery" textTransform="uppercase" />,
    },
  },
  DeliverySetInfoScreen: {
    screen: () => import("./stop/DeliverySetInfoScreen"),
    options: ({ route }) => ({ headerTitle: () => stopTitle(route.params) }),
  },
  DeliverySetLocationScreen: {
    screen: () => import("./later/DeliverySetLocationScreen"),
    isWide: true,
    groups: ["guest", "signedIn"],
    options: ({ route }) => ({ headerTitle: () => stopTitle(route.params) }),
  },
  DeliveryConfirmScreen: {
    screen: () => import("./samples/DeliveryConfirmScreen"),
    options: { headerShown: false },
  },
  DeliveryApplyCouponScreen: {
    screen: () => import("./coupon/ApplyCouponScreen"),
    title: "promo_code",
  },
  SelectPaymentScreen: { screen: () => import("./samples/SelectPaymentScreen") },
  ExpressHistoryScreen: {
    screen: () => import("./history/ExpressHistoryScreen"),
    title: "Express",
  },
  ExpressOrderTrackingScreen: {
    screen: () => import("./tracking/ExpressOrderTrackingScreen"),
    options: ({ route: { params } }) => backToOrders("express", params?.backToListing),
  },
  RidersDetailScreen: { screen: () => import("./detail/RidersDetailScreen"), title: "Express" },
};
