import { useEffect } from "react";

import { useThemeVars } from "@/components/theme/ThemeProvider";
import { useTypedSelector } from "@/core/store";
import { setNavigationBarColor } from "@/platform/navigationBar";

interface Options {
  /** Hue, saturation and lightness, as the palettes have them. */
  backgroundColor?: string;
}

/** Gives the navigation bar the palette's background, once the app has started. */
export function useSetAndroidNavigationbar({ backgroundColor }: Options = {}) {
  const paletteColor = useThemeVars()?.["--background"];
  const isLoading = useTypedSelector(({ application }) => application.loading);
  const color = backgroundColor ?? paletteColor;

  useEffect(() => {
    if (isLoading || !color) return;
    const lightness = Number.parseFloat(color.split(" ")[2] ?? "");
    setNavigationBarColor(`hsl(${color})`, lightness > 50).catch(console.warn);
  }, [isLoading, color]);
}
