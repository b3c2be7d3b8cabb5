/*
 * Heads the list of direct messages with its title, a refresh button from the caller and two
 * counts: threads and unread messages. Both counts come from the conversation list's own query, so
 * they follow whatever refreshes that list. Until it has loaded they show a dash, and unread
 * messages put the heading and their own count on alert.
 */
import { useQuery } from "@tanstack/react-query"
import type { ReactNode } from "react"
import { StyleSheet, View } from "react-native"
import { dmListQuery } from "@/core/queries/dmList"
import { dmUnreadCount } from "@/shell/unreadCounts"
import { MARITIME } from "@/ui/palette"
import { Text } from "@/ui/Text"
import { useOwnTexts } from "@/ui/texts/locale"
import { MessageListHeading } from "../lists/MessageListHeading"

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

export function DmListHeading({ refreshButton }: { refreshButton: ReactNode }) {
  // The two count labels are taken out; the remaining texts are spread as props. A key added to
  // `TEXTS` therefore reaches `MessageListHeading` unless it is taken out here as well.
  const { threads, unread, ...texts } = useOwnTexts(TEXTS)
  const { data: list } = useQuery(dmListQuery())
  // Also called before the list is there, so it has to accept `undefined`.
  const unreadCount = dmUnreadCount(list)
  const hasUnread = unreadCount > 0
  // `list && unreadCount` stays undefined until the list is known. Passing the count alone could
  // show a number before anything was read.
  return (
    <MessageListHeading {...texts} kicker="PRIVATE · CHANNEL" refreshButton={refreshButton} alert={hasUnread}>
      <View style={styles.stats}>
        <DmStat label={threads} value={list?.conversations.length} />
        <DmStat label={unread} value={list && unreadCount} alert={hasUnread} />
      </View>
    </MessageListHeading>
  )
}

/** A count with its name, or a dash until it is known; `alert` asks for attention. */
function DmStat({ label, value, alert }: { label: string; value: number | undefined; alert?: boolean }) {
  // `??` replaces only a missing value, so a known count of 0 is shown as 0 and not as a dash.
  return (
    <View style={[styles.stat, alert && styles.alert]}>
      <Text variant="title">{value ?? "—"}</Text>
      <Text variant="caption" tone={alert ? "danger" : "dim"} bold={alert}>
        {label}
      </Text>
    </View>
  )
}

/**
 * `alert` stands after `stat` in the style list, so its border and background colours win over the
 * plain ones.
 */
const styles = StyleSheet.create({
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
  alert: { borderColor: MARITIME.danger, backgroundColor: MARITIME.dangerSoft },
})
