/*
 * Turns route params into a menu: it settles the ids, loads the store, builds the origin that the
 * layouts work with and picks one of them. A store record passed along can fill the screen until
 * the query answers. As long as the store or the service is missing, Waiting takes the layout's
 * place. The hooks run before that choice, so they also have to cope with an origin that isn't
 * there yet.
 */
import { useEffect } from "react";
import { View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";

import { IconButton } from "@/components/buttons/IconButton";
import { ContentColumn } from "@/components/layout/ContentColumn";
import { EmptyState } from "@/components/lists/EmptyState";
import { QueryView } from "@/components/lists/QueryView";
import { Analytics } from "@/core/analytics/Analytics";
import { useCloseScreen } from "@/core/hooks/useCloseScreen";
import { useFocusState } from "@/core/hooks/useFocusState";
import type { ScreenProps } from "@/core/navigation";
import { useDeliveryAddress } from "@/core/user/useDeliveryAddress";
import { sameId } from "@/core/utils/sameId";

import type { MenuOrigin } from "../shared/product/MenuOrigin";
import { layoutOf } from "./layoutOf";
import { StoreItemListingScreen_LayoutOne } from "./StoreItemListingScreen_LayoutOne";
import { StoreItemListingScreen_LayoutThree } from "./StoreItemListingScreen_LayoutThree";
import { StoreItemListingScreen_LayoutTwo } from "./StoreItemListingScreen_LayoutTwo";
import { useOpenedItem } from "./useOpenedItem";
import { useStoreDetailQuery } from "./useStoreDetailQuery";

type Props = ScreenProps<"StoreItemListingScreen">;

/**
 * Keyed by what layoutOf returns. They take the same props, so one element below serves them all.
 */
const layouts = {
  1: StoreItemListingScreen_LayoutOne,
  2: StoreItemListingScreen_LayoutTwo,
  3: StoreItemListingScreen_LayoutThree,
};

/** A store's menu, in the layout that the store asks for. */
export default function StoreItemListingScreen({ route }: Props) {
  const { params } = route;
  const close = useCloseScreen();
  const { item, cloud, deliveryMethod, analyticBanner, analyticSpotlight, originOrderId } = params;
  // The first name that has a value wins. The last step turns null into undefined, since the
  // origin below is checked against undefined alone.
  const serviceId = params.serviceId ?? params.service_id ?? params.store?.service_id ?? undefined;
  const storeId = params.storeId ?? params.store_id ?? params.store?.store_id;

  const address = useFocusState({ value: useDeliveryAddress().deliveryAddress });
  const { latitude, longitude } = address ?? {};
  // The coordinates are part of the query, and both are undefined as long as there is no address.
  const query = useStoreDetailQuery({ storeId, serviceId, latitude, longitude });
  // The route may keep an old record while its storeId changes. With store 1 passed and storeId 2
  // asked for, the record is dropped, or store 1's menu would stand under the other's id.
  const passed = sameId(params.store?.store_id, storeId) ? params.store : undefined;
  // The loaded record replaces the passed one as soon as it is there.
  const store = query.data ?? passed;

  const origin: MenuOrigin | undefined =
    store && serviceId !== undefined
      ? {
          store,
          serviceId,
          cloud,
          deliveryMethod,
          analyticBanner,
          analyticSpotlight,
          originOrderId,
        }
      : undefined;
  // Called before the early return, as hooks must run in the same order at each render.
  useOpenedItem(item, origin);

  // The id, not the record, drives the effect: when the loaded record replaces a passed one with
  // the same id, the view isn't logged again.
  const viewed = store?.store_id;
  useEffect(() => {
    if (viewed === undefined || serviceId === undefined) return;
    Analytics.logStoreView({ store_id: viewed, service_id: serviceId });
  }, [viewed, serviceId]);

  if (!origin) return <Waiting query={query} onBack={close} />;
  // A loaded record may ask for another layout than the passed one did. The component then
  // changes, and the new layout starts with fresh state.
  const Layout = layouts[layoutOf(origin.store)];
  return (
    <ContentColumn>
      {/* Another store or service begins anew. */}
      <Layout key={`service-${serviceId}-store-${viewed}`} origin={origin} params={params} />
    </ContentColumn>
  );
}

/** Only the store's id is known, or no service of it. If it can't be found, there is a way back. */
function Waiting({
  query,
  onBack,
}: {
  query: ReturnType<typeof useStoreDetailQuery>;
  onBack(): void;
}) {
  // The query's view shows nothing for data, because with a service known an answer gives the
  // screen its origin, and the layout replaces this view.
  const { top } = useSafeAreaInsets();
  return (
    <View className="flex-1 bg-background" style={{ paddingTop: top }}>
      <IconButton
        set="Ionicons"
        icon="arrow-back"
        label="back"
        look="round"
        className="m-1"
        onPress={onBack}
      />
      {query.isEnabled ? (
        <QueryView query={query}>{() => null}</QueryView>
      ) : (
        <EmptyState text="no_data" />
      )}
    </View>
  );
}
