import type { Page } from "@playwright/test";

import type { AllParams } from "@/core/navigation";

export type ScreenName = keyof AllParams;

interface Navigation {
  isReady(): boolean;
  getCurrentRoute(): { name: string; params?: object } | undefined;
  dispatch(action: object): void;
}

interface Fiber {
  ref: { current?: Partial<Navigation> } | null;
  child: Fiber | null;
  sibling: Fiber | null;
}

declare global {
  var __REACT_DEVTOOLS_GLOBAL_HOOK__: object;
  var findNavigation: () => Navigation | undefined;
}

/**
 * Lets journeys reach the navigator of any build, also a released one, the way React's developer
 * tools reach its components. It runs in the page, before the app.
 */
export function watchNavigation() {
  const roots = new Set<{ current: Fiber }>();
  globalThis.__REACT_DEVTOOLS_GLOBAL_HOOK__ = {
    supportsFiber: true,
    renderers: new Map(),
    inject: () => 1,
    onCommitFiberRoot: (_: number, root: { current: Fiber }) => void roots.add(root),
    onCommitFiberUnmount() {},
  };
  globalThis.findNavigation = () => {
    const fibers: (Fiber | null)[] = [...roots].map(({ current }) => current);
    while (fibers.length) {
      const fiber = fibers.pop();
      if (!fiber) continue;
      const found = fiber.ref?.current;
      if (found?.getCurrentRoute && found.isReady?.()) return found as Navigation;
      fibers.push(fiber.sibling, fiber.child);
    }
    return undefined;
  };
}

/** The first start on a busy machine takes longer than anything after it. */
export const started = (page: Page) =>
  page.waitForFunction(
    () => (findNavigation()?.getCurrentRoute()?.name ?? "StartScreen") !== "StartScreen",
    undefined,
    { timeout: 45_000 },
  );

/** Waits until a screen is open, built or not, and returns its params. */
export async function opened(page: Page, screen: ScreenName) {
  if (screen !== "StartScreen") await started(page);
  const isOpen = (name: string) => findNavigation()?.getCurrentRoute()?.name === name;
  const currentRoute = () => JSON.stringify(findNavigation()?.getCurrentRoute() ?? {});
  const timeout = 15_000;
  await page.waitForFunction(isOpen, screen, { timeout }).catch(async () => {
    throw new Error(`${screen} hasn't opened, but ${await page.evaluate(currentRoute)}`);
  });
  const { params = {} } = JSON.parse(await page.evaluate(currentRoute)) as { params?: object };
  return params;
}

/** Opens a screen directly, as soon as the app has started. */
export async function navigate<Name extends ScreenName>(
  page: Page,
  name: Name,
  params?: AllParams[Name],
) {
  await started(page);
  const action: object = { type: "NAVIGATE", payload: { name, params } };
  await page.evaluate((sent) => findNavigation()?.dispatch(sent), action);
  await opened(page, name);
}
