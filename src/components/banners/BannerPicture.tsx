/*
 * Shows a banner's image at a given size and hands a press to the owner's onPress. The press runs
 * inside useSubmit, whose isBusy flag lays an overlay on the image and marks the button as busy
 * for screen readers.
 */
import { Pressable } from "react-native";

import { useSubmit } from "@/core/hooks/useSubmit";

import { NetworkFastImage } from "../pictures/NetworkFastImage";
import { BaseTheme } from "../theme/BaseTheme";
import type { Banner } from "./Banner";
import { OpeningOverlay } from "./OpeningOverlay";

interface Props {
  banner: Banner;
  width: number;
  height: number;
  /**
   * Its result is handed on to submit, so an asynchronous handler should return its promise;
   * otherwise submit has nothing to wait for.
   */
  onPress(banner: Banner): unknown;
}

/** A banner that is pressed. It shows that a press was taken until its page opens. */
export function BannerPicture({ banner, width, height, onPress }: Props) {
  const { submit, isBusy } = useSubmit();
  return (
    <Pressable
      role="button"
      aria-label={banner.title ?? undefined}
      aria-busy={isBusy}
      className="overflow-hidden bg-muted active:opacity-80"
      style={{ width, height, borderRadius: BaseTheme.colors.bannerRadius }}
      onPress={() => void submit(async () => onPress(banner))}
    >
      <NetworkFastImage
        source={{ uri: banner.image, width }}
        contentFit="cover"
        transition={200}
        style={{ width, height }}
      />
      {isBusy && <OpeningOverlay />}
    </Pressable>
  );
}
