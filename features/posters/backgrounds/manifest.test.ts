/*
 * Compares the manifest with the published files on disk, in both directions: names first, then
 * each file's digest, length and pixel size.
 */
import { createHash } from "node:crypto"
import { readdirSync, readFileSync } from "node:fs"
import manifest from "./manifest.json"

const PUBLISHED = "public/assets/native-profile-posters/v1"
const entries = Object.values({ ...manifest.dimensions, ...manifest.captains })

// The phone refuses a background whose size or digest differs. `npx tsx scripts/art/draw.ts template` mends both.
test("the published backgrounds are exactly those of the manifest, and no two are the same", () => {
  // A folder cannot hold one name twice, so two entries with the same digest make the lists
  // differ.
  expect(readdirSync(PUBLISHED).sort()).toEqual(entries.map(({ sha256 }) => `${sha256}.png`).sort())
  expect(entries).toHaveLength(52)

  for (const { file, sha256, bytes } of entries) {
    const png = readFileSync(`${PUBLISHED}/${sha256}.png`)
    // Width and height stand at bytes 16 and 20 of a PNG. Including `file` makes a mismatch name
    // its entry.
    expect({
      file,
      sha256: createHash("sha256").update(png).digest("hex"),
      bytes: png.length,
      size: [png.readUInt32BE(16), png.readUInt32BE(20)],
    }).toEqual({ file, sha256, bytes, size: [manifest.width, manifest.height] })
    expect(bytes).toBeLessThan(250_000)
  }
})
