/*
 * Draws a placeholder page: a panel on the app's backdrop with a title, a note and a button that
 * leads to the chat. Its texts come from the table in this module, in the language `useOwnTexts`
 * picks.
 */
import { StyleSheet } from "react-native"
import { CompassMark } from "@/ui/CompassMark"
import { openChat } from "@/ui/navigation"
import { PanelButton } from "@/ui/PanelButton"
import { MaritimeBackdrop } from "@/ui/panels/MaritimeBackdrop"
import { PaperPanel } from "@/ui/panels/PaperPanel"
import { Text } from "@/ui/Text"
import { useOwnTexts } from "@/ui/texts/locale"

/**
 * Each pair is Chinese first, then English; a swapped pair would show the wrong language without a
 * type error.
 */
const TEXTS = {
  title: ["这一页还在路上", "This page is still on its way"],
  note: ["船长先带你回到聊天。", "The captain can take you back to the chat."],
  back: ["回到聊天", "Back to the chat"],
} as const

/** Stands in for every screen that isn't built yet. */
export function ScreenToCome() {
  const t = useOwnTexts(TEXTS)
  // The button calls `openChat` through an arrow function so that the press event isn't passed on
  // as an argument.
  return (
    <MaritimeBackdrop style={styles.page}>
      <PaperPanel texture={false} style={styles.panel} contentStyle={styles.content}>
        <CompassMark />
        <Text role="heading" variant="title" centered style={styles.title}>
          {t.title}
        </Text>
        <Text variant="body" tone="dim" centered style={styles.note}>
          {t.note}
        </Text>
        <PanelButton label={t.back} onPress={() => openChat()} />
      </PaperPanel>
    </MaritimeBackdrop>
  )
}

const styles = StyleSheet.create({
  page: { alignItems: "center", justifyContent: "center", padding: 24 },
  panel: { width: "100%", maxWidth: 400 },
  content: { alignItems: "center", gap: 12, paddingHorizontal: 26, paddingTop: 34, paddingBottom: 26 },
  title: { marginTop: 6 },
  note: { marginBottom: 8 },
})
