import { useState } from "react"
import type { LayoutChangeEvent } from "react-native"
import { PROFILE_POSTER_HEIGHT, PROFILE_POSTER_WIDTH } from "@/features/posters/profilePosterLayout"
import type { AtlasRow } from "./atlasRows"

type RowKind = AtlasRow["kind"]
type Heights = Partial<Record<RowKind, number>>

const UNMEASURED_HEADING = 50
const UNMEASURED_CAPTION = 90

/**
 * Tells FlatList where every row lies: each is as high as the tallest of its kind so far, whatever the text size.
 * Without that, the wall seems to end a few cards below the screen, and a fast scroll keeps running into that end.
 */
export function useRowHeights(rows: readonly AtlasRow[], cardWidth: number) {
  const [headerHeight, setHeaderHeight] = useState(0)
  const [measured, setMeasured] = useState<{ cardWidth: number; heights: Heights }>()
  const heights = measured?.cardWidth === cardWidth ? measured.heights : {}

  const posterHeight = (cardWidth * PROFILE_POSTER_HEIGHT) / PROFILE_POSTER_WIDTH
  const heightOf = (row: AtlasRow) =>
    heights[row.kind] ?? ("cells" in row ? posterHeight + UNMEASURED_CAPTION : UNMEASURED_HEADING)
  const lengths = rows.map(heightOf)

  return {
    heights,
    getItemLayout: (_: unknown, index: number) => ({
      index,
      length: lengths[index] ?? 0,
      offset: lengths.slice(0, index).reduce((sum, length) => sum + length, headerHeight),
    }),
    measureHeader({ nativeEvent: { layout } }: LayoutChangeEvent) {
      // A page that another one covers measures 0 in a browser.
      if (layout.height > 0) setHeaderHeight(layout.height)
    },
    measureRow(kind: RowKind, height: number) {
      setMeasured((before) => {
        const known = before?.cardWidth === cardWidth ? before.heights : {}
        return height > (known[kind] ?? 0) ? { cardWidth, heights: { ...known, [kind]: height } } : before
      })
    },
  }
}
