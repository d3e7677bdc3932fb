/*
 * Shows one banner as a title, a wide picture and a short subtitle. A press either opens the
 * banner's video in a modal or passes the banner to the parent, with an overlay while that is
 * under way. Which of the two happens depends on one value, which also picks the picture and
 * decides whether the play mark and the modal are there.
 */
import { useState } from "react";
import { Pressable, View } from "react-native";

import type { Banner } from "@/components/banners/Banner";
import { OpeningOverlay } from "@/components/banners/OpeningOverlay";
import { useContentWidth } from "@/components/layout/useContentWidth";
import { NetworkFastImage } from "@/components/pictures/NetworkFastImage";
import { Paragraph } from "@/components/text/Paragraph";
import { SectionTitle } from "@/components/text/SectionTitle";
import { BaseTheme } from "@/components/theme/BaseTheme";
import { PlayMark } from "@/components/video/PlayMark";
import { useSubmit } from "@/core/hooks/useSubmit";

import { BannerVideoModal } from "./BannerVideoModal";

interface Props {
  banner: Banner;
  /**
   * Called on a press for a banner without a playable video. Otherwise it is handed to the video
   * modal, which may call it from its own button.
   */
  onPress(banner: Banner): void;
}

/** A banner with its texts. One with a video plays it first. */
export function BannerListBottomItem({ banner, onPress }: Props) {
  const width = useContentWidth();
  // Covers the plain press only. Opening the video just sets state and never makes the banner
  // busy.
  const { submit, isBusy } = useSubmit();
  const [isPlaying, setIsPlaying] = useState(false);
  const { title, subtitle, image, video, video_thumb } = banner;
  // Holds the thumbnail if there is a video as well, and is falsy if either is missing. A banner
  // with a video but no thumbnail therefore shows its image and acts like one without a video.
  const still = video && video_thumb;

  // The picture's height follows the width, 225 at 375, so the space is there before it loads. The
  // press handler is wrapped in an async function, so if onPress returns a promise, submit gets
  // one that lasts as long.
  return (
    <View className="gap-2 px-[15px]">
      {!!title && <SectionTitle>{title}</SectionTitle>}
      <Pressable
        role="button"
        aria-label={title ?? undefined}
        className="items-center justify-center overflow-hidden bg-muted active:opacity-80"
        style={{ height: 0.6 * width, borderRadius: BaseTheme.colors.bannerRadius }}
        aria-busy={isBusy}
        onPress={() => (still ? setIsPlaying(true) : void submit(async () => onPress(banner)))}
      >
        <NetworkFastImage
          source={{ uri: still || image, width }}
          contentFit="cover"
          transition={200}
          className="absolute inset-0"
        />
        {still && <PlayMark />}
        {isBusy && <OpeningOverlay />}
      </Pressable>
      {!!subtitle && (
        <Paragraph numberOfLines={2} className="text-muted-foreground">
          {subtitle}
        </Paragraph>
      )}
      {still && (
        <BannerVideoModal
          banner={banner}
          visible={isPlaying}
          onRequestClose={() => setIsPlaying(false)}
          onPress={onPress}
        />
      )}
    </View>
  );
}
