/*
 * Shows a Vimeo video in a WebView and steers it by messages: tell posts commands as JSON, and
 * onMessage turns the page's events into state and calls to the caller. Two layers lie over the
 * page: a play area that toggles, and above it, until the state is "ready", a cover with the
 * thumbnail. Pressing the cover mounts, replays or reloads the page, depending on the state.
 */
import { type ComponentProps, useEffect, useEffectEvent, useRef, useState } from "react";
import { Pressable, type StyleProp, type ViewStyle } from "react-native";
import Animated, { FadeIn } from "react-native-reanimated";

import { useTranslate } from "@/core/i18n/useTranslate";
import { JSONParse } from "@/core/utils/CoreUtils";
import { type WebPage, WebView } from "@/platform/WebView";

import { NetworkFastImage } from "../pictures/NetworkFastImage";
import { PlayMark } from "./PlayMark";
import { vimeoPage } from "./vimeoPage";

export interface VimeoControls {
  play(): void;
  pause(): void;
  /** From 0 to 1. */
  setVolume(volume: number): void;
}

type Props = Omit<ComponentProps<typeof WebView>, "url" | "html" | "onMessage" | "ref"> & {
  videoUrl: string;
  thumbnailUrl?: string | null;
  autoplay?: boolean;
  /** Loads the player before someone asks for it. */
  preload?: boolean;
  loop?: boolean;
  volume?: number;
  /** Whether a mark shows that the video is paused. */
  playButton?: boolean;
  onReady?(): void;
  onPlay?(): void;
  onPause?(): void;
  onFinish?(): void;
  /** Hands out the controls as the player first shows. */
  onRef?(controls: VimeoControls): void;
  style?: StyleProp<ViewStyle>;
};

interface PlayerEvent {
  event?: string;
  data?: unknown;
}

/** A video on Vimeo, without the player's own controls: a tap plays or pauses it. */
export function VimeoPlayer({
  videoUrl,
  thumbnailUrl,
  autoplay = false,
  preload = false,
  loop = false,
  volume = 1,
  playButton = true,
  scalesPageToFit = true,
  onReady,
  onPlay,
  onPause,
  onFinish,
  onRef,
  style,
  ...props
}: Props) {
  const translate = useTranslate();
  const page = useRef<WebPage>(null);
  // Kept so that an unmount within the 300 ms can cancel the pending change of state.
  const readyTimer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const [isStarted, setIsStarted] = useState(autoplay);
  // A play or ready event leads to "ready"; "ended" and "failed" bring the cover back.
  const [state, setState] = useState<"waiting" | "ready" | "ended" | "failed">("waiting");
  // The WebView's key: a new number makes React discard the failed page and mount a fresh one.
  const [attempt, setAttempt] = useState(0);
  // A tap flips it without waiting for the page; a play event sets it too.
  const [isPlaying, setIsPlaying] = useState(autoplay);

  // Without a mounted page the command is dropped. JSON leaves out an undefined value, so play is
  // sent as the command alone.
  const tell = (command: keyof VimeoControls, value?: number) =>
    page.current?.post(JSON.stringify({ command, value }));

  // An effect event, so that the effect below can run once without listing onRef as a dependency.
  const handOutControls = useEffectEvent(() =>
    onRef?.({
      play: () => tell("play"),
      pause: () => tell("pause"),
      setVolume: (level) => tell("setVolume", level),
    }),
  );
  useEffect(() => {
    handOutControls();
    return () => clearTimeout(readyTimer.current);
  }, []);

  function onMessage(text: string) {
    // null has no fields to read, so an empty object takes its place and the next line ignores the
    // message.
    const { event, data } = (JSONParse(text) ?? {}) as PlayerEvent;
    // An empty object is enough as data, but it must be there.
    if (!event || !data) return;
    console.log(text);
    if (event === "play") {
      // A playing video has its picture already, so the cover goes without the delay that "ready"
      // needs.
      setState("ready");
      setIsPlaying(true);
      onPlay?.();
    } else if (event === "ready") {
      // The first picture takes a moment to appear.
      readyTimer.current = setTimeout(() => setState("ready"), 300);
      onReady?.();
    } else if (event === "pause") {
      onPause?.();
    } else if (event === "finish") {
      setState("ended");
      onFinish?.();
    } else if (event === "failure") {
      setState("failed");
    }
  }

  // Both lines read the value of this render: if it is true, the state becomes false and the
  // command is pause.
  function toggle() {
    setIsPlaying(!isPlaying);
    tell(isPlaying ? "pause" : "play");
  }

  // What a press on the cover does. While waiting it only sees to it that the page is mounted;
  // after the end it also sends play; after a failure it returns to "waiting" and raises attempt.
  function start() {
    setIsStarted(true);
    if (state === "ended") tell("play");
    if (state !== "failed") return;
    setState("waiting");
    setAttempt(attempt + 1);
  }

  return (
    <Animated.View entering={FadeIn} className="overflow-hidden" style={style}>
      {(isStarted || preload) && (
        <WebView
          scrollEnabled={false}
          showsHorizontalScrollIndicator={false}
          showsVerticalScrollIndicator={false}
          {...props}
          key={attempt}
          ref={page}
          html={vimeoPage({ videoUrl, autoplay, loop, volume })}
          allowsFullscreenVideo
          allowsInlineMediaPlayback
          mediaPlaybackRequiresUserAction={false}
          scalesPageToFit={scalesPageToFit}
          onMessage={onMessage}
          onLoad={onReady}
          onError={(failure) => console.error("The video player did not load", failure)}
        />
      )}
      <Pressable
        role="button"
        aria-label={translate(isPlaying ? "pause" : "play")}
        className="absolute inset-0 items-center justify-center"
        onPress={toggle}
      >
        {!isPlaying && playButton && <PlayMark />}
      </Pressable>
      {state !== "ready" && (
        <Pressable
          role="button"
          aria-label={translate("play")}
          className="absolute inset-0 items-center justify-center bg-muted"
          onPress={start}
        >
          {!!thumbnailUrl && (
            <NetworkFastImage
              source={{ uri: thumbnailUrl, width: 400 }}
              contentFit="cover"
              className="absolute inset-0"
            />
          )}
          <PlayMark isLoading={isStarted && state === "waiting"} />
        </Pressable>
      )}
    </Animated.View>
  );
}
