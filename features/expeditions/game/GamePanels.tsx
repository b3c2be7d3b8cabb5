/*
 * Three panels for a game page: its theme and start, the wait before it begins, and the way to its
 * report once settled. They take plain values and leave it to the caller to decide when the
 * waiting and report panels are due.
 */
import { Image, StyleSheet, View } from "react-native"
import { track } from "@/core/telemetry/track"
import { Icon } from "@/ui/Icon"
import { Pressable } from "@/ui/Pressable"
import { MARITIME } from "@/ui/palette"
import { BrassPlate } from "@/ui/panels/BrassPlate"
import { DarkGoldPanel } from "@/ui/panels/DarkGoldPanel"
import { PaperPanel } from "@/ui/panels/PaperPanel"
import { Text } from "@/ui/Text"
import { useNow } from "@/ui/useNow"
import { startLabel } from "../rules/times"
import { openReport } from "./openReport"

const FIELD = require("@/assets/lanes/field.webp")

/** What the game is about, and its start while that is ahead. Either may be missing. */
export function ThemePanel({ theme, startAt }: { theme: string; startAt: string }) {
  // The hook has to stay above the early return, because React needs the same hooks to run on each
  // render, even when the panel has nothing to show.
  const now = useNow()
  if (!theme && !startAt) return null
  return (
    <DarkGoldPanel contentStyle={styles.dark}>
      {!!theme && (
        <>
          <BrassPlate>本局主题</BrassPlate>
          <Text variant="title" tone="onDark">
            {theme}
          </Text>
        </>
      )}
      {!!startAt && <Text variant="small" tone="gold">{`开局 · ${startLabel(startAt, now)}`}</Text>}
    </DarkGoldPanel>
  )
}

/**
 * The two texts differ in what starts the game: a realtime one begins as soon as enough players
 * are in, a scheduled one also waits for its time.
 */
export function WaitingPanel({ isRealtime }: { isRealtime: boolean }) {
  return (
    <PaperPanel contentStyle={styles.waiting}>
      <View style={styles.field}>
        <Image aria-hidden source={FIELD} style={styles.picture} />
      </View>
      <View style={styles.waitingLine}>
        <Icon name="hourglass" size={26} />
        <Text variant="body" tone="soft" style={styles.words}>
          {isRealtime
            ? "已补位 · 凑齐最低人数后立即开局。角色和队友届时揭晓。"
            : "已报名 · 到约定时间且达到最低人数后自动开局。角色和队友届时揭晓。"}
        </Text>
      </View>
    </PaperPanel>
  )
}

export function ReportEntry({ expeditionId }: { expeditionId: string }) {
  // The event is tracked without being awaited, so the report opens at once.
  function open() {
    track("expedition_report_open", { from: "thread" })
    openReport(expeditionId)
  }
  return (
    <Pressable onPress={open}>
      <DarkGoldPanel contentStyle={styles.line}>
        <View style={styles.words}>
          <BrassPlate>本局已结算</BrassPlate>
          <Text variant="title" tone="gold">
            看战报 · 出海报拉人
          </Text>
          <Text variant="small" tone="onDarkDim">
            战绩 + 队友连接 + 邀请二维码，扫码拉同校的人进来
          </Text>
        </View>
        <Icon name="chevron-forward" size={22} color={MARITIME.brassLight} />
      </DarkGoldPanel>
    </Pressable>
  )
}

/**
 * The picture has no height of its own to go by: field derives one from its width, so 290 wide
 * gives 100 high, and picture fills that. The hidden overflow clips the image to the rounded
 * corners, and flex 1 on words lets text wrap beside an icon instead of pushing it out.
 */
const styles = StyleSheet.create({
  dark: { gap: 8, padding: 18 },
  line: { flexDirection: "row", alignItems: "center", gap: 12, padding: 18 },
  waiting: { gap: 14, padding: 18 },
  waitingLine: { flexDirection: "row", alignItems: "center", gap: 12 },
  field: { aspectRatio: 2.9, borderRadius: 6, overflow: "hidden" },
  picture: { width: "100%", height: "100%" },
  words: { flex: 1, gap: 8 },
})
