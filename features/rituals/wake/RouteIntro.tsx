/*
 * Draws the band that opens the wake flow: two lines of text over a row of lane steps, or a
 * waiting message in the same frame. WakeSection shows at most one of the two. The steps follow
 * WAKE_LANE_IDS, and each is drawn even when its lane below is hidden, so the route looks the same
 * whichever cards have content.
 */
import { StyleSheet, View } from "react-native"
import { MARITIME } from "@/ui/palette"
import { Text } from "@/ui/Text"
import { useOwnTexts } from "@/ui/texts/locale"
import { WAKE_LANE_IDS, type WakeLaneId } from "./statuses"
import { WAKE_LANE_LOOKS, WAKE_TEXTS } from "./wakeTexts"

export function RouteIntro() {
  const t = useOwnTexts(WAKE_TEXTS)
  return (
    <View testID="today-wake-spine" style={styles.band}>
      <Text variant="kicker" tone="brass">
        {t.eyebrow}
      </Text>
      <Text variant="small" tone="soft">
        {t.route}
      </Text>
      <View style={styles.steps}>
        {WAKE_LANE_IDS.map((lane) => (
          <RouteStep key={lane} lane={lane} label={t.lanes[lane].step} />
        ))}
      </View>
    </View>
  )
}

function RouteStep({ lane, label }: { lane: WakeLaneId; label: string }) {
  // True for answer and advance, false for signal, the last id. Only a step that leads on grows
  // and draws a line towards the next, so the last one takes no more width than its dot and label
  // need.
  const leadsOn = lane !== WAKE_LANE_IDS.at(-1)
  return (
    <View style={[styles.step, leadsOn && styles.stretched]}>
      <View style={[styles.dot, { backgroundColor: WAKE_LANE_LOOKS[lane].color }]} />
      <Text variant="meta" tone="soft" bold numberOfLines={1}>
        {label}
      </Text>
      {leadsOn && <View style={styles.line} />}
    </View>
  )
}

/** Stands where the route will, until the first card has something to show. */
export function WakeLoading() {
  const t = useOwnTexts(WAKE_TEXTS)
  return (
    <View role="status" style={[styles.band, styles.waiting]}>
      <Text variant="caption" tone="dim" centered>
        {t.loading}
      </Text>
    </View>
  )
}

/**
 * Both components use `band`, which keeps the frame alike when loading gives way to the route.
 */
const styles = StyleSheet.create({
  band: { gap: 6, paddingVertical: 12, borderTopWidth: 1, borderBottomWidth: 1, borderColor: MARITIME.frame },
  waiting: { minHeight: 64, justifyContent: "center" },
  steps: { flexDirection: "row", gap: 8, marginTop: 4 },
  step: { flexDirection: "row", alignItems: "center", gap: 6 },
  stretched: { flexGrow: 1 },
  dot: { width: 9, height: 9, borderWidth: 1, borderRadius: 5, borderColor: MARITIME.brassLight },
  line: { flexGrow: 1, height: 1, backgroundColor: MARITIME.frame },
})
