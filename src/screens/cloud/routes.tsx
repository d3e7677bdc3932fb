/*
 * Declares the screens of the Cloud service: which parameters each takes, and how each is loaded
 * and presented. `CloudParams` is the one source for both uses: it is merged into the app's global
 * navigation types and it types the table of routes. A new screen therefore needs an entry in the
 * interface as well as in the table. Screens are imported on demand, so listing them here doesn't
 * load their code.
 */
import { CircularClose } from "@/components/buttons/HeaderBack";
import type { Routes } from "@/core/navigation";
import type { ServiceMenuItem } from "@/core/serviceMenu/ServiceMenuItem";
import type { CloudGroup } from "@/core/store/records";
import type { DeliveryOption } from "@/screens/store/shared/estimation";

import type { FreeItemsByStore } from "./checkout/useCartEstimationByCloud";
import type { CloudStore } from "./parts/cloudStores";

/**
 * Screens marked undefined take no parameters; what they show has to come from elsewhere, such as
 * the store or a query.
 */
interface CloudParams {
  CloudHomeScreen: { data: ServiceMenuItem };
  CloudGroupDetailScreen: { cloud_id: number | string };
  /**
   * The store comes along as a whole record, not as an id, because the screen reads its cover and
   * service from it without asking for it.
   */
  CloudStoreHomeScreen: { store: CloudStore; cloud?: CloudGroup };
  CloudCheckoutScreen: undefined;
  CloudCheckoutPaymentScreen: {
    title: string;
    deliveryOption?: DeliveryOption;
    utensil?: boolean;
    deliveryInstruction?: string;
    /** What the person took of each store. An empty list declines what it offers. */
    freeItems?: FreeItemsByStore;
    /** What the stores offered. */
    tempStoreFreeItems?: FreeItemsByStore;
  };
  CloudSearchScreen: undefined;
  CloudManageCartScreen: undefined;
}

/**
 * Merging into this global interface lets `navigate` check names and parameters of these screens
 * throughout the app, even where `useNavigation` is called without a type.
 */
declare global {
  namespace ReactNavigation {
    interface RootParamList extends CloudParams {}
  }
}

export const routes: Routes<CloudParams> = {
  CloudHomeScreen: {
    // The import stays inside a function so that the module is loaded only when the function is
    // called.
    screen: () => import("./home/CloudHomeScreen"),
    mayRepeat: true,
    isWide: true,
    options: { headerShown: false },
  },
  CloudGroupDetailScreen: {
    screen: () => import("./group/CloudGroupDetailScreen"),
    mayRepeat: true,
    options: { headerShown: false, gestureEnabled: false },
  },
  CloudStoreHomeScreen: {
    screen: () => import("./store/CloudStoreHomeScreen"),
    mayRepeat: true,
    options: { headerTransparent: true },
  },
  CloudCheckoutScreen: {
    screen: () => import("./checkout/CloudCheckoutScreen"),
    options: { headerShown: false },
  },
  CloudCheckoutPaymentScreen: {
    screen: () => import("./checkout/CloudCheckoutPaymentScreen"),
    // The title is read from the parameters, and the optional access leaves it undefined when
    // there are none.
    options: ({ route }) => ({ title: route.params?.title }),
  },
  CloudSearchScreen: {
    screen: () => import("./search/CloudSearchScreen"),
    mayRepeat: true,
    options: { headerShown: false },
  },
  CloudManageCartScreen: {
    screen: () => import("./cart/CloudManageCartScreen"),
    options: { animation: "fade_from_bottom", headerLeft: () => <CircularClose /> },
  },
};
