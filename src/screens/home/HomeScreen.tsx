/*
 * Puts the home together: the header, the scrolling content and the modals that may lie above
 * them. One controller hook supplies settings, location and menu, and the screen hands each part
 * what it needs. The header and the content share one scroll value, and the support button leads
 * either to the chat or to a notice, depending on the settings.
 */
import { useState } from "react";
import { View } from "react-native";
import { useSharedValue } from "react-native-reanimated";

import { useDisableAndroidBackButton } from "@/components/layout/useDisableAndroidBackButton";
import { DrawBoundary } from "@/components/lists/DrawBoundary";
import { useChatSupport } from "@/screens/chat/shared/useChatSupport";

import { BannerFrontModal } from "./banners/BannerFrontModal";
import { HomeContent } from "./HomeContent";
import { HomeHeader } from "./HomeHeader";
import { prefetchHome } from "./prefetchHome";
import { AppSunsettingDispatcher } from "./sunsetting/AppSunsettingDispatcher";
import { SupportMovedModal } from "./sunsetting/SupportMovedModal";
import { TrelisRedirectModal } from "./sunsetting/TrelisRedirectModal";
import { useHomeController } from "./useHomeController";

// Prefetches as the module loads, so that requests run while the home renders.
void prefetchHome();

/** What signed-in people see first. */
export default function HomeScreen() {
  const home = useHomeController();
  const chatSupport = useChatSupport();
  // A shared value instead of state, so that scrolling does not render the whole screen again. It
  // goes to the content and to the header, which fades its line by it.
  const scrollY = useSharedValue(0);
  const [hasSupportMoved, setHasSupportMoved] = useState(false);
  const { settings, location, menu } = home;
  useDisableAndroidBackButton();

  // Decides at the time of the press. While the settings have not arrived, data is undefined and
  // the chat opens.
  const onSupportPress = () => {
    if (settings.data?.discontinuing_app) setHasSupportMoved(true);
    else chatSupport.open();
  };

  // The content is keyed by the number of refreshes, so a new number mounts it afresh and drops
  // the local state below it. The header and the modals have no such key and keep theirs.
  return (
    <View className="flex-1 bg-background">
      <HomeHeader
        address={location.place}
        isLocating={location.isLocating}
        hideAddress={!settings.isReady}
        logoUrl={settings.data?.image}
        scrollY={scrollY}
        onSupportPress={onSupportPress}
      />
      <HomeContent key={home.refreshes} home={home} scrollY={scrollY} />

      <DrawBoundary fallback={() => null}>
        <BannerFrontModal />
      </DrawBoundary>
      {settings.mayFollowPartner && <AppSunsettingDispatcher />}
      <TrelisRedirectModal
        entry={menu.redirect}
        onClose={menu.endRedirect}
        onContinue={menu.onMenuItemPress}
      />
      <SupportMovedModal visible={hasSupportMoved} onClose={() => setHasSupportMoved(false)} />
    </View>
  );
}
