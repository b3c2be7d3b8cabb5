import { Pressable, StyleSheet, View } from "react-native"
import { haptics } from "@/platform/haptics"
import { FONT } from "@/ui/fonts"
import { MARITIME } from "@/ui/palette"
import { Text } from "@/ui/Text"
import { useText } from "@/ui/texts/locale"
import type { EventBlock } from "./contentBlocks"
import { EventTitle } from "./EventTitle"

export function EventCard({ event, onOpen }: { event: EventBlock; onOpen: (event: EventBlock) => void }) {
  const t = useText()
  const interested = t("tabs.chat.event_card_interested")
  const open = () => {
    haptics.selectionTick()
    onOpen(event)
  }

  return (
    <View style={styles.card}>
      <EventTitle event={event} size="card" />
      <View style={styles.lower}>
        {event.bullets.map((bullet, index) => (
          <Text key={index} style={styles.bullet}>
            · {bullet}
          </Text>
        ))}
        <Pressable
          role="button"
          aria-label={interested}
          onPress={open}
          style={({ pressed }) => [styles.button, pressed && styles.pressed]}
        >
          <Text style={styles.buttonText}>{interested}</Text>
        </Pressable>
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  card: {
    overflow: "hidden",
    borderWidth: 1.5,
    borderColor: MARITIME.nearBlack,
    borderRadius: 8,
    backgroundColor: MARITIME.paperSoft,
  },
  lower: { gap: 2, paddingHorizontal: 14, paddingTop: 10, paddingBottom: 14 },
  bullet: { fontSize: 12.5, lineHeight: 20, color: MARITIME.dim },
  button: {
    alignSelf: "flex-start",
    justifyContent: "center",
    minHeight: 44,
    marginTop: 10,
    paddingHorizontal: 20,
    borderRadius: 6,
    backgroundColor: MARITIME.nearBlack,
  },
  pressed: { opacity: 0.8 },
  buttonText: { fontFamily: FONT.mono, fontSize: 11, fontWeight: "700", color: MARITIME.signal },
})
