import { CommonActions, useNavigation } from "@react-navigation/native";
import { useEffect, useEffectEvent } from "react";

/**
 * Puts the hub right below the screen, so that leaving it leads there. Whatever else clears the
 * stack, such as a logout, is none of its business.
 */
export function useBackToHub(isWanted = false) {
  const navigation = useNavigation();
  const prepare = useEffectEvent(() =>
    navigation.dispatch((state) => {
      const below = state.routes.slice(0, -1);
      const hub = below.findIndex(({ name }) => name === "MyRewardScreen");
      const kept = hub < 0 ? [...below, { name: "MyRewardScreen" }] : below.slice(0, hub + 1);
      const routes = [...kept, ...state.routes.slice(-1)];
      return CommonActions.reset({ ...state, routes, index: routes.length - 1 });
    }),
  );
  useEffect(() => {
    if (isWanted) prepare();
  }, [isWanted]);
}
