const { FACEBOOK_APP_ID, GOOGLE_SERVICES_PLIST } = require("./plugins/env");

module.exports = {
  dependencies: {
    // Without an app id, the advertising network's kit would stop the app as it starts.
    ...(!FACEBOOK_APP_ID && {
      "react-native-fbsdk-next": { platforms: { android: null, ios: null } },
    }),
    // An iPhone's build would send the names of its code to a service that it has no settings for.
    ...(!GOOGLE_SERVICES_PLIST && {
      "@react-native-firebase/crashlytics": { platforms: { ios: { scriptPhases: [] } } },
    }),
    // iPhones need it for their token. On Android it would take the messages from expo-notifications.
    "@react-native-firebase/messaging": { platforms: { android: null } },
  },
};
