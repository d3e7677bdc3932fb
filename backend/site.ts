import { readFile } from "node:fs/promises";
import { basename, join } from "node:path";

import { serveStatic } from "@hono/node-server/serve-static";
import type { Hono } from "hono";

import { credentialSettings } from "./credentials";

/** What a build holds in place of the credentials, so that it is good for every run. */
export const placeholders = Object.fromEntries(
  Object.keys(credentialSettings).map((name) => [name, `{${name}}`]),
);

const scripts = new Map<string, Promise<string>>();

async function readScript(path: string) {
  let script = await readFile(path, "utf8");
  for (const [name, value] of Object.entries(credentialSettings))
    script = script.replaceAll(`{${name}}`, value);
  return script;
}

/** Serves an exported browser app from its folder. */
export function serveSite(app: Hono, root: string) {
  const folder = "/_expo/static/js/web/";
  app.get(`${folder}:name`, async (c) => {
    const path = join(root, folder, basename(c.req.param("name")));
    const script = scripts.get(path) ?? readScript(path);
    scripts.set(path, script);
    return c.body(await script, 200, { "Content-Type": "text/javascript" });
  });
  app.use(serveStatic({ root }));
}
