import "expo"; // It sets the loader that this one builds on.
import type { replaceMissingPart as Native } from "./loadParts";

declare global {
  /** What `import()` calls with the files of a lazy module: its own first, then the shared ones. */
  var __loadBundleAsync: (files: string | string[]) => Promise<unknown>;
}

function preload(file: string) {
  const link = document.createElement("link");
  link.rel = "preload";
  link.as = "script";
  link.href = file;
  document.head.append(link);
}

// The exported app comes in parts, which scripts/metro/splitCode.js makes.
if (!__DEV__) {
  const loadOnce = globalThis.__loadBundleAsync;
  const load = (file: string) =>
    loadOnce(file).catch(async () => {
      await new Promise((resolve) => setTimeout(resolve, 1000));
      return loadOnce(file);
    });
  globalThis.__loadBundleAsync = async (files) => {
    const [own, ...shared] = [files].flat();
    if (shared.length) {
      preload(own!);
      // A module that ran before what it needs could never run again.
      await Promise.all(shared.map(load));
    }
    return load(own!);
  };
}

/** A server that answers a missing file with the first page gives a part without its module. */
const isPartMissing = (error: unknown) =>
  error instanceof Error &&
  (error.name === "AsyncRequireError" || error.message.startsWith("Requiring unknown module"));

/** A newer version of the app may have taken the place of this one, whose parts are then gone. */
export const replaceMissingPart: typeof Native = async (error) => {
  if (!isPartMissing(error)) return;
  const isOnline = await fetch(location.href).then(
    ({ ok }) => ok,
    () => false,
  );
  if (isOnline) location.reload();
};
