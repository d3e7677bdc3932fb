import "./plugins/env";
import { relative, resolve } from "node:path";

import type { ExpoConfig } from "expo/config";

const {
  GOOGLE_SERVICES_FILE,
  GOOGLE_SERVICES_PLIST,
  FACEBOOK_APP_ID,
  FACEBOOK_CLIENT_TOKEN,
  WECHAT_APP_ID,
} = process.env;
const { UPDATES_URL, UPDATES_CHANNEL = "production", UPDATES_CERTIFICATE } = process.env;
/** Stores take an upload only if this has risen. */
const { BUILD_NUMBER = "1" } = process.env;

/**
 * Phones only run updates that are signed for this certificate. A build without one takes none. The
 * app itself says when to look for them.
 */
const updates: ExpoConfig["updates"] =
  UPDATES_URL && UPDATES_CERTIFICATE
    ? {
        url: UPDATES_URL,
        requestHeaders: { "expo-channel-name": UPDATES_CHANNEL },
        // Expo takes no absolute path.
        codeSigningCertificate: relative(__dirname, resolve(__dirname, UPDATES_CERTIFICATE)),
        codeSigningMetadata: { keyid: "main", alg: "rsa-v1_5-sha256" },
        checkAutomatically: "NEVER",
      }
    : { enabled: false };

const { EXPO_PUBLIC_SITE_URL, EXPO_PUBLIC_SHORT_LINK_URL } = process.env;
const [siteHost, shortLinkHost] = [EXPO_PUBLIC_SITE_URL, EXPO_PUBLIC_SHORT_LINK_URL].map((url) =>
  url && URL.canParse(url) ? new URL(url).host : undefined,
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

/** Analytics, crash reports, the identity service and WeChat Pay, each only where its settings are given. */
const outsideServices: ExpoConfig["plugins"] = [];
if (GOOGLE_SERVICES_FILE || GOOGLE_SERVICES_PLIST) {
  outsideServices.push(
    "@react-native-firebase/app",
    "@react-native-firebase/auth",
    "@react-native-firebase/crashlytics",
    "@react-native-google-signin/google-signin",
  );
}
if (WECHAT_APP_ID) outsideServices.push("expo-native-wechat");

/** Why the app asks an iPhone for something. */
const reasons = {
  NSCameraUsageDescription: {
    en: "Scans codes and takes photos for your orders and messages.",
    km: "ស្កេនកូដ និងថតរូបសម្រាប់ការកម្មង់ និងសាររបស់អ្នក។",
  },
  NSPhotoLibraryUsageDescription: {
    en: "Sends the photos that you choose, such as your profile picture.",
    km: "ផ្ញើរូបថតដែលអ្នកជ្រើសរើស ដូចជារូបគណនីរបស់អ្នក។",
  },
  NSPhotoLibraryAddUsageDescription: {
    en: "Keeps the pictures that you save.",
    km: "រក្សាទុករូបភាពដែលអ្នកចង់ទុកក្នុងទូរសព្ទ។",
  },
  NSLocationWhenInUseUsageDescription: {
    en: "Finds stores and drivers near you, and shows them where you are.",
    km: "ស្វែងរកហាង និងអ្នកបើកបរនៅជិតអ្នក ហើយបង្ហាញពួកគេពីទីតាំងរបស់អ្នក។",
  },
  // The location package could ask for it, so the store wants to know.
  NSMotionUsageDescription: {
    en: "Helps to tell where you are while you move.",
    km: "ជួយកំណត់ទីតាំងរបស់អ្នក ពេលអ្នកកំពុងធ្វើដំណើរ។",
  },
  NSContactsUsageDescription: {
    en: "Lets you choose who gets a parcel or a top-up.",
    km: "ឱ្យអ្នកជ្រើសរើសអ្នកដែលទទួលកញ្ចប់ ឬលុយបញ្ចូលទូរសព្ទ។",
  },
  NSMicrophoneUsageDescription: {
    en: "Lets you talk with drivers and send voice messages.",
    km: "ឱ្យអ្នកនិយាយជាមួយអ្នកបើកបរ និងផ្ញើសារជាសំឡេង។",
  },
  NSFaceIDUsageDescription: {
    en: "Confirms your payments in place of the PIN.",
    km: "បញ្ជាក់ការបង់ប្រាក់របស់អ្នកជំនួសលេខ PIN។",
  },
  ...(FACEBOOK_APP_ID && {
    NSUserTrackingUsageDescription: {
      en: "Tells our advertising partner which ads lead to purchases.",
      km: "ប្រាប់ដៃគូផ្សាយពាណិជ្ជកម្មរបស់យើង ថាការផ្សាយពាណិជ្ជកម្មណានាំទៅដល់ការទិញ។",
    },
  }),
};

const reasonsIn = (language: "en" | "km") =>
  Object.fromEntries(Object.entries(reasons).map(([name, texts]) => [name, texts[language]]));

const config: ExpoConfig = {
  name: "Zorvik",
  slug: "zorvik",
  // WeChat returns to the app through a scheme that is named after the app's id there.
  scheme: ["zorvik", ...(WECHAT_APP_ID ? [WECHAT_APP_ID] : [])],
  version: "1.0.0",
  orientation: "portrait",
  userInterfaceStyle: "automatic",
  // Updates only reach apps with the native code that they were made for.
  runtimeVersion: { policy: "fingerprint" },
  updates,
  icon: "./src/assets/icon.png",
  platforms: ["android", "ios", "web"],
  experiments: { reactCompiler: true },
  android: {
    package: "com.zorvik.customer",
    versionCode: Number(BUILD_NUMBER),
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
    buildNumber: BUILD_NUMBER,
    appleTeamId: process.env.APPLE_TEAM_ID,
    config: { usesNonExemptEncryption: false },
    infoPlist: {
      ...reasonsIn("en"),
      // Only apps that are named here can be asked for.
      LSApplicationQueriesSchemes: WECHAT_APP_ID
        ? ["weixin", "weixinULAPI", "weixinURLParamsAPI"]
        : [],
    },
    associatedDomains: [siteHost, shortLinkHost].flatMap((host) =>
      host ? [`applinks:${host}`] : [],
    ),
    googleServicesFile: GOOGLE_SERVICES_PLIST,
    usesAppleSignIn: true,
  },
  web: { bundler: "metro", output: "single", favicon: "./src/assets/favicon.png" },
  locales: {
    km: { ios: reasonsIn("km") },
  },
  plugins: [
    "./plugins/withSendOnce",
    // The Firebase pods can't be linked statically.
    ["expo-build-properties", { ios: { useFrameworks: "dynamic" } }],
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
    [
      "expo-location",
      {
        locationAlwaysPermission: false,
        locationAlwaysAndWhenInUsePermission: false,
      },
    ],
    [
      "expo-notifications",
      {
        icon: "./src/assets/notification-icon.png",
        color: "#00c1b2",
        enableBackgroundRemoteNotifications: true,
        sounds: ["./src/assets/audio/incoming_call.mp3", "./src/assets/audio/arrive.mp3"],
      },
    ],
    "expo-local-authentication",
    ["expo-camera", { recordAudioAndroid: false }],
    ["expo-audio", { enableBackgroundPlayback: false }],
    "expo-image-picker",
    "expo-contacts",
    ["react-native-maps", { androidGoogleMapsApiKey: process.env.GOOGLE_MAPS_API_KEY }],
    "@config-plugins/react-native-webrtc",
    ["./plugins/withAdNetwork", { appID: FACEBOOK_APP_ID, clientToken: FACEBOOK_CLIENT_TOKEN }],
    "@livekit/react-native-expo-plugin",
    ...outsideServices,
    "./plugins/withCrashNames",
    "./plugins/withReleaseKey",
    // What is named last runs first.
    "./plugins/withCheckedSettings",
  ],
};

export default config;
