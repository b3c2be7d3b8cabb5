// Everything that must hold before a change lands, the quickest check first.
// With names, only those steps: `npm test -- lint types`.
import { bin, buildWebApp, findChromium, installPackages, run } from "./tools.mjs"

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

const STEPS = [
  ["lint", lint],
  ["types", checkTypes],
  ["unit tests", () => run(bin("jest"), [])],
  [
    "Android bundle",
    () => run(bin("expo"), ["export", "-p", "android", "--output-dir", "dist/android"], bundler),
  ],
  ["Android project", () => run(process.execPath, ["scripts/androidProject.mjs"])],
  ["web app", buildWebApp],
  ["script sizes", () => run(process.execPath, ["scripts/scriptSizes.mjs"])],
  ["script syntax", () => run(process.execPath, ["scripts/scriptSyntax.mjs"])],
  [
    "browser tests",
    async () => run(bin("playwright"), ["test"], { env: { CHROMIUM: await findChromium() } }),
  ],
]

const asked = process.argv.slice(2)
const unknown = asked.find((name) => !STEPS.some(([step]) => step === name))
if (unknown) {
  console.error(`No step "${unknown}". There are: ${STEPS.map(([name]) => name).join(", ")}.`)
  process.exit(1)
}
const chosen = STEPS.filter(([name]) => asked.length === 0 || asked.includes(name))

for (const [name, check] of [["packages", installPackages], ...chosen]) {
  const startedAt = Date.now()
  console.log(`\n— ${name}`)
  try {
    await check()
  } catch (error) {
    console.error(`\n${name}: ${error.message}`)
    process.exit(1)
  }
  console.log(`  ${name}: ${((Date.now() - startedAt) / 1000).toFixed(1)} s`)
}
