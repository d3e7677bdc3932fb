/*
 * Shows a store's film or picture behind a scrolling list and keeps the film's state. The object
 * that useCoverVideo returns goes to MenuCover, whose player hands its controls back through
 * onRef, and to VideoControls, whose buttons then act on that same player. Both components read
 * one shared scroll offset inside animated styles, so they follow the finger without a render.
 */
import { useNavigation } from "@react-navigation/native";
import { useEffect, useEffectEvent, useRef, useState } from "react";
import { Pressable } from "react-native";
import Animated, { type SharedValue, useAnimatedStyle } from "react-native-reanimated";

import { IconButton } from "@/components/buttons/IconButton";
import { NetworkFastImage } from "@/components/pictures/NetworkFastImage";
import { type VimeoControls, VimeoPlayer } from "@/components/video/VimeoPlayer";
import AppConfig from "@/core/AppConfig";
import { useTranslate } from "@/core/i18n/useTranslate";
import type { StoreRecord } from "@/core/store/records";

/** A cover's film, which rests while another screen is open. */
export function useCoverVideo({ resumes }: { resumes: boolean }) {
  const navigation = useNavigation();
  const controls = useRef<VimeoControls>(undefined);
  // True from the start, because MenuCover's player has autoplay set.
  const [isPlaying, setIsPlaying] = useState(true);
  // Zero matches the volume that the player is given. That prop stays 0, so later changes go
  // through the controls.
  const [volume, setVolume] = useState(0);

  // The state changes even when no player has handed over its controls, as with a store that has a
  // picture instead of a film.
  const play = (plays: boolean) => {
    controls.current?.[plays ? "play" : "pause"]();
    setIsPlaying(plays);
  };
  // As effect events these read the latest resumes when they run, so a change of it doesn't attach
  // the listeners again.
  const onBlur = useEffectEvent(() => play(false));
  const onFocus = useEffectEvent(() => resumes && play(true));
  useEffect(() => {
    const ends = [
      navigation.addListener("blur", () => onBlur()),
      navigation.addListener("focus", () => onFocus()),
    ];
    return () => ends.forEach((end) => end());
  }, [navigation]);

  return {
    isPlaying,
    play,
    volume,
    switchSound() {
      const next = volume ? 0 : 1;
      controls.current?.setVolume(next);
      setVolume(next);
    },
    // The void keeps the assigned handle from becoming the callback's return value.
    onRef: (handle: VimeoControls) => void (controls.current = handle),
  };
}

type CoverVideo = ReturnType<typeof useCoverVideo>;

interface Props {
  store: StoreRecord;
  /** What shows until the film does. */
  still?: string | null;
  video: CoverVideo;
  height: number;
  scrollY: SharedValue<number>;
  /** How fast it leaves: 1 goes with the list. */
  speed: number;
}

/** The store's picture or film behind its menu, which a pull enlarges. */
export function MenuCover({ store, still, video, height, scrollY, speed }: Props) {
  // Scrolled by 100 at speed 0.4, the cover rises by 40. Pulled down by 50 at a height of 200, it
  // scales to 1.5: it grows from its centre, so the extra 100 is split and the lower edge sinks by
  // the 50 that was pulled, which is why the pull counts twice. The scale stops at 3.
  const place = useAnimatedStyle(() => ({
    transform: [
      { translateY: -Math.max(0, scrollY.get()) * speed },
      { scale: 1 + Math.min(2, (2 * Math.max(0, -scrollY.get())) / height) },
    ],
  }));
  return (
    <Animated.View
      className="absolute inset-x-0 top-0 overflow-hidden bg-muted"
      style={[{ height }, place]}
    >
      {store.video ? (
        <VimeoPlayer
          videoUrl={store.video}
          thumbnailUrl={still}
          autoplay
          preload
          loop
          volume={0}
          playButton={false}
          onRef={video.onRef}
          style={{ height }}
        />
      ) : (
        <NetworkFastImage
          source={{ uri: store.cover, width: AppConfig.ImageSizes.STORE_COVER }}
          contentFit="cover"
          style={{ height }}
        />
      )}
    </Animated.View>
  );
}

/** Above the list, which covers the film itself. They leave with it. */
export function VideoControls({
  video,
  height,
  scrollY,
}: Pick<Props, "video" | "height" | "scrollY">) {
  const translate = useTranslate();
  // Scrolling by 100 lifts the buttons by 150, and a pull leaves them in place.
  const place = useAnimatedStyle(() => ({
    transform: [{ translateY: -1.5 * Math.max(0, scrollY.get()) }],
  }));
  const { isPlaying, play, volume, switchSound } = video;
  // With box-none the view itself takes no touches, so beside the buttons a drag still reaches the
  // list beneath.
  return (
    <Animated.View
      pointerEvents="box-none"
      className="absolute inset-x-0 top-0 items-center justify-center"
      style={[{ height }, place]}
    >
      {isPlaying ? (
        <Pressable
          role="button"
          aria-label={translate("pause")}
          className="h-[60px] w-3/5"
          onPress={() => play(false)}
        />
      ) : (
        <IconButton
          set="Ionicons"
          icon="play"
          label="play"
          look="overlay"
          onPress={() => play(true)}
        />
      )}
      <IconButton
        set="Ionicons"
        icon={volume ? "volume-high" : "volume-mute"}
        label="sound"
        look="overlay"
        className="absolute right-3 bottom-14"
        onPress={switchSound}
      />
    </Animated.View>
  );
}
