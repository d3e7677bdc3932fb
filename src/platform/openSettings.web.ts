import type { openSettings as Native } from "./openSettings";

/** A page can't open the browser's settings. */
export const openSettings: typeof Native = () => {};
