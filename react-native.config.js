/** Without an app id, the advertising network's kit would stop the app as it starts. */
const withoutAdNetwork = {
  "react-native-fbsdk-next": { platforms: { android: null, ios: null } },
};

module.exports = { dependencies: process.env.FACEBOOK_APP_ID ? {} : withoutAdNetwork };
