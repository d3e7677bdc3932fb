/*
 * Declares the home's routes: the params that each one takes, and how its screen is loaded and
 * presented. A screen is given as a function around `import()`, so its module isn't loaded until
 * that function is called. The same params type checks this table and, through the global
 * declaration, the calls that navigate to these routes.
 */
import type { Banner } from "@/components/banners/Banner";
import { HeaderParamTitle } from "@/components/text/HeaderParamTitle";
import type { Article } from "@/core/api/HomeContentApi";
import type { Routes } from "@/core/navigation";
import type { ScannedCode } from "@/platform/CodeScanner";
import type { LocationPickerParams } from "@/screens/address/shared/params";

interface HomeParams {
  HomeTabScreen: undefined;
  BannerInstructionScreen: { banner: Banner; title: string };
  ArticleDetailScreen: { article: Article; title: string };
  GameHomeScreen: undefined;
  /** `params` are handed to the page at `uri`. */
  AppPortalBrowser: { uri: string; params?: unknown };
  /** Called when the scanner has closed, with nothing when it read no code. */
  QrCodeScanner: { onCallback?(code?: ScannedCode): void } | undefined;
  SelectLocationModalScreen: LocationPickerParams | undefined;
}

declare global {
  namespace ReactNavigation {
    // Declarations of this interface merge, so other modules can add routes of their own. A route
    // declared twice with differing params is a type error.
    interface RootParamList extends HomeParams {}
  }
}

export const routes: Routes<HomeParams> = {
  HomeTabScreen: { screen: () => import("./HomeScreen"), isWide: true },
  BannerInstructionScreen: {
    screen: () => import("./banners/BannerInstructionScreen"),
    // The title comes with the params, so the header needs nothing from the loaded screen.
    options: ({ route }) => ({ headerTitle: () => HeaderParamTitle(route.params?.title) }),
  },
  ArticleDetailScreen: {
    screen: () => import("./content/ArticleDetailScreen"),
    options: ({ route }) => ({ title: route.params?.title }),
  },
  GameHomeScreen: {
    screen: () => import("./games/GameHomeScreen"),
    isWide: true,
    options: { headerShown: false, headerTransparent: true },
  },
  AppPortalBrowser: {
    screen: () => import("./miniApp/AppPortalBrowser"),
    isWide: true,
    options: { headerShown: false, gestureEnabled: true },
  },
  QrCodeScanner: {
    // With the header hidden, the screen draws its own close button.
    screen: () => import("./scanner/QrCodeScannerScreen"),
    isWide: true,
    options: { headerShown: false },
  },
  SelectLocationModalScreen: {
    // A transparent modal leaves the screen below in view, which an opaque content background
    // would cover.
    screen: () => import("./location/SelectLocationModalScreen"),
    isWide: true,
    groups: ["modal"],
    options: {
      presentation: "transparentModal",
      animation: "fade",
      contentStyle: { backgroundColor: "transparent", opacity: 0.99 },
    },
  },
};
