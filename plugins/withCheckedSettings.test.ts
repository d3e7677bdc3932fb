/*
 * Loads the checking plugin with one wrong setting at a time, and expects an error that names it.
 */
import type withCheckedSettings from "./withCheckedSettings";

/**
 * The plugin gathers its settings as it loads, so each check needs a fresh copy of the module.
 */
const check = () =>
  jest.isolateModules(() => {
    const plugin = require("./withCheckedSettings") as { default: typeof withCheckedSettings };
    plugin.default({ name: "Zorvik", slug: "zorvik" });
  });

test.each([
  ["EXPO_PUBLIC_MINI_APP_ORIGINS", "https://mini.example.com,"],
  ["EXPO_PUBLIC_SITE_URL", "www.example.com"],
  ["EXPO_PUBLIC_API_URL", "https://api.example.com/"],
  ["BUILD_NUMBER", "1.2"],
  ["UPDATES_URL", "https://updates.example.com"],
])("a build stops at a wrong %s, and names it", (name, value) => {
  const settings = jest.replaceProperty(process, "env", { ...process.env, [name]: value });
  expect(check).toThrow(name);
  settings.restore();
  expect(check).not.toThrow();
});
