import { Pressable, ScrollView, StyleSheet } from "react-native"
import type { UserKind } from "@/core/queries/portraitPct"
import { MARITIME, THEME } from "@/ui/palette"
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
          hitSlop={{ top: 7, bottom: 7 }}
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
  strip: { flexGrow: 0 },
  line: { gap: 6, paddingVertical: 7 },
  chip: {
    paddingHorizontal: 12,
    paddingVertical: 6,
    borderWidth: 1,
    borderColor: MARITIME.line,
    borderRadius: 15,
    backgroundColor: THEME.surface,
  },
  pressed: { backgroundColor: MARITIME.paperDeep },
  text: { fontSize: 11, lineHeight: 16, color: MARITIME.inkSoft },
})
