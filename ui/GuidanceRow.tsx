import { Pressable, ScrollView, StyleSheet, View } from "react-native"
import { FONT } from "./fonts"
import { MARITIME } from "./palette"
import { Text } from "./Text"

type GuidanceRowProps = {
  /** Distinct phrases. */
  chips?: readonly string[]
  onPick: (phrase: string) => void
  hint?: string
  insetX?: number
}

/** A strip of phrases that a member can take over into what they write. */
export function GuidanceRow({ chips = [], onPick, hint, insetX = 18 }: GuidanceRowProps) {
  if (chips.length === 0) return null
  return (
    <View>
      {hint ? <Text style={[styles.hint, { marginHorizontal: insetX }]}>{hint}</Text> : null}
      <ScrollView
        horizontal
        showsHorizontalScrollIndicator={false}
        keyboardShouldPersistTaps="handled"
        style={styles.strip}
        contentContainerStyle={[styles.chips, { paddingHorizontal: insetX }]}
      >
        {chips.map((phrase) => (
          <Pressable
            key={phrase}
            role="button"
            aria-label={phrase}
            onPress={() => onPick(phrase)}
            style={({ pressed }) => [styles.chip, pressed && styles.pressed]}
          >
            <Text numberOfLines={1} style={styles.phrase}>
              {phrase}
            </Text>
          </Pressable>
        ))}
      </ScrollView>
    </View>
  )
}

const styles = StyleSheet.create({
  hint: { marginBottom: 6, color: MARITIME.dim, fontFamily: FONT.mono, fontSize: 9, letterSpacing: 1 },
  strip: { flexGrow: 0, flexShrink: 0 },
  chips: { gap: 8, paddingBottom: 8 },
  chip: {
    paddingHorizontal: 14,
    paddingVertical: 8,
    borderRadius: 999,
    borderWidth: 1,
    borderColor: MARITIME.line,
    backgroundColor: MARITIME.surface,
  },
  pressed: { opacity: 0.7 },
  phrase: { color: MARITIME.ink, fontSize: 12 },
})
