import { StyleSheet, View } from "react-native"
import { painter } from "./session/usePainting"
import type { Poster } from "./usePoster"

/** In place of `PosterPreview`, for a poster that is exported without being shown. */
export function OffScreenPoster({ poster }: { poster: Poster }) {
  if (!painter.capturesItsView || !poster.size) return null
  return (
    <View aria-hidden collapsable={false} style={[styles.unseen, poster.size]}>
      {poster.view}
    </View>
  )
}

const styles = StyleSheet.create({
  // Android exports only what it has drawn once, and draws nothing that is transparent or lies beside the screen.
  unseen: { position: "absolute", top: 0, left: 0, zIndex: -1, opacity: 0.01, pointerEvents: "none" },
})
