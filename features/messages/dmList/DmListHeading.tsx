import { StyleSheet, View } from "react-native"
import { FONT } from "@/ui/fonts"
import { MARITIME } from "@/ui/palette"
import { MaritimeSectionLabel } from "@/ui/panels/MaritimeSectionLabel"
import { PaperPanel } from "@/ui/panels/PaperPanel"
import { RefreshButton } from "@/ui/RefreshButton"
import { Text } from "@/ui/Text"
import { useOwnTexts } from "@/ui/texts/locale"

const TEXTS = {
  label: ["私信舱", "Direct messages"],
  aside: ["已互见后开启 · 一对一", "Opens after mutual reveal · one-to-one"],
  title: ["私信", "Direct messages"],
  line: [
    "约见、漂流瓶或暗号互见后，这里自动开一条单独航道。",
    "A private channel opens here after a meetup, bottle, or code is mutually revealed.",
  ],
  threads: ["航道", "Threads"],
  unread: ["未读", "Unread"],
} as const

type DmListHeadingProps = {
  isWide: boolean
  threadCount: number
  unreadCount: number
  isRefreshing: boolean
  onRefresh: () => void
}

export function DmListHeading(props: DmListHeadingProps) {
  const { isWide, threadCount, unreadCount, isRefreshing, onRefresh } = props
  const t = useOwnTexts(TEXTS)
  const hasUnread = unreadCount > 0
  return (
    <>
      <View style={styles.labelLine}>
        <MaritimeSectionLabel title={t.label} right={isWide ? t.aside : undefined} style={styles.label} />
        <RefreshButton isRefreshing={isRefreshing} onRefresh={onRefresh} />
      </View>
      <PaperPanel
        style={hasUnread && styles.alertBorder}
        contentStyle={[styles.panel, isWide && styles.wide]}
      >
        <View style={styles.words}>
          <Text style={styles.kicker}>PRIVATE · CHANNEL</Text>
          <Text role="heading" style={[styles.title, isWide && styles.wideTitle]}>
            {t.title}
          </Text>
          <Text style={styles.line}>{t.line}</Text>
        </View>
        <View style={styles.stats}>
          <DmStat label={t.threads} value={threadCount} />
          <DmStat label={t.unread} value={unreadCount} alert={hasUnread} />
        </View>
      </PaperPanel>
    </>
  )
}

/** A count with its name; `alert` asks for attention. */
function DmStat({ label, value, alert = false }: { label: string; value: number; alert?: boolean }) {
  return (
    <View style={[styles.stat, alert && styles.alertStat]}>
      <Text style={styles.value}>{value}</Text>
      <Text style={[styles.statLabel, alert && styles.alertLabel]}>{label}</Text>
    </View>
  )
}

const styles = StyleSheet.create({
  labelLine: { flexDirection: "row", alignItems: "center", gap: 12 },
  label: { flex: 1, minHeight: 30 },
  panel: { gap: 12, paddingHorizontal: 18, paddingVertical: 14 },
  wide: { flexDirection: "row", alignItems: "center", justifyContent: "space-between" },
  alertBorder: { borderColor: MARITIME.red },
  words: { flexShrink: 1, gap: 3 },
  kicker: { color: MARITIME.brassDeep, fontFamily: FONT.mono, fontSize: 9, letterSpacing: 2 },
  title: { color: MARITIME.ink, fontFamily: FONT.serif, fontSize: 22, lineHeight: 30, fontWeight: "900" },
  wideTitle: { fontSize: 30, lineHeight: 40 },
  line: { color: MARITIME.dim, fontSize: 12, lineHeight: 18 },
  stats: { flexDirection: "row", gap: 10 },
  stat: {
    minWidth: 92,
    flexDirection: "row",
    alignItems: "baseline",
    justifyContent: "center",
    gap: 7,
    paddingHorizontal: 12,
    paddingVertical: 6,
    borderWidth: 1,
    borderColor: MARITIME.line,
    borderRadius: 6,
    backgroundColor: MARITIME.notice,
  },
  alertStat: { borderColor: MARITIME.red, backgroundColor: "rgba(155,30,38,0.06)" },
  value: { color: MARITIME.ink, fontFamily: FONT.serif, fontSize: 20, lineHeight: 26, fontWeight: "900" },
  statLabel: { color: MARITIME.dim, fontSize: 12, lineHeight: 18 },
  alertLabel: { color: MARITIME.red, fontWeight: "700" },
})
