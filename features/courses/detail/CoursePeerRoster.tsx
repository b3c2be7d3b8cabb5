/*
 * Lists the people who have declared themselves for a course. The roster reads the peers, sums
 * them up in one sentence and draws a card for the first of them. A card can be pressed through to
 * a profile when the peer is connected and has a user id. Both the sentence and the cards rest on
 * the same test of a peer's source.
 */
import { StyleSheet, View } from "react-native"
import { useAuth } from "@/core/session/InviteAuthProvider"
import { joinFacts } from "@/core/textLine"
import { openProfile } from "@/ui/navigation"
import { Pressable } from "@/ui/Pressable"
import { goldA, MARITIME, withAlpha } from "@/ui/palette"
import { Text } from "@/ui/Text"
import { type CoursePeer, useCoursePeers } from "../record/queries"
import { CoursePanel } from "./CoursePanel"

/**
 * Limits the cards but not the sentence above them, which counts the whole list.
 */
const MOST_CARDS = 12

/**
 * Any source other than "confirmed" is treated as seeking, both in the count and on the card's
 * tag.
 */
const hasTaken = ({ source }: CoursePeer) => source === "confirmed"

/**
 * With 13 peers of whom 3 are confirmed, taken is 3 and seeking is 10, so both clauses appear.
 * With 3 of 3 the second clause is dropped, and with 0 of 10 the seeking sentence stands alone. An
 * empty list never gets here, since the roster returns first.
 */
function countLine(peers: readonly CoursePeer[]): string {
  const taken = peers.filter(hasTaken).length
  const seeking = peers.length - taken
  if (taken === 0) return `${seeking} 位在找同课人。`
  return `${taken} 位说自己上过这门课${seeking > 0 ? `，另有 ${seeking} 位在找同课人` : ""}。`
}

export function CoursePeerRoster({ courseId, accent }: { courseId: string; accent: string }) {
  const peers = useCoursePeers(courseId, useAuth().isSignedIn)
  if (peers.length === 0) return null
  return (
    <CoursePanel accent={accent} heading="SAME COURSE · 同课的船员">
      <Text variant="small" tone="soft">{`${countLine(peers)} 名字先脱敏，聊上了才互相露出。`}</Text>
      {peers.slice(0, MOST_CARDS).map((peer, index) => (
        <PeerCard key={index} peer={peer} accent={accent} />
      ))}
      <Text variant="caption" tone="dim">
        只列主动说过的人 —— 看过课不会被列进来。想认识谁，用上面的「从课到人」发起邀请。
      </Text>
    </CoursePanel>
  )
}

function PeerCard({ peer, accent }: { peer: CoursePeer; accent: string }) {
  const { name, memberNo, identity, subtitle, instructor, term, connected, userId } = peer
  // Empty facts are dropped here. The Set further down removes repeats, because each line serves
  // as its own React key and two equal lines would clash.
  const lines = [identity, subtitle, joinFacts(instructor, term)].filter(Boolean)
  const content = (
    <>
      <View style={styles.head}>
        <Text variant="body" bold numberOfLines={1} style={styles.name}>
          {name}
        </Text>
        {memberNo !== "" && <Text variant="meta" tone="dim">{`№ ${memberNo}`}</Text>}
      </View>
      {[...new Set(lines)].map((line) => (
        <Text key={line} variant="caption" tone="dim" numberOfLines={1}>
          {line}
        </Text>
      ))}
      <Text
        variant="caption"
        bold
        style={[styles.tag, hasTaken(peer) ? styles.taken : [styles.seeking, { color: accent }]]}
      >
        {hasTaken(peer) ? "上过这门课" : "想找同课人"}
      </Text>
    </>
  )
  // Both conditions are needed: a peer may be connected without a user id, and then there is no
  // profile to open, so the same content goes into a plain View.
  return connected && userId ? (
    <Pressable onPress={() => openProfile(userId)} style={styles.card}>
      {content}
    </Pressable>
  ) : (
    <View style={styles.card}>{content}</View>
  )
}

const styles = StyleSheet.create({
  card: {
    gap: 2,
    padding: 12,
    borderWidth: 1,
    borderRadius: 8,
    borderColor: MARITIME.hairline,
    backgroundColor: MARITIME.surface,
  },
  head: { flexDirection: "row", alignItems: "center", gap: 8 },
  name: { flex: 1 },
  tag: { alignSelf: "flex-start", marginTop: 4, paddingHorizontal: 8, paddingVertical: 2, borderRadius: 4 },
  taken: { color: MARITIME.brassDeep, backgroundColor: goldA(0.22) },
  seeking: { backgroundColor: withAlpha(MARITIME.purple, 0.08) },
})
