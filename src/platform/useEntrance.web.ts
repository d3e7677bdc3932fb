import { useLayoutEffect, useRef } from "react";
import type { View } from "react-native";

/** Fades a new screen's content in from below, as phones do. */
export function useEntrance() {
  const ref = useRef<View>(null);

  useLayoutEffect(() => {
    const content = ref.current as unknown as HTMLElement | null;
    if (matchMedia("(prefers-reduced-motion)").matches) return;
    content?.animate(
      { opacity: [0, 1], transform: ["translateY(32px)", "none"] },
      { duration: 200, easing: "ease-out" },
    );
  }, []);

  return ref;
}
