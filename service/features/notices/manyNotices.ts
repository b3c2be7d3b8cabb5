/*
 * Fills Lin's inbox with a long history by letting other features send the notices, so each has a
 * real record behind it. The causes take turns while the sender moves on through the other
 * members, and each round is dated nine hours before the last. Read marks come at the end, when
 * all notices exist.
 */
import type { Community } from "../../community"
import { LIN } from "../../members/ids"
import { HOUR_MS } from "../../time"
import { requestIntro } from "../intros/intros"
import { announceAnswer } from "../messages/announceAnswer"
import { addInvitation } from "../messages/invitations"
import { answerPoolItem } from "../pool/answers"
import { addPoolItem } from "../pool/poolItems"
import { announceTouch } from "../touches/announceTouch"
import { noticesOf } from "./notices"

const NOTICE_COUNT = 300
const UNREAD_COUNT = 40

type Cause = { fromId: string; otherId: string; topic: string; at: number }

/** One for each form of notice. */
const CAUSES: ((community: Community, cause: Cause) => unknown)[] = [
  (community, { fromId, at }) => {
    // Stored as already declined, so there is an answer to announce to Lin, who sent the
    // invitation.
    const declined = {
      fromUserId: LIN,
      toUserId: fromId,
      kind: "喝咖啡",
      message: "",
      status: "decline",
    } as const
    announceAnswer(community, addInvitation(community, { ...declined, createdAt: at }), at)
  },
  (community, { fromId, topic, at }) => {
    const body = `谁能用一杯咖啡的工夫，给外行讲明白「${topic}」？`
    // Lin has to be the author, since the answer to a bounty is told to its author.
    const bounty = addPoolItem(community, {
      kind: "bounty",
      authorId: LIN,
      body,
      peerIds: [],
      reward: 1,
      createdAt: at,
    })
    answerPoolItem(community, bounty, fromId, at)
  },
  (community, { fromId, topic, at }) =>
    announceTouch(community, { fromId, toId: LIN, kind: "echo", anchor: topic, isMasked: false, at }),
  (community, { fromId, otherId, topic, at }) => {
    const draft = `林舟，想请你牵个线，聊半小时「${topic}」。不方便就直说。`
    requestIntro(community, { requesterId: fromId, bridgeId: LIN, targetId: otherId, draft, createdAt: at })
  },
  (community, { fromId, topic, at }) => {
    const body = `要是让机器人来学「${topic}」，第一课该教它什么？`
    addPoolItem(community, { kind: "idea", authorId: fromId, body, peerIds: [LIN], createdAt: at })
  },
]

/** Lin has hundreds of notices, of all forms in turn. */
export function manyNotices(community: Community) {
  const now = community.clock.now()
  const others = [...community.members.values()].filter(({ id }) => id !== LIN)
  for (let index = 0; index < NOTICE_COUNT; index++) {
    // Two neighbours in the list, starting over at its end: with seven others, index 6 gives
    // places 6 and 0. With no others both are undefined and the round is skipped.
    const [from, other] = [index, index + 1].map((place) => others[place % others.length])
    if (!from || !other) continue
    const cause = { fromId: from.id, otherId: other.id, topic: from.tags[0] ?? from.school }
    // The first is 9 hours old, the 300th 2700 hours, or 112.5 days.
    CAUSES[index % CAUSES.length]?.(community, { ...cause, at: now - (index + 1) * 9 * HOUR_MS })
  }
  // The list starts with the newest, so the slice holds all but those 40. Its entries are the
  // stored objects themselves, so this changes the store.
  for (const notice of noticesOf(community, LIN).slice(UNREAD_COUNT)) notice.read = true
}
