import { View } from "react-native";

import { FallbackImage } from "@/components/pictures/FallbackImage";
import { Icon } from "@/components/pictures/Icon";
import AppConfig from "@/core/AppConfig";
import { WebView } from "@/platform/WebView";

import type { GalleryEntry } from "../parts/MarketPost";

interface Props {
  entry?: GalleryEntry | null;
  width: number;
  height: number;
  /** In layout units, which the file server scales to. */
  askedWidth?: number;
}

/** A picture of an ad, or its video, which plays when it is pressed. */
export function AdMedia({
  entry,
  width,
  height,
  askedWidth = AppConfig.ImageSizes.STORE_COVER / 2,
}: Props) {
  if (entry?.has_video)
    return (
      <View style={{ width, height }}>
        <WebView url={entry.image} allowsFullscreenVideo mediaPlaybackRequiresUserAction />
      </View>
    );
  // In a row it grows with the text beside it.
  const size = { width, minHeight: height, flexGrow: 1 };
  const none = (
    <View className="items-center justify-center bg-muted" style={size}>
      <Icon set="Ionicons" name="image-outline" size={48} className="text-muted-foreground" />
    </View>
  );
  return entry?.image ? (
    <View className="bg-muted">
      <FallbackImage
        key={entry.image}
        source={{ uri: entry.image, width: askedWidth }}
        contentFit="cover"
        fallback={none}
        style={size}
      />
    </View>
  ) : (
    none
  );
}
