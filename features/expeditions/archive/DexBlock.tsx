/*
 * Draws the landmark collection of one campus as a heading with a lit count above a wrapping grid
 * of cells. The campus sets one tone, which DexBlock uses for the count and passes down to each
 * LandmarkCell for its lit look. The number of columns comes from the caller, so nothing here
 * measures the window.
 */
import { StyleSheet, View } from "react-native"
import type { Campus, ExpeditionArchive, Landmark } from "@/core/queries/expeditionArchive"
import { Icon } from "@/ui/Icon"
import { MARITIME, withAlpha } from "@/ui/palette"
import { MaritimeSectionLabel } from "@/ui/panels/MaritimeSectionLabel"
import { Text } from "@/ui/Text"
import { campusLabel, campusTone } from "../rules/vocabulary"

type DexBlockProps = {
  campus: Campus
  /**
   * The archive may hold nothing for a campus. The caller has to settle that first, because the
   * block reads the counts and landmarks unchecked.
   */
  collection: NonNullable<ExpeditionArchive["pokedex"][Campus]>
  /**
   * Must be above zero, since it divides the row: 3 columns make each place about 33.3% wide.
   */
  columns: number
}

/** The landmarks of one campus, lit or not. */
export function DexBlock({ campus, collection, columns }: DexBlockProps) {
  const tone = campusTone(campus)
  return (
    <View style={styles.block}>
      <View style={styles.head}>
        <MaritimeSectionLabel title={`${campusLabel(campus)}地标图鉴`} />
        <Text
          variant="small"
          bold
          style={{ color: tone }}
        >{`点亮 ${collection.collected}/${collection.total}`}</Text>
      </View>
      <View role="list" style={styles.grid}>
        {collection.landmarks.map((landmark) => (
          <View
            key={landmark.id}
            role="listitem"
            accessible
            style={[styles.place, { width: `${100 / columns}%` }]}
          >
            <LandmarkCell landmark={landmark} tone={tone} />
          </View>
        ))}
      </View>
    </View>
  )
}

function LandmarkCell({ landmark: { name, collected }, tone }: { landmark: Landmark; tone: string }) {
  const color = collected ? tone : MARITIME.inkSoft
  // Built on each render because the tone differs by campus; the unlit look is the same for both
  // and sits in the stylesheet.
  const lit = { borderColor: tone, backgroundColor: withAlpha(tone, 0.08) }
  return (
    <View style={[styles.cell, collected ? lit : styles.unlit]}>
      <Text variant="body" bold={collected} numberOfLines={2}>
        {name}
      </Text>
      <View style={styles.state}>
        <Icon name={collected ? "flag" : "ellipse"} size={13} color={color} filled={collected} />
        <Text variant="caption" style={{ color }}>
          {collected ? "已点亮" : "未点亮"}
        </Text>
      </View>
    </View>
  )
}

/**
 * The grid's margin of -4 cancels the padding of 4 around each place, so the outer cells line up
 * with the heading while neighbours stand 8 apart. A gap on the grid would instead add to the
 * percentage widths and push the last cell of a full row onto the next.
 */
const styles = StyleSheet.create({
  block: { gap: 10 },
  head: { flexDirection: "row", alignItems: "center", justifyContent: "space-between", gap: 12 },
  grid: { flexDirection: "row", flexWrap: "wrap", margin: -4 },
  place: { padding: 4 },
  cell: {
    flexGrow: 1,
    minHeight: 76,
    justifyContent: "space-between",
    gap: 4,
    padding: 12,
    borderWidth: 1,
    borderRadius: 10,
  },
  unlit: { borderColor: MARITIME.line, backgroundColor: MARITIME.veil, opacity: 0.72 },
  state: { flexDirection: "row", alignItems: "center", gap: 5 },
})
