/*
 * Lays out the home screen as a list of named sections, with the cart and trip buttons floating
 * above it. Parts are awaited in the order they stand on the page, and the lower ones are held
 * back until those above have settled or the patience for them has run out, so that less jumps
 * about while loading. The scroll offset goes into a shared value that the caller passes in. In
 * maintenance mode the tabs, the top slider and the content blocks drop out, and taps on banners
 * do nothing.
 */
import { type ReactElement, useEffect } from "react";
import { Platform, View } from "react-native";
import Animated, { type SharedValue, useAnimatedScrollHandler } from "react-native-reanimated";

import { AnnouncementMarque } from "@/components/banners/AnnouncementMarque";
import type { Banner } from "@/components/banners/Banner";
import { SliderTopV2 } from "@/components/banners/SliderTopV2";
import { useBannerClick } from "@/components/banners/useBannerClick";
import { BlockBoundary } from "@/components/lists/BlockBoundary";
import { RefreshControl } from "@/components/lists/RefreshControl";
import { AppMaintenanceModeView } from "@/components/overlays/AppMaintenanceModeView";
import { usePatience } from "@/core/hooks/usePatience";
import { useAppMaintenanceMode } from "@/core/ServiceMaintenance";
import { useTypedSelector } from "@/core/store";
import { HomeSessionTimeoutListener } from "@/screens/auth/shared/HomeSessionTimeoutListener";
import { OutStandingPayment } from "@/screens/payment/shared/outstanding/OutStandingPayment";

import { ServiceTiles } from "./banners/ServiceTiles";
import { useHomeBanners } from "./banners/useHomeBanners";
import { BottomTiles } from "./BottomTiles";
import { CartFloatButton } from "./CartFloatButton";
import { useContentBlocks } from "./content/useContentBlocks";
import { EnableLocationBanner } from "./location/EnableLocationBanner";
import { ServiceMenu } from "./menu/ServiceMenu";
import { TabButtons, tabsHeight } from "./TabButtons";
import { ActiveCurrentTripFloatButton } from "./trip/ActiveCurrentTripFloatButton";
import type { Home } from "./useHomeController";
import { useNoticesFirst } from "./useNoticesFirst";

interface Props {
  home: Home;
  scrollY: SharedValue<number>;
}

/** A browser's window may be much wider than a phone. */
const column = { alignSelf: "center", width: "100%", maxWidth: 672 } as const;

/** A browser doesn't tell that parts have moved down, and the list would miss the last ones. */
const drawing =
  Platform.OS === "web"
    ? { disableVirtualization: true, maxToRenderPerBatch: 20 }
    : { maxToRenderPerBatch: 4 };

/** Milliseconds for which the lower parts wait for each of those above them. */
const patience = 8000;

/** All that the home screen shows below its header. */
export function HomeContent({ home, scrollY }: Props) {
  const { location, settings, outstanding, trip, menu } = home;
  const { apiMaintenanceMode } = useAppMaintenanceMode();
  const { handleClick } = useBannerClick();
  const banners = useHomeBanners(location.place);
  const { isWaiting: isHeld, isLate } = useNoticesFirst(home);
  // An error ends the wait for the menu, so a menu that failed to load doesn't hold back what
  // stands below it.
  const isMenuAwaited = isHeld || location.isLocating || (menu.isLoading && !menu.error);
  // What is still awaited would push down what stands below it.
  const awaited =
    (isMenuAwaited && "menu") ||
    (!banners.areServicesSettled && "services") ||
    (banners.isTrendingLoading && "trending") ||
    (!banners.isBottomSettled && "banners");
  // `awaited` names the first unsettled part from the top: with the menu ready and both services
  // and trending still loading, it is "services". As parts settle the name moves down the page,
  // and it ends as false. Without a place nothing is awaited here at all.
  const { isWaiting } = usePatience(!!location.place && awaited, patience);
  // Trending stands below the menu and the services, so just these two hold it back. Its own
  // loading and that of the bottom banners don't.
  const isTrendingHeld = isWaiting && (awaited === "menu" || awaited === "services");
  // What follows trending waits for any awaited part. Locating is tested separately, because the
  // wait above is switched off while there is no place yet.
  const isRestHeld = isWaiting || location.isLocating;
  // The selector gives a boolean, so changes to a cart that stays filled cause no render through
  // it.
  const hasCart = useTypedSelector(({ cart }) => Object.keys(cart.stores).length > 0);
  // A Reanimated handler writes the offset straight to the shared value, so scrolling needs no
  // React render.
  const onScroll = useAnimatedScrollHandler(({ contentOffset }) => scrollY.set(contentOffset.y));
  useEffect(() => scrollY.set(0), [scrollY]); // After a refresh the list is new, and at its top.

  const onBannerPress = async (banner: Banner) => {
    if (!apiMaintenanceMode) await handleClick(banner);
  };

  // A hook, so it is called on each render, also in maintenance mode, where its sections go
  // unused.
  const contents = useContentBlocks({
    banners,
    hasLocation: !!location.place,
    isTrendingHeld,
    isRestHeld,
    onPress: onBannerPress,
  });
  // The order of the keys is the order on the page, since the list is made from the object's
  // entries, and the names serve as list keys. A new section therefore needs a name of its own and
  // the right place here. Held parts give an empty view, which keeps their row in the list.
  // Spreading `false` adds nothing, which is how maintenance mode leaves out the content blocks.
  const sections: Record<string, ReactElement> = {
    top: apiMaintenanceMode ? (
      <View className="h-5" />
    ) : (
      <>
        {settings.isReady && !isHeld ? (
          <TabButtons />
        ) : (
          <View style={{ height: settings.data && !settings.isReady ? 16 : tabsHeight }} />
        )}
        <EnableLocationBanner hasDeliveryAddress={!!location.place} onRetry={location.relocate} />
        <SliderTopV2
          data={banners.top}
          isLoading={isHeld || location.isLocating || banners.isTopLoading}
          error={banners.topError}
          onRetry={banners.reloadTop}
          windowSize={banners.top?.length || 5}
          onPress={onBannerPress}
        />
      </>
    ),
    outstanding: <OutStandingPayment data={outstanding.data} isLoading={outstanding.isLoading} />,
    menu: <ServiceMenu menu={menu} trip={trip} location={location} isHeld={isHeld} />,
    services: isMenuAwaited ? (
      <View />
    ) : (
      <ServiceTiles data={banners.services} onPress={onBannerPress} />
    ),
    ...(!apiMaintenanceMode && contents),
    bottom: settings.isReady && !isRestHeld ? <BottomTiles /> : <View />,
  };
  // Counts the reasons for floating buttons, from 0 to 2, and picks the list's bottom padding by
  // that number: 0 for none, 100 for a cart or a trip, 150 for both. The last section can then be
  // scrolled clear of the buttons.
  const floating = Number(hasCart) + Number(!!trip.running);

  return (
    <View className="flex-1">
      <BlockBoundary>
        <AnnouncementMarque screen="home" unfolds={isLate} />
      </BlockBoundary>
      <AppMaintenanceModeView />
      <Animated.FlatList
        data={Object.entries(sections)}
        keyExtractor={([name]) => name}
        renderItem={({ item: [, section] }) => <BlockBoundary>{section}</BlockBoundary>}
        onScroll={onScroll}
        scrollEventThrottle={16}
        refreshControl={
          <RefreshControl refreshing={home.isRefreshing} onRefresh={() => void home.refresh()} />
        }
        showsVerticalScrollIndicator={false}
        contentContainerStyle={[column, { paddingBottom: [0, 100, 150][floating] }]}
        initialNumToRender={5}
        windowSize={3}
        updateCellsBatchingPeriod={2}
        removeClippedSubviews
        {...drawing}
      />
      <HomeSessionTimeoutListener />
      <CartFloatButton isRaised={!!trip.running} />
      {trip.running && (
        <ActiveCurrentTripFloatButton
          data={trip.running}
          onPress={() => menu.navigateTaxiScreen(trip.running)}
        />
      )}
    </View>
  );
}
