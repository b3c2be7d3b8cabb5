/*
 * Draws the stages of matching as a row of numbered chips, with the current one filled in. The
 * position of `current` in STEPS sets the tones: earlier chips are blue, later ones dim.
 */
import { StyleSheet } from "react-native"
import { useText } from "@/ui/texts/locale"
import { GalaCopy } from "../../look/GalaCopy"
import { LINE, ZUR_BLUE } from "../../look/palette"
import { Wrap } from "../../look/Wrap"
import { matchTable } from "./matchTexts"

/**
 * The order is what the member sees, and each entry also ends a text key: "Bio" reads
 * gala.match.flowBio. A new step needs its text as well.
 */
const STEPS = ["Ticket", "Bio", "Recommend", "Signal", "Mutual"] as const

export type MatchStep = (typeof STEPS)[number]

export function MatchFlow({ current }: { current: MatchStep }) {
  const t = useText(matchTable)
  // For "Recommend" this is 2, so chips 1 and 2 are blue, chip 3 is current, and 4 and 5 are dim.
  const reached = STEPS.indexOf(current)
  return (
    <Wrap role="list" aria-label={t("gala.match.flowA11y")} style={styles.flow}>
      {STEPS.map((step, index) => (
        <GalaCopy
          key={step}
          role="listitem"
          aria-current={step === current ? "step" : undefined}
          variant="meta"
          tone={step === current ? "onBlue" : index < reached ? "blue" : "dim"}
          style={[styles.chip, step === current && styles.current]}
        >
          {`${index + 1} · ${t(`gala.match.flow${step}`)}`}
        </GalaCopy>
      ))}
    </Wrap>
  )
}

const styles = StyleSheet.create({
  flow: { gap: 6 },
  chip: { paddingHorizontal: 9, paddingVertical: 3, borderWidth: 1, borderColor: LINE, borderRadius: 999 },
  current: { borderColor: ZUR_BLUE, backgroundColor: ZUR_BLUE },
})
