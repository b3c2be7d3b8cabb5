import { StyleSheet, View } from "react-native"
import { useShowChat } from "@/shell/useShowChat"
import { FONT } from "@/ui/fonts"
import { PanelButton } from "@/ui/PanelButton"
import { MARITIME } from "@/ui/palette"
import { PaperPanel } from "@/ui/panels/PaperPanel"
import { Text } from "@/ui/Text"
import { useOwnTexts } from "@/ui/texts/locale"

const TEXTS = {
  title: ["还没有私聊", "No direct messages yet"],
  line: [
    "暗投、约咖啡或漂流瓶被接受后，会在这里开一场对话。",
    "A conversation appears here after an introduction, coffee invite, or drift bottle is accepted.",
  ],
  arrange: ["发起一次约见 →", "Arrange a meetup →"],
  seed: ["帮我发起一次约见", "Help me arrange a meetup"],
} as const

/** Tells a member without conversations how one begins. */
export function EmptyDm() {
  const t = useOwnTexts(TEXTS)
  const showChat = useShowChat()
  return (
    <PaperPanel contentStyle={styles.panel}>
      <Text style={styles.kicker}>NO PRIVATE CHANNEL</Text>
      <Text role="heading" style={styles.title}>
        {t.title}
      </Text>
      <Text style={styles.line}>{t.line}</Text>
      <View style={styles.action}>
        <PanelButton label={t.arrange} onPress={() => showChat({ seed: t.seed, autoSend: "1" })} />
      </View>
    </PaperPanel>
  )
}

const styles = StyleSheet.create({
  panel: { alignItems: "center", gap: 8, paddingHorizontal: 22, paddingVertical: 30 },
  kicker: { color: MARITIME.brassDeep, fontFamily: FONT.mono, fontSize: 9, letterSpacing: 2 },
  title: { color: MARITIME.ink, fontFamily: FONT.serif, fontSize: 19, lineHeight: 28, fontWeight: "900" },
  line: { maxWidth: 480, color: MARITIME.dim, fontSize: 13, lineHeight: 21, textAlign: "center" },
  action: { width: "100%", alignItems: "center", marginTop: 12 },
})
