/*
 * Shows one lobby as a card whose countdown drives much of the rest. The remaining seconds and the
 * time they were read become a fixed end, `useSecondsLeft` counts down to it, and that one result
 * feeds the timer, the dot, the badge and the actions below. They therefore change together: at 0
 * the join button is disabled, and if seats are still open the badge says that the window has
 * ended.
 */
import { useState } from "react"
import { StyleSheet, View } from "react-native"
import { CampusTag } from "@/ui/CampusTag"
import { MARITIME } from "@/ui/palette"
import { PaperPanel } from "@/ui/panels/PaperPanel"
import { Tag, tintedTag } from "@/ui/Tag"
import { Text } from "@/ui/Text"
import { useSecondsLeft } from "@/ui/useSecondsLeft"
import type { ExpeditionLobbyEntry } from "../records/lobby"
import { fmtRemain } from "../rules/times"
import { campusLabel, campusTone, modeLabel, modeShort } from "../rules/vocabulary"
import { LobbyActions } from "./LobbyActions"

const URGENT_SEC = 15

/** Runs from the read that brought this `remainSec`: the same figure read again doesn't set it back. */
function useCountdown(remainSec: number, readAt: number): number {
  const [start, setStart] = useState({ remainSec, readAt })
  // Setting state during render makes React render again at once, and the test is false by then,
  // so it can't loop. With 40 read at 0 s and 40 again at 5 s, the end stays at 40 s.
  if (start.remainSec !== remainSec) setStart({ remainSec, readAt })
  // The end is in epoch milliseconds: 40 s read at 1,000,000 gives 1,040,000.
  return useSecondsLeft(start.readAt + start.remainSec * 1000)
}

/**
 * A full game is asked about first, so it keeps its badge after the countdown has reached 0.
 */
function badgeOf(need: number, secondsLeft: number) {
  if (need === 0) return { text: "人齐 · 即将开局", color: MARITIME.success }
  if (secondsLeft > 0) return { text: `差 ${need} 人开局`, color: MARITIME.danger }
  return { text: `窗口已结束 · 还差 ${need} 人没开成`, color: MARITIME.inkSoft }
}

export function LobbyCard({ entry, readAt }: { entry: ExpeditionLobbyEntry; readAt: number }) {
  const { campus, mode, title, theme, need, wantCount } = entry
  const secondsLeft = useCountdown(entry.remainSec, readAt)
  // Urgent runs from 15 down to 1; at 0 the dot turns dim instead.
  const isUrgent = secondsLeft > 0 && secondsLeft <= URGENT_SEC
  const calmColor = secondsLeft > 0 ? MARITIME.success : MARITIME.dim
  const badge = badgeOf(need, secondsLeft)
  return (
    <PaperPanel
      screws={false}
      texture={false}
      style={isUrgent && styles.urgent}
      contentStyle={styles.content}
    >
      <View style={styles.line}>
        <CampusTag name={campusLabel(campus)} color={campusTone(campus)} />
        <Text
          variant="caption"
          tone="dim"
          style={styles.mode}
        >{`${modeShort(mode)} · ${modeLabel(mode)}`}</Text>
        <View style={[styles.dot, { backgroundColor: isUrgent ? MARITIME.danger : calmColor }]} />
        <Text role="timer" variant="body" tone={isUrgent ? "danger" : "ink"} bold style={styles.countdown}>
          {fmtRemain(secondsLeft)}
        </Text>
      </View>
      <Text role="heading" variant="heading" numberOfLines={2}>
        {title || theme}
      </Text>
      <View style={styles.line}>
        <Text variant="small" tone="soft">{`${wantCount} 人想玩`}</Text>
        <Tag bold label={badge.text} tone={tintedTag(badge.color)} style={styles.badge} />
      </View>
      <LobbyActions entry={entry} secondsLeft={secondsLeft} />
    </PaperPanel>
  )
}

const styles = StyleSheet.create({
  urgent: { borderColor: MARITIME.danger },
  content: { gap: 10, padding: 16 },
  line: { flexDirection: "row", alignItems: "center", gap: 8 },
  mode: { flex: 1 },
  dot: { width: 8, height: 8, borderRadius: 4 },
  countdown: { fontVariant: ["tabular-nums"] },
  badge: { flexShrink: 1 },
})
