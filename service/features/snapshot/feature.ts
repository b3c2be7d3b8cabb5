/*
 * Sums up one member's calendar year from what other features keep. snapshotOf narrows each kind
 * of record to the year, makes counts and rankings of them, and hands these to observationOn for a
 * closing sentence. Nothing is stored, so the answer follows the records as they stand at the
 * request.
 */
import { mostFrequent } from "@/core/mostFrequent"
import { shanghaiCalendar } from "@/core/shanghaiTime"
import type { Snapshot } from "@/features/cards/snapshot/snapshotQuery"
import type { Community } from "../../community"
import type { Feature } from "../../feature"
import { memberRouter, refusal } from "../../http/context"
import type { Member } from "../../members/member"
import { badgesOf } from "../badges/badges"
import { capsulesOf } from "../capsules/feature"
import { intros } from "../intros/intros"
import { openMemosBy } from "../memos/memos"
import { invitationsOf, otherSideOf } from "../messages/invitations"
import { verdictsOf } from "../mind/feature"
import { isBlockedBetween } from "../safety/blocks"
import { takesOf } from "../stances/stances"

/**
 * The cut comes after the lookup in members, so an id without a member takes up none of these
 * places.
 */
const TOP_PEERS = 4

/**
 * Falls from the fullest sentence to the emptiest. The first entry of an empty list is undefined,
 * so a topic without a peer ends at the sentence for any count above zero.
 */
function observationOn({
  counts,
  topTags: [topic],
  topPeers: [peer],
}: Omit<Snapshot, "observation">): string {
  if (peer && topic) return `这一年你最常想起${peer.name}，笔记里落得最多的是 ${topic.tag}。`
  if (peer) return `这一年和你同路最多的是${peer.name}。下次聊完记一笔，话题也会留在这里。`
  if (Object.values(counts).some(Boolean)) return "这一年你和自己聊得比和别人多。约一个人，说给 TA 听听。"
  return "这一年的航海日志还空着。约一个人，或者记下一句话，就是第一页。"
}

function snapshotOf(community: Community, { id }: Member, year: number): Snapshot {
  // The year is Shanghai's, not UTC's: 2025-12-31T16:30Z is half past midnight there and counts
  // for 2026.
  const ofYear = <Entry extends { createdAt: number }>(entries: Entry[]) =>
    entries.filter(({ createdAt }) => shanghaiCalendar(createdAt).year === year)
  const badges = ofYear(badgesOf(community, id))
  const memos = ofYear(openMemosBy(community, id))
  // An accepted invitation belongs to the year it was created in. Blocked peers are dropped here,
  // which lowers outboxAccept too.
  const met = ofYear(invitationsOf(community, id))
    .filter(({ status }) => status === "accept")
    .map((invitation) => otherSideOf(community, invitation, id).id)
    .filter((peerId) => !isBlockedBetween(community, id, peerId))
  // Repeats stay in, since mostFrequent ranks by them: two notes, one badge and one meetup with
  // somebody make four.
  const peerIds = [
    ...memos.map(({ aboutUserId }) => aboutUserId),
    ...badges.map(({ peer }) => peer.id),
    ...met,
  ]

  const figures = {
    year,
    counts: {
      badges: badges.length,
      memos: memos.length,
      outboxAccept: met.length,
      mind: ofYear([
        ...verdictsOf(community, id),
        ...takesOf(community, id).map(({ at }) => ({ createdAt: at })),
      ]).length,
      capsules: ofYear(capsulesOf(community, id)).length,
      introsSent: ofYear([...intros(community).values()]).filter(({ requesterId }) => requesterId === id)
        .length,
    },
    topTags: mostFrequent(memos.flatMap(({ tags }) => tags)).map(([tag, n]) => ({ tag, n })),
    topPeers: mostFrequent(peerIds)
      .flatMap(([peerId]) => community.members.get(peerId) ?? [])
      .slice(0, TOP_PEERS)
      .map((peer) => ({ userId: peer.id, name: peer.name })),
  }
  return { ...figures, observation: observationOn(figures) }
}

const router = memberRouter()

router.get("/api/snapshot", (c) => {
  // A missing year becomes an empty string, which fails the pattern and gets the 400.
  const year = c.req.query("year") ?? ""
  if (!/^\d{4}$/.test(year)) throw refusal(400, "没有这一年的快照")
  return c.json(snapshotOf(c.var.community, c.var.member, Number(year)))
})

/** A member's year, counted from the other features' records. */
export const snapshot: Feature = { endpoints: [router] }
