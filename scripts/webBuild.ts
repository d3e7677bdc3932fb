import { spawn } from "node:child_process";
import { mkdirSync, readFileSync, rmSync, statSync, utimesSync, writeFileSync } from "node:fs";
import { readdir, stat } from "node:fs/promises";
import { join } from "node:path";
import { setTimeout } from "node:timers/promises";

import { placeholders } from "../backend/site";

const page = "dist/web/index.html";
/** Says which build was made here: one made by hand lacks what the local platform needs. */
const stamp = "dist/web.stamp";
const lock = "dist/web.lock";
const sources = [
  "src",
  "public",
  "index.ts",
  "global.css",
  "app.config.ts",
  "babel.config.js",
  "metro.config.js",
  "scripts/metro",
  "package-lock.json",
];

const changedAt = (path: string) => statSync(path, { throwIfNoEntry: false })?.mtimeMs ?? 0;

async function latestChange(path: string): Promise<number> {
  const entry = await stat(path);
  if (!entry.isDirectory()) return entry.mtimeMs;
  const files = (await readdir(path)).filter((name) => !/\.test\.tsx?$/.test(name));
  return Math.max(0, ...(await Promise.all(files.map((file) => latestChange(join(path, file))))));
}

async function isOutdated() {
  const builtAt = changedAt(stamp);
  if (!builtAt || readFileSync(stamp, "utf8") !== String(changedAt(page))) return true;
  return (await Promise.all(sources.map(latestChange))).some((time) => time > builtAt);
}

function isRunning(pid: number) {
  try {
    return process.kill(pid, 0);
  } catch {
    return false;
  }
}

/** Two builds at once would write into each other's files. */
async function takeLock() {
  mkdirSync("dist", { recursive: true });
  for (;;)
    try {
      writeFileSync(lock, String(process.pid), { flag: "wx" });
      return () => rmSync(lock, { force: true });
    } catch {
      await setTimeout(300);
      const holder = changedAt(lock) ? Number(readFileSync(lock, "utf8")) : 0;
      if (holder && !isRunning(holder)) rmSync(lock, { force: true });
    }
}

async function build() {
  const start = new Date();
  const child = spawn("npm run build:web", {
    shell: true,
    stdio: ["ignore", "pipe", "pipe"],
    env: { ...process.env, ...placeholders, EXPO_NO_DOTENV: "1" },
  });
  let output = "";
  child.stdout.on("data", (text) => (output += text));
  child.stderr.on("data", (text) => (output += text));
  const status = await new Promise((done) => child.on("close", done));
  if (status !== 0) throw new Error(`The browser build failed:\n${output.slice(-4000)}`);
  writeFileSync(stamp, String(changedAt(page)));
  // What has changed while it was being built may be missing from it.
  utimesSync(stamp, start, start);
}

/** Builds the browser app for the local platform, if anything has changed that it is made of. */
export default async function buildIfOutdated() {
  const release = await takeLock();
  try {
    if (!(await isOutdated())) return;
    console.log("Building the browser app…");
    await build();
  } finally {
    release();
  }
}

if (require.main === module) void buildIfOutdated();
