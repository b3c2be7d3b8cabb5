/*
 * Shows how many names are lit, as a whole in a ring and a fraction, and class by class in bars.
 * The whole and the classes go through the same share calculation, so their figures are capped and
 * rounded alike. One width check sets the layout: ring and bars side by side with two bars to a
 * line, or stacked with each bar at full width.
 */
import { StyleSheet, View } from "react-native"
import { ProgressBar } from "@/ui/ProgressBar"
import { Dot } from "../look/Dot"
import { GalaCard } from "../look/GalaCard"
import { GalaCopy } from "../look/GalaCopy"
import { ARC, GALA_WIDE, ZUR_BLUE } from "../look/palette"
import { useIsBelow } from "../look/useIsBelow"
import { classColorOf } from "../records/classes"
import type { GalaClassCount, GalaWall } from "../records/wall"
import { useGalaText } from "../texts/galaText"
import { CheckinRing } from "./CheckinRing"
import { checkinShare } from "./checkinShare"

type GalaCheckinOverviewProps = Pick<GalaWall, "lit" | "total" | "classes"> & {
  /** The wall with the names stands below. */
  isAboveWall: boolean
}

/**
 * What is left in counts is lit and total, just what the share calculation takes. A prop added to
 * the type and not named here would end up in it too.
 */
export function GalaCheckinOverview({ classes, isAboveWall, ...counts }: GalaCheckinOverviewProps) {
  const t = useGalaText()
  const isWide = !useIsBelow(GALA_WIDE)
  // With 3 of 8 lit this gives waiting 5 and percent 38, as 37.5 is rounded up. The whole object
  // is handed to the texts as their values.
  const share = checkinShare(counts)
  return (
    <GalaCard role="group" aria-label={t("gala.wall.overviewA11y", share)}>
      <View style={styles.tint} />
      <View>
        <GalaCopy variant="kicker" tone="blue">
          {t("gala.wall.overviewEyebrow")}
        </GalaCopy>
        <GalaCopy variant="heading" role="heading" aria-level={3}>
          {t("gala.wall.overviewTitle")}
        </GalaCopy>
      </View>
      <View style={[styles.halves, isWide && styles.row]}>
        <View style={[styles.line, isWide && styles.fills]}>
          <CheckinRing percent={share.percent} />
          <View style={styles.fills}>
            <GalaCopy variant="title" tone="deep">{`${share.lit} / ${share.total}`}</GalaCopy>
            <GalaCopy variant="small">{t("gala.wall.overviewSummary", share)}</GalaCopy>
            {isAboveWall && (
              <GalaCopy variant="caption" tone="dim">
                {t("gala.wall.overviewHint")}
              </GalaCopy>
            )}
          </View>
        </View>
        <View style={[styles.bars, isWide && styles.fills]}>
          {classes.map((entry) => (
            <ClassBar key={entry.classLabel} entry={entry} isHalf={isWide} />
          ))}
        </View>
      </View>
    </GalaCard>
  )
}

/**
 * The line with the dot, the name and the fraction is hidden from screen readers, because the
 * label of the bar below it already says the same.
 */
function ClassBar({ entry, isHalf }: { entry: GalaClassCount; isHalf: boolean }) {
  const t = useGalaText()
  const { classLabel } = entry
  const { lit, total, percent } = checkinShare(entry)
  // Dot and bar share this colour, with blue for a class that has none.
  const color = classColorOf(entry) ?? ZUR_BLUE
  return (
    <View style={[styles.bar, isHalf && styles.half]}>
      <View aria-hidden style={styles.line}>
        <Dot color={color} size={8} />
        <GalaCopy variant="caption" style={styles.fills}>
          {classLabel}
        </GalaCopy>
        <GalaCopy variant="meta" tone="dim">{`${lit} / ${total}`}</GalaCopy>
      </View>
      <ProgressBar
        label={t("gala.wall.classProgressA11y", { classLabel, lit, total })}
        percent={percent}
        color={color}
        height={4}
      />
    </View>
  )
}

/**
 * Two halves of 47 percent leave 6 percent of the line, which space-between turns into the gutter.
 * Much wider halves would need that gutter as well and wrap to one bar a line.
 */
const styles = StyleSheet.create({
  // Over the card and not in its place: on the page's paper the tint turns grey.
  tint: { ...StyleSheet.absoluteFill, backgroundColor: ARC.blue },
  halves: { gap: 12 },
  row: { flexDirection: "row", gap: 24 },
  line: { flexDirection: "row", alignItems: "center", gap: 8 },
  fills: { flex: 1 },
  bars: { flexDirection: "row", flexWrap: "wrap", justifyContent: "space-between", rowGap: 8 },
  bar: { width: "100%", gap: 3 },
  half: { width: "47%" },
})
