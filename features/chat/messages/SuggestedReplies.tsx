import { Pressable, ScrollView, StyleSheet } from "react-native"
import type { UserKind } from "@/core/queries/portraitPct"
import { MARITIME } from "@/ui/palette"
import { Text } from "@/ui/Text"
import { guidanceFor } from "../guidance/guidanceFor"

type SuggestedRepliesProps = {
  intent: string | undefined
  userKind: UserKind | null
  userPct: number | null
  onChipPress: (text: string) => void
}

/** Three answers that one tap sends as the member's own. */
export function SuggestedReplies({ intent, userKind, userPct, onChipPress }: SuggestedRepliesProps) {
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      style={styles.strip}
      contentContainerStyle={styles.line}
    >
      {guidanceFor({ pct: userPct, kind: userKind, intent }).map((text) => (
        <Pressable
          key={text}
          role="button"
          aria-label={text}
          onPress={() => onChipPress(text)}
          style={({ pressed }) => [styles.chip, pressed && styles.pressed]}
        >
          <Text style={styles.text}>{text}</Text>
        </Pressable>
      ))}
    </ScrollView>
  )
}

const styles = StyleSheet.create({
  // As wide as the window on a phone: the last chip runs out of it, which shows that there is more.
  strip: { flexGrow: 0, marginHorizontal: -16 },
  line: { gap: 8, paddingHorizontal: 16, paddingVertical: 6 },
  chip: {
    justifyContent: "center",
    minHeight: 40,
    paddingHorizontal: 14,
    borderWidth: 1,
    borderColor: MARITIME.line,
    borderRadius: 20,
    backgroundColor: MARITIME.surface,
  },
  pressed: { backgroundColor: MARITIME.paperDeep },
  text: { fontSize: 12, lineHeight: 17, color: MARITIME.inkSoft },
})
