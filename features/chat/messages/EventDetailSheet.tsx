import { useState } from "react"
import { Modal, Pressable, ScrollView, StyleSheet, View } from "react-native"
import { SafeAreaProvider, SafeAreaView } from "react-native-safe-area-context"
import { FONT } from "@/ui/fonts"
import { MARITIME } from "@/ui/palette"
import { Text } from "@/ui/Text"
import { useText } from "@/ui/texts/locale"
import type { EventBlock } from "./contentBlocks"
import { EventTitle } from "./EventTitle"

type EventDetailSheetProps = {
  /** Null while the sheet is closed. */
  event: EventBlock | null
  onClose: () => void
  /** Takes the question that asks the assistant for help with taking part. */
  onInterest: (prompt: string) => void
}

export function EventDetailSheet({ event, onClose, onInterest }: EventDetailSheetProps) {
  const t = useText()
  // The sheet keeps its event while it slides away.
  const [shown, setShown] = useState(event)
  if (event && event !== shown) setShown(event)

  const askForHelp = () => {
    if (event) onInterest(t("tabs.chat.event_interest_prompt", { title: event.title }))
    onClose()
  }

  return (
    <Modal
      visible={event !== null}
      animationType="slide"
      presentationStyle="pageSheet"
      onRequestClose={onClose}
    >
      {/* Measures anew: it covers the phone's status bar, also where a banner keeps the screens below that. */}
      <SafeAreaProvider>
        <SafeAreaView edges={["top", "bottom"]} style={styles.page}>
          <View style={styles.column}>
            <View style={styles.header}>
              <Text style={styles.kicker}>{t("tabs.chat.event_detail_kicker")}</Text>
              <Pressable role="button" onPress={onClose} style={styles.closeButton}>
                <Text style={styles.close}>{t("tabs.chat.event_detail_close")}</Text>
              </Pressable>
            </View>
            {shown && <EventDetails event={shown} />}
            <View style={styles.buttons}>
              <Pressable role="button" onPress={askForHelp} style={[styles.button, styles.interested]}>
                <Text style={styles.interestedText}>{t("tabs.chat.event_detail_interested")}</Text>
              </Pressable>
              <Pressable role="button" onPress={onClose} style={styles.button}>
                <Text style={styles.laterText}>{t("tabs.chat.event_detail_later")}</Text>
              </Pressable>
            </View>
          </View>
        </SafeAreaView>
      </SafeAreaProvider>
    </Modal>
  )
}

function EventDetails({ event }: { event: EventBlock }) {
  return (
    <ScrollView style={styles.scroll}>
      <EventTitle event={event} size="sheet" />
      {event.bullets.map((bullet, index) => {
        const { caption, body } = captionAndBody(bullet)
        return (
          <View key={index} style={[styles.entry, index > 0 && styles.entryBelow]}>
            {caption !== "" && <Text style={styles.caption}>{caption}</Text>}
            <Text style={styles.body}>{body}</Text>
          </View>
        )
      })}
    </ScrollView>
  )
}

/** "时间：周五 19:30" has a caption, up to its first colon of either width. */
function captionAndBody(bullet: string) {
  const colon = bullet.search(/[：:]/)
  if (colon < 0) return { caption: "", body: bullet }
  return { caption: bullet.slice(0, colon).trim(), body: bullet.slice(colon + 1).trim() }
}

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: "center", backgroundColor: MARITIME.paperSoft },
  column: { flex: 1, width: "100%", maxWidth: 620, paddingHorizontal: 20 },
  header: {
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "space-between",
    paddingVertical: 18,
  },
  kicker: {
    fontFamily: FONT.mono,
    fontSize: 9,
    letterSpacing: 3,
    textTransform: "uppercase",
    color: MARITIME.dim,
  },
  // Larger to the finger than to the eye; the browser knows no hitSlop.
  closeButton: { margin: -10, padding: 10 },
  close: { fontFamily: FONT.mono, fontSize: 11, color: MARITIME.nearBlack },
  // As high as its entries, so that the buttons follow them, until the window is full.
  scroll: { flexGrow: 0, flexShrink: 1 },
  entry: { gap: 4, paddingVertical: 14 },
  entryBelow: { borderTopWidth: 1, borderTopColor: MARITIME.line },
  caption: {
    fontFamily: FONT.mono,
    fontSize: 9,
    letterSpacing: 2,
    textTransform: "uppercase",
    color: MARITIME.dim,
  },
  body: { fontSize: 14, lineHeight: 22, color: MARITIME.nearBlack },
  buttons: { gap: 10, paddingVertical: 18 },
  button: {
    alignItems: "center",
    justifyContent: "center",
    minHeight: 48,
    borderWidth: 1,
    borderColor: MARITIME.nearBlack,
    borderRadius: 6,
  },
  interested: { backgroundColor: MARITIME.nearBlack },
  interestedText: { fontFamily: FONT.mono, fontSize: 12, fontWeight: "700", color: MARITIME.signal },
  laterText: { fontFamily: FONT.mono, fontSize: 12, color: MARITIME.nearBlack },
})
