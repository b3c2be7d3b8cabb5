/*
 * Explains the class flower in words: first the classes with their colours and counts, then the
 * signs used for stars, then a note. The counts are read from the petals, so they agree with the
 * layout that was drawn. The samples are plain views that imitate the SVG shapes, and have to be
 * kept in step with them by hand.
 */
import { StyleSheet, View, type ViewStyle } from "react-native"
import { Dot } from "../../../look/Dot"
import { GalaCopy } from "../../../look/GalaCopy"
import { DIM, GOLD, LINE, ZUR_RED } from "../../../look/palette"
import type { GalaFlowerPetal } from "../geometry/flowerLayout"
import { useStarText } from "../starText"

/**
 * Lit and unlit differ in size and opacity, not in hue, since in the flower the hue belongs to the
 * class. The 0.42 used below is the opacity of an unlit star there.
 */
const solid = (size: number, opacity: number): ViewStyle => ({
  width: size,
  height: size,
  backgroundColor: DIM,
  opacity,
})
const hollow = (borderColor: string): ViewStyle => ({ width: 11, height: 11, borderWidth: 1.3, borderColor })

/**
 * Text key and look travel together. `as const` keeps the keys literal, so that `t` can check
 * them.
 */
const SIGNS = [
  ["gala.star.legendLit", solid(9, 1)],
  ["gala.star.legendUnlit", solid(6, 0.42)],
  ["gala.star.legendMe", hollow(ZUR_RED)],
  ["gala.star.legendMark", hollow(GOLD)],
] as const

/**
 * On a narrow screen two entries of 47% share a row and leave 6% between them; a wide one gives
 * each class a full row.
 */
export function FlowerLegend({ petals, isWide }: { petals: readonly GalaFlowerPetal[]; isWide: boolean }) {
  const t = useStarText()
  return (
    <View style={[styles.legend, isWide && styles.wideLegend]}>
      <View style={styles.classes}>
        {petals.map(({ classLabel, color, lit, total }) => (
          <View key={classLabel} style={[styles.entry, { width: isWide ? "100%" : "47%" }]}>
            <Dot color={color} size={11} />
            <GalaCopy variant="small" style={styles.label}>
              {classLabel}
            </GalaCopy>
            <GalaCopy variant="meta" tone={lit > 0 ? "blue" : "dim"}>{`${lit}/${total}`}</GalaCopy>
          </View>
        ))}
      </View>
      <View style={styles.signs}>
        {SIGNS.map(([key, look]) => (
          <View key={key} style={styles.entry}>
            <View style={[styles.sign, look]} />
            <GalaCopy variant="caption" tone="dim">
              {t(key)}
            </GalaCopy>
          </View>
        ))}
      </View>
      <GalaCopy variant="caption" tone="dim">
        {t("gala.star.legendNote")}
      </GalaCopy>
    </View>
  )
}

/**
 * A corner radius of 6 is more than half of the largest sign, 11, so squares of every size used
 * here come out round.
 */
const styles = StyleSheet.create({
  legend: { gap: 10 },
  wideLegend: { flex: 1 },
  classes: { flexDirection: "row", flexWrap: "wrap", justifyContent: "space-between", rowGap: 8 },
  entry: { flexDirection: "row", alignItems: "center", gap: 6 },
  label: { flex: 1 },
  signs: {
    flexDirection: "row",
    flexWrap: "wrap",
    gap: 12,
    paddingTop: 12,
    borderTopWidth: 1,
    borderTopColor: LINE,
  },
  sign: { borderRadius: 6 },
})
