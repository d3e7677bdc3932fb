import type { ExpoConfig } from "expo/config";

const config: ExpoConfig = {
  name: "Zorvik",
  slug: "zorvik",
  scheme: "zorvik",
  version: "1.0.0",
  orientation: "portrait",
  icon: "./src/assets/icon.png",
  platforms: ["android", "ios", "web"],
  experiments: { reactCompiler: true },
  android: {
    package: "com.zorvik.customer",
    adaptiveIcon: {
      backgroundColor: "#0a7d4f",
      foregroundImage: "./src/assets/android-icon-foreground.png",
      monochromeImage: "./src/assets/android-icon-foreground.png",
    },
    // Libraries ask for these; the app uses neither.
    blockedPermissions: [
      "android.permission.SYSTEM_ALERT_WINDOW",
      "android.permission.WRITE_CONTACTS",
    ],
  },
  ios: { bundleIdentifier: "com.zorvik.customer" },
  web: { bundler: "metro", output: "single", favicon: "./src/assets/favicon.png" },
  plugins: [
    "expo-font",
    [
      "expo-splash-screen",
      { image: "./src/assets/splash-icon.png", backgroundColor: "#ffffff", imageWidth: 160 },
    ],
    "expo-image",
    ["expo-secure-store", { configureAndroidBackup: true }],
    ["expo-location", { locationWhenInUsePermission: "Shows your position on the map." }],
    ["expo-notifications", { enableBackgroundRemoteNotifications: true }],
    ["expo-local-authentication", { faceIDPermission: "Unlocks your wallet." }],
    [
      "expo-camera",
      { cameraPermission: "Scans codes and takes photos.", recordAudioAndroid: false },
    ],
    "expo-image-picker",
    ["expo-contacts", { contactsPermission: "Finds friends to send parcels to." }],
    ["react-native-maps", { androidGoogleMapsApiKey: process.env.GOOGLE_MAPS_API_KEY }],
    ["@config-plugins/react-native-webrtc", { microphonePermission: "Makes voice calls." }],
  ],
};

export default config;
