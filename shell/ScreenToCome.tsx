import { useRouter } from "expo-router"
import { Pressable, StyleSheet, View } from "react-native"
import { FONT } from "@/ui/fonts"
import { MARITIME } from "@/ui/palette"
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
    <View style={styles.page}>
      <Text accessibilityRole="header" style={styles.title}>
        {t.title}
      </Text>
      <Text style={styles.note}>{t.note}</Text>
      <Pressable accessibilityRole="button" onPress={() => showChat()} style={styles.button}>
        <Text style={styles.label}>{t.back}</Text>
      </Pressable>
      {leadsToSettings && (
        <Pressable accessibilityRole="link" onPress={() => router.push("/settings")} style={styles.link}>
          <Text style={styles.linkLabel}>{t.settings}</Text>
        </Pressable>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  page: {
    flex: 1,
    alignItems: "center",
    justifyContent: "center",
    padding: 32,
    gap: 12,
    backgroundColor: MARITIME.paperSoft,
  },
  title: {
    fontFamily: FONT.serif,
    fontSize: 20,
    fontWeight: "700",
    color: MARITIME.ink,
    textAlign: "center",
  },
  note: { fontSize: 14, lineHeight: 22, color: MARITIME.dim, textAlign: "center" },
  button: {
    marginTop: 12,
    paddingHorizontal: 24,
    paddingVertical: 12,
    borderRadius: 6,
    backgroundColor: MARITIME.ink,
  },
  label: { fontSize: 14, fontWeight: "600", color: MARITIME.brassLight },
  link: { padding: 12 },
  linkLabel: { fontSize: 14, color: MARITIME.brassDeep },
})
