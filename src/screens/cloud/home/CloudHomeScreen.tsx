/*
 * Shows the Clouds that deliver to the current address, below a header, a banner slider and the
 * service's name. The outer component turns the delivery address into a point and mounts `Clouds`
 * only when there is one; otherwise it offers to choose a place. `Clouds` runs two independent
 * queries, for banners and for groups, and merges their loading and error states so that they
 * don't compete on the screen. Pressing a group opens its detail screen by id.
 */
import { View } from "react-native";

import { SliderTopV2 } from "@/components/banners/SliderTopV2";
import { useBannerClick } from "@/components/banners/useBannerClick";
import { useStoreBanner } from "@/components/banners/useStoreBanner";
import { EmptyState } from "@/components/lists/EmptyState";
import { PagedList } from "@/components/lists/PagedList";
import { Icon } from "@/components/pictures/Icon";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { useLocale } from "@/core/i18n/useLocale";
import { type ScreenProps, useMainStackNavigation } from "@/core/navigation";
import type { ServiceMenuItem } from "@/core/serviceMenu/ServiceMenuItem";
import { useDeliveryAddress } from "@/core/user/useDeliveryAddress";
import { AppUtils } from "@/core/utils/AppUtils";
import { pointOf } from "@/core/utils/LocationUtils";
import type { Coordinate } from "@/platform/location";
import { ChoosePlace } from "@/screens/address/shared/ChoosePlace";
import { StoreCardSkeleton } from "@/screens/store/shared/card/StoreListItemWithCover";
import { HeaderStoreHome } from "@/screens/store/shared/HeaderStoreHome";

import { CloudGroupListItem } from "../parts/CloudGroupListItem";
import { useCloudGroupApi } from "../parts/useCloudGroupApi";

/** The home of the service that delivers from several stores at once. */
export default function CloudHomeScreen({ route, navigation }: ScreenProps<"CloudHomeScreen">) {
  const { deliveryAddress } = useDeliveryAddress();
  // Without a usable point `Clouds` is never mounted, so its two queries always receive real
  // coordinates.
  const location = pointOf(deliveryAddress);
  return (
    <View className="flex-1 bg-background">
      <HeaderStoreHome
        deliveryAddress={deliveryAddress}
        onSearchPress={() => navigation.navigate("CloudSearchScreen")}
      />
      {location ? (
        <Clouds service={route.params.data} location={location} />
      ) : (
        <View className="flex-1 justify-center">
          <ChoosePlace />
        </View>
      )}
    </View>
  );
}

/**
 * Kept outside the component, so the list gets the same function on each render.
 */
const idOf = ({ id }: { id: number | string }) => id;

function Clouds({ service, location }: { service: ServiceMenuItem; location: Coordinate }) {
  const { mainStackNavigation: navigation } = useMainStackNavigation();
  const { locale } = useLocale();
  const { latitude, longitude } = location;
  const { handleClick } = useBannerClick();
  // The slider shows its own error only once the list has finished loading and has something to
  // show or no error. If both requests fail, `hasNothing` is true, the slider gets neither a
  // loading state nor an error, and the list's button is the only one left. If only the banners
  // fail, the slider offers its own retry, which calls `reload` alone.
  const { banners, loading, error, reload } = useStoreBanner({
    filterPosition: ["top"],
    serviceId: service.id,
    location,
  });
  // The empty `filterTitle` matters: the hook stays disabled while it is undefined, whereas an
  // empty string asks for all Clouds of the service.
  const list = useCloudGroupApi({ service_id: service.id, filterTitle: "", latitude, longitude });
  // One "Retry" for both where there is nothing at all.
  const hasNothing = !!list.error && !list.entries.length;
  // Replaces the list's own `refresh`, so that one action asks again for banners and Clouds. Only
  // the list is awaited: slow banners don't prolong the refresh of the Clouds.
  const refresh = async () => {
    void reload();
    await list.refresh();
  };
  return (
    <PagedList
      list={{ ...list, refresh }}
      idOf={idOf}
      header={
        <View className="items-center gap-4 pt-2">
          <SliderTopV2
            data={banners?.data.filter(({ position }) => position === "top")}
            isLoading={loading && !hasNothing}
            error={hasNothing || list.isLoading ? undefined : error}
            onRetry={reload}
            windowSize={4}
            onPress={handleClick}
          />
          <TextProximaSoft
            role="heading"
            fontSize={25}
            className="w-full max-w-2xl px-[15px] font-bold"
          >
            {AppUtils.getLocaleField(service, "name", locale, service.name)}
          </TextProximaSoft>
        </View>
      }
      renderItem={({ item }) => (
        <CloudGroupListItem
          data={item}
          onPress={({ id }) => navigation.navigate("CloudGroupDetailScreen", { cloud_id: id })}
        />
      )}
      skeleton={<StoreCardSkeleton />}
      empty={
        <EmptyState
          picture={
            <Icon
              set="Ionicons"
              name="storefront-outline"
              size={50}
              className="text-muted-foreground"
            />
          }
          text="not_available"
        />
      }
    />
  );
}
