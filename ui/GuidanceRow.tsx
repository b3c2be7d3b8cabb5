/*
 * Draws phrases as a row of chips that scrolls sideways, under an optional hint, and hands the
 * pressed phrase to the caller, keeping no state of its own.
 */
import { StyleSheet, View } from "react-native"
import { Pressable } from "./Pressable"
import { MARITIME } from "./palette"
import { SidewaysScroll } from "./SidewaysScroll"
import { Text } from "./Text"

type GuidanceRowProps = {
  /** Distinct phrases. */
  chips?: readonly string[]
  /**
   * Gets the whole phrase, also where its chip cuts it to one line.
   */
  onPick: (phrase: string) => void
  hint?: string
}

/** A strip of phrases that a member can take over into what they write. */
export function GuidanceRow({ chips = [], onPick, hint }: GuidanceRowProps) {
  // Without chips the hint goes too, so that it never stands over an empty strip.
  if (chips.length === 0) return null
  // `handled` lets a chip take the tap while the keyboard is open; otherwise the first tap would
  // only close the keyboard.
  return (
    <View>
      {hint ? (
        <Text variant="kicker" tone="dim" style={styles.hint}>
          {hint}
        </Text>
      ) : null}
      <SidewaysScroll
        keyboardShouldPersistTaps="handled"
        style={styles.strip}
        contentContainerStyle={styles.chips}
      >
        {chips.map((phrase) => (
          <Pressable key={phrase} aria-label={phrase} onPress={() => onPick(phrase)} style={styles.chip}>
            <Text numberOfLines={1} variant="caption">
              {phrase}
            </Text>
          </Pressable>
        ))}
      </SidewaysScroll>
    </View>
  )
}

/**
 * The strip neither grows nor shrinks, so a column with room to spare doesn't stretch it.
 */
const styles = StyleSheet.create({
  hint: { marginBottom: 6 },
  strip: { flexGrow: 0, flexShrink: 0 },
  chips: { gap: 8, paddingBottom: 8 },
  chip: {
    justifyContent: "center",
    paddingHorizontal: 14,
    paddingVertical: 8,
    borderRadius: 999,
    borderWidth: 1,
    borderColor: MARITIME.line,
    backgroundColor: MARITIME.surface,
  },
})
