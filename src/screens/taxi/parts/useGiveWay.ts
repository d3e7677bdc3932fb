import { useNavigationState, useRoute } from "@react-navigation/native";
import { useEffect, useEffectEvent } from "react";

import { useOwnScreen } from "@/core/hooks/useOwnScreen";

/**
 * A ride shows on one screen: the calling one closes once the live trip has opened above it, such as
 * from a message, and as soon as it isn't needed any more.
 */
export function useGiveWay(isNeeded = false) {
  const { key } = useRoute();
  const screen = useOwnScreen();
  const isReplaced = useNavigationState(({ routes }) => {
    const above = routes.slice(routes.findIndex((route) => route.key === key) + 1);
    return above.some(({ name }) => name === "TaxiOnTripScreen");
  });
  const close = useEffectEvent(() => screen.close());
  useEffect(() => {
    if (isReplaced && !isNeeded) close();
  }, [isReplaced, isNeeded]);
}
