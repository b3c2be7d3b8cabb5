// Cuts the app's three font families from their packages: `node scripts/art/fonts.mjs`. They are all under the SIL Open
// Font License. The packages are large and seldom needed, so they are fetched for this run and not kept among the app's.
//
//     assets/fonts/         for the phone: a file for each weight
//     public/fonts.css      for the browser, with public/assets/fonts/: each list in characters/ is one file a weight,
//                           and for the other characters a page loads those files that it shows any of
import { spawnSync } from "node:child_process"
import { createHash } from "node:crypto"
import { mkdirSync, readdirSync, readFileSync, rmSync, statSync, writeFileSync } from "node:fs"
import { createRequire } from "node:module"
import { join } from "node:path"
import { pathToFileURL } from "node:url"

const PACKAGES = {
  "@expo-google-fonts/jetbrains-mono": "0.4.1",
  "@expo-google-fonts/ma-shan-zheng": "0.4.3",
  "@expo-google-fonts/noto-serif-sc": "0.4.3",
  "@fontsource-variable/jetbrains-mono": "5.3.0",
  "@fontsource-variable/noto-serif-sc": "5.3.1",
  "@fontsource/ma-shan-zheng": "5.3.1",
  "subset-font": "2.9.0",
}
const WORKSHOP = "node_modules/.cache/siltpath/fonts"
const PHONE = "assets/fonts"
const BROWSER = "public/assets/fonts"
/** Weights are matched by whole ranges; within one, the system's fonts in index.html stand in for what is on its way. */
const MONO_RANGES = ["200 599", "600 900"]
/** The weight that the app's own texts are drawn in, by range. */
const SERIF_RANGES = { "200 599": 400, "600 799": 700, "800 900": 900 }
const RARE_PER_FILE = 256
/**
 * The characters of the first screens, and the commonest others. The lists are fixed, so that a new text changes no
 * font file and browsers keep theirs; a character on neither list is drawn all the same, from a file of the package.
 */
const LISTS = ["first", "common"]

mkdirSync(WORKSHOP, { recursive: true })
writeFileSync(join(WORKSHOP, "package.json"), JSON.stringify({ private: true, dependencies: PACKAGES }))
const install = ["install", "--no-audit", "--no-fund", "--loglevel=error"]
if (spawnSync("npm", install, { cwd: WORKSHOP, stdio: "inherit" }).status !== 0) process.exit(1)
const workshop = createRequire(join(process.cwd(), WORKSHOP, "package.json"))
const subsetFont = workshop("subset-font")
const { Blob, Face } = await import(pathToFileURL(workshop.resolve("harfbuzzjs")))

const packaged = (name, path) => readFileSync(join(WORKSHOP, "node_modules", name, path))
/** Copyright and licence stay readable in every file. */
const keep = { preserveNameIds: [0, 13, 14] }

for (const folder of [PHONE, BROWSER]) {
  rmSync(folder, { recursive: true, force: true })
  mkdirSync(folder, { recursive: true })
}

/** Writes a file whose name changes with its content, so that browsers may keep it for good. */
function publish(name, font) {
  const file = `${name}-${createHash("sha256").update(font).digest("hex").slice(0, 8)}.woff2`
  writeFileSync(join(BROWSER, file), font)
  return file
}

const face = (family, weights, file, range) =>
  `@font-face{font-family:"${family}";font-weight:${weights};font-display:swap;` +
  `src:url(assets/fonts/${file}) format("woff2");unicode-range:${range}}`

/** The way a style sheet names characters, with neighbours in one range. */
function rangesOf(codes) {
  const runs = []
  for (const code of codes) {
    const run = runs.at(-1)
    if (run?.to === code - 1) run.to = code
    else runs.push({ from: code, to: code })
  }
  const hex = (code) => code.toString(16)
  return runs.map(({ from, to }) => `U+${hex(from)}${to > from ? `-${hex(to)}` : ""}`).join()
}

const codesIn = (ranges) =>
  [...ranges.matchAll(/U\+([\da-f]+)(?:-([\da-f]+))?/gi)].flatMap(([, from, to = from]) => {
    const first = Number.parseInt(from, 16)
    return Array.from({ length: Number.parseInt(to, 16) - first + 1 }, (_, index) => first + index)
  })
const codesOf = (font) => [...new Face(new Blob(font)).collectUnicodes()]
const isHan = (code) => /\p{Script=Han}/u.test(String.fromCodePoint(code))
const textOf = (codes) => codes.map((code) => String.fromCodePoint(code)).join("")

/** The @font-face rules of a package that has its characters in many files already; it also names some that it lacks. */
function fromPackage(family, name, font, weightRanges) {
  const present = new Set(codesOf(font))
  const css = packaged(name, "index.css").toString()
  const files = [...css.matchAll(/src: url\(\.\/(files\/[^)]+\.woff2)\)[^;]*;\s*unicode-range: ([^;]+);/g)]
  return files.flatMap(([, path, ranges], index) => {
    const range = rangesOf(codesIn(ranges).filter((code) => present.has(code)))
    if (!range) return []
    const file = publish(`${family}-${index + 1}`, packaged(name, path))
    return weightRanges.map((weights) => face(family, weights, file, range))
  })
}

/** Characters that few names have: one weight serves for all. */
async function rareFaces(family, font, common) {
  const rare = codesOf(font).filter((code) => isHan(code) && !common.has(code))
  const faces = []
  for (let from = 0; from < rare.length; from += RARE_PER_FILE) {
    const codes = rare.slice(from, from + RARE_PER_FILE)
    const cut = await subsetFont(font, textOf(codes), { ...keep, targetFormat: "woff2" })
    const file = publish(`${family}-rare-${from / RARE_PER_FILE + 1}`, cut)
    faces.push(...Object.keys(SERIF_RANGES).map((weights) => face(family, weights, file, rangesOf(codes))))
  }
  return faces
}

/** One file a weight for a list's characters, so that a screen is laid out from one or two files instead of forty. */
async function listFaces(family, fonts, list) {
  const present = new Set(codesOf(fonts[400]))
  const written = readFileSync(new URL(`characters/${list}.txt`, import.meta.url), "utf8")
  const codes = [...new Set(written.replaceAll("\n", ""))]
    .map((character) => character.codePointAt(0))
    .filter((code) => present.has(code))
    .sort((one, other) => one - other)
  return Promise.all(
    Object.entries(SERIF_RANGES).map(async ([weights, weight]) => {
      const cut = await subsetFont(fonts[weight], textOf(codes), { ...keep, targetFormat: "woff2" })
      return face(family, weights, publish(`${family}-${list}-${weight}`, cut), rangesOf(codes))
    }),
  )
}

const google = (family, file) => packaged(`@expo-google-fonts/${family}`, `${file}.ttf`)
const serif = {
  400: google("noto-serif-sc", "400Regular/NotoSerifSC_400Regular"),
  600: google("noto-serif-sc", "600SemiBold/NotoSerifSC_600SemiBold"),
  700: google("noto-serif-sc", "700Bold/NotoSerifSC_700Bold"),
  800: google("noto-serif-sc", "800ExtraBold/NotoSerifSC_800ExtraBold"),
  900: google("noto-serif-sc", "900Black/NotoSerifSC_900Black"),
}

const mono = {
  300: google("jetbrains-mono", "300Light/JetBrainsMono_300Light"),
  400: google("jetbrains-mono", "400Regular/JetBrainsMono_400Regular"),
  700: google("jetbrains-mono", "700Bold/JetBrainsMono_700Bold"),
  800: google("jetbrains-mono", "800ExtraBold/JetBrainsMono_800ExtraBold"),
}
const brush = google("ma-shan-zheng", "400Regular/MaShanZheng_400Regular")

const serifFaces = fromPackage(
  "NotoSerifSC",
  "@fontsource-variable/noto-serif-sc",
  serif[400],
  Object.keys(SERIF_RANGES),
)
const common = new Set(codesIn(serifFaces.join()))
const faces = [
  ...(await rareFaces("NotoSerifSC", serif[600], common)),
  ...serifFaces,
  ...fromPackage("JetBrainsMono", "@fontsource-variable/jetbrains-mono", mono[400], MONO_RANGES),
  // Named by the serif's characters: the same text twice in a row packs to nearly nothing.
  ...fromPackage("MaShanZheng", "@fontsource/ma-shan-zheng", serif[400], ["400"]),
]
// Rules with the same characters side by side: the sheet travels packed, and repeats cost little only when near.
const rangeOf = (rule) => rule.slice(rule.indexOf("unicode-range"))
const order = [...new Set(faces.map(rangeOf))]
faces.sort((one, other) => order.indexOf(rangeOf(one)) - order.indexOf(rangeOf(other)))
// The browser tries the last rule first.
for (const list of LISTS.toReversed()) faces.push(...(await listFaces("NotoSerifSC", serif, list)))
writeFileSync("public/fonts.css", `${faces.join("\n")}\n`)

const toPhone = (name, font) => writeFileSync(join(PHONE, `${name}.ttf`), font)
for (const [weight, font] of Object.entries(serif)) {
  toPhone(`NotoSerifSC-${weight}`, await subsetFont(font, textOf([...common]), keep))
}
for (const [weight, font] of Object.entries(mono)) toPhone(`JetBrainsMono-${weight}`, font)
toPhone("MaShanZheng-400", brush)

const licences = [
  "@fontsource-variable/noto-serif-sc",
  "@fontsource-variable/jetbrains-mono",
  "@fontsource/ma-shan-zheng",
]
const licence = licences.map((name) => packaged(name, "LICENSE")).join("\n\n")

for (const folder of [PHONE, BROWSER]) {
  writeFileSync(join(folder, "LICENSE.txt"), licence)
  const files = readdirSync(folder)
  const bytes = files.reduce((sum, file) => sum + statSync(join(folder, file)).size, 0)
  console.log(`${folder}: ${files.length} files, ${(bytes / 1e6).toFixed(1)} MB`)
}
