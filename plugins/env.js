const { join } = require("node:path");

const { load } = require("@expo/env");

// Gradle and CocoaPods don't read the file with the settings when they are started by themselves.
load(join(__dirname, ".."), { silent: true });

module.exports = process.env;
