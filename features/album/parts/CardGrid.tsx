import { type ReactElement, startTransition, useEffect, useState } from "react"
import { StyleSheet, View } from "react-native"
import { ErrorCatcher } from "@/ui/ErrorCatcher"
import { CARD_ALBUM_GRID_GAP } from "../cardAlbumLayout"

type CardGridProps = {
  /** Each with its key. */
  children: ReactElement[]
  label?: string
  gap?: number
  /** For many or costly cards: so many are added a frame, while blanks of their size keep the others' places. */
  gradually?: { perFrame: number; width: number; height: number }
}

/** Cards in wrapping rows. */
export function CardGrid({ children, label, gap = CARD_ALBUM_GRID_GAP, gradually }: CardGridProps) {
  const { perFrame = Number.POSITIVE_INFINITY, width, height } = gradually ?? {}
  const [drawn, setDrawn] = useState(perFrame)
  const isComplete = drawn >= children.length

  useEffect(() => {
    if (isComplete) return
    const frame = requestAnimationFrame(() => startTransition(() => setDrawn(drawn + perFrame)))
    return () => cancelAnimationFrame(frame)
  }, [drawn, perFrame, isComplete])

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
