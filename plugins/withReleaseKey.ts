import { type ConfigPlugin, withAppBuildGradle } from "expo/config-plugins";

/** Gradle asks for the settings itself, so that the password isn't copied. */
const key = `
        release {
            def setting = { name ->
                ["node", "--print", "require('./plugins/env').\${name}"].execute(null, new File(projectRoot)).text.trim()
            }
            storeFile new File(projectRoot).toPath().resolve(setting("ANDROID_KEYSTORE")).toFile()
            storePassword setting("ANDROID_KEYSTORE_PASSWORD")
            keyAlias setting("ANDROID_KEY_ALIAS")
            keyPassword setting("ANDROID_KEYSTORE_PASSWORD")
        }`;

const debugKey = /(buildTypes \{[^]*release \{[^}]*?signingConfigs\.)debug/;
const keys = /signingConfigs \{/;

/** Signs releases for Android's store, which refuses the key that the project comes with. */
const withReleaseKey: ConfigPlugin = (config) => {
  if (!process.env.ANDROID_KEYSTORE) return config;
  return withAppBuildGradle(config, (project) => {
    const { contents } = project.modResults;
    if (contents.includes(key)) return project;
    if (!debugKey.test(contents) || !keys.test(contents))
      throw new Error("Gradle's file for the app has changed its form.");
    project.modResults.contents = contents
      .replace(debugKey, "$1release")
      .replace(keys, (found) => found + key);
    return project;
  });
};

export default withReleaseKey;
