import { CommonActions, StackActions, useNavigation, useRoute } from "@react-navigation/native";
import { useEffect, useRef } from "react";

import type { AllParams } from "../navigation";
import { useIsGone } from "./useIsGone";
import { useOnClose } from "./useOnClose";

/**
 * What a screen does with itself once something has ended. Unlike `goBack` and `replace` of the
 * navigation, it never hits another screen that has opened above meanwhile.
 */
export function useOwnScreen() {
  const navigation = useNavigation();
  const { key } = useRoute();
  const isGone = useIsGone();

  const waiting = useRef<((isOpen: boolean) => void)[]>([]);
  const answer = (isOpen: boolean) => {
    for (const resolve of waiting.current.splice(0)) resolve(isOpen);
  };
  useEffect(() => navigation.addListener("focus", () => answer(true)), [navigation]);
  useOnClose(() => answer(false));

  function act(action: ReturnType<(typeof StackActions)["pop" | "replace"]>) {
    const stack = navigation.getState();
    // Without its target, the navigator would take the screen on top.
    if (stack?.routes.some((route) => route.key === key))
      navigation.dispatch({ ...action, source: key, target: stack.key });
  }

  return {
    /** Also below others, which stay. A second call does nothing. */
    close: () => act(StackActions.pop()),

    /** Puts another screen in its place, also below others, which stay. */
    replace: <Name extends keyof AllParams>(name: Name, params?: AllParams[Name]) =>
      act(StackActions.replace(name, params)),

    /**
     * Goes back to an open screen that lies below, with these params, or is replaced by it. What lies
     * between closes, and what lies above stays.
     */
    returnTo<Name extends keyof AllParams>(name: Name, params?: AllParams[Name]) {
      const routes = navigation.getState()?.routes ?? [];
      const own = routes.findIndex((route) => route.key === key);
      const index = routes.findLastIndex((route, at) => at < own && route.name === name);
      const source = routes[index]?.key;
      if (!source) return act(StackActions.replace(name, params));
      if (params) navigation.dispatch({ ...CommonActions.setParams(params), source });
      act(StackActions.pop(own - index));
    },

    /** For what leads further: `true` as soon as no other screen covers this one, `false` if it closes. */
    async untilOnTop() {
      if (isGone()) return false;
      return (
        navigation.isFocused() ||
        new Promise<boolean>((resolve) => void waiting.current.push(resolve))
      );
    },
  };
}
