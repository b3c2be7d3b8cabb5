/*
 * Builds the large card at the top of the map, with the invite rank pin, the route meters and an
 * action strip inside one pressable. All figures arrive ready-made in `meters`; only the rank tier
 * is derived here, from `count`. The strip only displays text, and the press belongs to the card
 * around it.
 */
import { StyleSheet, View } from "react-native"
import { Pressable } from "@/ui/Pressable"
import { MARITIME } from "@/ui/palette"
import { Text } from "@/ui/Text"
import { CHART, castShadow } from "../brass/chartLook"
import { PARCHMENT_BOX, Parchment } from "../brass/Parchment"
import { InviteRankPin } from "../ladder/InviteRankPin"
import { inviteTier } from "../ladder/voyageTiers"
import { ActionStrip } from "./ActionStrip"
import { RouteBar } from "./RouteBar"
import type { Meter } from "./voyageStanding"

type HeroMeterProps = {
  count: number
  meters: Meter[]
  /** Every stage of the portrait is reached, and the next step is an invitation. */
  isPortraitDone: boolean
  isSignedOut: boolean
  isWide: boolean
  onPress: () => void
}

/** Where the member stands on both routes; a press takes the next step. */
export function HeroMeter({ count, meters, isPortraitDone, isSignedOut, isWide, onPress }: HeroMeterProps) {
  // Serves as the spoken name and as the base of the strip's text. A signed-in member with an
  // unfinished portrait sees "继续当前航段 · 把画像推进一步"; signed out, or with the portrait done, the strip
  // shows this label without the addition.
  const label = isSignedOut ? "登录后继续当前航段" : "继续当前航段"
  return (
    <Pressable aria-label={label} onPress={onPress} style={[PARCHMENT_BOX, styles.card]}>
      <Parchment strong screws="all" />
      <View style={styles.line}>
        <View>
          <Text variant="kicker" tone="brass">
            CURRENT VOYAGE
          </Text>
          <Text variant="title">当前航位</Text>
        </View>
        <InviteRankPin tier={inviteTier(count)} count={count} scale={0.98} />
      </View>
      <View style={[styles.meters, isWide && styles.sideBySide]}>
        {meters.map((meter) => (
          <MiniMeter key={meter.kicker} {...meter} />
        ))}
      </View>
      <ActionStrip label={isSignedOut || isPortraitDone ? label : `${label} · 把画像推进一步`} />
    </Pressable>
  )
}

/**
 * `value` is text that is already formatted, while `filled` is the separate number that drives the
 * bar, so the two have to be derived from the same figure by whoever builds the Meter. Without a
 * `unit` the value stands alone.
 */
function MiniMeter({ kicker, value, unit, filled, caption }: Meter) {
  return (
    <View style={styles.meter}>
      <View style={styles.line}>
        <Text variant="small" tone="brass" bold>
          {kicker}
        </Text>
        <Text variant="display">
          {value}
          {unit && <Text variant="small">{unit}</Text>}
        </Text>
      </View>
      <RouteBar filled={filled} />
      <Text variant="caption" tone="soft" numberOfLines={1}>
        {caption}
      </Text>
    </View>
  )
}

/**
 * In the wide layout two meters with a minimum of 45% leave a tenth of the row for the gap, and
 * `flexGrow` shares out what remains. A third would overflow, as the row does not wrap.
 */
const styles = StyleSheet.create({
  card: { padding: 20, gap: 14, ...castShadow(CHART.brown, 0.16, 18, 8) },
  line: { flexDirection: "row", alignItems: "center", justifyContent: "space-between", gap: 10 },
  meters: { gap: 10 },
  sideBySide: { flexDirection: "row" },
  meter: {
    flexGrow: 1,
    minWidth: "45%",
    gap: 6,
    paddingHorizontal: 14,
    paddingTop: 6,
    paddingBottom: 10,
    borderRadius: 6,
    borderWidth: 1,
    borderColor: MARITIME.hairline,
    backgroundColor: MARITIME.veil,
  },
})
