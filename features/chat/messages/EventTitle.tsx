import { StyleSheet, View } from "react-native"
import { FONT } from "@/ui/fonts"
import { MARITIME } from "@/ui/palette"
import { Text } from "@/ui/Text"
import type { EventBlock } from "./contentBlocks"

/** The dark band with an event's number and title, on its card and, larger, on its sheet. */
export function EventTitle({ event, size }: { event: EventBlock; size: keyof typeof sizes }) {
  const { band, number, title } = sizes[size]
  return (
    <View style={[styles.band, band]}>
      <Text style={[styles.number, number]}>№ {event.num}</Text>
      <Text style={[styles.title, title]}>"{event.title}"</Text>
    </View>
  )
}

const styles = StyleSheet.create({
  band: { backgroundColor: MARITIME.nearBlack },
  // The accent red is too dark to read on black in letters this small.
  number: { fontFamily: FONT.mono, letterSpacing: 2, color: "#ff6b5e" },
  title: { fontFamily: FONT.serif, fontWeight: "900", color: MARITIME.onDark },
})

const sizes = {
  card: StyleSheet.create({
    band: { gap: 4, paddingHorizontal: 14, paddingVertical: 12 },
    number: { fontSize: 9 },
    title: { fontSize: 15, lineHeight: 22 },
  }),
  sheet: StyleSheet.create({
    band: { gap: 8, paddingHorizontal: 18, paddingVertical: 20, borderRadius: 8 },
    number: { fontSize: 10 },
    title: { fontSize: 20, lineHeight: 28 },
  }),
}
