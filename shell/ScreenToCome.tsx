import { useRouter } from "expo-router"
import { StyleSheet } from "react-native"
import { CompassMark } from "@/ui/CompassMark"
import { FONT } from "@/ui/fonts"
import { PanelButton } from "@/ui/PanelButton"
import { MARITIME } from "@/ui/palette"
import { MaritimeBackdrop } from "@/ui/panels/MaritimeBackdrop"
import { PaperPanel } from "@/ui/panels/PaperPanel"
import { Text } from "@/ui/Text"
import { useOwnTexts } from "@/ui/texts/locale"
import { useShowChat } from "./useShowChat"

const TEXTS = {
  title: ["这一页还在路上", "This page is still on its way"],
  note: ["船长先带你回到聊天。", "The captain can take you back to the chat."],
  back: ["回到聊天", "Back to the chat"],
  settings: ["设置与退出登录 →", "Settings and sign-out →"],
} as const

/** Stands in for every screen that isn't built yet. */
export function ScreenToCome({ leadsToSettings = false }) {
  const t = useOwnTexts(TEXTS)
  const showChat = useShowChat()
  const router = useRouter()
  return (
    <MaritimeBackdrop style={styles.page}>
      <PaperPanel texture={false} style={styles.panel} contentStyle={styles.content}>
        <CompassMark />
        <Text role="heading" style={styles.title}>
          {t.title}
        </Text>
        <Text style={styles.note}>{t.note}</Text>
        <PanelButton label={t.back} onPress={() => showChat()} />
        {leadsToSettings && (
          <PanelButton look="link" role="link" label={t.settings} onPress={() => router.push("/settings")} />
        )}
      </PaperPanel>
    </MaritimeBackdrop>
  )
}

const styles = StyleSheet.create({
  page: { alignItems: "center", justifyContent: "center", padding: 24 },
  panel: { width: "100%", maxWidth: 400 },
  content: { alignItems: "center", gap: 12, paddingHorizontal: 26, paddingTop: 34, paddingBottom: 26 },
  title: {
    marginTop: 6,
    fontFamily: FONT.serif,
    fontSize: 20,
    lineHeight: 28,
    fontWeight: "900",
    color: MARITIME.ink,
    textAlign: "center",
  },
  note: { marginBottom: 8, fontSize: 14, lineHeight: 22, color: MARITIME.dim, textAlign: "center" },
})
