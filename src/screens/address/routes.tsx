/*
 * Registers the address screens with the navigation and fixes which params each one takes.
 * `AddressParams` serves both ends: it types the `routes` table, and it is merged into React
 * Navigation's global param list, so `navigate` calls elsewhere are checked against it. A new
 * screen therefore needs an entry in both the interface and the table. The screens are loaded
 * through dynamic imports.
 */
import { HeaderParamTitle } from "@/components/text/HeaderParamTitle";
import type { Routes } from "@/core/navigation";
import type { DeliveryAddress } from "@/core/store/records";

import type { AddressEditorParams, LocationPickerParams, MapPickerParams } from "./shared/params";

interface AddressParams {
  SelectLocationScreen: LocationPickerParams;
  /**
   * It may be opened without params, which is why its title is read with `?.` in the table.
   */
  AddressScreen: AddressEditorParams | undefined;
  MyAddressScreen: undefined;
  AddDeliveryAddressScreen: undefined;
  EditDeliveryAddressScreen: { address: DeliveryAddress };
  ViewDeliveryAddressScreen: { address: DeliveryAddress; title: string };
  SelectLocationMapScreen: MapPickerParams | undefined;
}

/**
 * The empty interface merges with the library's own and adds the address screens to it. The file
 * has imports and so is a module, from which the global namespace can only be reached this way.
 */
declare global {
  namespace ReactNavigation {
    interface RootParamList extends AddressParams {}
  }
}

export const routes: Routes<AddressParams> = {
  SelectLocationScreen: {
    screen: () => import("./SelectLocationScreen"),
    mayRepeat: true,
    isWide: true,
    groups: ["guest", "signedIn"],
    options: { headerShown: false },
  },
  AddressScreen: {
    screen: () => import("./editor/AddressScreen"),
    mayRepeat: true,
    groups: ["guest", "signedIn"],
    options: ({ route }) => ({ headerShown: false, title: route.params?.title }),
  },
  MyAddressScreen: { screen: () => import("./book/MyAccountAddress"), title: "my_address" },
  AddDeliveryAddressScreen: {
    screen: () => import("./book/AddDeliveryAddressScreen"),
    title: "add_new_address",
  },
  EditDeliveryAddressScreen: { screen: () => import("./book/EditDeliveryAddressScreen") },
  ViewDeliveryAddressScreen: {
    screen: () => import("./book/ViewDeliveryAddressScreen"),
    mayRepeat: true,
    // The header text comes with the params, so each opened address can bring its own title.
    options: ({ route }) => ({ headerTitle: () => HeaderParamTitle(route.params?.title) }),
  },
  SelectLocationMapScreen: {
    screen: () => import("./editor/SelectLocationMapScreen"),
    mayRepeat: true,
    isWide: true,
    title: "use_map",
  },
};
