import { useAppStateChange } from "@/core/hooks/useAppStateChange";
import { useInterval } from "@/core/hooks/useInterval";
import { second } from "@/core/utils/durations";

/**
 * Asks how a ride stands on the return to the app and every half minute (polling): on the road the
 * connection comes and goes, and nobody may have told what has happened.
 */
export function useAskAgain(ask: () => void) {
  useAppStateChange({ onResumeFromBackground: ask });
  useInterval(ask, 30 * second, true);
}
