// Metro bundles all that a library's index names, used or not, and the browser reads it before the first screen.
// These modules are replaced in the web build. To use one of them, take its line out.
const { existsSync, realpathSync } = require("node:fs")
const { join } = require("node:path")
const { usedValibot } = require("./usedValibot")

const LEFT_OUT = {
  "expo-router/build": [
    // The app draws its own headers, tab bar, error page and page for unknown addresses.
    "layouts/stack-utils/toolbar/index.js",
    "react-navigation/bottom-tabs/views/BottomTabItem.js",
    "react-navigation/elements/Badge.js",
    "react-navigation/elements/Button.js",
    "react-navigation/elements/Header/Header.js",
    "react-navigation/elements/Header/HeaderBackButton.js",
    "react-navigation/elements/Header/HeaderBackground.js",
    "react-navigation/elements/Header/HeaderButton.js",
    "react-navigation/elements/Header/HeaderTitle.js",
    "react-navigation/elements/PlatformPressable.js",
    "views/ErrorBoundary.js",
    "views/Sitemap.js",
    "views/Unmatched.js",
    // It goes to a page by a call, never by <Link>.
    "link/ExpoLink.js",
    "link/elements.js",
    "link/zoom/link-apple-zoom.js",
    "link/zoom/link-apple-zoom-target.js",
    "react-navigation/native/Link.js",
    "react-navigation/native/useLinkProps.js",
  ],
  // Parsers of `transform` for the phone; a browser reads the attribute itself.
  "react-native-svg/lib/module/lib/extract": ["transform.js", "transformToRn.js"],
  // Drawings are components, never XML text.
  "react-native-svg/lib/module": ["xml.js"],
}

function installed(...path) {
  const file = join(__dirname, "..", "..", "node_modules", ...path)
  if (!existsSync(file)) throw new Error(`${join(...path)} is gone: bring ${__filename} up to date.`)
  return realpathSync(file)
}

const VALIBOT = installed("valibot/dist/index.mjs")

/** The stand-in's path by the path of the module that it replaces. */
exports.WEB_STAND_INS = new Map([
  [installed("expo-router/build/head/index.js"), require.resolve("./withoutHead")],
  // Not under the development server, which would have to start anew for each function that comes into use.
  ...(process.env.NODE_ENV === "production" ? [[VALIBOT, usedValibot(VALIBOT)]] : []),
  ...Object.entries(LEFT_OUT).flatMap(([folder, files]) =>
    files.map((file) => [installed(folder, file), require.resolve("./leftOut")]),
  ),
])
