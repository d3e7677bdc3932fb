/*
 * Lets the sunsetting hook run as a component, rendering its result.
 */
import { useSunsettingStateDispatcher } from "./useSunsettingStateDispatcher";

export function AppSunsettingDispatcher() {
  return useSunsettingStateDispatcher();
}
