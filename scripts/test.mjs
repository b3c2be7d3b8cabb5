// `npm test` says within minutes whether a change works, `npm run check` whether it may land.
// With names, only those steps: `npm test -- lint types`.
import { existsSync, readFileSync, rmSync } from "node:fs"
import { join } from "node:path"
import {
  ANDROID_BUNDLE,
  bin,
  buildAndroidBundle,
  buildWebApp,
  findChromium,
  installPackages,
  ROOT,
  run,
} from "./tools.mjs"

const bundler = { stdio: ["ignore", "ignore", "inherit"] }

const SOURCES = ["platform", "core", "ui", "shell", "features", "routes", "service", "e2e", "scripts"]

/** Both linters have their say, also when the first finds something. */
async function lint() {
  const failures = []
  const note = (error) => failures.push(error)
  await run(bin("biome"), ["check", "--error-on-warnings"]).catch(note)
  await run(bin("depcruise"), [...SOURCES, "--output-type", "err-long"]).catch(note)
  if (failures.length > 0) throw failures[0]
}

async function checkTypes() {
  // Writes the routes' types into .expo/types/; without them every string passes for an address.
  await run(bin("expo"), ["customize", "tsconfig.json"], bundler)
  await run(bin("tsc"), ["--noEmit"])
}

const RESULTS = join(ROOT, "test-results", "results.json")
let flaky = []

const flakyIn = ({ suites = [], specs = [] }) => [
  ...specs.filter(({ tests }) => tests.some(({ status }) => status === "flaky")),
  ...suites.flatMap(flakyIn),
]

async function runBrowserTests(...options) {
  const env = { CHROMIUM: await findChromium() }
  rmSync(RESULTS, { force: true })
  try {
    await run(bin("playwright"), ["test", ...options], { env })
  } finally {
    if (existsSync(RESULTS)) flaky = flakyIn(JSON.parse(readFileSync(RESULTS, "utf8")))
  }
}

const script = (name) => run(process.execPath, [`scripts/${name}.mjs`])

const STEPS = {
  lint,
  types: checkTypes,
  "unused code": () => run(bin("knip"), ["--no-progress"]),
  "API page": () => run(bin("tsx"), ["scripts/apiPage/main.ts", "--check"]),
  "unit tests": () => run(bin("jest"), []),
  "Android bundle": buildAndroidBundle,
  "Android app": async () => {
    await buildAndroidBundle()
    await run(bin("tsx"), ["scripts/pretendedPhone/main.ts", ANDROID_BUNDLE])
  },
  "Android project": () => script("androidProject"),
  "web app": buildWebApp,
  "script sizes": () => script("scriptSizes"),
  "script syntax": () => script("scriptSyntax"),
  "main roads": () => runBrowserTests("--grep", "@road"),
  "browser tests": () => runBrowserTests(),
}

const QUICK = ["lint", "types", "unit tests", "web app", "main roads"]
/** The main roads are among the browser tests. */
const EVERYTHING = Object.keys(STEPS).filter((name) => name !== "main roads")

/** One stage after the other; a stage's lanes run side by side. The browser tests have the machine to themselves. */
const STAGES = [
  [
    ["lint", "types", "unused code", "API page", "Android project"],
    ["unit tests"],
    ["Android bundle", "Android app", "web app", "script sizes", "script syntax"],
  ],
  [["main roads", "browser tests"]],
]

const named = process.argv.slice(2)
const asked = named[0] === "--everything" ? EVERYTHING : named.length > 0 ? named : QUICK
const unknown = asked.find((name) => !Object.hasOwn(STEPS, name))
if (unknown) {
  console.error(`No step "${unknown}". There are: ${Object.keys(STEPS).join(", ")}.`)
  process.exit(1)
}

const failures = []

async function runStep(name, check) {
  const startedAt = Date.now()
  try {
    await check()
    console.log(`— ${name}: ${((Date.now() - startedAt) / 1000).toFixed(1)} s`)
  } catch (error) {
    failures.push(`${name}: ${error.message}`)
  }
}

/** After a failure anywhere, what is under way ends and nothing else begins. */
async function runLane(names) {
  for (const name of names) {
    if (asked.includes(name) && failures.length === 0) await runStep(name, STEPS[name])
  }
}

await runStep("packages", installPackages)
for (const lanes of STAGES) await Promise.all(lanes.map(runLane))
for (const failure of failures) console.error(`\n${failure}`)
if (flaky.length > 0) {
  const names = flaky.map(({ file, line, title }) => `e2e/${file}:${line} › ${title}`)
  console.error(`\nPassed only at the second try, so there is a race to mend: ${names.join("; ")}`)
}
process.exitCode = failures.length > 0 ? 1 : 0
