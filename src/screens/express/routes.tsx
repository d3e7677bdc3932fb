import { withoutBack } from "@/components/HeaderBack";
import { HeaderText } from "@/components/HeaderText";
import type { Routes } from "@/core/navigation";
import type { Id } from "@/core/utils/sameId";
import type { Coupon } from "@/screens/checkout/shared/estimation";

import type { ExpressTrip } from "./shared/ExpressTrip";

interface ExpressParams {
  DeliveryHomeScreen: undefined;
  DeliverySetInfoScreen: { type?: string };
  DeliverySetLocationScreen: { type?: string };
  DeliveryConfirmScreen: undefined;
  DeliveryApplyCouponScreen: {
    onSuccess?(coupon: Coupon & { isManual?: boolean }): void;
    type: "ride" | "express";
    vehicleId?: Id;
    group_id?: Id;
    /** On offer before anything is typed. */
    coupons?: Coupon[];
    title?: string;
  };
  SelectPaymentScreen: undefined;
  ExpressHistoryScreen: undefined;
  ExpressOrderTrackingScreen: { trackingId: number | string };
  RidersDetailScreen: { title: string; data: ExpressTrip };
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
  DeliveryHomeScreen: {},
  DeliverySetInfoScreen: {
    options: ({ route }) => ({ headerTitle: () => stopTitle(route.params) }),
  },
  DeliverySetLocationScreen: {
    groups: ["guest", "signedIn"],
    options: ({ route }) => ({ headerTitle: () => stopTitle(route.params) }),
  },
  DeliveryConfirmScreen: { options: { headerShown: false } },
  DeliveryApplyCouponScreen: {
    screen: () => import("./ApplyCouponScreen"),
    title: "promo_code",
  },
  SelectPaymentScreen: {},
  ExpressHistoryScreen: { title: "Express" },
  ExpressOrderTrackingScreen: { options: withoutBack },
  RidersDetailScreen: { title: "Express" },
};
