/*
 * On the phone, a background comes from its native source and loads through the cache of checked
 * files.
 */
import { profilePosterNativeSource } from "../profilePosterSource"
import { ensureProfilePosterCached } from "./profilePosterCache"
import type { PublishedBackgrounds } from "./types"

export const publishedBackgrounds: PublishedBackgrounds = {
  sourceOf: profilePosterNativeSource,
  load: ensureProfilePosterCached,
}
