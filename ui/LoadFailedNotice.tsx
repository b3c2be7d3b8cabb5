import { StyleSheet, View } from "react-native"
import { Pressable } from "./Pressable"
import { MARITIME } from "./palette"
import { Text } from "./Text"
import { useOwnTexts } from "./texts/locale"

type LoadFailedNoticeProps = {
  label: string
  onRetry?: () => void
  /** Adds a second button, which loads the page anew. */
  onReload?: () => void
  accent?: string
  compact?: boolean
  testID?: string
}

/** Says that something could not be loaded, and offers to try again. */
export function LoadFailedNotice(props: LoadFailedNoticeProps) {
  const { label, onRetry, onReload, accent = MARITIME.red, compact = false, testID } = props
  const t = useOwnTexts({ retry: ["重试", "Retry"], reload: ["刷新页面", "Reload"] })
  const action = (name: string, onPress: () => void) => (
    <Pressable aria-label={name} onPress={onPress} style={styles.action}>
      <Text variant="meta" bold style={{ color: accent }}>
        {name} →
      </Text>
    </Pressable>
  )
  return (
    <View role="alert" testID={testID} style={[styles.box, compact && styles.compact]}>
      <Text variant="meta" tone="dim">
        {label}
      </Text>
      {onRetry && (
        <View style={styles.actions}>
          {action(t.retry, onRetry)}
          {onReload && action(t.reload, onReload)}
        </View>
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
  action: { justifyContent: "center", marginVertical: -12 },
  actions: { flexDirection: "row", gap: 24 },
})
