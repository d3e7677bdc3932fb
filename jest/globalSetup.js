module.exports = require("../scripts/subsetIcons").subsetIcons;
