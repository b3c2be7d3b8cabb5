// Fails when the web build in dist/ has grown too heavy: `node scripts/scriptSizes.mjs`.
import { readdirSync, readFileSync } from "node:fs"
import { basename, join } from "node:path"
import { gzipSync } from "node:zlib"
import { ROOT } from "./tools.mjs"

/** In compressed kilobytes: all that the page loads before its first screen, and any one script besides. */
const LIMIT = { page: 500, onDemand: 250 }

const DIST = join(ROOT, "dist")
const SCRIPTS = join(DIST, "_expo", "static", "js", "web")

const page = readFileSync(join(DIST, "index.html"), "utf8")
const inPage = [...page.matchAll(/<script[^>]* src="([^"]+)"/g)].map(([, address]) => basename(address))
if (inPage.length === 0) throw new Error("dist/index.html names no script.")

const sizeOf = (name) => gzipSync(readFileSync(join(SCRIPTS, name))).length / 1000
const pageSize = inPage.reduce((sum, name) => sum + sizeOf(name), 0)
const onDemand = readdirSync(SCRIPTS)
  .filter((name) => name.endsWith(".js") && !inPage.includes(name))
  .map((name) => ({ name, size: sizeOf(name), limit: LIMIT.onDemand }))
  .sort((one, other) => other.size - one.size)

const measured = [{ name: "before the first screen", size: pageSize, limit: LIMIT.page }, ...onDemand]
const line = ({ name, size, limit }) => `  ${name}: ${size.toFixed(1)} KB of ${limit}`
console.log(measured.slice(0, 2).map(line).join("\n"))

const tooHeavy = measured.filter(({ size, limit }) => size > limit)
if (tooHeavy.length > 0) {
  console.error(`Too heavy; load more of it on demand:\n${tooHeavy.map(line).join("\n")}`)
  process.exit(1)
}
