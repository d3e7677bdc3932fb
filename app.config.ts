import type { ExpoConfig } from "expo/config";

const {
  GOOGLE_SERVICES_FILE,
  GOOGLE_SERVICES_PLIST,
  FACEBOOK_APP_ID,
  FACEBOOK_CLIENT_TOKEN,
  WECHAT_APP_ID,
} = process.env;
const { UPDATES_URL, UPDATES_CHANNEL = "production", UPDATES_CERTIFICATE } = process.env;

/**
 * Phones only run updates that are signed for this certificate. A build without one takes none. The
 * app itself says when to look for them.
 */
const updates: ExpoConfig["updates"] =
  UPDATES_URL && UPDATES_CERTIFICATE
    ? {
        url: UPDATES_URL,
        requestHeaders: { "expo-channel-name": UPDATES_CHANNEL },
        codeSigningCertificate: UPDATES_CERTIFICATE,
        codeSigningMetadata: { keyid: "main", alg: "rsa-v1_5-sha256" },
        checkAutomatically: "NEVER",
      }
    : { enabled: false };

const { EXPO_PUBLIC_SITE_URL, EXPO_PUBLIC_SHORT_LINK_URL } = process.env;
const [siteHost, shortLinkHost] = [EXPO_PUBLIC_SITE_URL, EXPO_PUBLIC_SHORT_LINK_URL].map(
  (url) => url && new URL(url).host,
);

/** The web site's pages that the app shows itself. An iPhone learns them from the site. */
const linkedPages = [
  "/promotion/",
  "/e-menu/",
  "/share/donation/",
  "/deeplink/payment/",
  "/applink/taxi/track/",
  "/spotlight",
].flatMap((page) => ["", "/en", "/km", "/ch", "/zh"].map((language) => language + page));

type Filter = NonNullable<NonNullable<ExpoConfig["android"]>["intentFilters"]>[number];

const openWith = (host: string | undefined, pathPrefixes: string[]): Filter[] =>
  host
    ? [
        {
          action: "VIEW",
          category: ["BROWSABLE", "DEFAULT"],
          autoVerify: true,
          data: pathPrefixes.map((pathPrefix) => ({ scheme: "https", host, pathPrefix })),
        },
      ]
    : [];

/**
 * Analytics, crash reports, the identity service, the advertising network and WeChat Pay, each only
 * where its settings are given.
 */
const outsideServices: ExpoConfig["plugins"] = [];
if (GOOGLE_SERVICES_FILE || GOOGLE_SERVICES_PLIST) {
  outsideServices.push(
    "@react-native-firebase/app",
    "@react-native-firebase/auth",
    "@react-native-firebase/crashlytics",
    "@react-native-google-signin/google-signin",
  );
}
if (FACEBOOK_APP_ID) {
  const appID = FACEBOOK_APP_ID;
  const clientToken = FACEBOOK_CLIENT_TOKEN;
  outsideServices.push([
    "react-native-fbsdk-next",
    { appID, clientToken, displayName: "Zorvik", isAutoInitEnabled: true },
  ]);
}
if (WECHAT_APP_ID) outsideServices.push("expo-native-wechat");

const config: ExpoConfig = {
  name: "Zorvik",
  slug: "zorvik",
  // WeChat returns to the app through a scheme that is named after the app's id there.
  scheme: ["zorvik", ...(WECHAT_APP_ID ? [WECHAT_APP_ID] : [])],
  version: "1.0.0",
  orientation: "portrait",
  userInterfaceStyle: "automatic",
  runtimeVersion: { policy: "appVersion" },
  updates,
  icon: "./src/assets/icon.png",
  platforms: ["android", "ios", "web"],
  experiments: { reactCompiler: true },
  android: {
    package: "com.zorvik.customer",
    intentFilters: [...openWith(siteHost, linkedPages), ...openWith(shortLinkHost, ["/"])],
    googleServicesFile: GOOGLE_SERVICES_FILE,
    adaptiveIcon: {
      backgroundColor: "#00c1b2",
      foregroundImage: "./src/assets/android-icon-foreground.png",
      monochromeImage: "./src/assets/android-icon-foreground.png",
    },
    // Libraries ask for these; the app uses neither.
    blockedPermissions: [
      "android.permission.SYSTEM_ALERT_WINDOW",
      "android.permission.WRITE_CONTACTS",
    ],
  },
  ios: {
    bundleIdentifier: "com.zorvik.customer",
    associatedDomains: [siteHost, shortLinkHost].flatMap((host) =>
      host ? [`applinks:${host}`] : [],
    ),
    googleServicesFile: GOOGLE_SERVICES_PLIST,
    usesAppleSignIn: true,
  },
  web: { bundler: "metro", output: "single", favicon: "./src/assets/favicon.png" },
  plugins: [
    "expo-font",
    "expo-apple-authentication",
    [
      "expo-splash-screen",
      {
        image: "./src/assets/splash-icon.png",
        backgroundColor: "#ffffff",
        dark: { image: "./src/assets/splash-icon.png", backgroundColor: "#1a1a1a" },
        imageWidth: 160,
      },
    ],
    ["expo-navigation-bar", { enforceContrast: false }],
    "expo-image",
    ["expo-secure-store", { configureAndroidBackup: true }],
    ["expo-location", { locationWhenInUsePermission: "Shows your position on the map." }],
    [
      "expo-notifications",
      {
        enableBackgroundRemoteNotifications: true,
        sounds: ["./src/assets/audio/incoming_call.mp3", "./src/assets/audio/arrive.mp3"],
      },
    ],
    ["expo-local-authentication", { faceIDPermission: "Unlocks your wallet." }],
    [
      "expo-camera",
      { cameraPermission: "Scans codes and takes photos.", recordAudioAndroid: false },
    ],
    ["expo-audio", { enableBackgroundPlayback: false }],
    "expo-image-picker",
    ["expo-contacts", { contactsPermission: "Finds friends to send parcels to." }],
    ["react-native-maps", { androidGoogleMapsApiKey: process.env.GOOGLE_MAPS_API_KEY }],
    ["@config-plugins/react-native-webrtc", { microphonePermission: "Makes voice calls." }],
    ...outsideServices,
  ],
};

export default config;
