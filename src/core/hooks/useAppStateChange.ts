import { useEffect, useEffectEvent } from "react";
import { AppState, type AppStateStatus } from "react-native";

/** Tells when the user leaves the app and comes back to it. */
export function useAppStateChange({
  onResumeFromBackground,
  onAppBackground,
}: {
  /** Also after a mere interruption, such as a system dialog or another app's payment sheet. */
  onResumeFromBackground?: () => void;
  onAppBackground?: () => void;
}) {
  const onChange = useEffectEvent((previous: AppStateStatus, next: AppStateStatus) => {
    const wasAway = previous === "inactive" || previous === "background";
    if (wasAway && next === "active") onResumeFromBackground?.();
    else if (next === "background") onAppBackground?.();
  });

  useEffect(() => {
    let last = AppState.currentState;
    const subscription = AppState.addEventListener("change", (next) => {
      const previous = last;
      last = next;
      onChange(previous, next);
    });
    return () => subscription.remove();
  }, []);
}
