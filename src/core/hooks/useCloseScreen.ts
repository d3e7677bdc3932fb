import { useOwnScreen } from "./useOwnScreen";

/** Closes the calling screen, and only that: the short form of `useOwnScreen().close`. */
export const useCloseScreen = () => useOwnScreen().close;
