import { Pressable, StyleSheet, View } from "react-native"
import { FONT } from "./fonts"
import { MARITIME } from "./palette"
import { Text } from "./Text"
import { useOwnTexts } from "./texts/locale"

type LoadFailedNoticeProps = {
  label: string
  onRetry?: () => void
  accent?: string
  compact?: boolean
  testID?: string
}

/** Says that something could not be loaded, and offers to try again. */
export function LoadFailedNotice(props: LoadFailedNoticeProps) {
  const { label, onRetry, accent = MARITIME.red, compact = false, testID } = props
  const t = useOwnTexts({ retry: ["重试", "Retry"] })
  return (
    <View role="alert" testID={testID} style={[styles.box, compact && styles.compact]}>
      <Text style={styles.label}>{label}</Text>
      {onRetry && (
        <Pressable
          role="button"
          aria-label={t.retry}
          hitSlop={8}
          onPress={onRetry}
          style={({ pressed }) => [styles.retry, pressed && styles.pressed]}
        >
          <Text style={[styles.retryText, { color: accent }]}>{t.retry} →</Text>
        </Pressable>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  box: {
    marginTop: 24,
    paddingHorizontal: 16,
    paddingVertical: 14,
    gap: 8,
    borderWidth: 1,
    borderRadius: 8,
    borderColor: MARITIME.line,
    backgroundColor: MARITIME.notice,
  },
  compact: { marginTop: 8, paddingVertical: 10 },
  label: { color: MARITIME.dim, fontFamily: FONT.mono, fontSize: 11, lineHeight: 18 },
  // Tall enough to be hit; the lines stay as close as they look.
  retry: { alignSelf: "flex-start", justifyContent: "center", minHeight: 40, marginVertical: -12 },
  pressed: { opacity: 0.6 },
  retryText: { fontFamily: FONT.mono, fontSize: 12, fontWeight: "700" },
})
