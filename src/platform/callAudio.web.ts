import type { callAudio as Native } from "./callAudio";

/** A computer has one output, which its own settings choose. */
export const callAudio: typeof Native = {
  start: () => Promise.resolve(),
  select: () => Promise.resolve(),
  stop: () => Promise.resolve(),
  play: (voice) => void voice.attach(),
};
