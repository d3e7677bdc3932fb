import { copyFileSync } from "node:fs";
import { join, resolve } from "node:path";

import { type ConfigPlugin, withDangerousMod } from "expo/config-plugins";

/**
 * Crash reports name the code by what an iPhone's build sends. The script that does so looks for the
 * service's settings beside the project, and not inside it, where the app has them.
 */
const withCrashNames: ConfigPlugin = (config) =>
  withDangerousMod(config, [
    "ios",
    ({ modRequest, ...rest }) => {
      const settings = resolve(modRequest.projectRoot, config.ios!.googleServicesFile!);
      copyFileSync(settings, join(modRequest.platformProjectRoot, "GoogleService-Info.plist"));
      return { modRequest, ...rest };
    },
  ]);

export default withCrashNames;
