// Which published background a persona poster gets. `scripts/art/` writes the manifest along with the pictures.

import manifestFile from "./backgrounds/manifest.json"
import { publishedBackgrounds } from "./backgrounds/publishedBackgrounds"
import { type CaptainVariantId, isCaptainVariantId } from "./captainVariants"
import { isPosterDimension, type PosterDimension } from "./dimensionLines"
import type { PosterTemplateEntry, ProfilePosterContentSource } from "./profilePosterSource"

type PosterTemplateManifest = {
  version: number
  width: number
  height: number
  dimensions: Record<PosterDimension, PosterTemplateEntry>
  captains: Record<CaptainVariantId, PosterTemplateEntry>
}

/**
 * The annotation makes the type check fail when the JSON lacks an entry for a dimension or a
 * captain.
 */
const manifest: PosterTemplateManifest = manifestFile

/**
 * `Object.fromEntries` forgets which keys it was given; the cast brings them back, so that a
 * lookup by a known id needs no check for undefined.
 */
const sourcesOf = <Id extends string>(entries: Record<Id, PosterTemplateEntry>) =>
  Object.fromEntries(
    Object.entries<PosterTemplateEntry>(entries).map(([id, entry]) => [
      id,
      publishedBackgrounds.sourceOf(entry),
    ]),
  ) as Readonly<Record<Id, ProfilePosterContentSource>>

const DIM_PROFILE_POSTER_FULL_ASSETS = sourcesOf(manifest.dimensions)
const CAPTAIN_PROFILE_POSTER_FULL_ASSETS = sourcesOf(manifest.captains)
/**
 * Stands in wherever neither a dimension nor a captain is recognised.
 */
const PROFILE_POSTER_FULL_FALLBACK = DIM_PROFILE_POSTER_FULL_ASSETS.social

/**
 * The dimension wins: `captainId` counts only when `dim` is missing or unknown. With neither
 * known, the result is the fallback, never undefined.
 */
export function profilePosterFullSource(
  dim: string | undefined,
  captainId?: string,
): ProfilePosterContentSource {
  if (isPosterDimension(dim)) return DIM_PROFILE_POSTER_FULL_ASSETS[dim]
  return captainPosterWallSource(captainId)
}

/** The atlas shows the same pictures as the full poster, so that each is fetched once. */
export const profilePosterWallSource = (dim: string | undefined) => profilePosterFullSource(dim)

/**
 * Without a known captain this gives the fallback picture, which `profilePosterFullSource` relies
 * on for its own last case.
 */
export const captainPosterWallSource = (captainId: string | undefined): ProfilePosterContentSource =>
  isCaptainVariantId(captainId) ? CAPTAIN_PROFILE_POSTER_FULL_ASSETS[captainId] : PROFILE_POSTER_FULL_FALLBACK
