import { HeaderParamTitle } from "@/components/HeaderParamTitle";
import type { Routes } from "@/core/navigation";

interface AddressParams {
  SelectLocationScreen: undefined;
  AddressScreen: { title?: string };
  MyAddressScreen: undefined;
  AddDeliveryAddressScreen: undefined;
  EditDeliveryAddressScreen: undefined;
  ViewDeliveryAddressScreen: { title: string };
  SelectLocationMapScreen: undefined;
}

declare global {
  namespace ReactNavigation {
    interface RootParamList extends AddressParams {}
  }
}

export const routes: Routes<AddressParams> = {
  SelectLocationScreen: { groups: ["guest", "signedIn"], options: { headerShown: false } },
  AddressScreen: {
    groups: ["guest", "signedIn"],
    options: ({ route }) => ({ headerShown: false, title: route.params?.title }),
  },
  MyAddressScreen: { title: "my_address" },
  AddDeliveryAddressScreen: { title: "add_new_address" },
  EditDeliveryAddressScreen: {},
  ViewDeliveryAddressScreen: {
    options: ({ route }) => ({ headerTitle: () => HeaderParamTitle(route.params.title) }),
  },
  SelectLocationMapScreen: { title: "use_map" },
};
