/*
 * Closes the ticket with a line of small print and a drawn ruler. The ruler takes the width that
 * the label and the text leave over, and only the wide form fills it with ticks and adds the arrow
 * at the end.
 */
import { StyleSheet, View } from "react-native"
import { FONT } from "@/ui/fonts"
import { MARITIME } from "@/ui/palette"
import { Text } from "@/ui/Text"
import { CrossMark } from "./ticketMarks"

/**
 * Each third tick is tall: 0, 3, 6, 9, 12 and 15 get 9, the other twelve get 5.
 */
const TICKS = Array.from({ length: 18 }, (_, index) => ({ index, height: index % 3 === 0 ? 9 : 5 }))

export function TicketFooter({ text, wide }: { text: string; wide: boolean }) {
  return (
    <View style={styles.footer}>
      <CrossMark />
      <Text style={styles.label}>EXPLORE RADIUS</Text>
      <View style={styles.ruler}>
        {wide && TICKS.map(({ index, height }) => <View key={index} style={[styles.tick, { height }]} />)}
      </View>
      <Text style={[styles.text, { maxWidth: wide ? "31%" : "52%" }]}>{text}</Text>
      {wide && (
        <Text aria-hidden variant="small" tone="danger">
          ➜
        </Text>
      )}
    </View>
  )
}

/**
 * `ruler` keeps its bottom border without ticks, so the narrow form still shows a plain line
 * there. The ticks stand on it because they are aligned to its end.
 */
const styles = StyleSheet.create({
  footer: {
    flexDirection: "row",
    alignItems: "center",
    gap: 8,
    paddingTop: 10,
    borderTopWidth: 1,
    borderColor: MARITIME.hairline,
  },
  label: { color: MARITIME.brassDeep, fontFamily: FONT.mono, fontSize: 7.5, letterSpacing: 1 },
  ruler: {
    flex: 1,
    flexDirection: "row",
    alignItems: "flex-end",
    justifyContent: "space-between",
    borderBottomWidth: 1,
    borderColor: MARITIME.frame,
  },
  tick: { width: 1, backgroundColor: MARITIME.brass },
  text: {
    flexShrink: 1,
    color: MARITIME.dim,
    fontFamily: FONT.serif,
    fontSize: 10,
    lineHeight: 15,
    textAlign: "right",
  },
})
