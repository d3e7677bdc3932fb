import { brotliCompressSync } from "node:zlib";

import type { Page } from "@playwright/test";

import { expect, test } from "./test";

/** What a slow network brings in three seconds, in bytes. */
const limit = 650_000;

/** Opens the app, and adds up its own files, packed as a web server sends them. */
async function measure(page: Page, name: string, isThere: () => Promise<unknown>) {
  const bodies: Promise<[path: string, body: Buffer]>[] = [];
  page.on("requestfinished", (request) => {
    const { pathname } = new URL(request.url());
    if (!/^\/($|_expo\/|assets\/|fonts\/)/.test(pathname)) return;
    const read = async () => (await (await request.response())!.body()) as Buffer;
    bodies.push(read().then((body) => [pathname, body]));
  });
  await page.goto("/");
  await isThere();
  await page.waitForTimeout(1000); // For icons and whatever else the first sight of it brings.

  // Packing keeps the platform from answering, so it comes last.
  const files = (await Promise.all(bodies))
    .map(([path, body]) => [path, brotliCompressSync(body).length] as const)
    .toSorted(([, a], [, b]) => b - a);
  const sum = files.reduce((total, [, size]) => total + size, 0);
  const toKB = (size: number) => `${Math.round(size / 1000)} KB`.padStart(7);
  const largest = files.slice(0, 8).map(([path, size]) => `${toKB(size)}  ${path}`);
  console.log(`\n${name}: ${toKB(sum).trim()}, the largest being\n${largest.join("\n")}`);
  expect(sum, `${name} loads too much: see what its screens import`).toBeLessThan(limit);
}

test("the home loads fast", ({ page }) =>
  measure(page, "The home", () => page.getByRole("button", { name: "Food" }).waitFor()));

test.describe("for a guest", () => {
  test.use({ isGuest: true });

  test("the first page loads fast", ({ page }) =>
    measure(page, "The guest's first page", () =>
      page.getByRole("button", { name: "Login" }).waitFor(),
    ));
});
