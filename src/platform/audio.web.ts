import type { playSound as Native } from "./audio";

/** In a browser a sound file's source is its address. */
export const playSound: typeof Native = (source, { volume = 1, onStart, onFailure } = {}) => {
  const audio = new Audio(String(source));
  let isStopped = false;
  audio.volume = volume;
  audio.play().then(
    () => !isStopped && onStart?.(),
    (error: unknown) => {
      if (isStopped) return;
      // Browsers keep a page silent until someone has touched it.
      console.warn("The sound could not be played", error);
      onFailure?.();
    },
  );
  return () => {
    isStopped = true;
    audio.pause();
  };
};
