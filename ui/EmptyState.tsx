import type { ReactNode } from "react"
import { StyleSheet, View } from "react-native"
import { Button } from "./Button"
import { PaperPanel } from "./panels/PaperPanel"
import { Text } from "./Text"

export type EmptyStateProps = {
  kicker?: string
  title: string
  /** The title's level for screen readers: 1 where nothing else names the page. */
  level?: number
  note?: string
  /** Above the title. */
  picture?: ReactNode
  /** What brings the first entry. */
  action?: { label: string; onPress: () => void }
  /** Without a panel of its own, where it stands in one. */
  bare?: boolean
  role?: "alert"
  testID?: string
  children?: ReactNode
}

/** Says what would stand here, and what brings it. */
export function EmptyState({
  kicker,
  title,
  level,
  note,
  picture,
  action,
  bare,
  role,
  testID,
  children,
}: EmptyStateProps) {
  const content = (
    <View role={role} testID={testID} style={styles.content}>
      {picture}
      {!!kicker && (
        <Text variant="kicker" tone="brass">
          {kicker}
        </Text>
      )}
      <Text
        testID={role ? undefined : "empty-title"}
        role="heading"
        aria-level={level}
        variant="heading"
        centered
        style={styles.title}
      >
        {title}
      </Text>
      {!!note && (
        <Text variant="small" tone="dim" centered style={styles.note}>
          {note}
        </Text>
      )}
      {action && <Button {...action} style={styles.action} />}
      {children}
    </View>
  )
  return bare ? content : <PaperPanel>{content}</PaperPanel>
}

const styles = StyleSheet.create({
  content: { alignItems: "center", gap: 12, paddingHorizontal: 22, paddingVertical: 30 },
  title: { fontSize: 18, lineHeight: 28 },
  note: { maxWidth: 480 },
  action: { width: "100%", maxWidth: 380, marginTop: 4 },
})
