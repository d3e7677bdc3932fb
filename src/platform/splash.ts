import * as SplashScreen from "expo-splash-screen";

/** Keeps the picture that the phone shows while the app's code loads. */
export const keepSplash = () => void SplashScreen.preventAutoHideAsync().catch(() => {});

export const hideSplash = () => void SplashScreen.hideAsync();
