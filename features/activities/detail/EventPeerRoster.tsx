/*
 * Shows who else is looking for company at one activity. eventPeersQuery asks the server by item
 * id and describes the valid answer, EventPeerRoster turns the list into a heading, a count and
 * chips, and PeerChip opens a profile only for a connected peer with a user id. Nothing is drawn
 * while the first answer is awaited; an error draws a notice with a retry.
 */
import { useQuery } from "@tanstack/react-query"
import { StyleSheet, View } from "react-native"
import * as v from "valibot"
import { ACTIVITY_ITEM_PREFIX } from "@/core/activityItemId"
import { readableList } from "@/core/queries/recordFields"
import { serverQuery } from "@/core/queries/serverQuery"
import { FONT } from "@/ui/fonts"
import { LoadFailedNotice } from "@/ui/LoadFailedNotice"
import { openProfile } from "@/ui/navigation"
import { Pressable } from "@/ui/Pressable"
import { MARITIME, withAlpha } from "@/ui/palette"
import { Text } from "@/ui/Text"
import { useOwnTexts } from "@/ui/texts/locale"
import { type EventPeer, EventPeerSchema } from "./eventPeer"
import { DETAIL_BOX } from "./look"

/**
 * In Chinese an empty subtitle falls back to the identity, and if both are empty the chip has no
 * second line. The English line depends on the connection alone.
 */
const TEXTS = {
  failed: ["同行名录读取失败", "Companion roster could not be loaded"],
  heading: ["WHO ELSE · 谁也去", "WHO ELSE · COMPANIONS"],
  count: [
    (n: number) => `${n} 位同学也在找人一起去。名字先脱敏，聊上了才互相露出。`,
    (n: number) =>
      `${n} ${n === 1 ? "peer is" : "peers are"} also looking for company. Names stay masked until you connect.`,
  ],
  // The service describes members in Chinese only.
  about: [
    (peer: EventPeer) => peer.subtitle || peer.identity,
    (peer: EventPeer) => (peer.connected ? "Connected peer" : "Identity hidden"),
  ],
  closing: [
    "只列主动说过「找人一起去」的人 —— 看过这场活动不会被列进来。想认识谁，用上面的「找人一起去」发邀请。",
    "Only people who explicitly asked for company appear here; viewing the activity never lists you. Use “Find someone to join” above to send an invitation.",
  ],
} as const

/**
 * A list younger than a minute counts as fresh.
 */
const FRESH_MS = 60_000
/**
 * Limits the chips, not the count: with 20 peers the text says 20 above 12 chips.
 */
const SHOWN_PEERS = 12
const CONNECTED_GREEN = "#1d9e75"

const eventPeersQuery = (itemId: string) =>
  serverQuery({
    key: ["event-peers", itemId],
    // Encoding keeps a character such as & or # in an id from cutting the item parameter short.
    path: () => `/api/events/peers?item=${encodeURIComponent(itemId)}`,
    schema: v.object({ items: readableList(EventPeerSchema) }),
    staleTime: FRESH_MS,
    keptOnDevice: true,
  })

/** Who else has asked for company; nothing while there is nobody. */
export function EventPeerRoster({ activityId, accent }: { activityId: string; accent: string }) {
  const t = useOwnTexts(TEXTS)
  // The service is asked by prefixed item id, so callers must pass the bare catalog id; one that
  // already had the prefix would get it twice.
  const { data, isError, refetch } = useQuery(eventPeersQuery(ACTIVITY_ITEM_PREFIX + activityId))
  // This comes before the look at the data because a failed refetch in TanStack Query keeps the
  // earlier list: the notice then takes the place of the roster.
  if (isError) return <LoadFailedNotice compact label={t.failed} accent={accent} onRetry={refetch} />
  if (!data?.items.length) return null
  // Chips are keyed by position, as a peer's user id can be missing. PeerChip holds no state of
  // its own that a changed order could misplace.
  return (
    <View style={styles.box}>
      <Text role="heading" variant="kicker" bold style={{ color: accent }}>
        {t.heading}
      </Text>
      <Text variant="small">{t.count(data.items.length)}</Text>
      <View style={styles.chips}>
        {data.items.slice(0, SHOWN_PEERS).map((peer, index) => (
          <PeerChip key={index} peer={peer} about={t.about(peer)} />
        ))}
      </View>
      <Text variant="caption" tone="dim">
        {t.closing}
      </Text>
    </View>
  )
}

function PeerChip({ peer, about }: { peer: EventPeer; about: string }) {
  const { userId, name, memberNo, connected } = peer
  const style = [styles.chip, connected && styles.connected]
  // Built once for both containers below, so a chip has the same content whether or not it can be
  // pressed.
  const lines = (
    <>
      <Text variant="body" tone={connected ? "success" : "ink"} bold style={styles.name}>
        {name}
        {!!memberNo && <Text variant="meta" tone="dim">{`\u3000№ ${memberNo}`}</Text>}
      </Text>
      {!!about && (
        <Text variant="caption" tone="dim" numberOfLines={1}>
          {about}
        </Text>
      )}
    </>
  )
  // A peer who isn't connected, or has no user id, gets a plain View without a press. Past this
  // line userId is set, as openProfile needs.
  if (!connected || !userId) return <View style={style}>{lines}</View>
  return (
    <Pressable onPress={() => openProfile(userId)} style={style}>
      {lines}
    </Pressable>
  )
}

const styles = StyleSheet.create({
  box: { ...DETAIL_BOX, gap: 10, padding: 14 },
  chips: { flexDirection: "row", flexWrap: "wrap", gap: 8 },
  chip: {
    maxWidth: "100%",
    paddingHorizontal: 11,
    paddingVertical: 7,
    borderWidth: 1,
    borderRadius: 8,
    borderColor: MARITIME.line,
  },
  connected: { borderColor: CONNECTED_GREEN, backgroundColor: withAlpha(CONNECTED_GREEN, 0.07) },
  name: { fontFamily: FONT.serif },
})
