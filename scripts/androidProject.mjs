// Generates the native Android project in a scratch folder and looks at what the phone would be told of the app.
import { execFileSync, spawnSync } from "node:child_process"
import { cpSync, existsSync, mkdtempSync, readFileSync, rmSync, symlinkSync } from "node:fs"
import { tmpdir } from "node:os"
import { join } from "node:path"
import { bin, ROOT, run } from "./tools.mjs"

const SOURCES = [
  "package.json",
  "app.config.ts",
  "tsconfig.json",
  "scripts/withManifestPlaceholders.js",
  "scripts/withPrivateServices.js",
  "scripts/withoutFormerIntent.js",
  "assets",
]

const EXPECTED = [
  'android:scheme="siltpath"',
  'android:pathPrefix="/web/dm/"',
  "JPUSH_APPKEY",
  '.JCoreModuleService" android:exported="false"',
  "intent.data = null",
]

/** All that the app asks for. What a package brings beyond these is blocked in app.config.ts. */
const PERMISSIONS = [
  "INTERNET",
  "ACCESS_NETWORK_STATE", // the offline banner, and the writes that wait for the network
  "VIBRATE", // haptics
  "POST_NOTIFICATIONS",
  "CHANGE_BADGE", // a notice's count on the app's icon, under two names in the makers' launchers
  "BADGE_ICON",
  "JPUSH_MESSAGE", // the push client's own, between its processes
  "ACCESS_COARSE_LOCATION", // near miss
  "ACCESS_FINE_LOCATION", // expeditions
  "CAMERA", // photographing a résumé
  "RECORD_AUDIO", // asking by voice
  "MODIFY_AUDIO_SETTINGS", // the recorder sets the audio mode
  "READ_EXTERNAL_STORAGE", // picking a photo, up to Android 12
  "WRITE_EXTERNAL_STORAGE", // saving a poster, up to Android 12
]

/**
 * The manifests of the packages that are linked into the app; Gradle merges them into the app's own. Those of
 * libraries that Gradle itself downloads can only be seen in a real build.
 */
function packageManifests() {
  const linked = (command) => {
    const options = { cwd: ROOT, encoding: "utf8" }
    return JSON.parse(
      execFileSync(bin("expo-modules-autolinking"), [command, "-p", "android", "--json"], options),
    )
  }
  return [
    ...linked("resolve").modules.flatMap(({ projects }) => projects),
    ...Object.values(linked("react-native-config").dependencies).flatMap(
      ({ platforms }) => platforms.android ?? [],
    ),
  ]
    .map(({ sourceDir }) => join(sourceDir, "src/main/AndroidManifest.xml"))
    .filter(existsSync)
    .map((path) => readFileSync(path, "utf8"))
}

/** What is left after the merge, each without its prefix. */
function permissionsIn(manifests) {
  const asked = new Set()
  const removed = new Set()
  const text = manifests.join("\n").replace(/<!--.*?-->/gs, "")
  for (const [element, name] of text.matchAll(/<uses-permission[^>]*android:name="([^"]+)"[^>]*>/g)) {
    const names = element.includes('tools:node="remove"') ? removed : asked
    names.add(name)
  }
  return [...asked].filter((name) => !removed.has(name)).map((name) => name.split(".").at(-1))
}

/** Gradle writes the settings anew into the app's package, from its own environment. */
function writeSettings(folder, apiBase) {
  const script = join(ROOT, "node_modules/expo-constants/scripts/getAppConfig.js")
  const env = { PATH: process.env.PATH, NODE_ENV: "production", SILTPATH_API_BASE: apiBase }
  return spawnSync(process.execPath, [script, folder, folder], { env, encoding: "utf8" })
}

const scratch = mkdtempSync(join(tmpdir(), "siltpath-android-"))
try {
  for (const name of SOURCES) cpSync(join(ROOT, name), join(scratch, name), { recursive: true })
  symlinkSync(join(ROOT, "node_modules"), join(scratch, "node_modules"))

  const template = join(ROOT, "node_modules", "expo-template-bare-minimum")
  const packed = spawnSync("npm", ["pack", "--silent", template], { cwd: scratch, encoding: "utf8" })
  if (packed.status !== 0) throw new Error(`The project template could not be packed: ${packed.stderr}`)

  await run(
    bin("expo"),
    ["prebuild", "-p", "android", "--no-install", "--template", join(scratch, packed.stdout.trim())],
    { cwd: scratch, stdio: ["ignore", "ignore", "inherit"] },
  )
  const [manifest, gradle, activity] = [
    "src/main/AndroidManifest.xml",
    "build.gradle",
    "src/main/java/app/siltpath/MainActivity.kt",
  ].map((name) => readFileSync(join(scratch, "android/app", name), "utf8"))
  if (
    writeSettings(scratch, "").status === 0 ||
    writeSettings(scratch, "https://service.example").status !== 0
  ) {
    throw new Error("Only with the service's address may Gradle write the settings of a phone's app.")
  }
  const permissions = permissionsIn([manifest, ...packageManifests()])
  const missing = [
    ...EXPECTED.filter((text) => !(manifest + gradle + activity).includes(text)),
    ...PERMISSIONS.filter((name) => !permissions.includes(name)),
  ]
  const unwanted = permissions.filter((name) => !PERMISSIONS.includes(name))
  if (missing.length || unwanted.length) {
    throw new Error(
      `The Android project lacks ${missing.join(", ") || "nothing"}; unwanted: ${unwanted.join(", ") || "nothing"}`,
    )
  }
} finally {
  rmSync(scratch, { recursive: true, force: true })
}
