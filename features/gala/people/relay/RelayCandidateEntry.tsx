/*
 * Shows one relay candidate as a single pressable card with name, known facts, the reason for the
 * suggestion and a hint of what follows. Opening it is left to the caller through onOpen.
 */
import { StyleSheet } from "react-native"
import { joinFacts } from "@/core/textLine"
import { Pressable } from "@/ui/Pressable"
import { useText } from "@/ui/texts/locale"
import { GalaCopy } from "../../look/GalaCopy"
import { GOLD_DIM, PAPER } from "../../look/palette"
import { matchRelayTable } from "./matchRelayTexts"
import type { GalaRelayCandidate } from "./postPreMatchRelay"

export function RelayCandidateEntry({
  candidate,
  onOpen,
}: {
  candidate: GalaRelayCandidate
  onOpen: () => void
}) {
  const t = useText(matchRelayTable)
  const { name, school, grade, company, role, reason } = candidate
  // Joined once and used twice, in the visible line and in the spoken label. When the result is
  // empty the line is left out, so the card has no blank row. The label then still carries the
  // name, followed by whatever facts there are.
  const facts = joinFacts(school, grade, company, role)
  return (
    <Pressable
      aria-label={t("gala.matchRelay.openCandidateA11y", { name: joinFacts(name, facts) })}
      style={styles.entry}
      onPress={onOpen}
    >
      <GalaCopy variant="heading">{name}</GalaCopy>
      {!!facts && (
        <GalaCopy variant="meta" tone="dim">
          {facts}
        </GalaCopy>
      )}
      <GalaCopy variant="small" tone="blue">
        {reason}
      </GalaCopy>
      <GalaCopy variant="meta" tone="gold">
        {t("gala.matchRelay.openCandidate")}
      </GalaCopy>
    </Pressable>
  )
}

const styles = StyleSheet.create({
  entry: {
    gap: 3,
    padding: 12,
    borderWidth: 1,
    borderColor: GOLD_DIM,
    borderRadius: 8,
    backgroundColor: PAPER,
  },
})
