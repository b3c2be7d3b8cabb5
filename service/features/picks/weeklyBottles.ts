/*
 * Gives each member up to one stranger a week, whom they can accept or return. The bottle is
 * fished out when first asked for and then stored, so later calls in that week find the same
 * person and the answer given. All routes go through bottleOfTheWeek, which also hides a bottle
 * once a block stands between the two. Accepting brings both into a conversation; returning only
 * records the answer.
 */
import type { WeeklyBottle } from "@/core/queries/captainsPicks"
import { shanghaiDayNumber } from "@/core/shanghaiTime"
import { type Community, defineState } from "../../community"
import { type MemberContext, memberRouter, refusal } from "../../http/context"
import type { Member } from "../../members/member"
import { bringTogether } from "../messages/bringTogether"
import { visibleTo } from "../safety/blocks"
import { strangersFor } from "./overlaps"

/**
 * Without an answer until the member has accepted or returned it.
 */
type Bottle = WeeklyBottle & { memberId: string; week: number; answer?: "accepted" | "returned" }

/** By member and week. */
export const bottles = defineState(() => new Map<string, Bottle>())

export const bottlesOf = (community: Community, memberId: string) =>
  [...bottles(community).values()].filter((bottle) => bottle.memberId === memberId)

/** Weeks begin on Monday, three days before the day numbers do. */
const weekOf = (time: number) => Math.floor((shanghaiDayNumber(time) + 3) / 7)

/** The stranger with the most in common whom no earlier bottle has brought. */
function fishOut(community: Community, member: Member, week: number): Bottle | undefined {
  const earlier = bottlesOf(community, member.id).map(({ peerId }) => peerId)
  // The sort is stable, so those with equally much in common keep the order that the week's
  // shuffle gave them.
  const [best] = strangersFor(community, member, week)
    .filter(({ peer }) => !earlier.includes(peer.id))
    .sort((one, other) => other.overlaps.length - one.overlaps.length)
  // Nothing is stored, so a later call in the same week tries again.
  if (!best) return undefined
  const { peer, overlaps: reasons } = best
  // Name and reasons are kept as they are now and do not follow later changes to either card.
  const bottle = { memberId: member.id, week, peerId: peer.id, peerName: peer.name, reasons }
  bottles(community).set(`${member.id} ${week}`, bottle)
  return bottle
}

/** None from across a block. */
export function bottleOfTheWeek(community: Community, member: Member): Bottle | undefined {
  // Day numbers 4 to 10 fall in week 1, since (4 + 3) / 7 is 1 and (10 + 3) / 7 rounds down to 1.
  const week = weekOf(community.clock.now())
  const bottle = bottles(community).get(`${member.id} ${week}`) ?? fishOut(community, member, week)
  // A hidden bottle stays stored, so a block does not bring a replacement in the same week.
  return visibleTo(member, community).some(({ id }) => id === bottle?.peerId) ? bottle : undefined
}

/** The same answer may come again; the other one may not. */
function answerBottle({ var: { community, member } }: MemberContext, answer: Bottle["answer"]): Bottle {
  const bottle = bottleOfTheWeek(community, member)
  if (!bottle) throw refusal(404, "这周的瓶子已经漂走了")
  // Only the first answer is written. After accepting, a return finds "accepted" still there and
  // ends in the 409 below.
  bottle.answer ??= answer
  if (bottle.answer === answer) return bottle
  throw refusal(409, bottle.answer === "accepted" ? "TA 已经上船了" : "这一瓶已经放回海里了")
}

export const bottleEndpoints = memberRouter()

bottleEndpoints.get("/api/weekly-bottle", (c) => {
  const bottle = bottleOfTheWeek(c.var.community, c.var.member)
  // An answered bottle looks the same to the app as none at all.
  if (!bottle || bottle.answer) return c.json({ ok: true })
  const { peerId, peerName, reasons } = bottle
  return c.json({ ok: true, bottle: { peerId, peerName, reasons } satisfies WeeklyBottle })
})

bottleEndpoints.post("/api/weekly-bottle/accept", (c) => {
  const { memberId, peerId, reasons } = answerBottle(c, "accepted")
  const cause = { kind: "本周一瓶", message: reasons.join(" · ") }
  // Runs again when the acceptance is repeated, and the answer carries the conversation's id each
  // time.
  return c.json({ ok: true, dmId: bringTogether(c.var.community, [memberId, peerId], cause).id })
})

bottleEndpoints.post("/api/weekly-bottle/return", (c) => {
  answerBottle(c, "returned")
  return c.json({ ok: true })
})
