/*
 * Draws the score box of a candidate card: the level, the number of shared results, the tests they
 * are measured against and a bar for the share. The level's text comes from the caller, while the
 * bar picks its own color by isTopMatch.
 */
import { StyleSheet, View } from "react-native"
import { ProgressBar } from "@/ui/ProgressBar"
import { MARITIME, withAlpha } from "@/ui/palette"
import { Text } from "@/ui/Text"
import { type GlowPoolCandidate, glowSchoolColor, isTopMatch } from "../model/candidate"

type MatchScorePanelProps = { candidate: GlowPoolCandidate; level: string; wide: boolean }

export function MatchScorePanel({ candidate, level, wide }: MatchScorePanelProps) {
  // The two counts are cleaned separately, so matchedCount may exceed dimCount; hence the cap at
  // 100. With 3 shared of 7 the bar stands at 43, and a dimCount of 0 gives 0 instead of a
  // division by zero.
  const { school, matchedCount, dimCount } = candidate
  // Only a minimum, so longer text can stretch the square.
  const side = wide ? 92 : 78
  return (
    <View
      style={[styles.panel, { minWidth: side, minHeight: side, borderLeftColor: glowSchoolColor(school) }]}
    >
      <Text variant="kicker" tone="danger" bold centered>
        {level}
      </Text>
      <Text variant="display" centered>
        {matchedCount || "·"}
      </Text>
      <Text variant="kicker" tone="dim" centered style={styles.unit}>
        {dimCount > 0 ? `维同款 / ${dimCount}` : "维同款"}
      </Text>
      <ProgressBar
        label="同款维度"
        height={3}
        percent={dimCount > 0 ? Math.min(100, Math.round((matchedCount * 100) / dimCount)) : 0}
        color={isTopMatch(candidate) ? MARITIME.red : MARITIME.brass}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  panel: {
    justifyContent: "center",
    paddingHorizontal: 5,
    paddingVertical: 8,
    borderWidth: 1,
    borderLeftWidth: 3,
    borderRadius: 6,
    borderColor: withAlpha(MARITIME.brass, 0.55),
    backgroundColor: MARITIME.notice,
  },
  unit: { marginBottom: 5, letterSpacing: 0 },
})
