/*
 * Offers ready-made first questions as a row of chips that scrolls sideways. `suggestionKeys`
 * chooses the text keys for the portrait, and a press passes the translated sentence, not its key,
 * to `onPick`.
 */
import { Pressable, ScrollView, StyleSheet } from "react-native"
import type { PortraitPct } from "@/core/queries/portraitPct"
import { FONT } from "@/ui/fonts"
import { MARITIME } from "@/ui/palette"
import { Text } from "@/ui/Text"
import { useText } from "@/ui/texts/locale"
import { COLUMN } from "./column"
import { suggestionKeys } from "./suggestions"

/**
 * An undefined `portrait` goes to `suggestionKeys` as it is, so that function has to provide keys
 * without one.
 */
type Props = { portrait: PortraitPct | undefined; onPick: (text: string) => void }

/** First questions for an empty conversation. */
export function SuggestionStrip({ portrait, onPick }: Props) {
  const t = useText()
  // With "handled", a chip receives the first tap even while the keyboard is open; by default that
  // tap would just close the keyboard.
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      style={[COLUMN, styles.strip]}
      contentContainerStyle={styles.chips}
    >
      <Text style={styles.mark}>RED AVUV</Text>
      {suggestionKeys(portrait).map((key) => (
        <Pressable
          key={key}
          role="button"
          onPress={() => onPick(t(key))}
          style={({ pressed }) => [styles.chip, pressed && styles.pressed]}
        >
          <Text style={styles.label}>{t(key)}</Text>
        </Pressable>
      ))}
    </ScrollView>
  )
}

/**
 * A scroll view grows and shrinks with its parent by default, so both are set to 0 to hold the
 * strip at the height of its chips.
 */
const styles = StyleSheet.create({
  strip: { flexGrow: 0, flexShrink: 0 },
  chips: { alignItems: "center", gap: 8, paddingHorizontal: 16, paddingVertical: 8 },
  mark: { fontFamily: FONT.mono, fontSize: 9, letterSpacing: 2, color: MARITIME.brassDeep },
  chip: {
    minHeight: 44,
    justifyContent: "center",
    paddingHorizontal: 16,
    borderRadius: 22,
    borderWidth: 1,
    borderColor: MARITIME.line,
    backgroundColor: MARITIME.surface,
  },
  pressed: { backgroundColor: MARITIME.paperDeep },
  label: { fontSize: 13, color: MARITIME.ink },
})
