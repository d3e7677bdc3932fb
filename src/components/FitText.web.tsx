/*
 * Shrinks a single line of text until it fits its element's width, by measuring it in the browser
 * before paint.
 */
import { useLayoutEffect, useRef } from "react";
import type { Text } from "react-native";

import type { FitTextProps } from "./FitText";
import { TextProximaSoft } from "./TextProximaSoft";

export function FitText({ fontSize, ...props }: FitTextProps) {
  const ref = useRef<Text>(null);

  // Runs after every render and starts from the full size, so shorter text grows back. At 16px,
  // 100 wide with 199 of content gives 8px.
  useLayoutEffect(() => {
    const element = ref.current as unknown as HTMLElement | null;
    if (!element) return;
    element.style.fontSize = `${fontSize}px`;
    const { clientWidth, scrollWidth } = element;
    if (scrollWidth > clientWidth)
      element.style.fontSize = `${(fontSize * clientWidth) / (scrollWidth + 1)}px`;
  });

  return <TextProximaSoft ref={ref} numberOfLines={1} {...props} />;
}
