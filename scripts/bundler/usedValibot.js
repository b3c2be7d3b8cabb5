// Valibot is one file of three hundred functions and counts on the bundler to drop the unused ones, which Metro
// doesn't. Its stand-in is the same file with only those exports that the app names; the minifier does the rest.
const { existsSync, mkdirSync, readdirSync, readFileSync, writeFileSync } = require("node:fs")
const { dirname, join } = require("node:path")

const ROOT = join(__dirname, "..", "..")
const APP_FOLDERS = ["platform", "core", "ui", "shell", "features", "routes"]
const STAND_IN = join(ROOT, "node_modules", ".cache", "siltpath", "valibot.mjs")
const EXPORT_LIST = /export \{([^}]+)\};\s*$/

function namesIn(file) {
  const code = readFileSync(file, "utf8")
  if (!code.includes('"valibot"')) return []
  if (!code.includes('* as v from "valibot"')) throw new Error(`${file} must import valibot as "* as v".`)
  return [...code.matchAll(/\bv\s*\.(\w+)/g)].map(([, name]) => name)
}

const usedNames = () =>
  APP_FOLDERS.flatMap((folder) =>
    readdirSync(join(ROOT, folder), { recursive: true })
      .filter((file) => /\.tsx?$/.test(file))
      .flatMap((file) => namesIn(join(ROOT, folder, file))),
  )

/** Writes the stand-in for the library's file, and gives its path. */
exports.usedValibot = (libraryFile) => {
  const library = readFileSync(libraryFile, "utf8")
  const used = new Set(usedNames())
  // An entry is "string", or "null_ as null".
  const kept = EXPORT_LIST.exec(library)[1]
    .split(",")
    .filter((entry) => used.has(entry.trim().split(" ").at(-1)))
  const code = library.replace(EXPORT_LIST, `export {${kept}};`)
  if (!existsSync(STAND_IN) || readFileSync(STAND_IN, "utf8") !== code) {
    mkdirSync(dirname(STAND_IN), { recursive: true })
    writeFileSync(STAND_IN, code)
  }
  return STAND_IN
}
