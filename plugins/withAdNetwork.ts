/*
 * With an appID, applies the advertising kit's own plugin; without one, rewrites the Podfile so
 * that Expo links neither the kit nor the tracking prompt on iOS.
 */
import { type ConfigPlugin, withPlugins, withPodfile } from "expo/config-plugins";

interface Settings {
  appID?: string;
  clientToken?: string;
}

const kit = "react-native-fbsdk-next";

/** The advertising network's kit, or an iPhone app without it, whatever Expo finds among the packages. */
const withAdNetwork: ConfigPlugin<Settings> = (config, settings) => {
  if (settings.appID)
    return withPlugins(config, [
      [kit, { ...settings, displayName: config.name, isAutoInitEnabled: true }],
    ]);
  return withPodfile(config, (project) => {
    const { modResults } = project;
    // The optional part matches the line as this plugin leaves it, so a second prebuild finds it
    // again instead of throwing.
    const linking = /use_expo_modules!(\(exclude: .*\))?$/m;
    if (!linking.test(modResults.contents)) throw new Error("The Podfile has changed its form.");
    const rest = `use_expo_modules!(exclude: ["${kit}", "expo-tracking-transparency"])`;
    modResults.contents = modResults.contents.replace(linking, rest);
    return project;
  });
};

export default withAdNetwork;
