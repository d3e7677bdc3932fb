/*
 * Shows a Cloud's stores as a row of cards above their menus, with a drawer to jump between stores
 * and a cart footer for the one in view. The Cloud itself is loaded first, and only then are its
 * stores asked for, by group and delivery point. A single piece of state holds the chosen store,
 * and cards, menus and drawer all read and set it, which keeps them in step. It remembers both id
 * and position, so that the choice survives a reload of the list in another order.
 */
import { useEffect, useEffectEvent, useState } from "react";
import { type LayoutRectangle, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";

import { CircularBack } from "@/components/buttons/HeaderBack";
import { ContentColumn } from "@/components/layout/ContentColumn";
import { Spinner } from "@/components/layout/tinted";
import { useContentWidth } from "@/components/layout/useContentWidth";
import { EmptyState } from "@/components/lists/EmptyState";
import { LoadError } from "@/components/lists/LoadError";
import { QueryView } from "@/components/lists/QueryView";
import { Pages } from "@/components/pictures/Pages";
import { useDelay } from "@/core/hooks/useDelay";
import { useOnFocus } from "@/core/hooks/useOnFocus";
import type { ScreenProps } from "@/core/navigation";
import { AppStore, dispatch } from "@/core/store";
import { setCloudServiceId } from "@/core/store/CartActions";
import type { CloudGroup } from "@/core/store/records";
import { useDeliveryAddress } from "@/core/user/useDeliveryAddress";
import { pointOf } from "@/core/utils/LocationUtils";
import { type Id, sameId } from "@/core/utils/sameId";
import { CartCheckoutFooter } from "@/screens/store/shared/cart/CartCheckoutFooter";

import { useCloudGroupDetailApi, useGetCloudGroupById } from "../parts/cloudQueries";
import { serviceOf } from "../parts/cloudStores";
import { CloudItemListingByStore } from "./CloudItemListingByStore";
import { CloudStoreListModal } from "./CloudStoreListModal";
import { StackedLogos } from "./StackedLogos";
import { StoreSwiper } from "./StoreSwiper";

/** The menus of a Cloud's stores, side by side. */
export default function CloudGroupDetailScreen({ route }: ScreenProps<"CloudGroupDetailScreen">) {
  const { cloud_id } = route.params;
  const { top } = useSafeAreaInsets();
  // What is added without its Cloud would take the other stores' things from the cart.
  const query = useGetCloudGroupById(cloud_id);
  useOwnService();
  return (
    <ContentColumn>
      <QueryView query={query} skeleton={<Spinner className="flex-1" />}>
        {(cloud) => <Stores key={cloud_id} cloudId={cloud_id} cloud={cloud} />}
      </QueryView>
      {/* A header would lie over the cards, and take their taps. */}
      <View className="absolute left-0" style={{ top: top + 10 }}>
        <CircularBack />
      </View>
    </ContentColumn>
  );
}

/** A past order that is ordered again clears the cart, and with it the service that Clouds belong to. */
function useOwnService() {
  // Read once, when the screen is mounted, so it outlives a later clearing of the cart.
  const [cloudServiceId] = useState(() => AppStore.getState().cart.cloudServiceId);
  useOnFocus(() => {
    // Restores the service only where none is set; one that was chosen in the meantime isn't
    // overwritten.
    if (cloudServiceId && !AppStore.getState().cart.cloudServiceId)
      dispatch(setCloudServiceId({ cloudServiceId }));
  });
}

function Stores({ cloudId, cloud }: { cloudId: Id; cloud: CloudGroup }) {
  const { top } = useSafeAreaInsets();
  const width = useContentWidth();
  const delay = useDelay();
  const location = pointOf(useDeliveryAddress().deliveryAddress);
  const list = useCloudGroupDetailApi({ groupId: cloudId, ...location });
  const stores = list.entries;

  /** The cards and the menus both follow it, whichever was turned. */
  const [shown, setShown] = useState<{ id?: Id | null; place: number }>();
  // The id finds the store again after a reload, and the place serves as a fallback while that
  // store isn't in the list.
  const setIndex = (place: number) => setShown({ id: stores[place]?.store_id, place });
  // Chooses the first store during render, as soon as there is one. The check on shown keeps this
  // from repeating, which would otherwise render without end.
  if (!shown && stores.length) setIndex(0);
  const [space, setSpace] = useState<LayoutRectangle>();
  const [isListOpen, setIsListOpen] = useState(false);
  // For another place the list begins anew: in another order, and perhaps without the store at first.
  const found = stores.findIndex(({ store_id }) => sameId(store_id, shown?.id));
  // Say store 7 was chosen at place 4. If the new list has it at place 1, index is 1; if it is
  // absent, index stays 4.
  const index = found < 0 ? (shown?.place ?? 0) : found;
  // With index 4 and only three stores loaded, this gives 2, the last one. For an empty list it
  // gives -1, so store is undefined and the fallback below is shown.
  const current = Math.min(index, stores.length - 1);
  const store = stores[current];

  const loadMore = useEffectEvent(list.loadMore);
  useEffect(() => {
    // Asks for more from the last store but one onwards. It compares index and not current: with
    // index 4 and three stores loaded, 4 >= 1 holds, so loading goes on towards the store that
    // isn't there yet.
    if (index >= stores.length - 2) loadMore();
  }, [index, stores.length]);

  // The drawer is told to close first and the pages turn 100 ms later. The position is looked up
  // in the stores as they were at the press, so a list that changes during the wait doesn't alter
  // which store is meant.
  async function choose(next: number) {
    setIsListOpen(false);
    await delay(100);
    setIndex(next);
  }

  // Loading takes precedence over an error, so a retry shows the spinner, and the empty text
  // appears only when neither applies.
  if (!store)
    return (
      <View className="flex-1 justify-center">
        {list.isLoading ? (
          <Spinner />
        ) : list.error ? (
          <LoadError error={list.error} onRetry={() => void list.refresh()} />
        ) : (
          <EmptyState text="not_available" />
        )}
      </View>
    );

  // The menu pages need a height in pixels, so they wait until onLayout has measured their space.
  // Cards, logos and footer don't depend on it and are there from the first render.
  return (
    <View className="flex-1">
      <View className="py-2.5" style={{ marginTop: top }}>
        <StoreSwiper cloud={cloud} stores={stores} index={current} onTurn={setIndex} />
      </View>
      <View className="flex-1" onLayout={({ nativeEvent }) => setSpace(nativeEvent.layout)}>
        {space && (
          <Pages
            data={stores}
            index={current}
            keyExtractor={({ store_id }) => String(store_id)}
            renderItem={({ item }) => (
              <CloudItemListingByStore store={item} serviceId={serviceOf(item)} cloud={cloud} />
            )}
            renderWindowSize={3}
            width={width}
            height={space.height}
            onTurn={setIndex}
          />
        )}
        <StackedLogos stores={stores} index={current} onPress={() => setIsListOpen(true)} />
      </View>
      <CartCheckoutFooter
        store={store}
        serviceId={serviceOf(store)}
        cloud={cloud}
        enabledPrefetch
      />
      <CloudStoreListModal
        visible={isListOpen}
        list={list}
        cloud={cloud}
        onClose={() => setIsListOpen(false)}
        onPress={(next) => void choose(next)}
      />
    </View>
  );
}
