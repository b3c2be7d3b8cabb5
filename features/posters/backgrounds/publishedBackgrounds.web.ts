import { Image } from "react-native"
import { withinTime } from "@/core/api/timedFetch"
import { POSTER_DOWNLOAD_TIMEOUT_MS, profilePosterWebSource } from "../profilePosterSource"
import type { PublishedBackgrounds } from "./types"

/** A page takes the pictures of its own site unchecked, and leaves keeping them to the browser. */
export const publishedBackgrounds: PublishedBackgrounds = {
  sourceOf: (entry) => profilePosterWebSource(entry, "web"),
  load: async ({ uri, width, height }) => {
    await withinTime(POSTER_DOWNLOAD_TIMEOUT_MS, () => Image.prefetch(uri))
    return { uri, width, height }
  },
}
