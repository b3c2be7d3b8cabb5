import type { ReactElement } from "react"
import { StyleSheet, View } from "react-native"
import { ErrorCatcher } from "@/ui/ErrorCatcher"
import { useDrawnInSteps } from "@/ui/useDrawnInSteps"
import { CARD_ALBUM_GRID_GAP } from "./cardAlbumLayout"

type AlbumCardGridProps = {
  /** Each with its key. */
  children: ReactElement[]
  label?: string
  gap?: number
  /** For many or costly cards: so many are added a frame, while blanks of their size keep the others' places. */
  gradually?: { perFrame: number; width: number; height: number }
}

/** Cards in wrapping rows. */
export function AlbumCardGrid({ children, label, gap = CARD_ALBUM_GRID_GAP, gradually }: AlbumCardGridProps) {
  const { perFrame = Number.POSITIVE_INFINITY, width, height } = gradually ?? {}
  const drawn = perFrame * (1 + useDrawnInSteps(children.length / perFrame - 1))

  return (
    <View role={label ? "group" : undefined} aria-label={label} style={[styles.grid, { gap }]}>
      {children.map((card, index) =>
        index < drawn ? (
          <ErrorCatcher key={card.key}>{card}</ErrorCatcher>
        ) : (
          <View key={card.key} style={{ width, height }} />
        ),
      )}
    </View>
  )
}

const styles = StyleSheet.create({ grid: { flexDirection: "row", flexWrap: "wrap" } })
