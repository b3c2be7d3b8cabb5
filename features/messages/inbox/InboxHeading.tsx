import { StyleSheet, View } from "react-native"
import { FONT } from "@/ui/fonts"
import { MARITIME } from "@/ui/palette"
import { MaritimeSectionLabel } from "@/ui/panels/MaritimeSectionLabel"
import { PaperPanel } from "@/ui/panels/PaperPanel"
import { RefreshButton } from "@/ui/RefreshButton"
import { Text } from "@/ui/Text"
import { useOwnTexts } from "@/ui/texts/locale"

const TEXTS = {
  label: ["收信", "Inbox"],
  aside: ["AI 直送收件箱 · 不公开", "Delivered privately by AI · never public"],
  title: ["收件箱", "Inbox"],
  line: [
    "约见、匹配、舱和通知，都先落到这里。",
    "Meetups, matches, group chats, and notifications all arrive here first.",
  ],
} as const

type InboxHeadingProps = { isWide: boolean; isRefreshing: boolean; onRefresh: () => void }

export function InboxHeading({ isWide, isRefreshing, onRefresh }: InboxHeadingProps) {
  const t = useOwnTexts(TEXTS)
  return (
    <>
      <View style={styles.labelLine}>
        <MaritimeSectionLabel title={t.label} right={isWide ? t.aside : undefined} style={styles.label} />
        <RefreshButton isRefreshing={isRefreshing} onRefresh={onRefresh} />
      </View>
      <PaperPanel contentStyle={styles.panel}>
        <Text style={styles.kicker}>SIGNAL · MAILROOM</Text>
        <Text role="heading" style={[styles.title, isWide && styles.wideTitle]}>
          {t.title}
        </Text>
        <Text style={styles.line}>{t.line}</Text>
      </PaperPanel>
    </>
  )
}

const styles = StyleSheet.create({
  labelLine: { flexDirection: "row", alignItems: "center", gap: 12 },
  label: { flex: 1, minHeight: 30 },
  panel: { gap: 3, paddingHorizontal: 18, paddingVertical: 14 },
  kicker: { color: MARITIME.brassDeep, fontFamily: FONT.mono, fontSize: 9, letterSpacing: 2 },
  title: { color: MARITIME.ink, fontFamily: FONT.serif, fontSize: 22, lineHeight: 30, fontWeight: "900" },
  wideTitle: { fontSize: 30, lineHeight: 40 },
  line: { color: MARITIME.dim, fontSize: 12, lineHeight: 18 },
})
