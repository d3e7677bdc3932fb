import { copyFileSync } from "node:fs";
import { join, resolve } from "node:path";

import { type ConfigPlugin, withDangerousMod } from "expo/config-plugins";

/**
 * Crash reports name the code by what an iPhone's build sends. The script that does so looks for the
 * service's settings beside the project, and not inside it, where the app has them.
 */
const withCrashNames: ConfigPlugin = (config) => {
  const settings = config.ios?.googleServicesFile;
  if (!settings) return config;
  return withDangerousMod(config, [
    "ios",
    (project) => {
      const { projectRoot, platformProjectRoot } = project.modRequest;
      const copy = join(platformProjectRoot, "GoogleService-Info.plist");
      copyFileSync(resolve(projectRoot, settings), copy);
      return project;
    },
  ]);
};

export default withCrashNames;
