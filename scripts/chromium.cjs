// CommonJS, so that both the scripts and Playwright's configuration can load it.
const { spawnSync } = require("node:child_process")

/** The quickest first: the headless shell runs the browser tests in less than half the time. */
const BROWSERS = [
  "chromium-headless-shell",
  "chromium",
  "chromium-browser",
  "google-chrome-stable",
  "google-chrome",
]

const outputOf = (command) =>
  spawnSync("sh", ["-c", command], { encoding: "utf8" }).stdout?.trim() || undefined

const pathOf = (program) => outputOf(`command -v ${program}`)

/** Whether one of the system's fonts has the character, given as its code point in hex. */
const hasFontFor = (codePoint) => outputOf(`fc-list :charset=${codePoint}`) !== undefined

const installedChromium = () => process.env.CHROMIUM || BROWSERS.map(pathOf).find(Boolean)

module.exports = { hasFontFor, installedChromium, pathOf }
