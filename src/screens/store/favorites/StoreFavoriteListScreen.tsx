/*
 * Shows the favourite stores of one service and one delivery method, with chips and tabs to change
 * either. Both choices are local state that starts from the route's params, and the list query,
 * the hearts and the store menu all follow them. The service list loads separately, so its failure
 * leaves the stores usable. Retrying from the store list covers both requests.
 */
import { useState } from "react";
import { Image, View } from "react-native";

import { Chips } from "@/components/choices/Chips";
import { Segments } from "@/components/choices/Segments";
import { EmptyState } from "@/components/lists/EmptyState";
import { LoadError } from "@/components/lists/LoadError";
import { Images } from "@/components/pictures/Images";
import { NetworkFastImage } from "@/components/pictures/NetworkFastImage";
import { usePagedQuery } from "@/core/api/usePagedQuery";
import { useLocale } from "@/core/i18n/useLocale";
import type { ScreenProps } from "@/core/navigation";
import { useServiceList } from "@/core/serviceMenu/explore/useServiceList";
import type { ServiceMenuItem } from "@/core/serviceMenu/ServiceMenuItem";
import { ServiceIds } from "@/core/serviceMenu/services";
import type { DeliveryMethod } from "@/core/store/CartActions";
import { useDeliveryAddress } from "@/core/user/useDeliveryAddress";
import { AppUtils } from "@/core/utils/AppUtils";
import { pointOf } from "@/core/utils/LocationUtils";
import { type Id, sameId } from "@/core/utils/sameId";

import { StoreList } from "../lists/StoreList";
import { useFavorites } from "../shared/favorites/useFavorites";
import { useStoreMenu } from "../shared/open/useStoreMenu";
import { StoreApi } from "../shared/StoreApi";

interface Choice {
  serviceId: Id;
  deliveryMethod: DeliveryMethod;
}

/**
 * The answer depends on the service, the delivery method and the delivery address, so all three
 * are in the query key. A change of any one starts a separate list instead of mixing pages.
 */
function useFavoriteStores({ serviceId, deliveryMethod }: Choice) {
  const place = pointOf(useDeliveryAddress().deliveryAddress);
  const options = { ...place, deliveryMethod };
  return usePagedQuery({
    queryKey: ["favorite-stores", String(serviceId), JSON.stringify(options)],
    // The first page has no link and is asked for by service. Later pages follow the link they are
    // given, with the same options.
    fetchPage: ({ link }, signal) =>
      link
        ? StoreApi.getFavoriteStoresLinks(link, options, signal)
        : StoreApi.getFavoriteStores(serviceId, options, signal),
    idOf: ({ store_id }) => store_id,
    // Hearts of other screens change it.
    gcTime: 0,
  });
}

/** Entries that are nothing but a way to a spotlight or a store have no favourites. */
const hasStores = ({ is_active, spotlight, store }: ServiceMenuItem) =>
  !!is_active && !spotlight?.id && !store?.id;

type Props = ScreenProps<"StoreFavoriteListScreen">;

/** The stores that the person likes, of one service and one way to get things. */
export default function StoreFavoriteListScreen({ route, navigation }: Props) {
  // Params may be missing altogether, in which case the key below is "undefined undefined" and
  // FavoriteList falls back to its defaults.
  const { serviceId, deliveryMethod } = route.params ?? {};
  // A service's home may lead back to it, for other favorites than it was left with.
  const key = `${serviceId} ${deliveryMethod}`;
  // The key remounts FavoriteList when the params change, because useState reads its initial value
  // only once. Going from no params to service 1 with pickup changes the key to "1 pickup", and
  // the choices start afresh from there.
  return <FavoriteList key={key} params={route.params} navigation={navigation} />;
}

function FavoriteList({
  params = {},
  navigation,
}: Pick<Props, "navigation"> & { params: Props["route"]["params"] }) {
  // Without params the screen starts with food and delivery. Later presses change only this state,
  // not the route's params.
  const [serviceId, setServiceId] = useState(params.serviceId ?? ServiceIds.FOOD);
  const [deliveryMethod, setDeliveryMethod] = useState(params.deliveryMethod ?? "delivery");
  const { services, loading, error, reload } = useServiceList();
  const { locale } = useLocale();
  const list = useFavoriteStores({ serviceId, deliveryMethod });
  // Hearts are tied to the delivery method in use, so a store is added or removed for that method
  // only. The menu gets the same object and so works on the same hearts.
  const favorites = useFavorites(deliveryMethod, list.first);
  const menu = useStoreMenu({ deliveryMethod, favorites });
  // Undefined until the services are there, or if none matches; then no chip is marked and the
  // pickup tabs stay away.
  const selected = services.find(({ id }) => sameId(id, serviceId));

  // Asks for the services again only if they had failed. That request is not awaited, so the
  // refresh ends with the store list.
  async function refreshAll() {
    if (error) void reload();
    await list.refresh();
  }

  return (
    <View className="flex-1 bg-background">
      {/* Where the list has failed, too, its own "try again" asks for both. */}
      {error && !list.error && <LoadError isInline error={error} onRetry={() => void reload()} />}
      {/* The room of the chips and the tabs. */}
      {loading && !error && <View className="h-[105px]" />}
      {services.length > 0 && (
        <View className="py-2">
          <Chips
            label="service"
            options={services.filter(hasStores).map((service) => ({
              value: service.id,
              label: AppUtils.getLocaleField(service, "name", locale, service.name) ?? "",
              icon: (
                <NetworkFastImage
                  source={{ uri: service.icon, width: 25 }}
                  style={{ width: 25, height: 25 }}
                />
              ),
            }))}
            selected={selected?.id}
            onSelect={setServiceId}
          />
        </View>
      )}
      {selected?.delivery_method?.pickup && (
        <Segments<DeliveryMethod>
          look="underline"
          fontSize={16}
          options={[
            { value: "delivery", label: "delivery" },
            { value: "pickup", label: "pickup" },
          ]}
          value={deliveryMethod}
          onChange={setDeliveryMethod}
        />
      )}
      <StoreList
        list={{ ...list, refresh: refreshAll }}
        favorites={favorites}
        onPress={(store) => menu.open(store, serviceId)}
        empty={
          <EmptyState
            picture={
              <View className="size-[140px] items-center justify-center rounded-full border border-border">
                <Image source={Images.FAVORITE_FOOD} style={{ width: 80, height: 80 }} />
              </View>
            }
            text="msg_your_favorite"
            action={{
              title: "add_to_favorite",
              icon: "add-circle-outline",
              // Leads to the home of the service chosen now. If that is the one the screen was
              // opened for, the new params are merged into those of the home; after a switch to
              // another service they replace them, so nothing of the former service is carried
              // over.
              onPress: () =>
                navigation.navigate(
                  "StoreHomeScreen",
                  { serviceId },
                  // The home that led here keeps what else it knows of its service.
                  { merge: sameId(serviceId, params.serviceId) },
                ),
            }}
          />
        }
      />
    </View>
  );
}
