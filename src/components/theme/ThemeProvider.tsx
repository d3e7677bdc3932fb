import AsyncStorage from "@react-native-async-storage/async-storage";
import {
  createContext,
  type PropsWithChildren,
  use,
  useEffect,
  useLayoutEffect,
  useState,
} from "react";
import { useColorScheme, View } from "react-native";
import { Uniwind } from "uniwind";

import { themeColors, type ThemeName } from "./palettes";

export interface ThemeSetting {
  /** "system" follows the device. */
  color: "system" | "light" | "dark";
  /** Shows the dim palette where the dark one would show. */
  dim: boolean;
}

interface ThemeContextValue {
  color: ThemeSetting["color"] | "";
  dim: boolean;
  theme: ThemeName | "";
  setTheme(setting: ThemeSetting): void;
}

const storageKey = "@theme";
const defaultSetting: ThemeSetting = { color: "system", dim: false };

const ThemeContext = createContext<ThemeContextValue>({
  color: "",
  dim: false,
  theme: "",
  setTheme() {},
});

async function readSetting(): Promise<ThemeSetting> {
  try {
    const stored: unknown = JSON.parse((await AsyncStorage.getItem(storageKey)) ?? "null");
    return stored && typeof stored === "object" ? (stored as ThemeSetting) : defaultSetting;
  } catch {
    return defaultSetting;
  }
}

function toThemeName({ color, dim }: ThemeSetting, deviceIsDark: boolean): ThemeName {
  const isDark = color === "system" ? deviceIsDark : color === "dark";
  if (!isDark) return "light";
  return dim ? "dim" : "dark";
}

/** Shows nothing until the stored setting has been read. */
export function ThemeProvider({ children }: PropsWithChildren) {
  const deviceIsDark = useColorScheme() === "dark";
  const [setting, setSetting] = useState<ThemeSetting>();
  const theme = setting && toThemeName(setting, deviceIsDark);

  const setTheme = (chosen: ThemeSetting) => {
    AsyncStorage.setItem(storageKey, JSON.stringify(chosen)).catch(() => {});
    setSetting(chosen);
  };

  useEffect(() => {
    void readSetting().then(setTheme);
  }, []);

  // A fixed "light" or "dark" would hide from the app what the phone changes to later.
  const applied = setting?.color === "system" && theme !== "dim" ? "system" : theme;
  useLayoutEffect(() => {
    if (applied) Uniwind.setTheme(applied);
  }, [applied]);

  if (!setting || !theme) return null;
  return (
    <ThemeContext value={{ ...setting, theme, setTheme }}>
      <View className="flex-1 bg-background">{children}</View>
    </ThemeContext>
  );
}

export const useTheme = () => use(ThemeContext);

/** The active palette, for what class names can't colour: `hsl(${vars["--brand"]})`. */
export function useThemeVars() {
  const { theme } = useTheme();
  return theme ? themeColors[theme] : undefined;
}
