/*
 * Shows an event within the chat: its title, its bullet points and a button of interest. The card
 * keeps no state of its own; pressing the button gives a haptic tick and then passes the whole
 * event to `onOpen`, where the caller decides what opens.
 */
import { StyleSheet, View } from "react-native"
import { haptics } from "@/platform/haptics"
import { Button } from "@/ui/Button"
import { MARITIME } from "@/ui/palette"
import { Text } from "@/ui/Text"
import { useText } from "@/ui/texts/locale"
import type { EventBlock } from "./contentBlocks"
import { EventTitle } from "./EventTitle"
import { EVENT_BUTTONS } from "./eventLooks"

export function EventCard({ event, onOpen }: { event: EventBlock; onOpen: (event: EventBlock) => void }) {
  const t = useText()
  const open = () => {
    haptics.selectionTick()
    onOpen(event)
  }

  // Bullets are plain texts that may repeat, so their position serves as the key.
  return (
    <View style={styles.card}>
      <EventTitle event={event} size="card" />
      <View style={styles.lower}>
        {event.bullets.map((bullet, index) => (
          <Text key={index} variant="small" tone="dim">
            · {bullet}
          </Text>
        ))}
        <Button
          label={t("tabs.chat.event_card_interested")}
          look={EVENT_BUTTONS.interested}
          onPress={open}
          style={styles.button}
        />
      </View>
    </View>
  )
}

/**
 * `overflow: "hidden"` clips the title area to the card's rounded corners; the padding belongs to
 * `lower`, so the title can reach the border.
 */
const styles = StyleSheet.create({
  card: {
    overflow: "hidden",
    borderWidth: 1.5,
    borderColor: MARITIME.nearBlack,
    borderRadius: 8,
    backgroundColor: MARITIME.paperSoft,
  },
  lower: { gap: 2, paddingHorizontal: 14, paddingTop: 10, paddingBottom: 14 },
  button: { alignSelf: "flex-start", marginTop: 10 },
})
