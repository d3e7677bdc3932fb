import AsyncStorage from "@react-native-async-storage/async-storage";

import type { AllParams } from "@/core/navigation";

import { routes } from "./routes";

const firstScreens = {
  guest: ["AuthHomeScreen"],
  signedIn: ["HomeScreen", "HomeTabScreen"],
} satisfies Record<string, (keyof AllParams)[]>;

/** Loads the code that is needed first while the app still finds out whether a sign-in holds. */
export async function loadFirstScreens() {
  const hasUser = !!(await AsyncStorage.getItem("userInfo"));
  const names = firstScreens[hasUser ? "signedIn" : "guest"];
  await Promise.all(names.map(async (name) => routes[name].screen?.()));
}
