import "expo"; // It sets the loader that this one builds on.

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
  const load = globalThis.__loadBundleAsync;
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
