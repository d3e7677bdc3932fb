/*
 * A pressable picture of a given size for one banner. It spells out the banner's title for screen
 * readers, and a press hands the whole banner back to the caller.
 */
import { Pressable } from "react-native";

import { NetworkFastImage } from "@/components/NetworkFastImage";
import { BaseTheme } from "@/components/theme/BaseTheme";

import type { Banner } from "../shared/Banner";

interface Props {
  banner: Banner;
  width: number;
  height: number;
  onPress(banner: Banner): void;
}

/**
 * A null title becomes undefined, which leaves the label unset.
 */
export const BannerPicture = ({ banner, width, height, onPress }: Props) => (
  <Pressable
    role="button"
    aria-label={banner.title ?? undefined}
    className="overflow-hidden bg-muted active:opacity-80"
    style={{ width, height, borderRadius: BaseTheme.colors.bannerRadius }}
    onPress={() => onPress(banner)}
  >
    <NetworkFastImage
      source={{ uri: banner.image, width }}
      contentFit="cover"
      transition={200}
      style={{ width, height }}
    />
  </Pressable>
);
