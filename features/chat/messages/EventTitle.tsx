/*
 * Draws an event's heading from its number and title, with `size` choosing both the text variant
 * and the box around it. It keeps no state and handles no press.
 */
import { StyleSheet, View } from "react-native"
import { MARITIME } from "@/ui/palette"
import { Text } from "@/ui/Text"
import type { EventBlock } from "./contentBlocks"
import { EVENT_NUMBER_RED } from "./eventLooks"

/** The dark band with an event's number and title, on its card and, larger, on its sheet. */
export function EventTitle({ event, size }: { event: EventBlock; size: "card" | "sheet" }) {
  return (
    <View style={[styles.band, styles[size]]}>
      <Text variant="kicker" style={styles.number}>
        № {event.num}
      </Text>
      <Text variant={size === "card" ? "heading" : "title"} style={styles.title}>
        "{event.title}"
      </Text>
    </View>
  )
}

/**
 * `card` and `sheet` are looked up as `styles[size]`, so their names have to match the values of
 * that prop.
 */
const styles = StyleSheet.create({
  band: { backgroundColor: MARITIME.nearBlack },
  card: { gap: 2, paddingHorizontal: 14, paddingVertical: 12 },
  sheet: { gap: 8, paddingHorizontal: 18, paddingVertical: 20, borderRadius: 8 },
  number: { color: EVENT_NUMBER_RED },
  title: { fontWeight: "900", color: MARITIME.onDark },
})
