import { useWindowDimensions } from "react-native";

import { TextProximaSoft } from "@/components/TextProximaSoft";
import type { Routes } from "@/core/navigation";

interface CheckoutParams {
  StoreCheckoutScreen: { serviceId: number | string; store: { store_id: number | string } };
  StoreCheckoutPaymentScreen: {
    title: string;
    utensil?: boolean;
    serviceId: number | string;
    store: { store_id: number | string };
  };
}

declare global {
  namespace ReactNavigation {
    interface RootParamList extends CheckoutParams {}
  }
}

function PaymentTitle({ title }: { title?: string }) {
  const { width } = useWindowDimensions();
  return (
    <TextProximaSoft
      role="heading"
      fontSize={14}
      fontWeight="600"
      numberOfLines={1}
      style={{ maxWidth: width - 100 }}
    >
      {title}
    </TextProximaSoft>
  );
}

export const routes: Routes<CheckoutParams> = {
  StoreCheckoutScreen: { options: { headerShown: false } },
  StoreCheckoutPaymentScreen: {
    options: ({ route }) => ({ headerTitle: () => <PaymentTitle {...route.params} /> }),
  },
};
