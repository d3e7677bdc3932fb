// Has Jest run the icon subsetting once before the tests.
module.exports = require("../scripts/metro/subsetIcons").subsetIcons;
