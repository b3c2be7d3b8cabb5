// Generates the native Android project in a scratch folder and looks at what the phone would be told of the app.
import { spawnSync } from "node:child_process"
import { copyFileSync, cpSync, existsSync, mkdtempSync, readFileSync, rmSync, symlinkSync } from "node:fs"
import { tmpdir } from "node:os"
import { join } from "node:path"
import { bin, ROOT, run } from "./tools.mjs"

const EXPECTED = ['android:scheme="siltpath"', "android.permission.INTERNET"]
const FORBIDDEN = [/permission.CAMERA"(?! tools:node="remove")/]

const scratch = mkdtempSync(join(tmpdir(), "siltpath-android-"))
try {
  for (const name of ["package.json", "app.config.ts", "tsconfig.json"]) {
    copyFileSync(join(ROOT, name), join(scratch, name))
  }
  if (existsSync(join(ROOT, "assets")))
    cpSync(join(ROOT, "assets"), join(scratch, "assets"), { recursive: true })
  symlinkSync(join(ROOT, "node_modules"), join(scratch, "node_modules"))

  const template = join(ROOT, "node_modules", "expo-template-bare-minimum")
  const packed = spawnSync("npm", ["pack", "--silent", template], { cwd: scratch, encoding: "utf8" })
  if (packed.status !== 0) throw new Error(`The project template could not be packed: ${packed.stderr}`)

  await run(
    bin("expo"),
    ["prebuild", "-p", "android", "--no-install", "--template", join(scratch, packed.stdout.trim())],
    { cwd: scratch, stdio: ["ignore", "ignore", "inherit"] },
  )
  const manifest = readFileSync(join(scratch, "android/app/src/main/AndroidManifest.xml"), "utf8")
  const missing = EXPECTED.filter((text) => !manifest.includes(text))
  const unwanted = FORBIDDEN.filter((pattern) => pattern.test(manifest))
  if (missing.length || unwanted.length) {
    throw new Error(
      `The Android manifest lacks ${missing.join(", ") || "nothing"}; unwanted: ${unwanted.join(", ") || "nothing"}`,
    )
  }
} finally {
  rmSync(scratch, { recursive: true, force: true })
}
