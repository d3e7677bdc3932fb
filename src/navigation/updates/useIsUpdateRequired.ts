import { updates } from "@/platform/updates";

/** An update waits for a restart, and the app can't be used without it. */
export function useIsUpdateRequired() {
  const { isPending, available } = updates.useUpdates();
  return isPending && !!available?.metadata.mandate;
}
