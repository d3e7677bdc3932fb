const {
  existsSync,
  mkdirSync,
  readdirSync,
  readFileSync,
  renameSync,
  writeFileSync,
} = require("node:fs");
const { basename, dirname, join, sep } = require("node:path");
const subsetFont = require("subset-font");

// An exported app and the tests have only the icons whose names stand in the code: all of them would
// be four times the rest of the app. A name counts for a set in the files that name the set, and in
// those that import one of them, such as a button with an `icon`. Names of the kit's own set reach
// its widgets through any file.

const root = join(__dirname, "../..");
const library = join(
  dirname(require.resolve("@expo/vector-icons/package.json")),
  "build/vendor/react-native-vector-icons",
);
const subsets = join(root, "dist/icons");

function readCode() {
  const source = join(root, "src");
  return readdirSync(source, { recursive: true })
    .filter((file) => /\.tsx?$/.test(file) && !/\.test\./.test(file))
    .map((file) => {
      const code = readFileSync(join(source, file), "utf8");
      const texts = new Set(
        Array.from(code.matchAll(/(["'`])([\w./@-]+)\1/g), ([, , text]) => text),
      );
      return { name: basename(file).split(".")[0], texts };
    });
}

/** The names that may stand for icons of a set. */
function findNames(set, files) {
  const users = files.filter(({ texts }) => set === "Ionicons" || texts.has(set));
  const widgets = new Set(users.map(({ name }) => name));
  const importers = files.filter(({ texts }) =>
    [...texts].some((text) => text.includes("/") && widgets.has(basename(text))),
  );
  return new Set([...users, ...importers].flatMap(({ texts }) => [...texts]));
}

/** Two builds may run at once: neither may read what the other has half written. */
function write(name, content) {
  const file = join(subsets, name);
  if (existsSync(file) && readFileSync(file).equals(Buffer.from(content))) return;
  const draft = `${file}.${process.pid}`;
  writeFileSync(draft, content);
  renameSync(draft, file);
}

exports.subsetIcons = async () => {
  mkdirSync(subsets, { recursive: true });
  const files = readCode();
  await Promise.all(
    readdirSync(join(library, "glyphmaps")).map(async (file) => {
      const set = basename(file, ".json");
      const font = join(library, "Fonts", `${set}.ttf`);
      if (!existsSync(font)) return;
      const names = findNames(set, files);
      const all = JSON.parse(readFileSync(join(library, "glyphmaps", file), "utf8"));
      const glyphs = Object.entries(all).filter(([name]) => names.has(name));
      const letters = String.fromCodePoint(...glyphs.map(([, code]) => code));
      write(file, JSON.stringify(Object.fromEntries(glyphs)));
      write(
        `${set}.ttf`,
        await subsetFont(readFileSync(font), letters, { targetFormat: "truetype" }),
      );
    }),
  );
};

/** The subset that takes the place of a library's file, if there is one. */
exports.iconSubset = (file) => {
  if (!file.startsWith(library + sep)) return null;
  const subset = join(subsets, basename(file));
  return existsSync(subset) ? subset : null;
};
