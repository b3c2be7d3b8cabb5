/*
 * Draws one stage of a route as a card with a numbered disc on a rail at the left and the stage's
 * text at the right. The leg's status decides nearly everything: the colours, the plate, whether
 * progress and features appear, and whether the card can be pressed. The shared content is built
 * once and then wrapped in either a plain view or a button.
 */
import { StyleSheet, View } from "react-native"
import { FittedLine } from "@/ui/FittedLine"
import { FONT } from "@/ui/fonts"
import { Pressable } from "@/ui/Pressable"
import { MARITIME, withAlpha } from "@/ui/palette"
import { Text } from "@/ui/Text"
import { BrassLabelPlate } from "../brass/BrassLabelPlate"
import { CHART, castShadow } from "../brass/chartLook"
import { ActionStrip } from "./ActionStrip"
import { FeatRow } from "./FeatRow"
import { RouteBar } from "./RouteBar"
import type { Leg } from "./voyageStanding"

/**
 * Indexed by the leg's status, as is `LOOKS`; a status without an entry in both tables fails to
 * type-check at the lookups.
 */
const STATUS_COPY = { done: "已抵达", current: "当前航段", locked: "待开启" }

/**
 * Each look is applied after the base styles and lists only what differs. For the current stage
 * `paddingVertical: 14` overrides the vertical part of the base `padding: 10`, and the disc grows
 * from 26 to 32. The base radius of 16 is at least half of either size, so both discs stay round.
 */
const LOOKS = {
  done: StyleSheet.create({
    card: { borderColor: withAlpha(CHART.green, 0.34) },
    disc: { backgroundColor: CHART.green },
    number: { color: MARITIME.onDark },
    label: { color: CHART.faded },
  }),
  current: StyleSheet.create({
    card: {
      paddingVertical: 14,
      borderWidth: 2,
      borderColor: MARITIME.brass,
      backgroundColor: MARITIME.notice,
      ...castShadow(CHART.brown, 0.18, 14, 6),
    },
    disc: { width: 32, height: 32, borderWidth: 1, borderColor: CHART.brass, backgroundColor: CHART.gold },
    number: { color: CHART.brown, fontSize: 15 },
    label: { color: MARITIME.ink, fontSize: 17 },
  }),
  locked: StyleSheet.create({
    card: { backgroundColor: withAlpha(MARITIME.notice, 0.35) },
    disc: { backgroundColor: CHART.beige },
    number: { color: CHART.brass },
    label: { color: CHART.faded },
  }),
}

type StageCardProps = { number: number; leg: Leg; actionLabel: string; onAction: () => void }

/** One stage of a route. The current one is a button as a whole. */
export function StageCard({ number, leg, actionLabel, onAction }: StageCardProps) {
  const { status, feats } = leg
  const look = LOOKS[status]
  // A finished stage shows a tick instead of its number and drops the rail line and its feature
  // rows.
  const isDone = status === "done"
  // The number does not follow the system font size, because its disc has a fixed size and larger
  // text would spill out. The rail line below it is 48 high when there are features to run beside
  // and 24 when there are none.
  const stage = (
    <View style={styles.stage}>
      <View style={styles.rail}>
        <View style={[styles.disc, look.disc]}>
          <Text allowFontScaling={false} style={[styles.number, look.number]}>
            {isDone ? "✓" : number}
          </Text>
        </View>
        {!isDone && <View style={[styles.railLine, { height: feats.length > 0 ? 48 : 24 }]} />}
      </View>
      <View style={styles.body}>
        <View style={styles.head}>
          <View style={styles.titles}>
            <FittedLine smallestScale={0.82} style={[styles.label, look.label]}>
              {leg.label}
            </FittedLine>
            <Text variant="meta" tone="brass">
              {leg.gate}
            </Text>
          </View>
          <BrassLabelPlate label={STATUS_COPY[status]} muted={status === "locked"} />
        </View>
        {status === "current" && (
          <View style={styles.progress}>
            <View style={styles.head}>
              <Text variant="caption" tone="brass">
                航段进度
              </Text>
              <Text variant="caption" tone="danger" bold>
                {leg.gap}
              </Text>
            </View>
            <RouteBar filled={leg.progress} marked />
          </View>
        )}
        {!isDone && feats.map((feat) => <FeatRow key={feat.label} feat={feat} />)}
      </View>
    </View>
  )
  // Done and locked stages return here as plain views, so `actionLabel` and `onAction` take effect
  // on the current stage alone.
  if (status !== "current") return <View style={[styles.card, look.card]}>{stage}</View>
  return (
    <Pressable aria-label={actionLabel} onPress={onAction} style={[styles.card, look.card]}>
      {stage}
      <ActionStrip label={actionLabel} />
    </Pressable>
  )
}

/**
 * The rail is as wide as the largest disc. A disc of 26 is centred in it with 3 to spare on each
 * side, so the text column starts at the same distance from the rail's edge for all three
 * statuses.
 */
const styles = StyleSheet.create({
  card: {
    gap: 12,
    padding: 10,
    borderRadius: 7,
    borderWidth: 1,
    borderColor: MARITIME.hairline,
    backgroundColor: MARITIME.veil,
  },
  stage: { flexDirection: "row", gap: 8 },
  rail: { width: 32, alignItems: "center", gap: 6, paddingTop: 3 },
  disc: { width: 26, height: 26, borderRadius: 16, alignItems: "center", justifyContent: "center" },
  number: { fontFamily: FONT.mono, fontSize: 12, fontWeight: "900" },
  railLine: { width: 1, backgroundColor: MARITIME.frame },
  body: { flex: 1, gap: 8 },
  head: { flexDirection: "row", alignItems: "flex-start", justifyContent: "space-between", gap: 6 },
  titles: { flex: 1, gap: 1 },
  label: { fontFamily: FONT.serif, fontSize: 15, fontWeight: "900" },
  progress: { gap: 6, marginBottom: 4 },
})
