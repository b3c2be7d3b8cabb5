/*
 * Draws one rank of the ladder as a parchment card with its pin, its plate, the invitations it
 * takes and what it unlocks. The caller decides `standing`; `lookOf` translates that into colours
 * and words, and `muted` is derived from it for pin and plate. `compact` changes the arrangement
 * only.
 */
import { StyleSheet, View } from "react-native"
import { twoDigits } from "@/core/numbers"
import { FittedLine } from "@/ui/FittedLine"
import { FONT } from "@/ui/fonts"
import { MARITIME, withAlpha } from "@/ui/palette"
import { Text } from "@/ui/Text"
import { BrassLabelPlate } from "../brass/BrassLabelPlate"
import { CHART, castShadow, FADED_PARCHMENT } from "../brass/chartLook"
import { PARCHMENT_BOX, Parchment } from "../brass/Parchment"
import { InviteRankPin } from "./InviteRankPin"
import type { VoyageTier } from "./voyageTiers"

type LadderCellProps = {
  tier: VoyageTier
  /**
   * The member's own count, needed only to say how many are missing. The pin on the card shows the
   * tier's threshold instead.
   */
  count: number
  /**
   * Must agree with `count`: `next` is meant for a threshold above it, as otherwise the card would
   * speak of zero or fewer people missing.
   */
  standing: "reached" | "next" | "locked"
  compact: boolean
}

/**
 * Builds all three looks and then picks one. The difference is therefore computed for reached
 * ranks too, where it is zero or negative and goes unused. For the next rank, a threshold of 10
 * and a count of 7 leave 3 to go.
 */
function lookOf({ tier, count, standing }: LadderCellProps) {
  const { dark, mid, bright, threshold } = tier
  // Common to reached and next ranks, which differ only in plate, state and box. `as const` keeps
  // each stop a tuple; otherwise TypeScript would widen it to an array of mixed strings and
  // numbers.
  const open = {
    ground: [
      [0, "#fff3d7"],
      [0.5, bright, 0.45],
      [1, "#ead4a8"],
    ] as const,
    strip: mid,
    ring: withAlpha(mid, 0.16),
    watermark: withAlpha(dark, 0.08),
    title: MARITIME.ink,
    chip: { color: dark, borderColor: mid, backgroundColor: withAlpha(mid, 0.13) },
  }
  // A locked rank gets its strip and ring from the common brass. Only the watermark keeps the
  // tier's dark colour, at 0.04 instead of 0.08.
  return {
    reached: { ...open, plate: "已达", state: "已达成", box: { borderColor: withAlpha(dark, 0.58) } },
    next: { ...open, plate: "NEXT", state: `还差 ${threshold - count} 人`, box: styles.next },
    locked: {
      ground: FADED_PARCHMENT,
      strip: withAlpha(CHART.brass, 0.18),
      ring: withAlpha(CHART.brass, 0.08),
      watermark: withAlpha(dark, 0.04),
      title: CHART.faded,
      chip: styles.fadedChip,
      plate: "LOCK",
      state: `${threshold} 人`,
      box: styles.locked,
    },
  }[standing]
}

export function LadderCell(props: LadderCellProps) {
  const { tier, standing, compact } = props
  const look = lookOf(props)
  const title = `Lv.${twoDigits(tier.level)} · ${tier.metal}${tier.shapeName}`
  const invited = `邀请达 ${tier.threshold} 人 · ${look.state}`
  const muted = standing === "locked"
  // `look.box` comes last so that its border colour replaces the one from `PARCHMENT_BOX`. The
  // ornaments are clipped in a layer of their own, because clipping the cell itself would cut off
  // its shadow on iOS. A tier without an unlock gets the faded chip whatever its standing.
  return (
    <View style={[PARCHMENT_BOX, styles.cell, !compact && styles.wide, look.box]}>
      <Parchment stops={look.ground} screws="top" screwSize={6} />
      <View aria-hidden style={styles.ornaments}>
        <View style={[styles.strip, { backgroundColor: look.strip }]} />
        <View style={[styles.ring, { borderColor: look.ring }]} />
        <Text allowFontScaling={false} style={[styles.watermark, { color: look.watermark }]}>
          {tier.glyph}
        </Text>
      </View>
      {/* A compact cell is too narrow for pin and plate side by side. */}
      <View style={compact ? styles.plateAbovePin : styles.plateBesidePin}>
        <InviteRankPin tier={tier} count={tier.threshold} muted={muted} scale={1.02} />
        <BrassLabelPlate label={look.plate} muted={muted} placement={compact && styles.atTheRight} />
      </View>
      <FittedLine smallestScale={0.7} style={[styles.title, { color: look.title }]}>
        {title}
      </FittedLine>
      <FittedLine smallestScale={0.7} style={styles.invited}>
        {invited}
      </FittedLine>
      <Text style={[styles.chip, tier.unlock ? [styles.unlock, look.chip] : styles.fadedChip]}>
        {tier.unlock ? `解锁 · ${tier.unlock}` : "信用累积"}
      </Text>
    </View>
  )
}

/**
 * The automatic top margin pushes the chip to the bottom, so chips line up in cells stretched to
 * the same height. `column-reverse` puts the plate above the pin although it follows it in the
 * tree. `wide` comes after `cell` and raises the top padding from 11 to 20.
 */
const styles = StyleSheet.create({
  cell: { flexGrow: 1, minHeight: 148, padding: 11, gap: 6 },
  wide: { paddingTop: 20 },
  next: { borderColor: withAlpha(CHART.brass, 0.74), ...castShadow(CHART.brown, 0.18, 15, 6) },
  locked: { borderColor: withAlpha(CHART.brass, 0.26) },
  ornaments: { ...StyleSheet.absoluteFill, borderRadius: 7, overflow: "hidden" },
  strip: { height: 5 },
  ring: {
    position: "absolute",
    top: -34,
    right: -34,
    width: 96,
    height: 96,
    borderRadius: 48,
    borderWidth: 1,
  },
  watermark: { position: "absolute", right: 10, bottom: 4, fontSize: 38 },
  plateBesidePin: {
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "space-between",
    marginBottom: 6,
  },
  plateAbovePin: { flexDirection: "column-reverse", gap: 4 },
  atTheRight: { alignSelf: "flex-end", marginRight: 7 },
  title: { fontFamily: FONT.serif, fontSize: 14.5, fontWeight: "900" },
  invited: { color: CHART.brown, fontSize: 11.5 },
  chip: {
    alignSelf: "flex-start",
    marginTop: "auto",
    paddingHorizontal: 7,
    paddingVertical: 3,
    borderRadius: 4,
    borderWidth: 1,
    fontSize: 10.5,
  },
  unlock: { fontWeight: "700" },
  fadedChip: { color: CHART.faded, borderColor: withAlpha(CHART.brass, 0.2) },
})
