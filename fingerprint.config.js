// Names the native code that an update needs. Another number of the build is no other code.
module.exports = {
  sourceSkips: ["ExpoConfigVersions", "GitIgnore", "PackageJsonScriptsAll"],
};
