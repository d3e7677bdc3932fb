/*
 * Shows the home of one service: a header, then a spinner while the place is being found, the
 * stores once there is a location, or else a prompt to choose a place. Home calls the controller
 * hook and hands its result down, so the header, the list, the blocks above it and the outlet
 * modal work on the same state. Stores gets the blocks from useStoreHomeBlocks and keeps the list
 * looking unloaded for as long as they say the stores are held.
 */
import { useRef } from "react";
import { View } from "react-native";

import { Spinner } from "@/components/layout/tinted";
import type { PagedListHandle } from "@/components/lists/PagedList";
import type { ScreenProps } from "@/core/navigation";
import { slugs } from "@/core/serviceMenu/services";
import { ChoosePlace } from "@/screens/address/shared/ChoosePlace";

import { StoreList } from "../lists/StoreList";
import { CartBubble } from "../shared/cart/CartBubble";
import { useCart } from "../shared/cart/useCart";
import { withOwnHeart } from "../shared/favorites/useFavorites";
import { HeaderStoreHome } from "../shared/HeaderStoreHome";
import { SelectStoreGroupModal } from "./SelectStoreGroupModal";
import { StoreHomeSections } from "./StoreHomeSections";
import { useStoreHomeBlocks } from "./useStoreHomeBlocks";
import { type StoreHome, useStoreHomeController } from "./useStoreHomeController";

type Props = Pick<ScreenProps<"StoreHomeScreen">, "route">;

/** The home of a service whose stores sell something. */
export default function StoreHomeScreen({ route }: Props) {
  // A banner may lead to another service, which begins anew: perhaps nobody can pick up there.
  return <Home key={route.params.serviceId} route={route} />;
}

function Home({ route }: Props) {
  // The delivery method lives in this hook, above the keyed Stores. Changing it remounts Stores,
  // and the choice would be lost if it were kept in there.
  const home = useStoreHomeController(route);
  const { serviceId, deliveryMethod, place, location } = home;
  const { serviceSlug, isFood, baseUrl } = route.params;
  // With isOldShop false, or an empty baseUrl, shopUrl ends up undefined and the invitation to the
  // mini-app isn't drawn.
  const isOldShop = serviceSlug === slugs.shop && !isFood;
  return (
    <View className="flex-1 bg-background">
      <HeaderStoreHome
        deliveryAddress={place}
        hideAddress={!!location && home.hideAddress}
        onSearchPress={home.openSearch}
        onFilterPress={home.openFilter}
      />
      {home.isLocating ? (
        <Spinner className="flex-1" />
      ) : location ? (
        // Each way to get things begins at the top.
        <Stores
          key={`${serviceId} ${deliveryMethod}`}
          home={home}
          shopUrl={(isOldShop && baseUrl) || undefined}
        />
      ) : (
        <ChoosePlace title="unable_find_store" />
      )}
      {home.menu.dialogs}
    </View>
  );
}

function Stores({ home, shopUrl }: { home: StoreHome; shopUrl?: string }) {
  const { serviceId, deliveryMethod, list, menu } = home;
  // Lets the "all_stores" button, which is drawn inside the list's own header, scroll that same
  // list.
  const rows = useRef<PagedListHandle>(null);
  const blocks = useStoreHomeBlocks(home);
  const { banners, areStoresHeld } = blocks;
  // One answer carries the banners of two positions: "listing" goes between the rows and
  // "featured-promotions" to the stories. Until it is there, both get an empty array.
  const bannersAt = (position: string) =>
    banners?.data.filter((banner) => banner.position === position) ?? [];

  const { cart } = useCart();
  // The bubble needs exactly one store in the cart. With two, another is set and nothing shows. It
  // opens the store with the cart's delivery method and the entry's own service, which may differ
  // from those of this screen.
  const [entry, another] = Object.values(cart.stores);
  return (
    <>
      <StoreList
        ref={rows}
        list={areStoresHeld ? { ...list, entries: [], isLoading: true } : list}
        favorites={home.favorites}
        bannerConfig={
          banners && {
            bannerList: bannersAt("listing"),
            interval: banners.interval || 5,
            per_row: banners.per_row,
          }
        }
        header={
          <StoreHomeSections
            home={home}
            blocks={blocks}
            shopUrl={shopUrl}
            stories={bannersAt("featured-promotions")}
            onAllStoresPress={() => rows.current?.scrollToFirstRow()}
          />
        }
        onPress={home.openListed}
        onBannerPress={home.openBanner}
      />
      {entry && !another && entry.quantity > 0 && (
        <CartBubble
          quantity={entry.quantity}
          onPress={() =>
            menu.open(withOwnHeart(entry.store, cart.deliveryMethod), entry.serviceId, {
              deliveryMethod: cart.deliveryMethod,
            })
          }
        />
      )}
      <SelectStoreGroupModal
        serviceId={serviceId}
        deliveryMethod={deliveryMethod}
        favorites={home.favorites}
        store={home.outletsOf}
        onRequestClose={home.closeOutlets}
      />
    </>
  );
}
