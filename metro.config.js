const { getConfig } = require("expo/config")
const { getDefaultConfig } = require("expo/metro-config")

const config = getDefaultConfig(__dirname)

// The browser's build carries the app's settings in its code, and must not take those of an earlier build.
config.cacheVersion = JSON.stringify(getConfig(__dirname).exp)

// A module runs when it is first needed, so that the first screen doesn't wait for those behind it.
config.transformer.getTransformOptions = async () => ({
  transform: { experimentalImportSupport: true, inlineRequires: true },
})

module.exports = config
