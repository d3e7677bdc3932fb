const { join } = require("node:path");

/** What libraries bring along that a browser can do without, and what stands in for it there. */
const standIns = {
  "/node_modules/culori/": "culori.js",
  "/node_modules/color/": "color.js",
  "/react-native-reanimated/scripts/validate-worklets-version": "validate-worklets-version.js",
};

/** What animations and gestures can do and the app doesn't ask for. Take one off the list to use it. */
const unused = [
  /\/layoutReanimation\/.*\/(Bounce|Flip|Lightspeed|Pinwheel|Roll|Rotate|Stretch)(\.web)?\.js$/,
  /\/defaultTransitions\/(Curved|EntryExit|Fading|Jumping|Sequenced)Transition\.js$/,
  /\/react-native-reanimated\/.*\/(PerformanceMonitor|useAnimatedSensor)\.js$/,
  /\/react-native-reanimated\/.*\/screenTransition\//,
  /\/react-native-gesture-handler\/.*\/web_hammer\//, // An older form of them.
  /\/react-native-gesture-handler\/.*\/components\/(DrawerLayout|Swipeable)\.js$/,
  /\/react-native-reanimated\/.*\/css\/native\/(keyframes|managers|normalization)\//,
];

exports.browserStandIn = (file) => {
  const path = file.replaceAll("\\", "/");
  const found = Object.entries(standIns).find(([part]) => path.includes(part))?.[1];
  const name = unused.some((part) => part.test(path)) ? "nothing.js" : found;
  return name && join(__dirname, name);
};
