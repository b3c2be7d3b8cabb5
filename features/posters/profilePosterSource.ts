// The backgrounds of persona posters are too many to ship. The service's site publishes each under its digest.
import type { ImageSourcePropType } from "react-native"
import { webOrigin } from "@/core/api/origin"
import { isRecord } from "@/core/json"
import { settings } from "@/core/settings"
import {
  PROFILE_POSTER_EXPORT_SCALE,
  PROFILE_POSTER_HEIGHT,
  PROFILE_POSTER_WIDTH,
} from "./profilePosterLayout"

/** How long a download may take, on either build. */
export const POSTER_DOWNLOAD_TIMEOUT_MS = 25_000

export const PROFILE_POSTER_ASSET_ROUTE = "assets/native-profile-posters/v1"
const PROFILE_POSTER_PRIMARY_ORIGIN = `${webOrigin()}/web`
/**
 * An empty setting counts as none; the fallback is then the primary origin, and both addresses of
 * a picture are equal.
 */
const PROFILE_POSTER_FALLBACK_ORIGIN = settings.fallbackWebOrigin || PROFILE_POSTER_PRIMARY_ORIGIN

/**
 * 688 by 1096 pixels, twice the layout grid.
 */
const PIXELS = {
  width: PROFILE_POSTER_WIDTH * PROFILE_POSTER_EXPORT_SCALE,
  height: PROFILE_POSTER_HEIGHT * PROFILE_POSTER_EXPORT_SCALE,
}

/** A published picture. Its digest alone addresses it. */
export type PosterTemplateEntry = { file: string; sha256: string; bytes: number }

export type PosterPicture = { uri: string; width: number; height: number }

export type ProfilePosterContentSource = PosterPicture & {
  /**
   * Age is no reason to load a picture again: its address holds its digest, so a changed picture
   * has another address.
   */
  cache: "force-cache"
  /** `urls` are tried in turn. */
  profilePosterContent: PosterTemplateEntry & { width: number; height: number; urls: readonly string[] }
}

/** A published background, or any other picture. */
export type PosterImageSource = ProfilePosterContentSource | ImageSourcePropType

/**
 * Relative on purpose: each caller puts its own origin or base and the slash before it.
 */
export const profilePosterAssetPath = (sha256: string): string =>
  `${PROFILE_POSTER_ASSET_ROUTE}/${sha256}.png`

/**
 * `uri` is the first of `urls`, so a reader that knows nothing of the list still gets the
 * preferred address.
 */
const contentSource = (entry: PosterTemplateEntry, urls: [string, string]): ProfilePosterContentSource => ({
  uri: urls[0],
  ...PIXELS,
  cache: "force-cache",
  profilePosterContent: { ...entry, ...PIXELS, urls },
})

export function profilePosterNativeSource(entry: PosterTemplateEntry): ProfilePosterContentSource {
  const path = profilePosterAssetPath(entry.sha256)
  return contentSource(entry, [
    `${PROFILE_POSTER_PRIMARY_ORIGIN}/${path}`,
    `${PROFILE_POSTER_FALLBACK_ORIGIN}/${path}`,
  ])
}

export function profilePosterWebSource(
  entry: PosterTemplateEntry,
  basePath = "",
): ProfilePosterContentSource {
  // Slashes at both ends go, so that "/app/", "app/" and "app" all give "/app/assets/…"; without a
  // base the address starts at the root.
  const base = basePath.replace(/^\/+|\/+$/g, "")
  const uri = `${base && `/${base}`}/${profilePosterAssetPath(entry.sha256)}`
  // There is no second origin here, but the pair is still filled.
  return contentSource(entry, [uri, uri])
}

export function isProfilePosterContentSource(value: unknown): value is ProfilePosterContentSource {
  if (!isRecord(value) || typeof value.uri !== "string" || !isRecord(value.profilePosterContent)) return false
  const { sha256 } = value.profilePosterContent
  // A SHA-256 digest is 32 bytes, so 64 hex digits; capitals are refused.
  return typeof sha256 === "string" && /^[0-9a-f]{64}$/.test(sha256)
}
