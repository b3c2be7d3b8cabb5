/*
 * Draws the full decision check as a bordered panel: a header, one line for each checked item,
 * then the first step and the boundary. The judgement is already made in the `DecisionRecord`;
 * this code only turns it into labels, colours and type.
 */
import { StyleSheet, View } from "react-native"
import { FONT } from "@/ui/fonts"
import { MARITIME } from "@/ui/palette"
import { Text } from "@/ui/Text"
import { useOwnTexts } from "@/ui/texts/locale"
import { VERIFIED_GREEN } from "../catalog/look"
import { DecisionFactLine } from "./DecisionFactLine"
import type { DecisionRecord } from "./decisionRecord"

const TEXTS = {
  heading: ["DECISION CHECK · 行动前先看", "DECISION CHECK · BEFORE YOU GO"],
  firstStep: ["第一步", "FIRST STEP"],
  boundary: ["边界", "BOUNDARY"],
} as const

/**
 * These are keys of `DecisionRecord`, in the order in which the lines appear. Each must name an
 * item with `label`, `value` and `needsCheck`; the first step and the boundary are plain texts and
 * so have lines of their own below.
 */
const ITEMS = ["time", "location", "radius", "effort", "transit", "entry", "source"] as const

/** The whole check. Red marks what the member must verify. */
export function ActivityDecisionInfo({ decision }: { decision: DecisionRecord }) {
  // The freshness may be absent, and the header then holds only the heading. The last two lines
  // take their labels from `TEXTS` and pass no dot, since neither is something that can be
  // verified or not.
  const t = useOwnTexts(TEXTS)
  return (
    <View testID="activity-decision-info" style={styles.panel}>
      <View style={styles.header}>
        <Text role="heading" variant="kicker" tone="brass" bold>
          {t.heading}
        </Text>
        {decision.freshness && (
          <Text testID="activity-source-freshness" variant="meta" tone="dim">
            {decision.freshness.full}
          </Text>
        )}
      </View>
      {ITEMS.map((name) => {
        // `needsCheck` decides both the dot and the style of the value, so the two can't
        // contradict each other.
        const { label, value, needsCheck } = decision[name]
        return (
          <DecisionFactLine key={name} label={label} dot={needsCheck ? MARITIME.red : VERIFIED_GREEN}>
            <Text variant="body" style={needsCheck ? styles.prompt : styles.fact}>
              {value}
            </Text>
          </DecisionFactLine>
        )
      })}
      <DecisionFactLine label={t.firstStep}>
        <Text testID="activity-first-step" variant="small" bold>
          {decision.firstStep}
        </Text>
      </DecisionFactLine>
      <DecisionFactLine label={t.boundary}>
        <Text testID="activity-boundary" variant="small" tone="danger">
          {decision.boundary}
        </Text>
      </DecisionFactLine>
    </View>
  )
}

/**
 * The header wraps, so a long freshness text moves below the heading instead of squeezing it.
 */
const styles = StyleSheet.create({
  panel: {
    paddingHorizontal: 14,
    borderWidth: 1,
    borderRadius: 8,
    borderColor: MARITIME.brass,
    backgroundColor: MARITIME.notice,
  },
  header: {
    flexDirection: "row",
    flexWrap: "wrap",
    alignItems: "center",
    justifyContent: "space-between",
    columnGap: 12,
    paddingVertical: 12,
  },
  fact: { fontFamily: FONT.serif },
  prompt: { color: MARITIME.red, fontFamily: FONT.mono, fontSize: 12, fontWeight: "700" },
})
