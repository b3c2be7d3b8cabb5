import { Image } from "react-native"
import { profilePosterWebSource } from "../profilePosterSource"
import type { PublishedBackgrounds } from "./types"

/** A page takes the pictures of its own site unchecked, and leaves keeping them to the browser. */
export const publishedBackgrounds: PublishedBackgrounds = {
  sourceOf: (entry) => profilePosterWebSource(entry, "web"),
  load: async ({ uri, width, height }) => {
    await Image.prefetch(uri)
    return { uri, width, height }
  },
}
