import { mkdtempSync, rmSync, writeFileSync } from "node:fs";
import { tmpdir } from "node:os";
import { join } from "node:path";

import { plainCertificate, signingCertificate } from "../jest/certificate";
import type withCheckedSettings from "./withCheckedSettings";

const folder = mkdtempSync(join(tmpdir(), "settings-"));
afterAll(() => rmSync(folder, { recursive: true }));

function keep(name: string, text: string) {
  const path = join(folder, name);
  writeFileSync(path, text);
  return path;
}

const all: Record<string, string> = {
  EXPO_PUBLIC_API_URL: "https://api.example.com",
  EXPO_PUBLIC_SITE_URL: "https://www.example.com",
  GOOGLE_MAPS_API_KEY: "maps-key",
  FACEBOOK_APP_ID: "123",
  FACEBOOK_CLIENT_TOKEN: "client-token",
  UPDATES_URL: "https://updates.example.com/manifest",
  UPDATES_CERTIFICATE: keep("signing.pem", signingCertificate),
  ANDROID_KEYSTORE: keep("upload.keystore", ""),
  ANDROID_KEYSTORE_PASSWORD: "a secret",
  ANDROID_KEY_ALIAS: "upload",
};

const bundle = (platform: string) => `expo export:embed --platform ${platform} --dev false`;

function check(command: string, change: Record<string, string> = {}) {
  jest.replaceProperty(process, "env", { ...all, ...change } as unknown as NodeJS.ProcessEnv);
  jest.replaceProperty(process, "argv", ["node", ...command.split(" ")]);
  jest.isolateModules(() => {
    const plugin = require("./withCheckedSettings") as { default: typeof withCheckedSettings };
    plugin.default({ name: "Zorvik", slug: "zorvik" });
  });
}

afterEach(() => jest.restoreAllMocks());

test.each<[refusal: string, command: string, change: Record<string, string>]>([
  ["EXPO_PUBLIC_MINI_APP_ORIGINS", "", { EXPO_PUBLIC_MINI_APP_ORIGINS: "https://a.example.com," }],
  ["EXPO_PUBLIC_SITE_URL", "", { EXPO_PUBLIC_SITE_URL: "www.example.com" }],
  ["EXPO_PUBLIC_API_URL", "", { EXPO_PUBLIC_API_URL: "https://api.example.com/" }],
  ["BUILD_NUMBER", "", { BUILD_NUMBER: "1.2" }],
  ["FACEBOOK_APP_ID needs FACEBOOK_CLIENT_TOKEN", "", { FACEBOOK_CLIENT_TOKEN: "" }],
  ["ANDROID_KEYSTORE needs ANDROID_KEYSTORE_PASSWORD", "", { ANDROID_KEYSTORE_PASSWORD: "" }],
  ["ANDROID_KEYSTORE needs ANDROID_KEY_ALIAS", "", { ANDROID_KEY_ALIAS: "" }],
  ["UPDATES_URL needs UPDATES_CERTIFICATE", "", { UPDATES_CERTIFICATE: "" }],
  ["UPDATES_CERTIFICATE names a file", "", { UPDATES_CERTIFICATE: "none.pem" }],
  [
    "no certificate that may sign code",
    "",
    { UPDATES_CERTIFICATE: keep("plain.pem", plainCertificate) },
  ],
  ["EXPO_PUBLIC_API_URL is missing", bundle("ios"), { EXPO_PUBLIC_API_URL: "" }],
  ["EXPO_PUBLIC_API_URL is missing", "expo export --platform ios", { EXPO_PUBLIC_API_URL: "" }],
  ["must begin with https://", bundle("ios"), { EXPO_PUBLIC_API_URL: "http://api.example.com" }],
  ["GOOGLE_MAPS_API_KEY is missing", bundle("android"), { GOOGLE_MAPS_API_KEY: "" }],
  ["GOOGLE_MAPS_API_KEY", "expo run:android --variant release", { GOOGLE_MAPS_API_KEY: "" }],
])("a build stops by name: %s (%s)", (refusal, command, change) => {
  expect(() => check(command, change)).toThrow(refusal);
});

const none = Object.fromEntries(Object.keys(all).map((name) => [name, ""]));

test.each<[command: string, change: Record<string, string>]>([
  [bundle("android"), {}],
  [bundle("ios"), { GOOGLE_MAPS_API_KEY: "" }],
  ["expo prebuild", none],
])("nothing stops %s with what it needs", (command, change) => {
  expect(() => check(command, change)).not.toThrow();
});
