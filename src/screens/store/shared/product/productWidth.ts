import { PixelRatio, Platform } from "react-native";

const isTablet = Platform.OS === "ios" && Platform.isPad;

/** Small pictures of a menu's many items, yet sharp on screens with large pixels. */
export const productWidth = isTablet
  ? PixelRatio.getPixelSizeForLayoutSize(100)
  : Math.max(80, Math.ceil(240 / PixelRatio.get()));
