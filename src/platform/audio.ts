import { type AudioPlayer, createAudioPlayer, setAudioModeAsync } from "expo-audio";

interface Options {
  volume?: number;
  /** The sound has loaded, and can be heard. */
  onStart?(): void;
  onFailure?(): void;
}

/**
 * Plays a sound once, also on a silent iPhone, while other apps lower theirs.
 * @param source One that ships with the app, or an address.
 * @returns Stops it, also while it loads.
 */
export function playSound(
  source: number | string,
  { volume = 1, onStart, onFailure }: Options = {},
) {
  let player: AudioPlayer | undefined;
  let isStopped = false;
  const start = async () => {
    await setAudioModeAsync({ playsInSilentMode: true, interruptionMode: "duckOthers" });
    if (isStopped) return;
    player = createAudioPlayer(source);
    player.volume = volume;
    const subscription = onStart
      ? player.addListener("playbackStatusUpdate", ({ isLoaded, playing }) => {
          if (!isLoaded || !playing) return;
          subscription?.remove();
          onStart();
        })
      : undefined;
    player.play();
  };
  start().catch((error) => {
    console.warn("The sound could not be played", error);
    if (!isStopped) onFailure?.();
  });
  return () => {
    isStopped = true;
    player?.remove();
    player = undefined;
  };
}
