/*
 * Shows how complete the portrait is as a figure, a bar and a hint, all fed by one clamped
 * percentage. The profile also yields the next step, which `portraitHint` puts before its own
 * words in some bands.
 */
import { StyleSheet, View } from "react-native"
import { clampPercent } from "@/core/numbers"
import { NEWCOMER_UP_TO_PCT } from "@/core/progression/gates"
import type { ProfileView } from "@/core/queries/ownProfile"
import { ProgressBar } from "@/ui/ProgressBar"
import { MARITIME } from "@/ui/palette"
import { nextPortraitStep } from "@/ui/portraitCompletion"
import { Text, type TextTone } from "@/ui/Text"
import { portraitHint } from "./selfTexts"

/**
 * Full is matched as exactly 100, so `pct` has to be clamped first. 79 is still dim, 80 is
 * `success`.
 */
function hintTone(pct: number): TextTone {
  if (pct === 100) return "danger"
  return pct >= 80 ? "success" : "dim"
}

/** How much the assistant knows of the member, and what adds to it. */
export function Completeness({ profile }: { profile: ProfileView }) {
  // Only a missing percentage falls back to the newcomer value; 0 is kept.
  const pct = clampPercent(profile.portraitPct ?? NEWCOMER_UP_TO_PCT)
  // With no next step this is empty, and `portraitHint` then drops it together with its comma.
  const [step = ""] = nextPortraitStep(profile)?.step ?? []
  return (
    <View style={styles.block}>
      <View style={styles.figureLine}>
        <Text variant="display" style={styles.figure}>
          {pct}
          <Text variant="heading" tone="brass">
            %
          </Text>
        </Text>
        <Text variant="kicker" tone="dim">
          PORTRAIT COMPLETENESS
        </Text>
      </View>
      <ProgressBar label="画像完成度" percent={pct} color={MARITIME.brass} height={8} />
      <Text variant="small" tone={hintTone(pct)}>
        {portraitHint(pct, step)}
      </Text>
    </View>
  )
}

const styles = StyleSheet.create({
  block: { gap: 8, marginBottom: 4 },
  figureLine: { flexDirection: "row", flexWrap: "wrap", alignItems: "baseline", columnGap: 12 },
  figure: { fontSize: 44, lineHeight: 52 },
})
