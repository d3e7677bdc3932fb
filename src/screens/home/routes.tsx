import { HeaderParamTitle } from "@/components/HeaderParamTitle";
import type { Routes } from "@/core/navigation";

interface HomeParams {
  HomeTabScreen: undefined;
  BannerInstructionScreen: { title: string };
  ArticleDetailScreen: { title: string };
  GameHomeScreen: undefined;
  /** `params` are handed to the page at `uri`. */
  AppPortalBrowser: { uri: string; params?: object };
  QrCodeScanner: undefined;
  SelectLocationModalScreen: undefined;
}

declare global {
  namespace ReactNavigation {
    interface RootParamList extends HomeParams {}
  }
}

export const routes: Routes<HomeParams> = {
  HomeTabScreen: {},
  BannerInstructionScreen: {
    options: ({ route }) => ({ headerTitle: () => HeaderParamTitle(route.params.title) }),
  },
  ArticleDetailScreen: { options: ({ route }) => ({ title: route.params.title }) },
  GameHomeScreen: { options: { headerShown: false, headerTransparent: true } },
  AppPortalBrowser: { options: { headerShown: false, gestureEnabled: true } },
  QrCodeScanner: { options: { headerShown: false } },
  SelectLocationModalScreen: {
    groups: ["modal"],
    options: {
      presentation: "transparentModal",
      animation: "fade",
      contentStyle: { backgroundColor: "transparent", opacity: 0.99 },
    },
  },
};
