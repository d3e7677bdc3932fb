import { CircularBack, CircularClose } from "@/components/HeaderBack";
import type { Routes } from "@/core/navigation";
import type { ServiceMenuItem } from "@/screens/home/shared/ServiceMenuItem";

interface CloudParams {
  CloudHomeScreen: { data: ServiceMenuItem };
  CloudGroupDetailScreen: { cloud_id: number | string };
  CloudStoreHomeScreen: undefined;
  CloudCheckoutScreen: undefined;
  CloudCheckoutPaymentScreen: { title: string };
  CloudSearchScreen: undefined;
  CloudManageCartScreen: undefined;
}

declare global {
  namespace ReactNavigation {
    interface RootParamList extends CloudParams {}
  }
}

export const routes: Routes<CloudParams> = {
  CloudHomeScreen: {
    screen: () => import("./home/CloudHomeScreen"),
    options: { headerShown: false },
  },
  CloudGroupDetailScreen: {
    screen: () => import("./group/CloudGroupDetailScreen"),
    options: {
      headerTransparent: true,
      gestureEnabled: false,
      headerLeft: () => <CircularBack />,
    },
  },
  CloudStoreHomeScreen: { options: { headerTransparent: true } },
  CloudCheckoutScreen: { options: { headerShown: false } },
  CloudCheckoutPaymentScreen: { options: ({ route }) => ({ title: route.params?.title }) },
  CloudSearchScreen: {
    screen: () => import("./search/CloudSearchScreen"),
    options: { headerShown: false },
  },
  CloudManageCartScreen: {
    options: { animation: "fade_from_bottom", headerLeft: () => <CircularClose /> },
  },
};
