/*
 * Draws one pressable answer with a label and a hint beside it. Its state decides both the look
 * and whether it can be pressed: it takes a press while `open` and is disabled in the other
 * states.
 */
import { StyleSheet } from "react-native"
import { Pressable } from "@/ui/Pressable"
import { MARITIME } from "@/ui/palette"
import { Text } from "@/ui/Text"

/**
 * These keys are also the permitted values of `state`. They are laid over the base strip, so
 * `chosen` replaces its border and background.
 */
const STATES = StyleSheet.create({
  open: {},
  /** While an answer is on its way. */
  waiting: { opacity: 0.5 },
  chosen: { borderColor: MARITIME.ink, backgroundColor: MARITIME.ink },
  passedOver: { opacity: 0.35 },
})

type ChoiceStripProps = { label: string; hint: string; state: keyof typeof STATES; onPress: () => void }

/** One answer to the day's question or divide. */
export function ChoiceStrip({ label, hint, state, onPress }: ChoiceStripProps) {
  // A chosen strip has an ink background, so its texts change to tones that stand out on dark.
  const isChosen = state === "chosen"
  return (
    <Pressable disabled={state !== "open"} onPress={onPress} style={[styles.strip, STATES[state]]}>
      <Text variant="body" bold tone={isChosen ? "onDark" : "ink"} style={styles.label}>
        {label}
      </Text>
      <Text variant="meta" tone={isChosen ? "gold" : "brass"} style={styles.hint}>
        {hint}
      </Text>
    </Pressable>
  )
}

const styles = StyleSheet.create({
  strip: {
    minHeight: 46,
    flexDirection: "row",
    alignItems: "center",
    gap: 10,
    paddingHorizontal: 12,
    paddingVertical: 8,
    borderWidth: 1,
    borderRadius: 6,
    borderColor: MARITIME.line,
    backgroundColor: MARITIME.notice,
  },
  label: { flex: 1 },
  hint: { maxWidth: "45%", textAlign: "right" },
})
