import { openLink } from "@/platform/openLink";

import { useAppSunsettingApi } from "./useAppSunsettingApi";
import { useSunsettingState } from "./useSunsettingState";

/** Has the sunsetting card follow the server's word, and opens the partner's app where it must. */
export function useSunsettingStateDispatcher() {
  const { setState } = useSunsettingState();
  useAppSunsettingApi({
    onSuccess(record) {
      setState(record);
      const { enable, type, deeplink } = record;
      if (enable && type === "hard" && deeplink) void openLink(deeplink);
    },
  });
  return null;
}
