/*
 * Sets up Knip's search for unused code, and shows it imports of the local platform's parts that
 * the real code doesn't have.
 */
import { readdirSync } from "node:fs";

import type { KnipConfig } from "knip";

/** The local platform finds its parts by itself, so that nothing imports them. */
const parts = readdirSync("backend", { recursive: true, encoding: "utf8" })
  .filter((file) => /^\w+[\\/]\w+\.ts$/.test(file))
  .map((file, index) => `import part${index} from "./${file.replace(".ts", "")}"; part${index};`)
  .join("");

const config: KnipConfig = {
  entry: ["fingerprint.config.js", "backend/mini-apps/*", "jest/*", "scripts/**/*.{js,ts}"],
  ignoreDependencies: ["@expo-google-fonts/noto-sans-khmer", "babel-jest", "babel-preset-expo"],
  ignoreExportsUsedInFile: true,
  compilers: {
    // Knip alone sees these lines: stores/menus.ts, for one, becomes an import from
    // "./stores/menus" before Backend.ts's own code.
    ts: (code: string, path: string) => (path.endsWith("backend/Backend.ts") ? parts + code : code),
  },
};

export default config;
