import { HeaderText } from "@/components/text/HeaderText";
import type { Routes } from "@/core/navigation";
import type { DeliveryMethod } from "@/core/store/CartActions";
import type { CloudGroup, DeliveryLocation, StoreRecord } from "@/core/store/records";
import type { Id } from "@/core/utils/sameId";
import type { DeliveryOption } from "@/screens/store/shared/estimation";

/** What led to the store, for analytics. */
interface Origin {
  analyticBanner?: { id?: Id; position?: string | number | null };
  analyticSpotlight?: { id: Id };
  /** The past order that is ordered again. */
  originOrderId?: Id;
}

interface CheckoutParams {
  StoreCheckoutScreen:
    | (Origin & {
        serviceId?: Id;
        /** Without it, the cart's first. */
        store?: StoreRecord;
        cloud?: CloudGroup;
        deliveryMethod?: DeliveryMethod;
        /** The note to the driver to start with. */
        delivery_instruction?: string;
      })
    | undefined;
  StoreCheckoutPaymentScreen: Origin & {
    title: string;
    store: StoreRecord;
    cloud?: CloudGroup;
    serviceId?: Id;
    deliveryOption?: DeliveryOption;
    utensil?: boolean;
    deliveryInstruction?: string;
    /** Nothing where the server adds the free items, or has none; an empty list declines them. */
    taken_free_items?: Id[];
    /** The order is for a later time. */
    isSchedule?: boolean;
    deliveryAddress?: DeliveryLocation;
  };
}

declare global {
  namespace ReactNavigation {
    interface RootParamList extends CheckoutParams {}
  }
}

export const routes: Routes<CheckoutParams> = {
  StoreCheckoutScreen: {
    screen: () => import("./StoreCheckoutScreen"),
    options: { headerShown: false },
  },
  StoreCheckoutPaymentScreen: {
    screen: () => import("./StoreCheckoutPaymentScreen"),
    options: ({ route }) => ({
      headerTitle: () => (
        <HeaderText fontSize={14} buttons={0}>
          {route.params?.title}
        </HeaderText>
      ),
    }),
  },
};
