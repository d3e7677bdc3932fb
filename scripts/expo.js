// Expo's commands, without calls home and without a browser of their own.
Object.assign(process.env, { EXPO_OFFLINE: "1", EXPO_UNSTABLE_HEADLESS: "1" });
require("expo/bin/cli");
