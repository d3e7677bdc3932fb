import { type AudioPlayer, createAudioPlayer, setAudioModeAsync } from "expo-audio";

/**
 * Plays a sound once, also on a silent iPhone, while other apps lower theirs.
 * @returns Stops it.
 */
export function playSound(source: number, volume = 1) {
  let player: AudioPlayer | undefined;
  let isStopped = false;
  const start = async () => {
    await setAudioModeAsync({ playsInSilentMode: true, interruptionMode: "duckOthers" });
    if (isStopped) return;
    player = createAudioPlayer(source);
    player.volume = volume;
    player.play();
  };
  start().catch((error) => console.warn("The sound could not be played", error));
  return () => {
    isStopped = true;
    player?.remove();
    player = undefined;
  };
}
