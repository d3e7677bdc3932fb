/*
 * Draws a voice note as a button with a sliding bar and a clock, and plays it while the parent
 * says so. Pressing only calls the parent, whose `playing` prop then starts or ends the effect
 * that owns the sound, the timer and the animation. The clock and the bar wait until the sound has
 * really begun. At the end of the duration the parent is told to stop, and the effect's cleanup
 * puts everything back to the start.
 */
import { useEffect, useEffectEvent, useState } from "react";
import { View } from "react-native";
import Animated, {
  cancelAnimation,
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from "react-native-reanimated";

import { TouchableOpacity } from "@/components/buttons/TouchableOpacity";
import { Spinner } from "@/components/layout/tinted";
import { useContentWidth } from "@/components/layout/useContentWidth";
import { showFailure } from "@/components/overlays/feedback";
import { Icon } from "@/components/pictures/Icon";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { cn } from "@/core/cn";
import { useTranslate } from "@/core/i18n/useTranslate";
import { playSound } from "@/platform/audio";

import type { TripChatMessage } from "../shared/DriverChatApi";
import { MessageTime } from "./MessageTime";
import { toClock } from "./toClock";
import { useAudioTimer } from "./useAudioTimer";

interface Props {
  item: TripChatMessage;
  isMe: boolean;
  /** Only one note plays at a time. */
  playing: boolean;
  onPlay(): void;
  onStop(): void;
}

/**
 * Milliseconds that a note may take to begin before it counts as failed.
 */
const patience = 15_000;

/** A voice note. It ends after its own duration, whatever the player says. */
export function AudioLineAnimated({ item, isMe, playing, onPlay, onStop }: Props) {
  const translate = useTranslate();
  const width = useContentWidth();
  const { path, created_at } = item;
  // A missing or unreadable duration counts as 0.
  const duration = Number(item.duration) || 0;
  // `playing` says that the note was asked for; this says that its sound has begun. The time
  // between the two shows the spinner.
  const [isHeard, setIsHeard] = useState(false);
  const progress = useSharedValue(0);
  const left = useAudioTimer(duration, playing && isHeard);
  const isLoading = playing && !isHeard && !!path;

  // Effect events call the parent's latest callbacks without being dependencies, so a new function
  // on a render doesn't restart the sound.
  const stop = useEffectEvent(onStop);
  const fail = useEffectEvent(() => {
    showFailure(undefined);
    onStop();
  });
  useEffect(() => {
    if (!playing || !path) return;
    // One variable for two timers in turn: first the wait for the sound, then the note's length.
    // The cleanup thus clears whichever is running.
    let timer = setTimeout(() => fail(), patience);
    const end = playSound(path, {
      onStart() {
        // Without this, a note longer than the remaining wait would be reported as failed while it
        // plays.
        clearTimeout(timer);
        setIsHeard(true);
        // A duration of 7 gives 7000 ms. An unknown one counts as a second here, so that the note
        // still ends and the bar still moves.
        const ms = (duration || 1) * 1000;
        timer = setTimeout(() => stop(), ms);
        progress.set(withTiming(1, { duration: ms, easing: Easing.linear }));
      },
      onFailure: () => fail(),
    });
    // Runs on a pause, at the end, on unmounting and when the note changes. Nothing keeps the
    // position, so a paused note begins again from its start.
    return () => {
      clearTimeout(timer);
      end();
      setIsHeard(false);
      cancelAnimation(progress);
      progress.set(0);
    };
  }, [playing, path, duration, progress]);

  // Longer notes get longer tracks, up to half the width: with a width of 400, 20 seconds give 80
  // + 20 = 100, and from 120 seconds on it stays at 200.
  const trackWidth = Math.min(width * 0.2 + duration, width * 0.5);
  // The filled bar is as wide as the track and slides in from the left, the overflow being hidden.
  // On a track of 100 it stands at -100 at first, at -75 after a quarter and at 0 at the end.
  const sliding = useAnimatedStyle(() => ({
    transform: [{ translateX: (progress.get() - 1) * trackWidth }],
  }));

  const toggle = playing ? onStop : onPlay;
  const colour = isMe ? "text-brand-foreground" : "text-foreground";
  return (
    <View className={cn("gap-1 px-3 py-1.5", isMe ? "items-end" : "items-start")}>
      <TouchableOpacity
        role="button"
        aria-label={`${translate(playing ? "pause" : "play")} ${translate("voice_message")}`}
        className={cn(
          "min-h-11 flex-row items-center gap-2.5 rounded-full py-1 pr-4 pl-1.5",
          isMe ? "bg-brand" : "bg-muted",
        )}
        onPress={toggle}
      >
        <View className="size-9 items-center justify-center">
          {isLoading ? (
            <Spinner className={colour} />
          ) : (
            <Icon
              set="Ionicons"
              name={playing ? "pause-circle" : "play-circle"}
              size={34}
              className={colour}
            />
          )}
        </View>
        <View
          className={cn(
            "h-1 overflow-hidden rounded-full",
            isMe ? "bg-white/40" : "bg-muted-foreground/30",
          )}
          style={{ width: trackWidth }}
        >
          <Animated.View className={cn("h-1", isMe ? "bg-white" : "bg-brand")} style={sliding} />
        </View>
        <TextProximaSoft className={cn("tabular-nums", colour)}>{toClock(left)}</TextProximaSoft>
      </TouchableOpacity>
      <MessageTime createdAt={created_at} />
    </View>
  );
}
