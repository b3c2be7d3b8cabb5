import { StyleSheet, View } from "react-native"
import { Pressable } from "./Pressable"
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
      <Text variant="meta" tone="dim">
        {label}
      </Text>
      {onRetry && (
        <Pressable aria-label={t.retry} onPress={onRetry} style={styles.retry}>
          <Text variant="meta" bold style={{ color: accent }}>
            {t.retry} →
          </Text>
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
  // Tall enough to be hit; the lines stay as close as they look.
  retry: { alignSelf: "flex-start", justifyContent: "center", marginVertical: -12 },
})
