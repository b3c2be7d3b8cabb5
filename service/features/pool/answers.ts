/*
 * Carries an answer to a pool item from the first reply to its adoption. Answering opens a
 * conversation and notes the time in the item's `answeredAt`; adopting accepts only a member noted
 * there, then records the favour, awards a badge and tells the helper. Answers have no record of
 * their own: their id is composed from the item and the member.
 */
import type { Community } from "../../community"
import { refusal } from "../../http/context"
import { nameOf } from "../../members/memberCard"
import { awardBadge } from "../badges/badges"
import { bringTogether } from "../messages/bringTogether"
import { findConversation } from "../messages/conversations"
import { nameActor, sendNotice, withdrawAdoption } from "../notices/notices"
import { isBlockedBetween } from "../safety/blocks"
import { favours } from "../standing/standing"
import { poolItems, type StoredPoolItem } from "./poolItems"

export const WORDS = {
  idea: { occasion: "想法池", noun: "想法" },
  bounty: { occasion: "悬赏", noun: "悬赏" },
}

/**
 * This id isn't taken apart again. `findAnswerer` composes it anew for each answer to the viewer's
 * items and compares.
 */
const answerId = (item: StoredPoolItem, memberId: string) => `${item.id}.${memberId}`

/** Opens the thread with the item's author, and returns its id. The author is told the first time. */
export function answerPoolItem(
  community: Community,
  item: StoredPoolItem,
  memberId: string,
  at: number,
): string {
  const { occasion, noun } = WORDS[item.kind]
  const cause = { kind: occasion, message: item.body }
  const { id: dmId } = bringTogether(community, [item.authorId, memberId], cause, at)
  // A repeated answer still gets its thread, but keeps the first time and sends no second notice.
  if (item.answeredAt.has(memberId)) return dmId
  item.answeredAt.set(memberId, at)
  nameActor(community, memberId, item.id)
  const kind = `${item.kind}_response` as const
  // `sourceId` goes along only while nothing has been adopted. An idea can still be answered after
  // that, and its later notices then lack it.
  sendNotice(community, {
    toUserId: item.authorId,
    actorId: memberId,
    kind,
    title: `${nameOf(community, memberId)} 回应了你的${noun}`,
    body: `「${item.body}」`,
    payload: { dmId, fromUserId: memberId, ...(!item.isAdopted && { sourceId: item.id }) },
    content: { type: kind, id: answerId(item, memberId) },
    createdAt: at,
  })
  return dmId
}

/** An item's author adopts one of its answers; a bounty's reward goes to it. */
export function adoptAnswer(community: Community, item: StoredPoolItem, helperId: string): void {
  // A member who never answered and one across a block get the same refusal, so the reply doesn't
  // tell which it was.
  if (!item.answeredAt.has(helperId) || isBlockedBetween(community, item.authorId, helperId))
    throw refusal(404, "没有找到这条回应")
  // An item is adopted once, ideas included, so its reward can't be recorded for a second helper.
  if (item.isAdopted) throw refusal(409, "这一条已经采纳过回应了")
  item.isAdopted = true
  // Keyed by the item, so each has at most one favour.
  favours(community).set(item.id, { helperId, helpedId: item.authorId, kind: "advice", coffee: item.reward })
  awardBadge(community, {
    id: item.id,
    kind: `deed_${item.kind}`,
    memberIds: [item.authorId, helperId],
    place: "",
    occasion: WORDS[item.kind].occasion,
    createdAt: community.clock.now(),
  })
  withdrawAdoption(community, item.authorId, item.id)
  // A reward of 2 puts two cups in the body; an item without a reward gets the plain sentence.
  sendNotice(community, {
    toUserId: helperId,
    actorId: item.authorId,
    kind: "deed_confirmed",
    title: `${nameOf(community, item.authorId)} 采纳了你对${WORDS[item.kind].noun}的回应`,
    body: item.reward ? `${"☕".repeat(item.reward)} 已记进你的档案。` : "这一笔已记进你的档案。",
    payload: { dmId: findConversation(community, [item.authorId, helperId])?.id },
  })
}

/** Who gave an answer to an item of the viewer's. */
export const findAnswerer = (community: Community, id: string, viewer: { id: string }) =>
  [...poolItems(community).values()]
    .filter(({ authorId }) => authorId === viewer.id)
    .flatMap((item) => [...item.answeredAt.keys()].filter((memberId) => answerId(item, memberId) === id))
    .at(0)
