/*
 * Draws the choice of a follow-up kind as a group of radio cards and holds no state of its own.
 * The chosen kind comes in as `value`, a press hands the pressed card's kind to `onChange`, and
 * the mark moves once the caller renders again with the new value. The cards, their order and
 * their text keys all come from GALA_PETAL_FOLLOWUP_KINDS.
 */
import { StyleSheet, View } from "react-native"
import { Pressable } from "@/ui/Pressable"
import { GalaCopy } from "../look/GalaCopy"
import { CHOSEN, LINE } from "../look/palette"
import { GALA_PETAL_FOLLOWUP_KINDS, type GalaPetalFollowUpKind } from "../records/petalFollowUp"
import { useGalaText } from "../texts/galaText"

type FollowUpKindsProps = { value: GalaPetalFollowUpKind; onChange: (kind: GalaPetalFollowUpKind) => void }

/** Numbered cards, two to a line; the odd one out takes a line for itself. */
export function FollowUpKinds({ value, onChange }: FollowUpKindsProps) {
  const t = useGalaText()
  // The zero before the number is literal text, so index 0 reads 01. The number is hidden from
  // screen readers, since the card's label already names the kind.
  return (
    <View role="radiogroup" aria-label={t("gala.followup.add")} style={styles.cards}>
      {GALA_PETAL_FOLLOWUP_KINDS.map((kind, index) => (
        <Pressable
          key={kind}
          role="radio"
          aria-checked={kind === value}
          aria-label={t(`gala.followup.kind.${kind}`)}
          onPress={() => onChange(kind)}
          style={[styles.card, kind === value && CHOSEN]}
        >
          <GalaCopy aria-hidden variant="meta" tone={kind === value ? "red" : "gold"} bold>
            0{index + 1}
          </GalaCopy>
          <View style={styles.words}>
            <GalaCopy variant="heading" style={styles.label}>
              {t(`gala.followup.kind.${kind}`)}
            </GalaCopy>
            <GalaCopy variant="caption" tone="dim">
              {t(`gala.followup.kindHint.${kind}`)}
            </GalaCopy>
          </View>
        </Pressable>
      ))}
    </View>
  )
}

/**
 * Two bases of 45% and the gap fit on one line: at a width of 400 they take 180 + 8 + 180 = 368. A
 * third card wraps, and flexGrow shares out the rest.
 */
const styles = StyleSheet.create({
  cards: { flexDirection: "row", flexWrap: "wrap", gap: 8 },
  card: {
    flexBasis: "45%",
    flexGrow: 1,
    flexDirection: "row",
    alignItems: "baseline",
    gap: 8,
    paddingHorizontal: 10,
    paddingVertical: 8,
    borderWidth: 1,
    borderColor: LINE,
    borderRadius: 6,
  },
  words: { flex: 1 },
  label: { fontSize: 14, lineHeight: 20 },
})
