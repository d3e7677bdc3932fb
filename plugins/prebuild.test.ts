/*
 * Checks what the project's config plugins do to real Expo commands, run in throwaway copies of
 * the project. Each test calls project with its settings, which are written to .env.local beside
 * made-up service files and certificates, and then reads the generated native files or the
 * command's output. The cases go from no settings through all of them to runtime versions and
 * refusals. The copies' folders gather in one shared list, which is emptied from the disk after
 * the last test.
 */
import { execFile } from "node:child_process";
import {
  appendFileSync,
  cpSync,
  mkdtempSync,
  readFileSync,
  rmSync,
  symlinkSync,
  writeFileSync,
} from "node:fs";
import { tmpdir } from "node:os";
import { join } from "node:path";
import { promisify } from "node:util";

import {
  convertCertificateToCertificatePEM,
  generateKeyPair,
  generateSelfSignedCodeSigningCertificate,
} from "@expo/code-signing-certificates";

const root = join(__dirname, "..");
/**
 * A new file at the root that the app's config reads must be added here, or the copies will lack
 * it.
 */
const copied = ["app.config.ts", "fingerprint.config.js", "package.json", "react-native.config.js"];
const folders: string[] = [];

const certificate = generateSelfSignedCodeSigningCertificate({
  keyPair: generateKeyPair(),
  validityNotBefore: new Date(),
  validityNotAfter: new Date(Date.now() + 86_400_000),
  commonName: "Zorvik",
});
/**
 * Taken before the certificate is altered below, so this text keeps the extension for code signing
 * that the plain one loses.
 */
const signing = convertCertificateToCertificatePEM(certificate);
// This replaces the whole list of extensions. Without extKeyUsage, maySign in withCheckedSettings
// turns the certificate down, although it is still current and has digitalSignature.
certificate.setExtensions([{ name: "keyUsage", digitalSignature: true }]);
certificate.tbsCertificate = null; // The old form, which it keeps.
const plain = convertCertificateToCertificatePEM(certificate);

const all = {
  EXPO_PUBLIC_API_URL: "https://api.example.com",
  GOOGLE_MAPS_API_KEY: "maps-key",
  GOOGLE_SERVICES_FILE: "google-services.json",
  GOOGLE_SERVICES_PLIST: "GoogleService-Info.plist",
  FACEBOOK_APP_ID: "123",
  FACEBOOK_CLIENT_TOKEN: "client-token",
  WECHAT_APP_ID: "wx1",
  UPDATES_URL: "https://updates.example.com/manifest",
  UPDATES_CERTIFICATE: "certificate.pem",
  ANDROID_KEYSTORE: "upload.keystore",
  ANDROID_KEYSTORE_PASSWORD: "a secret",
  ANDROID_KEY_ALIAS: "upload",
  APPLE_TEAM_ID: "TEAM123456",
  BUILD_NUMBER: "7",
};

/** A copy of the project with these settings in its file, and what runs there. */
function project(settings: Partial<typeof all>) {
  const folder = mkdtempSync(join(tmpdir(), "prebuild-"));
  folders.push(folder);
  for (const name of [...copied, "plugins", "src/assets"])
    cpSync(join(root, name), join(folder, name), { recursive: true });
  // Linked, since a copy of all packages for each test would be slow. The kind "junction" only
  // matters on Windows.
  symlinkSync(join(root, "node_modules"), join(folder, "node_modules"), "junction");
  const files = {
    ".env.local": Object.entries(settings)
      .map(([name, value]) => `${name}="${value}"\n`)
      .join(""),
    ".gitignore": "android/\nios/\n",
    "google-services.json": "{}",
    "GoogleService-Info.plist":
      "<plist><dict><key>REVERSED_CLIENT_ID</key><string>com.example</string></dict></plist>",
    "certificate.pem": signing,
    "site.pem": plain,
    "upload.keystore": "",
  };
  for (const [name, text] of Object.entries(files)) writeFileSync(join(folder, name), text);
  const { PATH, HOME } = process.env;
  // The commands get these four variables and no others, so that settings in the developer's own
  // shell can't mix with those in .env.local.
  const env = { PATH, HOME, CI: "1", EXPO_OFFLINE: "1" } as unknown as NodeJS.ProcessEnv;
  // A command that exits with an error rejects, and the error's message includes what it wrote to
  // stderr. The refusal tests below search that message.
  const run = async (...command: string[]) =>
    (await promisify(execFile)("node", command, { cwd: folder, env })).stdout;
  const expo = (command: string) => run("node_modules/expo/bin/cli", ...command.split(" "));
  return {
    folder,
    run,
    expo,
    read: (path: string) => readFileSync(join(folder, path), "utf8"),
    /** The second time, it finds what it has written. */
    async prebuild() {
      await expo("prebuild --clean --no-install");
      await expo("prebuild --no-install");
    },
    /** What a system's build would have of the advertising network's kit and of the crash reports'. */
    async kits(platform: "android" | "ios") {
      const command = `expo-modules-autolinking react-native-config --json --platform ${platform}`;
      // After --eval, the first further word takes the place of a script's path in process.argv,
      // so the name expo-modules-autolinking stands there and react-native-config is the first
      // real argument.
      const found = await run("--eval", "require('expo/bin/autolinking')", ...command.split(" "));
      const { dependencies } = JSON.parse(found);
      const crashReports = dependencies["@react-native-firebase/crashlytics"].platforms[platform];
      return {
        hasAds: "react-native-fbsdk-next" in dependencies,
        scripts: crashReports.scriptPhases?.length,
      };
    },
  };
}

afterAll(() => folders.forEach((folder) => rmSync(folder, { recursive: true })));

test("without settings, there are projects for both systems, and nothing that needs a setting", async () => {
  const { prebuild, read, kits } = project({});
  await prebuild();
  const info = read("ios/Zorvik/Info.plist");
  const khmer = read("ios/Zorvik/Supporting/km.lproj/InfoPlist.strings");
  const asked = info.match(/NS\w+UsageDescription/g);
  expect(asked).toEqual(
    expect.arrayContaining(["NSMotionUsageDescription", "NSPhotoLibraryAddUsageDescription"]),
  );
  expect(asked).not.toContain("NSUserTrackingUsageDescription");
  // Both files must ask for the same permissions: a key that only Info.plist or only the Khmer
  // texts have fails here. Sorting leaves their order out of it.
  expect(khmer.match(/NS\w+UsageDescription/g)?.sort()).toEqual(asked?.sort());
  expect(info).not.toContain("PRODUCT_NAME) to"); // Each text is the app's own.
  expect(info).toMatch(/ITSAppUsesNonExemptEncryption<\/key>\s*<false\/>/);
  expect(read("ios/Podfile")).toMatch(/use_expo_modules!\(exclude: .*"react-native-fbsdk-next"/);
  expect(await kits("ios")).toEqual({ hasAds: false, scripts: 0 });
  // Here scripts is undefined, which toEqual passes over. For iOS it is a number and has to be
  // named.
  expect(await kits("android")).toEqual({ hasAds: false });
});

test("with all settings, a build can go to the stores", async () => {
  const { prebuild, read, run, kits } = project(all);
  await prebuild();
  expect(read("ios/Zorvik/Info.plist")).toContain("NSUserTrackingUsageDescription");
  expect(read("ios/Zorvik.xcodeproj/project.pbxproj")).toContain("DEVELOPMENT_TEAM = TEAM123456");
  // The line must end right after the call, so nothing is excluded from linking when the
  // advertising network has its settings.
  expect(read("ios/Podfile")).toMatch(/use_expo_modules!$/m);
  expect(await kits("ios")).toEqual({ hasAds: true, scripts: 1 });
  expect(read("ios/GoogleService-Info.plist")).toContain("REVERSED_CLIENT_ID");
  expect(await kits("android")).toEqual({ hasAds: true });
  expect(read("android/app/src/main/AndroidManifest.xml")).toContain("maps-key");

  const gradle = read("android/app/build.gradle");
  expect(gradle).toMatch(/ release \{[^}]*signingConfig signingConfigs.release/);
  expect(gradle).not.toContain(all.ANDROID_KEYSTORE_PASSWORD);
  // Gradle's file holds no password, but a Node script that looks it up during the build. The
  // pattern takes that script out, from require to the next double quote, and the name is filled
  // in by hand where Gradle would do it. As run passes no settings along, the password printed
  // must come from the copy's own files.
  const [, script = ""] = /"--print", "(require\('\..*?)"/.exec(gradle) ?? [];
  const password = await run("--print", script.replace("${name}", "ANDROID_KEYSTORE_PASSWORD"));
  expect(password.trim()).toBe(all.ANDROID_KEYSTORE_PASSWORD);
});

test("updates reach builds with the same native code, whatever their number", async () => {
  // Resolves the runtime version of a fresh copy. The change is appended to the Kotlin file that
  // fingerprint.config.js lists as an extra source; by default it is empty and leaves the file as
  // it is.
  const versionWith = async (settings: Partial<typeof all>, change = "") => {
    const { folder, run } = project(settings);
    appendFileSync(join(folder, "plugins/SendOnceClientFactory.kt"), change);
    const command = "runtimeversion:resolve --platform android";
    const answer = await run("node_modules/expo-updates/bin/cli.js", ...command.split(" "));
    return JSON.parse(answer).runtimeVersion as string;
  };
  // The first version is the measure. The next differs in its build number alone and must equal
  // it; the others differ in the WeChat id or in the Kotlin code, and neither may equal it.
  const [first, next, ...others] = await Promise.all([
    versionWith(all),
    versionWith({ ...all, BUILD_NUMBER: "8" }),
    versionWith({ ...all, WECHAT_APP_ID: undefined }),
    versionWith(all, "// Other native code"),
  ]);
  expect(next).toBe(first);
  expect(others).not.toContain(first);
});

const prebuild = "prebuild --clean --no-install";
/**
 * checkRelease knows a build by export:embed followed by --dev false in the command line. Without
 * these words in this order, its checks for builds would not run.
 */
const release = (platform: string) =>
  `export:embed --platform ${platform} --dev false --entry-file index.ts --bundle-output app.js`;

// Each row spoils one setting of an otherwise complete set, so the refusal can be traced to it.
// The rows run side by side, which works because each has a folder of its own.
test.concurrent.each<[refusal: string, command: string, change: Partial<typeof all>]>([
  ["GOOGLE_SERVICES_FILE is missing", prebuild, { GOOGLE_SERVICES_FILE: "" }],
  ["GOOGLE_SERVICES_PLIST is missing", prebuild, { GOOGLE_SERVICES_PLIST: "" }],
  ["FACEBOOK_APP_ID needs FACEBOOK_CLIENT_TOKEN", prebuild, { FACEBOOK_CLIENT_TOKEN: "" }],
  ["UPDATES_URL needs UPDATES_CERTIFICATE", prebuild, { UPDATES_CERTIFICATE: "" }],
  ["that may sign code", prebuild, { UPDATES_CERTIFICATE: "site.pem" }],
  ["UPDATES_CERTIFICATE names a file", prebuild, { UPDATES_CERTIFICATE: "none.pem" }],
  ["needs ANDROID_KEYSTORE_PASSWORD", prebuild, { ANDROID_KEYSTORE_PASSWORD: "" }],
  ["needs ANDROID_KEY_ALIAS", prebuild, { ANDROID_KEY_ALIAS: "" }],
  ["EXPO_PUBLIC_API_URL is missing", release("ios"), { EXPO_PUBLIC_API_URL: "" }],
  [
    "EXPO_PUBLIC_API_URL is missing",
    "export --platform ios --output-dir update",
    { EXPO_PUBLIC_API_URL: "" },
  ],
  [
    "EXPO_PUBLIC_API_URL must begin with https://",
    release("ios"),
    { EXPO_PUBLIC_API_URL: "http://api.example.com" },
  ],
  [
    "UPDATES_URL must begin with https://",
    release("android"),
    { UPDATES_URL: "http://updates.example.com/manifest" },
  ],
  ["GOOGLE_MAPS_API_KEY is missing", release("android"), { GOOGLE_MAPS_API_KEY: "" }],
])("it is refused by name: %s", async (refusal, command, change) => {
  const answer = project({ ...all, ...change }).expo(command);
  await expect(answer).rejects.toThrow(refusal);
});
