// What the start, test and bench scripts share. Plain Node, since they also run before anything is installed.
import { spawn } from "node:child_process"
import { createHash } from "node:crypto"
import { existsSync, mkdirSync, readdirSync, readFileSync, statSync, writeFileSync } from "node:fs"
import { dirname, join } from "node:path"
import { fileURLToPath } from "node:url"
import { hasFontFor, installedChromium, pathOf } from "./chromium.cjs"

export const ROOT = dirname(dirname(fileURLToPath(import.meta.url)))
const STAMPS = join(ROOT, "node_modules", ".cache", "siltpath")

/** Keeps the bundler offline and its output plain. */
const QUIET = { CI: "1", EXPO_OFFLINE: "1", EXPO_NO_TELEMETRY: "1", NO_COLOR: "1" }

const running = new Set()

function endAll() {
  for (const child of running) child.kill()
}

process.on("exit", endAll)
// npm tells only the script to end, and that only through the `exec` in package.json.
for (const signal of ["SIGINT", "SIGTERM"]) {
  process.once(signal, () => {
    endAll()
    process.kill(process.pid, signal)
  })
}

/** Starts a program that ends with the script at the latest. */
export function launch(command, args, options) {
  const child = spawn(command, args, { cwd: ROOT, stdio: "inherit", ...options })
  running.add(child)
  child.on("exit", () => running.delete(child))
  return child
}

/** Runs a program and fails with its name when it fails. */
export function run(command, args, { env = {}, ...options } = {}) {
  return new Promise((resolve, reject) => {
    const child = launch(command, args, { env: { ...process.env, ...QUIET, ...env }, ...options })
    child.on("error", reject)
    child.on("exit", (code) =>
      code === 0 ? resolve() : reject(new Error(`${[command, ...args].join(" ")} failed (${code})`)),
    )
  })
}

/** Names what takes its time. In a terminal dots show that it goes on, unless another step writes there too. */
async function longStep(name, work) {
  const hasDots = process.stdout.isTTY && running.size === 0
  process.stdout.write(hasDots ? `${name} ` : `${name} …\n`)
  const dots = hasDots && setInterval(() => process.stdout.write("."), 1_000)
  try {
    await work()
  } finally {
    clearInterval(dots)
    if (hasDots) process.stdout.write("\n")
  }
}

/** The path of a program that the packages bring. */
export const bin = (name) => join(ROOT, "node_modules", ".bin", name)

/** Goes by paths below the project, so that a folder that was moved or copied keeps its packages and builds. */
function hashOf(paths, settings) {
  const hash = createHash("sha256").update(settings)
  const add = (path) => {
    const file = join(ROOT, path)
    if (!existsSync(file)) return
    if (statSync(file).isDirectory()) for (const name of readdirSync(file).sort()) add(join(path, name))
    else hash.update(path).update(readFileSync(file))
  }
  for (const path of paths) add(path)
  return hash.digest("hex")
}

/** Does the work unless it was done for the very same files and settings before. */
async function unlessCurrent(name, paths, isThere, work, settings = "") {
  const stamp = join(STAMPS, name)
  const current = hashOf(paths, settings)
  if (isThere() && existsSync(stamp) && readFileSync(stamp, "utf8") === current) return
  await work()
  mkdirSync(STAMPS, { recursive: true })
  writeFileSync(stamp, current)
}

/** Installs exactly what the lock file names, with our patches, also those that came without a new package. */
export async function installPackages() {
  await unlessCurrent(
    "packages",
    ["package-lock.json"],
    () => existsSync(join(ROOT, "node_modules")),
    () =>
      longStep("Installing packages", () =>
        run("npm", ["ci", "--no-audit", "--no-fund", "--loglevel=error"]),
      ),
  )
  await unlessCurrent(
    "patches",
    ["patches"],
    () => true,
    () => run(bin("patch-package"), ["--error-on-fail"], { stdio: ["ignore", "ignore", "inherit"] }),
  )
}

/** The liaisons of the local service's made-up roster. */
export const CLASS_CONTACTS = "service/features/gala/classContacts.json"

const APP_SOURCES = [
  CLASS_CONTACTS,
  "app.config.ts",
  "assets",
  "babel.config.js",
  "core",
  "features",
  "index.ts",
  "metro.config.js",
  "package-lock.json",
  "patches",
  "platform",
  "public",
  "routes",
  "scripts/bundler",
  "shell",
  "ui",
]

/** What a build takes from its environment. */
const buildSettings = () =>
  JSON.stringify(Object.entries(process.env).filter(([name]) => /^(SILTPATH|EXPO_PUBLIC)_/.test(name)))

/** Exports the web app into a folder that it empties first, with the version for which open pages ask. */
async function exportWebApp(folder, env) {
  await run(bin("expo"), ["export", "-p", "web", "--output-dir", folder], {
    env,
    stdio: ["ignore", "ignore", "inherit"],
  })
  const { version } = JSON.parse(readFileSync(join(ROOT, "package.json"), "utf8"))
  writeFileSync(join(ROOT, folder, "version.json"), JSON.stringify({ version }))
}

/** Builds the web app for the local service into dist/, where it is out of date. */
export const buildWebApp = () =>
  unlessCurrent(
    "web-app",
    APP_SOURCES,
    () => existsSync(join(ROOT, "dist", "index.html")),
    () =>
      longStep("Building the web app", () =>
        exportWebApp("dist", {
          SILTPATH_GALA_CLASS_CONTACTS:
            process.env.SILTPATH_GALA_CLASS_CONTACTS ?? readFileSync(join(ROOT, CLASS_CONTACTS), "utf8"),
        }),
      ),
    buildSettings(),
  )

/** Builds the web pages of a release into release/, with nothing of the local service. */
export const buildRelease = () => longStep("Building release/", () => exportWebApp("release"))

export const ANDROID_BUNDLE = join(STAMPS, "index.android.bundle")

/** Makes the Android app's script as Gradle does, and compiles it for the phone's engine, where it is out of date. */
export const buildAndroidBundle = () =>
  unlessCurrent(
    "android-bundle",
    APP_SOURCES,
    () => existsSync(ANDROID_BUNDLE),
    async () => {
      mkdirSync(STAMPS, { recursive: true })
      const settings = { platform: "android", dev: false, minify: false, "entry-file": "index.ts" }
      const options = Object.entries({ ...settings, "bundle-output": ANDROID_BUNDLE })
      await run(
        bin("expo"),
        ["export:embed", ...options.flatMap(([name, value]) => [`--${name}`, `${value}`])],
        {
          stdio: ["ignore", "ignore", "inherit"],
        },
      )
      const compiler = {
        linux: "linux64-bin/hermesc",
        darwin: "osx-bin/hermesc",
        win32: "win64-bin/hermesc.exe",
      }
      const hermes = join(ROOT, "node_modules/hermes-compiler/hermesc", compiler[process.platform])
      await run(hermes, ["-w", "-emit-binary", "-out", `${ANDROID_BUNDLE}.hbc`, ANDROID_BUNDLE])
    },
    buildSettings(),
  )

/** Debian's packages for what the browser tests lack on this machine. Without the fonts, text and avatars are boxes. */
const missingForBrowserTests = () =>
  [
    !process.env.CHROMIUM && !pathOf("chromium-headless-shell") && "chromium-headless-shell",
    !hasFontFor("4e2d") && "fonts-noto-cjk",
    !hasFontFor("1f43a") && "fonts-noto-color-emoji",
  ].filter(Boolean)

/** The path of a Chromium. It and its fonts are installed first where the machine lacks them and lets us. */
export async function findChromium() {
  const missing = missingForBrowserTests()
  if (missing.length > 0 && process.getuid?.() === 0 && pathOf("apt-get")) {
    console.log(`Installing ${missing.join(", ")} …`)
    const quiet = { stdio: ["ignore", "ignore", "inherit"], env: { DEBIAN_FRONTEND: "noninteractive" } }
    const apt = (...args) =>
      run("apt-get", ["-y", "-qq", ...args], quiet).catch(({ message }) => console.warn(message))
    await apt("update")
    // One by one: not every distribution has them all.
    for (const name of missing) await apt("install", name)
    if (!installedChromium()) await apt("install", "chromium")
  }
  const installed = installedChromium()
  if (installed) return installed
  throw new Error(
    "The browser tests need Chromium: install chromium-headless-shell, or name a path in CHROMIUM.",
  )
}
