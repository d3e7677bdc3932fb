/*
 * Lets the core's sunsetting hook run as a component, rendering its result.
 */
import { useSunsettingStateDispatcher } from "@/core/sunsetting/useSunsettingStateDispatcher";

export function AppSunsettingDispatcher() {
  return useSunsettingStateDispatcher();
}
