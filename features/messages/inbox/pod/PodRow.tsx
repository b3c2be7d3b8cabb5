/*
 * Draws one group or code room as a pressable row that opens it by podId. The kind picks one of
 * two text sets with the same keys, so the markup below needs no further branches for words.
 * Unread count and revealed identity are reduced to one accent colour, shared by the panel's
 * stripe and the status dot. The width of the screen decides whether status and link stand beside
 * the words or on a line beneath them.
 */
import { memo } from "react"
import { StyleSheet, View } from "react-native"
import type { PodSummary } from "@/core/queries/pods"
import { joinFacts } from "@/core/textLine"
import { Avatar } from "@/ui/Avatar"
import { CountBubble } from "@/ui/CountBubble"
import { openPod } from "@/ui/navigation"
import { Pressable } from "@/ui/Pressable"
import { MARITIME } from "@/ui/palette"
import { relTime } from "@/ui/relTime"
import { Text } from "@/ui/Text"
import { useLocale, useOwnTexts } from "@/ui/texts/locale"
import { useNow } from "@/ui/useNow"
import { StripedPanel } from "../../lists/StripedPanel"
import { useIsWide } from "../../lists/useIsWide"
import { codeRoomTitle, podStatusLabel, seatsTaken } from "../../pod/podTexts"

/**
 * Each pair holds Chinese first and English second, and both sides take the whole pod so that the
 * caller need not know the language. The English title ignores the pod's own title, hence the
 * unused parameter.
 */
const GROUP_TEXTS = {
  title: [({ title }: PodSummary) => title || "搭子私聊群", (_pod: PodSummary) => "Companion group chat"],
  detail: [
    (pod: PodSummary) => `${seatsTaken(pod.memberCount, pod.maxMembers)} 人私聊群 · 实名成员`,
    (pod: PodSummary) => `${seatsTaken(pod.memberCount, pod.maxMembers)} members · verified identities`,
  ],
  open: ["进私聊群 →", "Open group →"],
} as const

/**
 * In Chinese the room's own title wins and the anchor is the fallback. In English the title is
 * left aside: an anchor "tea" gives "#tea code room", and an empty one gives "Code room".
 */
const ROOM_TEXTS = {
  title: [
    ({ title, anchor }: PodSummary) => title || codeRoomTitle(anchor),
    ({ anchor }: PodSummary) => (anchor ? `#${anchor} code room` : "Code room"),
  ],
  detail: [
    (pod: PodSummary) => `${pod.memberCount} 人在舱 · ${pod.myRevealed ? "你已亮身份" : "你还潜着"}`,
    (pod: PodSummary) =>
      `${pod.memberCount} in room · ${pod.myRevealed ? "identity revealed" : "identity hidden"}`,
  ],
  open: ["进舱 →", "Enter room →"],
} as const

/**
 * group and room must keep the same keys, title, detail and open, because PodRow reads them
 * without knowing which set it holds.
 */
const TEXTS = {
  group: GROUP_TEXTS,
  room: ROOM_TEXTS,
  enter: [(title: string) => `进入${title}`, (title: string) => `Enter ${title}`],
} as const

/**
 * sceneKey matters for meetups alone. A meetup with another scene than music, or with none, gets
 * the dice.
 */
function iconOf({ kind, sceneKey }: PodSummary): string {
  if (kind !== "meetup") return "🛟"
  return sceneKey === "music" ? "🎵" : "🎲"
}

/**
 * Unread comes first: with 2 unread and a revealed identity the accent is red, and it turns purple
 * only when unread is back at 0.
 */
function accentOf({ unread, myRevealed }: PodSummary): string {
  if (unread > 0) return MARITIME.red
  return myRevealed ? MARITIME.purple : MARITIME.brassDeep
}

/** One of the member's groups or code rooms. */
export const PodRow = memo(function PodRow({ item }: { item: PodSummary }) {
  const t = useOwnTexts(TEXTS)
  const [language] = useLocale()
  const now = useNow()
  const isWide = useIsWide()
  const { podId, status, unread } = item
  // The same test as in iconOf: whatever is not a meetup is worded as a code room. A further kind
  // would need a branch in both places.
  const words = item.kind === "meetup" ? t.group : t.room
  // Used for the heading and for the accessible name, so a screen reader hears the same title that
  // is shown, even where the heading is cut to one line.
  const title = words.title(item)
  const accent = accentOf(item)
  // The time is that of the last activity, measured against now, so the text can change while the
  // item stays the same.
  const state = [podStatusLabel(status, language), relTime(item.lastActivityAt, language, now)]
  return (
    <View style={(status === "dormant" || status === "archived") && styles.faded}>
      <StripedPanel color={accent} unread={unread > 0}>
        <Pressable aria-label={t.enter(title)} onPress={() => openPod(podId)} style={styles.row}>
          <Avatar
            avatar={{ glyph: iconOf(item), bg: MARITIME.paperDeep, isEmoji: true }}
            size={42}
            radius={21}
          />
          <View style={styles.words}>
            <View style={styles.line}>
              <Text variant="heading" numberOfLines={1} style={styles.title}>
                {title}
              </Text>
              {unread > 0 && <CountBubble count={String(unread)} />}
            </View>
            <Text variant="caption" tone="soft">
              {words.detail(item)}
            </Text>
          </View>
          <View style={isWide ? styles.beside : styles.below}>
            <View style={[styles.line, styles.pill]}>
              <View style={[styles.dot, { backgroundColor: accent }]} />
              <Text variant="kicker" tone="soft" style={styles.state}>
                {joinFacts(...state)}
              </Text>
            </View>
            <Text variant="caption" tone="soft" bold>
              {words.open}
            </Text>
          </View>
        </Pressable>
      </StripedPanel>
    </View>
  )
})

/**
 * The wrap on row is what makes below work: its full width cannot fit beside the avatar and words,
 * so it drops to a line of its own. The minWidth of 0 on words lets a long title shrink instead of
 * pushing the row wider.
 */
const styles = StyleSheet.create({
  faded: { opacity: 0.72 },
  row: {
    flexDirection: "row",
    flexWrap: "wrap",
    alignItems: "center",
    gap: 10,
    padding: 14,
    paddingLeft: 16,
  },
  words: { flex: 1, minWidth: 0, gap: 2 },
  line: { flexDirection: "row", alignItems: "center", gap: 5 },
  title: { flexShrink: 1 },
  beside: { alignItems: "flex-end", gap: 6 },
  // On a phone the title needs the whole line.
  below: {
    width: "100%",
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "space-between",
    gap: 8,
  },
  pill: {
    flexShrink: 1,
    paddingHorizontal: 7,
    paddingVertical: 2,
    borderRadius: 10,
    backgroundColor: MARITIME.paperDeep,
  },
  dot: { width: 6, height: 6, borderRadius: 3 },
  state: { flexShrink: 1, letterSpacing: 0 },
})
