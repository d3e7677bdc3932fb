import { DefaultTheme, type Theme } from "@react-navigation/native";

import { useTheme, useThemeVars } from "@/components/theme/ThemeProvider";

/** The active palette, for what the navigator draws itself. */
export function useNavigationTheme(): Theme {
  const { theme } = useTheme();
  const vars = useThemeVars();
  if (!vars) return DefaultTheme;
  const background = `hsl(${vars["--background"]})`;
  const foreground = `hsl(${vars["--foreground"]})`;
  return {
    ...DefaultTheme,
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
