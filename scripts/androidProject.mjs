// Generates the native Android project in a scratch folder and looks at what the phone would be told of the app.
import { spawnSync } from "node:child_process"
import { cpSync, mkdtempSync, readFileSync, rmSync, symlinkSync } from "node:fs"
import { tmpdir } from "node:os"
import { join } from "node:path"
import { bin, ROOT, run } from "./tools.mjs"

const SOURCES = [
  "package.json",
  "app.config.ts",
  "tsconfig.json",
  "scripts/withManifestPlaceholders.js",
  "assets",
]

const EXPECTED = [
  'android:scheme="siltpath"',
  'android:pathPrefix="/web/dm/"',
  "android.permission.INTERNET",
  "android.permission.RECORD_AUDIO",
  'ACCESS_BACKGROUND_LOCATION" tools:node="remove"',
  "JPUSH_APPKEY",
]
const FORBIDDEN = [
  /permission.(FOREGROUND_SERVICE_\w+|READ_MEDIA_(IMAGES|VIDEO|AUDIO)|READ_CALENDAR|WRITE_CALENDAR|SYSTEM_ALERT_WINDOW)"(?! tools:node="remove")/,
  // For photographing a résumé and for asking by voice; an option of the picker's plugin can remove either.
  /permission.(CAMERA|RECORD_AUDIO)" tools:node="remove"/,
]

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
  const project = ["src/main/AndroidManifest.xml", "build.gradle"]
    .map((name) => readFileSync(join(scratch, "android/app", name), "utf8"))
    .join("\n")
  const missing = EXPECTED.filter((text) => !project.includes(text))
  const unwanted = FORBIDDEN.filter((pattern) => pattern.test(project))
  if (missing.length || unwanted.length) {
    throw new Error(
      `The Android project lacks ${missing.join(", ") || "nothing"}; unwanted: ${unwanted.join(", ") || "nothing"}`,
    )
  }
} finally {
  rmSync(scratch, { recursive: true, force: true })
}
