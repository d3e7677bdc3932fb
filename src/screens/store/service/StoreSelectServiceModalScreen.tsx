/*
 * Shows the store from the route's params as a card, with a row for each of its services below. A
 * press on a row opens the item listing with the whole store and that service's id. The card is
 * given no `onPress`, so only its heart reacts. A store without services leaves the card alone.
 */
import { ScrollView, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";

import { CloseButton } from "@/components/buttons/CloseButton";
import type { ScreenProps } from "@/core/navigation";

import { StoreListItemWithCover } from "../shared/card/StoreListItemWithCover";
import { useFavorites } from "../shared/favorites/useFavorites";
import { ServiceRow } from "../shared/open/ServiceRow";

/** The choice among a store's services as a screen of its own. */
export default function StoreSelectServiceModalScreen({
  route,
  navigation,
}: ScreenProps<"StoreSelectServiceModalScreen">) {
  const { item: store } = route.params;
  // The close button is the topmost element, so the screen itself keeps it below the status bar.
  const { top } = useSafeAreaInsets();
  const favorites = useFavorites();
  return (
    <View className="flex-1 bg-background" style={{ paddingTop: top }}>
      <CloseButton look="round" className="m-1 self-end" onPress={navigation.goBack} />
      <ScrollView contentContainerClassName="gap-2.5 pb-8">
        <StoreListItemWithCover data={store} favorites={favorites} />
        {store.services?.map((service) => (
          <ServiceRow
            key={service.id}
            service={service}
            onPress={() =>
              navigation.navigate("StoreItemListingScreen", { store, serviceId: service.id })
            }
          />
        ))}
      </ScrollView>
    </View>
  );
}
