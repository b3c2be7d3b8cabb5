/*
 * Frames one numbered section of the history: a header with title and count, then a tinted box
 * with the introduction and the children that the section passes in. From a width of 760 the
 * padding grows and the introduction is set larger.
 */
import type { ReactNode } from "react"
import { StyleSheet, View } from "react-native"
import { MARITIME, withAlpha } from "@/ui/palette"
import { SectionHeader } from "@/ui/sections/SectionHeader"
import { Text } from "@/ui/Text"
import { useHistoryLayout } from "./useHistoryLayout"

type HistoryPanelProps = {
  num: string
  title: string
  /**
   * Undefined while the section has no data, which keeps an unread list from being given as 0.
   */
  count: string | undefined
  intro: string
  accent: string
  children: ReactNode
}

export function HistoryPanel({ num, title, count, intro, accent, children }: HistoryPanelProps) {
  const { isWide } = useHistoryLayout()
  return (
    <View>
      <SectionHeader num={num} title={title} right={count} />
      <View style={[styles.panel, isWide && styles.wide, { borderColor: withAlpha(accent, 0.45) }]}>
        <Text variant={isWide ? "body" : "small"} tone="dim">
          {intro}
        </Text>
        {children}
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  panel: { gap: 10, padding: 12, borderWidth: 1, borderRadius: 10, backgroundColor: MARITIME.paperSoft },
  wide: { padding: 18 },
})
