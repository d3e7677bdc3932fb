import { useKeepAwake as useWakeLock } from "expo-keep-awake";

/** Keeps the screen on for as long as a component is there. */
export const useKeepAwake = () =>
  // A browser may have refused it, and complains at the end.
  useWakeLock(undefined, { suppressDeactivateWarnings: true });
