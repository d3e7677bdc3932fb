/*
 * Shows one button, which looks up the courier in the menu of services when pressed. If the
 * courier has a base address, the app's browser opens it with the history list as its screen.
 * Otherwise the app's own parcel history opens.
 */
import { useNavigation } from "@react-navigation/native";
import { View } from "react-native";

import { useSubmit } from "@/core/hooks/useSubmit";
import { findService } from "@/core/serviceMenu/findService";
import { slugs } from "@/core/serviceMenu/services";

import { AllHistoryButton } from "./AllHistoryButton";

/** Leads to the parcels: to the courier's own pages, or to the app's where there are none. */
export function ExpressTab() {
  const navigation = useNavigation();
  const { submit, isBusy } = useSubmit();

  const open = () =>
    submit(async () => {
      const courier = await findService(({ slug }) => slug === slugs.express_miniapp);
      // The lookup takes time, and whoever has gone to another screen meanwhile shouldn't be
      // pulled away from it.
      if (!navigation.isFocused()) return;
      const uri = courier?.base_url;
      if (uri) navigation.navigate("AppPortalBrowser", { uri, params: { screen: "history-list" } });
      else navigation.navigate("ExpressHistoryScreen");
    });

  return (
    <View className="py-4">
      <AllHistoryButton isBusy={isBusy} onPress={() => void open()} />
    </View>
  );
}
