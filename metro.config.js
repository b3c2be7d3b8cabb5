const { getDefaultConfig } = require("expo/metro-config")

const config = getDefaultConfig(__dirname)

// A module runs when it is first needed, so that the first screen doesn't wait for those behind it.
config.transformer.getTransformOptions = async () => ({
  transform: { experimentalImportSupport: true, inlineRequires: true },
})

module.exports = config
