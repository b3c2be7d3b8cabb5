/*
 * Draws the bordered box that course sections put their content in, and the centred caption that
 * states a page's sources. Both are plain layout with no state: the caller supplies the accent,
 * the texts and the children.
 */
import type { ReactNode } from "react"
import { StyleSheet, View } from "react-native"
import { MARITIME } from "@/ui/palette"
import { Text } from "@/ui/Text"

type CoursePanelProps = {
  accent: string
  heading: string
  title?: string
  /** At the right of the heading. */
  count?: string
  children: ReactNode
}

/**
 * An empty title or count draws nothing. The `!!` matters, because a bare "" left by `&&` would be
 * a string outside a Text, which React Native rejects.
 */
export function CoursePanel({ accent, heading, title, count, children }: CoursePanelProps) {
  return (
    <View style={styles.panel}>
      <View style={styles.head}>
        <Text role="heading" variant="kicker" bold style={[styles.heading, { color: accent }]}>
          {heading}
        </Text>
        {!!count && (
          <Text variant="meta" tone="dim">
            {count}
          </Text>
        )}
      </View>
      {!!title && <Text variant="heading">{title}</Text>}
      {children}
    </View>
  )
}

export function SourceNote({ text }: { text: string }) {
  return (
    <Text variant="caption" tone="dim" centered>
      {text}
    </Text>
  )
}

const styles = StyleSheet.create({
  panel: {
    gap: 10,
    padding: 16,
    borderWidth: 1,
    borderRadius: 10,
    borderColor: MARITIME.line,
    backgroundColor: MARITIME.notice,
  },
  head: { flexDirection: "row", alignItems: "center", gap: 8 },
  heading: { flex: 1 },
})
