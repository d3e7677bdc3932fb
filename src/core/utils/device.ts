import { Dimensions, StatusBar } from "react-native";

const { width, height } = Dimensions.get("window");

/** The size of the window as the app started, less Android's status bar. */
export const device = { width, height: height - (StatusBar.currentHeight ?? 0) };
