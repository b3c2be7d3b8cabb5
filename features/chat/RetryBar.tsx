/*
 * Draws one line with the text of a failed question beside a button for trying again. The bar
 * keeps no state and sends nothing itself: its parent decides when it appears and what `onRetry`
 * does.
 */
import { Pressable, StyleSheet, View } from "react-native"
import { FONT } from "@/ui/fonts"
import { MARITIME } from "@/ui/palette"
import { Text } from "@/ui/Text"
import { useText } from "@/ui/texts/locale"
import { COLUMN } from "./column"
import type { LastFailure } from "./conversation"

/** Offers the question whose answer failed once more. */
export function RetryBar({ failure, onRetry }: { failure: LastFailure; onRetry: () => void }) {
  const t = useText()
  // An interrupted reply has wording of its own; other failures share the general one. Both
  // receive the question as `text`, so both translations can quote it.
  const wording = failure.interrupted ? "tabs.chat.retry_last_interrupted" : "tabs.chat.retry_last_prefix"
  return (
    <View style={[COLUMN, styles.bar]}>
      <Text numberOfLines={1} style={styles.text}>
        {t(wording, { text: failure.text })}
      </Text>
      <Pressable
        role="button"
        aria-label={t("tabs.chat.retry_a11y")}
        onPress={onRetry}
        style={({ pressed }) => [styles.button, pressed && styles.pressed]}
      >
        <Text style={styles.label}>{t("tabs.chat.retry_label")}</Text>
      </Pressable>
    </View>
  )
}

/**
 * `text` takes the free width and is held to one line, so a long question is cut short instead of
 * pushing the button out of the row.
 */
const styles = StyleSheet.create({
  bar: { flexDirection: "row", alignItems: "center", gap: 12, paddingHorizontal: 16, paddingVertical: 6 },
  text: { flex: 1, fontSize: 13, color: MARITIME.red },
  button: {
    minHeight: 40,
    justifyContent: "center",
    paddingHorizontal: 16,
    borderRadius: 20,
    borderWidth: 1,
    borderColor: MARITIME.red,
  },
  pressed: { opacity: 0.6 },
  label: { fontFamily: FONT.mono, fontSize: 12, fontWeight: "700", color: MARITIME.red },
})
