const serializer = require("@expo/metro-config/build/serializer/serializeChunks");
const {
  precomputeChunkFilenames,
} = require("@expo/metro-config/build/serializer/computeChunkFilenames");
const { getCssSerialAssets } = require("@expo/metro-config/build/serializer/getCssDeps");
const { default: getAssets } = require("@expo/metro-config/build/transform-worker/getAssets");

// Expo puts all that any two lazy screens share into one file, which every page loads first. Here a
// screen brings just the shared parts that it needs, so the first page doesn't grow with the app.

/** In characters. Less isn't worth a request: each screen has its own copy, and the first one runs. */
const leastShared = 20_000;

/** The share of the lazy modules from which on such small things come with the app's start instead. */
const common = 0.25;

/**
 * The imports of index.ts that end a file. The app's start comes in three, so that a slow phone runs
 * the first ones while the last is on its way. They may arrive side by side: each must be larger than
 * the one before.
 */
const startEnds = ["react-native", "react-native-reanimated"];

const sizeOf = (modules) =>
  modules.reduce((size, { output }) => size + (output[0]?.data.code?.length ?? 0), 0);

/** A file of the app: its start, a lazy module with what only that needs, or a shared part. */
class Part extends serializer.Chunk {
  /** The shared parts that a lazy module needs. */
  shared = [];

  /** What the start runs before the module that gives the file its name. */
  runsFirst = [];

  constructor(name, modules, graph, options, { start, isEntry = false } = {}) {
    super(name, new Set(start && [start]), graph, options, !isEntry, false, isEntry);
    this.deps = new Set(modules);
  }

  serializeToCodeWithTemplates(settings, options) {
    const getModulesRunBeforeMainModule = (file) => [
      ...settings.getModulesRunBeforeMainModule(file),
      ...this.runsFirst,
    ];
    return super.serializeToCodeWithTemplates(
      { ...settings, getModulesRunBeforeMainModule },
      options,
    );
  }

  getAsyncChunkTargets(partsByPath) {
    const targets = super.getAsyncChunkTargets(partsByPath);
    for (const target of targets) target.shared.forEach((part) => targets.add(part));
    return targets;
  }

  /** For each lazy module its own file and the shared ones: see `src/platform/loadParts.web.ts`. */
  getComputedPathsForAsyncDependencies(partsByPath, filenames) {
    const paths = super.getComputedPathsForAsyncDependencies(partsByPath, filenames) ?? {};
    const toFiles = ([modulePath, file]) => {
      const own = partsByPath.get(modulePath);
      const rename = (part) => file.replace(filenames.get(own), filenames.get(part));
      return [modulePath, [own, ...own.shared].map(rename)];
    };
    return Object.fromEntries(Object.entries(paths).map(toFiles));
  }
}

/** What runs with a module. Whatever `import()` brings later is added to `lazy`. */
function collect(start, graph, lazy) {
  const modules = new Set([start]);
  // Both sets grow while they are gone through.
  for (const { dependencies } of modules)
    for (const { absolutePath, data } of dependencies.values()) {
      const module = graph.dependencies.get(absolutePath);
      if (module) (data.data.asyncType ? lazy : modules).add(module);
    }
  return modules;
}

/** The files of the app's start, in the order in which they run. */
function splitStart(start, modules, graph, options) {
  const rest = new Set(modules);
  const parts = [];
  let imports = [];
  for (const { absolutePath, data } of start.dependencies.values()) {
    const module = graph.dependencies.get(absolutePath);
    imports.push(module);
    if (!startEnds.includes(data.name)) continue;
    const needed = imports.flatMap((each) => [...collect(each, graph, new Set())]);
    const part = new Part(
      module.path,
      needed.filter((each) => rest.delete(each)),
      graph,
      options,
      { start: module, isEntry: true },
    );
    part.runsFirst = imports.slice(0, -1).map(({ path }) => path);
    parts.push(part);
    imports = [];
  }
  const last = new Part(start.path, rest, graph, options, { start, isEntry: true });
  parts.forEach((part) => last.requiredChunks.add(part));
  return [...parts, last];
}

function split(entryFile, preModules, graph, options) {
  const lazy = new Set();
  const start = graph.dependencies.get(entryFile);
  const first = collect(start, graph, lazy);
  const startParts = splitStart(start, first, graph, options);
  const entry = startParts.at(-1);
  preModules.forEach((module) => startParts[0].preModules.add(module));

  const own = [];
  const usersOf = new Map();
  for (const module of lazy) {
    const needed = [...collect(module, graph, lazy)].filter((other) => !first.has(other));
    if (first.has(module)) continue;
    const part = new Part(module.path, needed, graph, options, { start: module });
    own.push(part);
    for (const other of needed) usersOf.set(other, [...(usersOf.get(other) ?? []), part]);
  }

  const groups = new Map();
  for (const [module, users] of usersOf) {
    if (users.length === 1 || lazy.has(module)) continue;
    const key = users.map((part) => own.indexOf(part)).join();
    if (!groups.has(key)) groups.set(key, { users, modules: [] });
    groups.get(key).modules.push(module);
  }
  const shared = [];
  for (const { users, modules } of groups.values()) {
    const isLarge = sizeOf(modules) >= leastShared;
    if (!isLarge && users.length < own.length * common) continue;
    const part = isLarge ? new Part("/shared.js", modules, graph, options) : entry;
    if (isLarge) shared.push(part);
    for (const module of modules) {
      part.deps.add(module);
      users.forEach(({ deps }) => deps.delete(module));
    }
    if (isLarge) users.forEach((user) => user.shared.push(part));
  }
  return [...startParts, ...own, ...shared];
}

const serialize = serializer.graphToSerialAssetsAsync;

serializer.graphToSerialAssetsAsync = async (config, settings, ...inputs) => {
  const [entryFile, preModules, graph, options] = inputs;
  const { platform } = graph.transformOptions;
  if (platform !== "web" || !settings.splitChunks) return serialize(config, settings, ...inputs);

  const parts = split(entryFile, preModules, graph, options);
  const partsByPath = new Map();
  for (const part of parts)
    for (const { path } of part.isEntry ? part.deps : part.entries) partsByPath.set(path, part);
  const filenames = precomputeChunkFilenames({
    chunks: parts,
    chunksByPath: partsByPath,
    serializerConfig: config.serializer,
    recomputeChunkNames: true,
  });
  const scripts = await Promise.all(
    parts.map((part) =>
      part.serializeToAssetsAsync(config.serializer, partsByPath, filenames, settings),
    ),
  );
  const { projectRoot, processModuleFilter } = options;
  const styles = getCssSerialAssets(graph.dependencies, { entryFile, projectRoot });
  const assets = await getAssets(graph.dependencies, {
    processModuleFilter,
    assetPlugins: config.transformer.assetPlugins,
    platform,
    projectRoot,
    publicPath: "/assets?export_path=/assets",
    isHosted: true,
  });
  return { artifacts: [...scripts.flat(), ...styles], assets };
};
