/*
 * Applies the plugin to a project unpacked from Expo's template into a temporary folder, then
 * reads the Kotlin files it leaves there. The config passes through withPackageRefactor and
 * withSendOnce, compileModsAsync writes the outcome to disk, and the expectations look at those
 * files alone.
 */
import { execFileSync } from "node:child_process";
import { mkdtempSync, readFileSync, rmSync } from "node:fs";
import { tmpdir } from "node:os";
import { join } from "node:path";

import type { ExpoConfig } from "expo/config";
import { AndroidConfig, compileModsAsync } from "expo/config-plugins";

import withSendOnce from "./withSendOnce";

test("an Android build gets a client that sends once, before anything asks for one", async () => {
  const projectRoot = mkdtempSync(join(tmpdir(), "prebuild-"));
  try {
    const template = require.resolve("expo/template.tgz");
    // The archive keeps its files in one top folder, which has to go for android/ to lie right in
    // projectRoot.
    execFileSync("tar", ["xzf", template, "-C", projectRoot, "--strip-components=1"]);
    const app = (): ExpoConfig => ({
      name: "App",
      slug: "app",
      android: { package: "com.some.shop" },
    });
    const { withPackageRefactor } = AndroidConfig.Package;
    // A second run finds what the first has written.
    for (let run = 1; run <= 2; run += 1)
      await compileModsAsync(withSendOnce(withPackageRefactor(app())), {
        projectRoot,
        platforms: ["android"],
      });

    const read = (name: string) =>
      readFileSync(join(projectRoot, "android/app/src/main/java/com/some/shop", name), "utf8");
    expect(read("SendOnceClientFactory.kt")).toMatch(/^package com\.some\.shop\n/);
    const main = read("MainApplication.kt");
    expect(main.match(/setOkHttpClientFactory\(SendOnceClientFactory\(this\)\)/g)).toHaveLength(1);
    // A missing name would give -1 and pass here, but the expectation above has already found the
    // call.
    expect(main.indexOf("SendOnceClientFactory")).toBeLessThan(
      main.indexOf("loadReactNative(this"),
    );
  } finally {
    rmSync(projectRoot, { recursive: true });
  }
});
