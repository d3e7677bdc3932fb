const { FACEBOOK_APP_ID } = require("./plugins/env");

module.exports = {
  dependencies: {
    // Without an app id, the advertising network's kit would stop the app as it starts.
    ...(!FACEBOOK_APP_ID && {
      "react-native-fbsdk-next": { platforms: { android: null, ios: null } },
    }),
    // iPhones need it for their token. On Android it would take the messages from expo-notifications.
    "@react-native-firebase/messaging": { platforms: { android: null } },
  },
};
