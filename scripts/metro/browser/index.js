const { join } = require("node:path");

/** What libraries bring along that a browser can do without, and what stands in for it there. */
const standIns = {
  "/node_modules/culori/": "culori.js",
  "/node_modules/@egjs/hammerjs/": "hammerjs.js",
  "/node_modules/color/": "color.js",
  "/react-native-reanimated/scripts/validate-worklets-version": "validate-worklets-version.js",
};

/** Ways for a view to come and go that the app doesn't have. Take one off the list to use it. */
const unusedAnimations =
  /\/layoutReanimation\/.*\/(Bounce|Flip|Lightspeed|Pinwheel|Roll|Rotate|Stretch)(\.web)?\.js$/;

exports.browserStandIn = (file) => {
  const path = file.replaceAll("\\", "/");
  const found = Object.entries(standIns).find(([part]) => path.includes(part))?.[1];
  const name = unusedAnimations.test(path) ? "nothing.js" : found;
  return name && join(__dirname, name);
};
