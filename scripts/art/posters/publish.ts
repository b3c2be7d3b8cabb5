/*
 * Keeps published backgrounds named by the SHA-256 of their bytes, so a changed picture gets a new
 * name. The manifest is read afresh and written back synchronously on each call, which lets
 * successive calls build on one another. Paths are relative to the working directory.
 */
import { createHash } from "node:crypto"
import { readdirSync, readFileSync, rmSync, writeFileSync } from "node:fs"

type Entry = { file: string; sha256: string; bytes: number }
export type Shelf = "dimensions" | "captains"

export const PUBLISHED = "public/assets/native-profile-posters/v1"
const MANIFEST = "features/posters/backgrounds/manifest.json"

/** Writes a background under its digest, enters it in the manifest and removes the file that it replaces. */
export function publishBackground(shelf: Shelf, id: string, file: string, picture: Buffer) {
  const manifest: Record<Shelf, Record<string, Entry>> = JSON.parse(readFileSync(MANIFEST, "utf8"))
  const sha256 = createHash("sha256").update(picture).digest("hex")
  manifest[shelf][id] = { file, sha256, bytes: picture.length }
  // Written before the manifest, so a failure here leaves the old entries untouched.
  writeFileSync(`${PUBLISHED}/${sha256}.png`, picture)
  writeFileSync(MANIFEST, `${JSON.stringify(manifest, null, 2)}\n`)

  const named = Object.values({ ...manifest.dimensions, ...manifest.captains }).map(
    (entry) => `${entry.sha256}.png`,
  )
  for (const name of readdirSync(PUBLISHED)) if (!named.includes(name)) rmSync(`${PUBLISHED}/${name}`)
}
