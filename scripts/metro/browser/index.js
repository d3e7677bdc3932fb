const { join } = require("node:path");

/** What libraries bring along that a browser can do without, and what stands in for it there. */
const standIns = {
  "/node_modules/culori/": "culori.js",
  "/node_modules/@egjs/hammerjs/": "hammerjs.js",
  "/react-native-reanimated/scripts/validate-worklets-version": "validate-worklets-version.js",
};

exports.browserStandIn = (file) => {
  const found = Object.entries(standIns).find(([part]) =>
    file.replaceAll("\\", "/").includes(part),
  );
  return found && join(__dirname, found[1]);
};
