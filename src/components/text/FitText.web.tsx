import { useEffect, useEffectEvent, useLayoutEffect, useRef } from "react";
import type { Text } from "react-native";

import { type FitTextProps, smallestName } from "./FitText";
import { TextProximaSoft } from "./TextProximaSoft";

export function FitText({ fontSize, isName = false, ...props }: FitTextProps) {
  const ref = useRef<Text>(null);

  const fit = () => {
    const element = ref.current as unknown as HTMLElement | null;
    if (!element) return;
    element.style.fontSize = `${fontSize}px`;
    const smallest = isName ? fontSize * smallestName : 6;
    // Letters don't shrink evenly, so one step may not be enough.
    for (let size = fontSize; element.scrollWidth > element.clientWidth && size > smallest;) {
      // Widths come rounded, so what just fits could still be cut.
      const fitting = Math.min(size, (size * element.clientWidth) / element.scrollWidth) - 0.5;
      size = Math.max(fitting, smallest);
      element.style.fontSize = `${size}px`;
    }
  };
  useLayoutEffect(fit);

  // A language's own letters may come after the text, and are wider.
  const refit = useEffectEvent(fit);
  useEffect(() => {
    const onFont = () => refit();
    document.fonts.addEventListener("loadingdone", onFont);
    return () => document.fonts.removeEventListener("loadingdone", onFont);
  }, []);

  return <TextProximaSoft ref={ref} numberOfLines={1} {...props} />;
}
