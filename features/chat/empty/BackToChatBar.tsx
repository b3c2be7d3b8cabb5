/*
 * Shows a line of text and a button that leads from the home back to the conversation; what going
 * back means is left to `onBack`.
 */
import { StyleSheet } from "react-native"
import { Button } from "@/ui/Button"
import { Column } from "@/ui/Column"
import { Text } from "@/ui/Text"
import { useOwnTexts } from "@/ui/texts/locale"

const TEXTS = {
  kept: ["刚才的对话还在", "Your conversation is still here"],
  back: ["接着聊 →", "Keep talking →"],
} as const

/** Below the home that was asked for over a conversation. */
export function BackToChatBar({ onBack }: { onBack: () => void }) {
  const t = useOwnTexts(TEXTS)
  return (
    <Column style={styles.bar}>
      <Text variant="small" tone="dim" style={styles.text}>
        {t.kept}
      </Text>
      <Button label={t.back} look="outline" size="small" onPress={onBack} />
    </Column>
  )
}

/**
 * The text takes the width that the button leaves, which keeps the button at the row's end.
 */
const styles = StyleSheet.create({
  bar: { flexDirection: "row", alignItems: "center", gap: 12, paddingVertical: 6 },
  text: { flex: 1 },
})
