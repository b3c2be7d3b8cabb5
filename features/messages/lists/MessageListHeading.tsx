/*
 * Draws the top of a message list: a label line with the refresh button, and below it a paper
 * panel with the titles and whatever children the caller passes. The window's width decides the
 * arrangement. The component holds no state and only lays out what it is given.
 */
import type { ReactNode } from "react"
import { StyleSheet, View } from "react-native"
import { MARITIME } from "@/ui/palette"
import { MaritimeSectionLabel } from "@/ui/panels/MaritimeSectionLabel"
import { PaperPanel } from "@/ui/panels/PaperPanel"
import { Titles } from "@/ui/Titles"
import { useIsWide } from "./useIsWide"

type MessageListHeadingProps = {
  label: string
  /** Beside the label, in a wide window. */
  aside: string
  kicker: string
  title: string
  line: string
  refreshButton: ReactNode
  /** Asks for attention. */
  alert?: boolean
  /** Below the words, or beside them in a wide window. */
  children?: ReactNode
}

/** Says what a list of messages holds. */
export function MessageListHeading(props: MessageListHeadingProps) {
  const { label, aside, kicker, title, line, refreshButton, alert, children } = props
  // One flag steers three things together: whether the aside shows, whether the children stand
  // beside the titles or below them, and how large the titles are. In a narrow window the aside is
  // dropped altogether.
  const isWide = useIsWide()
  return (
    <View style={styles.heading}>
      <View style={styles.labelLine}>
        <MaritimeSectionLabel title={label} right={isWide ? aside : undefined} style={styles.label} />
        {refreshButton}
      </View>
      <PaperPanel style={alert && styles.alert} contentStyle={[styles.panel, isWide && styles.wide]}>
        <Titles
          kicker={kicker}
          title={title}
          lead={line}
          variant={isWide ? "display" : "title"}
          level={1}
          style={styles.words}
        />
        {children}
      </PaperPanel>
    </View>
  )
}

/**
 * The label's flex pushes the refresh button to the far end of its line.
 */
const styles = StyleSheet.create({
  heading: { gap: 10 },
  labelLine: { flexDirection: "row", alignItems: "center", gap: 12 },
  label: { flex: 1, minHeight: 30 },
  panel: { gap: 12, paddingHorizontal: 18, paddingVertical: 14 },
  wide: { flexDirection: "row", alignItems: "center", justifyContent: "space-between" },
  alert: { borderColor: MARITIME.red },
  words: { flexShrink: 1 },
})
