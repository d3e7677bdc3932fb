import type { playSound as Native } from "./audio";

/** In a browser a sound file's source is its address. */
export const playSound: typeof Native = (source, volume = 1) => {
  const audio = new Audio(String(source));
  audio.volume = volume;
  // Browsers keep a page silent until someone has touched it.
  audio.play().catch((error) => console.warn("The sound could not be played", error));
  return () => audio.pause();
};
