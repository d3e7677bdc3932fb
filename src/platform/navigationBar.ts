import { NavigationBar } from "expo-navigation-bar";
import { setBackgroundColorAsync } from "expo-system-ui";
import { Platform } from "react-native";

/** Colours what lies behind the phone's transparent navigation bar, and its buttons to match. */
export async function setNavigationBarColor(color: string, isLight: boolean) {
  if (Platform.OS === "android") NavigationBar.setStyle(isLight ? "dark" : "light");
  await setBackgroundColorAsync(color);
}
