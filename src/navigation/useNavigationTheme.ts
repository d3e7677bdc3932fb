import { DefaultTheme, type Theme } from "@react-navigation/native";
import { Platform } from "react-native";

import { useTheme, useThemeVars } from "@/components/theme/ThemeProvider";

type Fonts = Theme["fonts"];

/** In a browser the app's own font brings the letters that the computer may lack. */
const withOwnFont = (fonts: Fonts): Fonts => {
  const toOwn = (font: Fonts["regular"]) => ({ ...font, fontFamily: "var(--font-sans)" });
  return {
    regular: toOwn(fonts.regular),
    medium: toOwn(fonts.medium),
    bold: toOwn(fonts.bold),
    heavy: toOwn(fonts.heavy),
  };
};
const fonts = Platform.OS === "web" ? withOwnFont(DefaultTheme.fonts) : DefaultTheme.fonts;

/** The active palette, for what the navigator draws itself. */
export function useNavigationTheme(): Theme {
  const { theme } = useTheme();
  const vars = useThemeVars();
  if (!vars) return DefaultTheme;
  const background = `hsl(${vars["--background"]})`;
  const foreground = `hsl(${vars["--foreground"]})`;
  return {
    fonts,
    dark: theme !== "light",
    colors: {
      background,
      card: background,
      border: `hsl(${vars["--border"]})`,
      notification: `hsl(${vars["--destructive"]})`,
      primary: foreground,
      text: foreground,
    },
  };
}
