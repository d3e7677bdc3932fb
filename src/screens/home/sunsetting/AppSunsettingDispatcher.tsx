import { useSunsettingStateDispatcher } from "../shared/useSunsettingStateDispatcher";

export function AppSunsettingDispatcher() {
  return useSunsettingStateDispatcher();
}
