/*
 * Shows up to two banners at the head of the tab, one for new visitors and one for invitations
 * without a reply. Each has its own query and appears only when its count is above zero, so
 * nothing is drawn while both are unread. Opening the visitors clears their count in the query
 * cache, which takes that banner away.
 */
import { useQueryClient } from "@tanstack/react-query"
import { StyleSheet, View } from "react-native"
import { inboxQuery } from "@/core/queries/inbox"
import { visitorsPeekQuery } from "@/core/queries/visitors"
import { openPage, SENT_INVITATIONS } from "@/ui/navigation"
import { Pressable } from "@/ui/Pressable"
import { MARITIME, withAlpha } from "@/ui/palette"
import { Text } from "@/ui/Text"
import { useOwnTexts } from "@/ui/texts/locale"
import { ENTRY_STYLES } from "../parts/MeSection"
import { useTabQuery } from "./useTabQuery"

/**
 * Serves as both the shown and the spoken text in Chinese; in English the two differ.
 */
const visitorsInChinese = (n: number) => `${n} 位新访客看过你`

const TEXTS = {
  view: ["看看 →", "View →"],
  visitors: [
    visitorsInChinese,
    (n: number) => `${n} new ${n === 1 ? "visitor" : "visitors"} viewed your profile`,
  ],
  visitorsSpoken: [
    visitorsInChinese,
    (n: number) => `${n} new ${n === 1 ? "visitor has" : "visitors have"} viewed your profile`,
  ],
  visitorsNote: ["已经有人对你感兴趣 · 待你回访", "Someone is interested · visit them back"],
  pending: [
    (n: number) => `${n} 个约见还在等回应`,
    (n: number) => `${n} ${n === 1 ? "invite is" : "invites are"} awaiting a reply`,
  ],
  pendingNote: ["你抛出去的还没回音 · 看看进展", "No reply yet · check the progress"],
} as const

/** What has happened since the member last looked: new visitors, and invitations still unanswered. */
export function Banners() {
  const t = useOwnTexts(TEXTS)
  const cache = useQueryClient()
  const { data: visitors } = useTabQuery(visitorsPeekQuery())
  const { data: inbox } = useTabQuery(inboxQuery())
  // Members who have opted out count as having no unseen visitors, whatever number came with the
  // answer.
  const unseen = visitors && !visitors.optedOut ? visitors.unseen : 0
  // Counts only what the member sent: of three outgoing invitations with one "pending" this is 1,
  // and incoming ones don't matter.
  const pending = inbox?.outgoing.filter(({ status }) => status === "pending").length ?? 0

  function openVisitors() {
    // Done before the page opens, so that the banner is already gone when the member comes back.
    // Only the cached copy changes, and the next read of the query puts the service's own number
    // in its place. An entry without data stays without, and the spread makes a new object instead
    // of altering the cached one.
    cache.setQueryData(visitorsPeekQuery().queryKey, (peek) => peek && { ...peek, unseen: 0 })
    openPage("/visitors")
  }

  return (
    <>
      {unseen > 0 && (
        <Banner
          emblem="👀"
          accent={MARITIME.purple}
          title={t.visitors(unseen)}
          description={t.visitorsSpoken(unseen)}
          note={t.visitorsNote}
          onPress={openVisitors}
        />
      )}
      {pending > 0 && (
        <Banner
          emblem="📮"
          accent={MARITIME.brassDeep}
          title={t.pending(pending)}
          note={t.pendingNote}
          onPress={() => openPage(SENT_INVITATIONS)}
        />
      )}
    </>
  )
}

type BannerProps = {
  emblem: string
  /**
   * Colours the left edge and the link text in full, and the other edges at 0.3.
   */
  accent: string
  title: string
  /**
   * What a screen reader says; the title stands in when it is left out, as for the pending
   * invitations.
   */
  description?: string
  note: string
  onPress: () => void
}

function Banner({ emblem, accent, title, description = title, note, onPress }: BannerProps) {
  const t = useOwnTexts(TEXTS)
  // `borderLeftColor` wins over `borderColor` on its own side, which gives the thick left edge its
  // full colour.
  return (
    <Pressable
      role="link"
      aria-label={description}
      onPress={onPress}
      style={[
        ENTRY_STYLES.row,
        styles.banner,
        { borderColor: withAlpha(accent, 0.3), borderLeftColor: accent },
      ]}
    >
      <Text variant="title">{emblem}</Text>
      <View style={styles.texts}>
        <Text variant="body" bold>
          {title}
        </Text>
        <Text variant="caption" tone="dim">
          {note}
        </Text>
      </View>
      <Text variant="small" bold style={{ color: accent }}>
        {t.view}
      </Text>
    </Pressable>
  )
}

/**
 * The gap below belongs to the banner itself, so without banners no empty space remains.
 */
const styles = StyleSheet.create({
  banner: {
    marginBottom: 10,
    paddingHorizontal: 12,
    paddingVertical: 9,
    borderWidth: 1,
    borderLeftWidth: 4,
    borderRadius: 8,
    backgroundColor: MARITIME.notice,
  },
  texts: { flex: 1 },
})
