/*
 * Lays out what follows an answer: the insight, the distribution, the echoes, the completeness
 * meter, the block on equal answers, and the ways on. The parts with no data drop out by
 * themselves, which also lets it draw an answer that is still being sent: useTodaysProbe then
 * supplies "…" as the insight, an empty echo list and no payoff. The same-side state is only
 * passed through to the echo block; its owner is whoever renders this component.
 */
import { StyleSheet } from "react-native"
import { track } from "@/core/telemetry/track"
import { Button } from "@/ui/Button"
import { openPage } from "@/ui/navigation"
import { MARITIME } from "@/ui/palette"
import { Text } from "@/ui/Text"
import { useOwnTexts } from "@/ui/texts/locale"
import { FadeIn } from "../daily/FadeIn"
import { CompletenessMeter } from "./CompletenessMeter"
import { Distribution } from "./Distribution"
import { EchoBlock } from "./EchoBlock"
import type { DailyProbeAnswered } from "./probeRecords"
import { PROBE_TEXTS } from "./probeTexts"
import { SameAnswerBlock } from "./SameAnswerBlock"
import type { SameSide } from "./useSameSide"

/** The wall is in Chinese alone, and so is the way to it. */
const TO_THE_WALL = "把这个问题丢进「潮下」· 看更多清北人怎么说 →"

type ProbeResultProps = { answered: DailyProbeAnswered; sameSide: SameSide; stancePending: boolean }

/** All that stands below the options once one is chosen. */
export function ProbeResult({ answered, sameSide, stancePending }: ProbeResultProps) {
  // Only the texts from PROBE_TEXTS follow the locale; the label of the wall button is a constant
  // outside them.
  const t = useOwnTexts(PROBE_TEXTS)
  const { probe, insight, pct, echoes, payoff } = answered
  // Decides on two places at once, the echo block and the link to the wall, so neither appears
  // without the other.
  const hasEchoes = echoes.length > 0

  // The tap is tracked with the probe's id before the page changes.
  function openWall() {
    track("probe_to_undertow_cta", { probeId: probe.id })
    openPage("/undertow")
  }

  return (
    <>
      <FadeIn ms={300} style={styles.insight}>
        <Text variant="meta" tone="brass" bold>
          {t.insight}
        </Text>
        <Text variant="body" tone="soft" aria-live="polite" style={styles.italic}>
          {insight}
        </Text>
      </FadeIn>
      <Distribution answered={answered} />
      {hasEchoes && <EchoBlock labels={echoes.map(({ label }) => label)} sameSide={sameSide} />}
      <CompletenessMeter pct={pct} />
      {payoff && <SameAnswerBlock probeId={probe.id} payoff={payoff} />}
      {stancePending && <Text variant="caption" tone="danger" bold>{`⚔ ${t.divideNext} ↓`}</Text>}
      {hasEchoes && <Button look="link" size="small" label={TO_THE_WALL} onPress={openWall} />}
    </>
  )
}

const styles = StyleSheet.create({
  insight: {
    gap: 4,
    padding: 12,
    borderLeftWidth: 2,
    borderColor: MARITIME.brass,
    backgroundColor: MARITIME.picked,
  },
  italic: { fontStyle: "italic" },
})
