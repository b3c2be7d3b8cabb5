// Everything that must hold before a change lands.
// With names, only those steps: `npm test -- lint types`.
import {
  ANDROID_BUNDLE,
  bin,
  buildAndroidBundle,
  buildWebApp,
  findChromium,
  installPackages,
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
  "browser tests": async () => run(bin("playwright"), ["test"], { env: { CHROMIUM: await findChromium() } }),
}

/** One stage after the other; a stage's lanes run side by side. The browser tests have the machine to themselves. */
const STAGES = [
  [
    ["lint", "types", "unused code", "API page", "Android project"],
    ["unit tests"],
    ["Android bundle", "Android app", "web app", "script sizes", "script syntax"],
  ],
  [["browser tests"]],
]

const asked = process.argv.slice(2)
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
    const isAsked = asked.length === 0 || asked.includes(name)
    if (isAsked && failures.length === 0) await runStep(name, STEPS[name])
  }
}

await runStep("packages", installPackages)
for (const lanes of STAGES) await Promise.all(lanes.map(runLane))
for (const failure of failures) console.error(`\n${failure}`)
process.exitCode = failures.length > 0 ? 1 : 0
