/*
 * Stops an Expo command early when its settings can't work, with an error that names the setting.
 * The environment is read as the module loads, and the addresses in it are gathered then. The
 * plugin checks their form, the build number, settings that need one another, named files and the
 * certificate for updates; last, it judges by the command line whether a release's stricter rules
 * apply. A missing Google services file is only reported once its system's native project is made.
 */
import { existsSync, readFileSync } from "node:fs";
import { join, resolve } from "node:path";

import { convertCertificatePEMToCertificate } from "@expo/code-signing-certificates";
import { type ConfigPlugin, withDangerousMod } from "expo/config-plugins";

const { env } = process;
const root = join(__dirname, "..");

/** What only works together with something else, and what happens without that. */
const needs = [
  ["UPDATES_URL", "UPDATES_CERTIFICATE", "phones take signed updates only"],
  ["FACEBOOK_APP_ID", "FACEBOOK_CLIENT_TOKEN", "the app would stop as it starts"],
  ["ANDROID_KEYSTORE", "ANDROID_KEYSTORE_PASSWORD", "nothing could be signed"],
  ["ANDROID_KEYSTORE", "ANDROID_KEY_ALIAS", "nothing could be signed"],
] as const;

const files = [
  "UPDATES_CERTIFICATE",
  "ANDROID_KEYSTORE",
  "GOOGLE_SERVICES_FILE",
  "GOOGLE_SERVICES_PLIST",
];

const addresses = Object.entries(env).flatMap(([name, value]) => {
  if (!value || !/^(EXPO_PUBLIC_|UPDATES_).*(URL|ORIGINS)$/.test(name)) return [];
  const values = name.endsWith("ORIGINS") ? value.split(",") : [value];
  return values.map((address) => ({ name, address }));
});

function checkAddresses() {
  for (const { name, address } of addresses) {
    if (!URL.canParse(address) || !/^(https?|wss?):$/.test(new URL(address).protocol))
      throw new Error(
        `${name} has "${address}" where an address such as https://example.com belongs.`,
      );
    // Paths are added to it.
    if (/^EXPO_PUBLIC_.*_URL$/.test(name) && address.endsWith("/"))
      throw new Error(`${name} must not end with a slash.`);
  }
}

/** Phones look for all of this, and would refuse every update. */
function maySign(path: string) {
  try {
    const text = readFileSync(resolve(root, path), "utf8");
    const certificate = convertCertificatePEMToCertificate(text);
    const has = (extension: string, use: string) =>
      !!(certificate.getExtension(extension) as Record<string, boolean> | undefined)?.[use];
    const isCurrent = certificate.validity.notAfter > new Date();
    return isCurrent && has("keyUsage", "digitalSignature") && has("extKeyUsage", "codeSigning");
  } catch {
    // A file that can't be read or parsed counts as one that may not sign, so the caller has a
    // single answer to deal with.
    return false;
  }
}

/** What people's phones can't do without, in a build or in an update of one. */
function checkRelease(command: string) {
  // Bundling with --dev false, or running a release variant, is a build; "export --platform ios"
  // is an update. Other commands, such as prebuild, return below without these checks.
  const isBuild = /run:(android|ios) .*release|export:embed .*--dev false/i.test(command);
  if (!isBuild && !/export .*--platform (android|ios)/.test(command)) return;
  const { EXPO_PUBLIC_API_URL, GOOGLE_MAPS_API_KEY } = env;
  if (!EXPO_PUBLIC_API_URL)
    throw new Error(
      "EXPO_PUBLIC_API_URL is missing: the app would look for its server on the phone.",
    );
  for (const { name, address } of addresses)
    if (!/^(https|wss):/.test(address) && name !== "EXPO_PUBLIC_DEVELOPMENT_URL")
      throw new Error(`${name} must begin with https:// or wss://: phones refuse anything else.`);
  if (isBuild && /run:android|--platform android/.test(command) && !GOOGLE_MAPS_API_KEY)
    throw new Error("GOOGLE_MAPS_API_KEY is missing: the app would stop at every map.");
}

/** Refuses what would stop the build, the app as it starts, or its upload, and says which setting it is. */
const withCheckedSettings: ConfigPlugin = (config) => {
  checkAddresses();
  const { BUILD_NUMBER = "1" } = env;
  // "7" passes, while "0", "07" and "1.2" don't. An unset number counts as 1.
  if (!/^[1-9]\d*$/.test(BUILD_NUMBER))
    throw new Error(`BUILD_NUMBER has "${BUILD_NUMBER}" where a whole number belongs.`);
  for (const [name, other, without] of needs)
    if (env[name] && !env[other]) throw new Error(`${name} needs ${other}: ${without}.`);
  for (const name of files)
    if (env[name] && !existsSync(resolve(root, env[name])))
      throw new Error(`${name} names a file that isn't there: ${env[name]}`);
  // This comes after the search for files, so that a wrong path is reported as such and not as a
  // bad certificate.
  if (env.UPDATES_CERTIFICATE && !maySign(env.UPDATES_CERTIFICATE))
    throw new Error("UPDATES_CERTIFICATE holds no certificate that may sign code.");
  checkRelease(process.argv.join(" "));

  // Each system is only asked for what is its own.
  const services = { android: "GOOGLE_SERVICES_FILE", ios: "GOOGLE_SERVICES_PLIST" } as const;
  // With neither file set, nothing is asked for. With only Android's, the iOS project gets a step
  // that throws, so a prebuild for Android alone still succeeds.
  const given = Object.values(services).find((name) => env[name]);
  for (const [platform, name] of Object.entries(services))
    if (given && !env[name])
      config = withDangerousMod(config, [
        platform as keyof typeof services,
        () => {
          throw new Error(`${name} is missing: ${given} needs it beside itself, for ${platform}.`);
        },
      ]);
  return config;
};

export default withCheckedSettings;
