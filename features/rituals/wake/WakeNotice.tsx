/*
 * Draws a notice with a title, a body and an accent line on its left, for a failed load or for a
 * day with nothing to show. `kind` picks both the colour and the words.
 */
import { StyleSheet, View } from "react-native"
import { Button } from "@/ui/Button"
import { MARITIME } from "@/ui/palette"
import { Text } from "@/ui/Text"
import { useOwnTexts } from "@/ui/texts/locale"
import { WAKE_TEXTS } from "./wakeTexts"

/**
 * Each key here must also be an entry of WAKE_TEXTS with a title and a body, since the component
 * looks up both by the same kind.
 */
const ACCENTS = { error: MARITIME.red, empty: MARITIME.brass }

/**
 * Without `onRetry` there is no button, which is how the empty notice is used.
 */
export function WakeNotice({ kind, onRetry }: { kind: keyof typeof ACCENTS; onRetry?: () => void }) {
  const t = useOwnTexts(WAKE_TEXTS)
  return (
    <View role="status" style={[styles.notice, { borderColor: ACCENTS[kind] }]}>
      <View style={styles.words}>
        <Text variant="body" bold>
          {t[kind].title}
        </Text>
        <Text variant="caption" tone="dim">
          {t[kind].body}
        </Text>
      </View>
      {onRetry && <Button look="outline" size="small" label={t.retry} onPress={onRetry} />}
    </View>
  )
}

const styles = StyleSheet.create({
  notice: {
    flexDirection: "row",
    alignItems: "center",
    gap: 12,
    marginTop: 12,
    padding: 12,
    borderLeftWidth: 2,
    backgroundColor: MARITIME.veil,
  },
  words: { flex: 1, gap: 2 },
})
