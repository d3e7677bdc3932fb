import { CommonActions, StackActions, useNavigation, useRoute } from "@react-navigation/native";
import { useEffect, useRef } from "react";

import { type AllParams, errandStart } from "../navigation";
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

  function act(action: ReturnType<(typeof StackActions)["pop" | "replace"]>, source = key) {
    const stack = navigation.getState();
    // Without its target, the navigator would take the screen on top.
    if (stack?.routes.some((route) => route.key === source))
      navigation.dispatch({ ...action, source, target: stack.key });
  }

  function place() {
    const routes = navigation.getState()?.routes ?? [];
    const own = routes.findIndex((route) => route.key === key);
    return { routes, own, start: errandStart(routes, own) };
  }

  const replace = <Name extends keyof AllParams>(name: Name, params?: AllParams[Name]) =>
    act(StackActions.replace(name, params));

  return {
    /** Also below others, which stay. A second call does nothing. */
    close: () => act(StackActions.pop()),

    /** Puts another screen in its place, also below others, which stay. */
    replace,

    /**
     * Puts the screen in its place that shows what came of an errand. Its params `home` lead back
     * home. Where the errand lies above something else, back leads to that instead.
     */
    conclude<Name extends keyof AllParams>(
      name: Name,
      params: AllParams[Name],
      home: Partial<AllParams[Name]>,
    ) {
      const { routes, own, start } = place();
      if (start < 0) return replace(name, { ...params, ...home });
      if (own > start) act(StackActions.pop(own - start), routes[own - 1]?.key);
      replace(name, params);
    },

    /**
     * Goes back to an open screen that lies below, with these params, or is replaced by it. What lies
     * between closes, but nothing that a message or a link has interrupted. What lies above stays.
     */
    returnTo<Name extends keyof AllParams>(name: Name, params?: AllParams[Name]) {
      const { routes, own, start } = place();
      const index = routes.findLastIndex((route, at) => at < own && route.name === name);
      const source = routes[index]?.key;
      if (!source) return replace(name, params);
      if (index < start) return act(StackActions.pop(own - start + 1));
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
