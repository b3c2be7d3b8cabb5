/*
 * Draws a rounded radio answer whose state belongs entirely to its parent: it shows `isChosen` and
 * reports taps, but doesn't itself unselect its neighbours.
 */
import { Pressable, StyleSheet } from "react-native"
import { MARITIME } from "@/ui/palette"
import { Text } from "@/ui/Text"

type PlanChoiceProps = {
  label: string
  isChosen: boolean
  onPress: () => void
  /** Fills the choice once it's taken. */
  tone?: string
}

/** One of several answers that exclude each other. */
export function PlanChoice({ label, isChosen, onPress, tone = MARITIME.ink }: PlanChoiceProps) {
  // The tone colours both fill and border, and only once chosen; before that the base style's line
  // border and surface fill show. The label turns to the onDark colour at the same time, so a tone
  // has to be dark enough for it.
  return (
    <Pressable
      role="radio"
      aria-label={label}
      aria-checked={isChosen}
      onPress={onPress}
      style={[styles.choice, isChosen && { backgroundColor: tone, borderColor: tone }]}
    >
      <Text style={[styles.text, isChosen && styles.chosenText]}>{label}</Text>
    </Pressable>
  )
}

const styles = StyleSheet.create({
  choice: {
    justifyContent: "center",
    minHeight: 40,
    paddingHorizontal: 12,
    borderWidth: 1,
    borderColor: MARITIME.line,
    borderRadius: 20,
    backgroundColor: MARITIME.surface,
  },
  text: { color: MARITIME.inkSoft, fontSize: 12.5, lineHeight: 18 },
  chosenText: { color: MARITIME.onDark, fontWeight: "600" },
})
