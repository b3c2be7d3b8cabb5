// Everything that must hold before a change lands, the quickest check first.
import { bin, buildWebApp, findChromium, installPackages, run } from "./tools.mjs"

const bundler = { stdio: ["ignore", "ignore", "inherit"] }

const STEPS = [
  ["packages", installPackages],
  ["lint", () => run(bin("biome"), ["check", "--error-on-warnings"])],
  ["types", () => run(bin("tsc"), ["--noEmit"])],
  ["unit tests", () => run(bin("jest"), [])],
  [
    "Android bundle",
    () => run(bin("expo"), ["export", "-p", "android", "--output-dir", "dist/android"], bundler),
  ],
  ["Android project", () => run(process.execPath, ["scripts/androidProject.mjs"])],
  ["web app", buildWebApp],
  [
    "browser tests",
    async () => run(bin("playwright"), ["test"], { env: { CHROMIUM: await findChromium() } }),
  ],
]

for (const [name, check] of STEPS) {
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
