import { Linking } from "react-native";

/** Opens the app's page in the phone's settings. */
export const openSettings = () => void Linking.openSettings();
