const { getConfig } = require("expo/config")
const { getDefaultConfig } = require("expo/metro-config")
const { besideService } = require("./scripts/bundler/developmentServer")
const { WEB_STAND_INS } = require("./scripts/bundler/standIns")

const config = getDefaultConfig(__dirname)

// The browser's build carries the app's settings in its code, and must not take those of an earlier build.
config.cacheVersion = JSON.stringify(getConfig(__dirname).exp)

// A module runs when it is first needed, so that the first screen doesn't wait for those behind it.
config.transformer.getTransformOptions = async () => ({
  transform: { experimentalImportSupport: true, inlineRequires: true },
})

config.resolver.resolveRequest = (context, name, platform) => {
  const found = context.resolveRequest(context, name, platform)
  const standIn = platform === "web" && WEB_STAND_INS.get(found.filePath)
  return standIn ? { type: "sourceFile", filePath: standIn } : found
}

const { DEVELOPMENT_SERVICE } = process.env
if (DEVELOPMENT_SERVICE) config.server.enhanceMiddleware = besideService(DEVELOPMENT_SERVICE)

module.exports = config
