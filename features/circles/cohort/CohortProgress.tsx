/*
 * Draws a panel with the share of the member's class that has joined, as a percentage, a bar and
 * the underlying counts, next to an invite button. The counts may be missing: the share then falls
 * back to zero, while the sentences show a dash.
 */
import { StyleSheet, View } from "react-native"
import type { MyCohort } from "@/core/queries/cohorts"
import { track } from "@/core/telemetry/track"
import { Button, type ButtonLook } from "@/ui/Button"
import { openPage } from "@/ui/navigation"
import { ProgressBar } from "@/ui/ProgressBar"
import { MARITIME } from "@/ui/palette"
import { PaperPanel } from "@/ui/panels/PaperPanel"
import { Text } from "@/ui/Text"

const PURPLE: ButtonLook = {
  box: { backgroundColor: MARITIME.purple, borderColor: MARITIME.purple },
  text: { color: MARITIME.onDark },
}

/** How far the member's own class has come aboard. */
export function CohortProgress({ mc: { label, rosterTotal, onBoard, gap } }: { mc: MyCohort }) {
  // A missing or zero roster gives 0 rather than a division by zero, and a missing onBoard counts
  // as nobody.
  const share = rosterTotal && rosterTotal > 0 ? (onBoard ?? 0) / rosterTotal : 0
  // 7 of 48 is 14.58 and shows as 15%. More people aboard than the roster's estimate, say 50 of
  // 40, stays at 100.
  const percent = Math.min(100, Math.round(share * 100))
  const heading = `同届上船 · ${label}`

  function invite(): void {
    track("cohort_invite", { label })
    openPage("/fleet-invite")
  }

  // The gap is shown as received, not worked out from the other two counts. A real zero is printed
  // as 0, since only null or undefined turns into the dash.
  return (
    <PaperPanel texture={false} contentStyle={styles.panel}>
      <View style={styles.line}>
        <Text role="heading" variant="heading" style={styles.words}>
          {heading}
        </Text>
        <Text variant="title" style={styles.purple}>
          {percent}%
        </Text>
      </View>
      <ProgressBar label={heading} percent={percent} leastPercent={2} color={MARITIME.purple} />
      <Text variant="small" tone="soft">
        拟录取约 <Text bold>{rosterTotal ?? "—"}</Text> 人 · 漾里已{" "}
        <Text bold style={styles.purple}>
          {onBoard ?? "—"}
        </Text>{" "}
        人
      </Text>
      <View style={styles.line}>
        <Text variant="small" tone="dim" numberOfLines={1} style={styles.words}>
          还有 {gap ?? "—"} 位同班没上船
        </Text>
        <Button look={PURPLE} size="small" label="拉同班上来 →" onPress={invite} />
      </View>
    </PaperPanel>
  )
}

const styles = StyleSheet.create({
  panel: { gap: 10, padding: 18 },
  line: { flexDirection: "row", alignItems: "center", gap: 10 },
  words: { flex: 1 },
  purple: { color: MARITIME.purple },
})
