/*
 * Photographs one screen of the built web app in the chosen languages and themes, and joins the
 * pictures into one. main reads the command line, has the app built if need be and starts the
 * visits side by side in one browser. Each visit has its own backend and browser context, opens
 * the screen, carries out the taps and lets settle wait after each of them. The options are read
 * once as the module loads, and the functions share them.
 */
import { mkdirSync } from "node:fs";
import { join } from "node:path";
import { parseArgs } from "node:util";

import { type Browser, chromium, type Page } from "@playwright/test";
import sharp from "sharp";

import { Backend } from "../backend/Backend";
import { toFault } from "../backend/control/control";
import { oddAnswers } from "../backend/oddAnswers";
import { journeyStart, storedState } from "../e2e/appState";
import { navigate, type ScreenName, watchNavigation } from "../e2e/screens";
import { shiftDate } from "../jest/shiftDate";
import playwright from "../playwright.config";
import { en } from "../src/core/i18n/locales/en";
import { km } from "../src/core/i18n/locales/km";
import buildIfOutdated from "./webBuild";

const usage = `npm run look -- ROUTE ['{"its":"params"}'] [--guest] [--size 360x740]
  [--only dark,km] [--out DIR] [--tap "Button" or "Field=text"]… [--answer "GET /its/path=500"]…

Takes pictures of a screen in light and dark, in Khmer and English; --only dim takes the dim ones.
An answer is a status, "none" (a broken connection), or one of: ${oddAnswers.join(", ")}.`;

/**
 * Filtering these lists keeps their order, so the pictures come in it whatever order --only has.
 */
const allThemes = ["light", "dark", "dim"] as const;
const allLocales = ["km", "en"] as const;
type Theme = (typeof allThemes)[number];
type Locale = (typeof allLocales)[number];

const { values: options, positionals } = parseArgs({
  allowPositionals: true,
  options: {
    guest: { type: "boolean" },
    size: { type: "string", default: "360x740" },
    only: { type: "string", default: "" },
    out: { type: "string", default: "dist/look" },
    tap: { type: "string", multiple: true, default: [] },
    answer: { type: "string", multiple: true, default: [] },
  },
});

/** Whether something is meant to go on loading. */
const isSilent = options.answer.some((answer) => answer.endsWith("=silence"));

/** Answers 404 while nobody rides, which is most of the time. */
const currentTrip = "/customer/taxi/current/trip";

/** Reports what a page complains about, and says when it has nothing more to load. */
function watch(page: Page, say: (text: string) => void) {
  const running = new Set<object>();
  let lastChange = Date.now();
  const end = (request: object) => {
    running.delete(request);
    lastChange = Date.now();
  };
  page.on("request", (request) => running.add(request));
  page.on("requestfinished", end);
  page.on("requestfailed", end);
  page.on("pageerror", (error) => say(`page error: ${error.stack ?? error.message}`));
  page.on("console", (message) => {
    const { url } = message.location();
    if (message.type() === "error" && !url.endsWith(currentTrip))
      say(`console error: ${message.text()} ${url}`);
  });
  return async function settle() {
    const limit = Date.now() + (isSilent ? 3_000 : 20_000);
    // A press may start its requests a moment later, so the quiet time counts from here and not
    // from the last answer.
    lastChange = Date.now();
    // Between the tries of a failing request only a spinner tells that it goes on.
    const isWaiting = () => page.getByRole("progressbar").filter({ visible: true }).count();
    // Done once no request runs, none has ended for 1.2 seconds and no spinner shows.
    while (running.size > 0 || Date.now() - lastChange < 1200 || (await isWaiting())) {
      // With an answer of silence the limit is 3 seconds and reaching it is expected, so nothing
      // is said.
      if (Date.now() > limit) return isSilent || say("still loading after 20 seconds");
      await page.waitForTimeout(100);
    }
  };
}

const pressed = [
  "button",
  "combobox",
  "link",
  "tab",
  "radio",
  "checkbox",
  "switch",
  "menuitem",
] as const;
const typedInto = ["textbox", "searchbox", "spinbutton"] as const;

const listControls = (page: Page) =>
  page
    .locator("button, input, textarea, a, [role]:not([role=img], [role=presentation])")
    .filter({ visible: true })
    .evaluateAll((controls) =>
      controls.map(
        (one) => one.ariaLabel ?? one.getAttribute("placeholder") ?? one.textContent.slice(0, 40),
      ),
    );

/** Presses what has this English name, or its translation, or types into it: "Search=noodles". */
async function tap(page: Page, step: string, locale: Locale) {
  // Without a "=" the text is undefined and the control gets pressed; "Search=" gives an empty
  // text, which clears the field.
  const [name = "", text] = step.split("=");
  const key = (Object.keys(en) as (keyof typeof en)[]).find((one) => en[one] === name);
  const names = locale === "km" && key ? [km[key], name] : [name];
  const roles = text === undefined ? pressed : typedInto;
  const find = (exact: boolean) =>
    names
      .flatMap((one) => roles.map((role) => page.getByRole(role, { name: one, exact })))
      .reduce((found, other) => found.or(other))
      .filter({ visible: true })
      .first();
  // Waits for a loose match, since the control may still be on its way; on failure the error lists
  // what is there instead.
  await find(false)
    .waitFor({ timeout: 15_000 })
    .catch(async () => {
      throw new Error(`There is no "${name}", but ${(await listControls(page)).join(", ")}`);
    });
  // A loose "Add" would also find "Add address", so an exact match wins where there is one.
  const control = find((await find(true).count()) > 0);
  await (text === undefined ? control.click({ timeout: 15_000 }) : control.fill(text));
}

interface Visit {
  browser: Browser;
  screen: ScreenName;
  params: object | undefined;
  locale: Locale;
  themes: Theme[];
}

/** Takes one language's pictures, on a platform of its own, and returns their paths. */
async function visit({ browser, screen, params, locale, themes }: Visit) {
  const paths: string[] = [];
  const say = (text: string) => console.log(`${locale}: ${text}`);
  // Visits run at the same time, so each has its own backend and doesn't see what another's taps
  // have changed.
  const backend = await Backend.start({ site: "dist/web", now: journeyStart });
  for (const one of options.answer) {
    const [route = "", answer = ""] = one.split("=");
    backend.inject(route, { ...toFault(answer), lasts: true });
  }
  const [width = 360, height = 740] = options.size.split("x").map(Number);
  // Goes by the first theme alone, so dim must not share a visit with light or dark; main sees to
  // that.
  const theme = { color: "system", dim: themes[0] === "dim" } as const;
  const context = await browser.newContext({
    ...playwright.use,
    baseURL: backend.url,
    viewport: { width, height },
    deviceScaleFactor: 2,
    colorScheme: themes[0] === "light" ? "light" : "dark",
    storageState: storedState(backend, { locale, theme, isGuest: options.guest }),
  });
  try {
    const page = await context.newPage();
    // Listens before the page opens, so that the first load's requests and errors count too.
    const settle = watch(page, say);
    // The helper that tsx leaves in functions, which run in the page here.
    await page.addInitScript("globalThis.__name = (target) => target");
    // Hands over the distance between now and journeyStart, the time that the backend starts with,
    // so that both go by the same clock. The function goes as source text, for the page can't
    // reach this module.
    await page.addInitScript(`(${shiftDate.toString()})(globalThis, ${journeyStart - Date.now()})`);
    await page.addInitScript(watchNavigation);
    await page.goto("/");
    await navigate(page, screen, params as never);
    await settle();
    for (const step of options.tap) {
      // A failed step is only reported: the later ones and the pictures still follow, and show
      // where it got stuck.
      await tap(page, step, locale).catch((error: Error) => say(error.message));
      await settle();
    }
    for (const name of themes) {
      await page.emulateMedia({ colorScheme: name === "light" ? "light" : "dark" });
      await page.waitForTimeout(300);
      const path = join(options.out, `${screen}-${name}-${locale}.png`);
      await page.screenshot({ path });
      paths.push(path);
    }
  } catch (error) {
    // The exit code tells of the failure, while other visits go on and the pictures taken so far
    // are still returned.
    process.exitCode = 1;
    say(String(error));
  } finally {
    await context.close();
    await backend.stop();
  }
  return paths;
}

/** Puts the pictures side by side, to compare them at a glance. */
async function combine(paths: string[], path: string) {
  // The first picture's size stands for all, since the visits use the same viewport. At 360x740
  // and a scale of 2, two pictures are 720 wide each and give 2 * 736 - 16 = 1456 pixels.
  const { width, height } = await sharp(paths[0]).metadata();
  const gap = 16;
  const background = "magenta";
  await sharp({
    create: { width: paths.length * (width + gap) - gap, height, channels: 3, background },
  })
    .composite(paths.map((input, index) => ({ input, left: index * (width + gap), top: 0 })))
    .toFile(path);
}

async function main() {
  const [screen, params] = positionals;
  if (!screen) return console.log(usage);
  // One list holds both kinds: "dark,km" gives the Khmer picture in dark. An empty one matches
  // nothing, which means both languages in light and dark.
  const only = options.only.split(",");
  const locales = allLocales.filter((name) => only.includes(name));
  const themes = allThemes.filter((name) => only.includes(name));
  const chosenThemes = themes.length ? themes : (["light", "dark"] as const);
  mkdirSync(options.out, { recursive: true });
  await buildIfOutdated();

  const browser = await chromium.launch(playwright.use?.launchOptions);
  // With "light,dark,dim" each language gets two visits, one for light and dark and one for dim,
  // so four run at once.
  const visits = (locales.length ? locales : allLocales).flatMap((locale) =>
    // The dim palette is a stored choice; the other two follow the device.
    [chosenThemes.filter((name) => name !== "dim"), chosenThemes.filter((name) => name === "dim")]
      .filter((group) => group.length > 0)
      .map((group) =>
        visit({
          browser,
          screen: screen as ScreenName,
          params: params ? (JSON.parse(params) as object) : undefined,
          locale,
          themes: group,
        }),
      ),
  );
  const paths = (await Promise.all(visits)).flat();
  await browser.close();
  console.log(paths.join("\n"));
  if (paths.length < 2) return;
  const all = join(options.out, `${screen}.png`);
  await combine(paths, all);
  console.log(`${all} shows them side by side.`);
}

void main();
