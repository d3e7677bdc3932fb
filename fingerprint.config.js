// Names the native code that an update needs. Another number of the build is no other code.
module.exports = {
  sourceSkips: ["ExpoConfigVersions", "GitIgnore", "PackageJsonScriptsAll"],
  // Plugins are found by themselves, but not what they copy.
  extraSources: [
    { type: "file", filePath: "plugins/SendOnceClientFactory.kt", reasons: ["nativeCode"] },
  ],
};
