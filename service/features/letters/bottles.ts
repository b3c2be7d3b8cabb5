import { randomUUID } from "node:crypto"
import { type Community, defineState } from "../../community"
import { nameOf } from "../../members/memberCard"
import { involves, newestFirst } from "../../records"
import { awardBadge } from "../badges/badges"
import { bringTogether } from "../messages/bringTogether"
import { nameActor, sendNotice, withdrawAdoption } from "../notices/notices"
import { isBlockedBetween } from "../safety/blocks"
import { favours } from "../standing/standing"

export type Bottle = {
  id: string
  fromUserId: string
  toUserId: string
  content: string
  createdAt: number
  context?: { type: string; id: string }
  /** With it, the two know each other. */
  reply?: { content: string; at: number; dmId: string }
  /** It never arrives, and its sender isn't told. */
  isLost?: boolean
  /** An answer that never reaches the sender, who is across a block by name. A refusal would tell who that is. */
  lostReply?: string
  isAdopted?: boolean
  /** By its recipient, who is not shown it again. */
  isReported?: boolean
  /** Those who let it drift on. It never comes back to them. */
  passedBy?: string[]
}

/** By id. */
export const bottles = defineState(() => new Map<string, Bottle>())

type Delivery = Pick<Bottle, "toUserId" | "isLost">

function announceArrival(community: Community, bottle: Bottle, createdAt: number): void {
  if (bottle.isLost) return
  sendNotice(community, {
    toUserId: bottle.toUserId,
    actorId: bottle.fromUserId,
    actorPlace: "letters",
    itemId: bottle.id,
    kind: "bottle_received",
    title: "一封漾信漂到了你这里",
    body: "写信的人还没有署名。你回应之后，你们才会知道彼此是谁。",
    payload: { href: "/bottle" },
    createdAt,
  })
}

export function addBottle(community: Community, letter: Omit<Bottle, "id">): Bottle {
  const bottle = { id: randomUUID(), ...letter }
  bottles(community).set(bottle.id, bottle)
  announceArrival(community, bottle, bottle.createdAt)
  return bottle
}

export function passBottleOn(community: Community, bottle: Bottle, next: Delivery): void {
  Object.assign(bottle, {
    ...next,
    passedBy: [...(bottle.passedBy ?? []), bottle.toUserId],
    isReported: false,
  })
  announceArrival(community, bottle, community.clock.now())
}

/** The two of an answered letter know each other's names; before that, only its reader can lose it. */
export const isLetterShownTo = (
  community: Community,
  viewerId: string,
  { fromUserId, toUserId, reply }: Bottle,
): boolean =>
  reply
    ? !isBlockedBetween(community, fromUserId, toUserId)
    : fromUserId === viewerId || !isBlockedBetween(community, fromUserId, toUserId, "letters")

/** Sent and received, the newest first. */
export const bottlesOf = (community: Community, memberId: string) =>
  [...bottles(community).values()]
    .filter(involves(memberId))
    .filter(({ fromUserId, isLost }) => !isLost || fromUserId === memberId)
    .sort(newestFirst)

/** Opens the pair's conversation, and returns its id. */
export function answerBottle(community: Community, bottle: Bottle, content: string, at: number): string {
  const cause = { kind: "漾信", message: bottle.content }
  const { id } = bringTogether(community, [bottle.fromUserId, bottle.toUserId], cause, at)
  bottle.reply = { content, at, dmId: id }
  nameActor(community, bottle.toUserId, bottle.id)
  sendNotice(community, {
    toUserId: bottle.fromUserId,
    actorId: bottle.toUserId,
    kind: "bottle_reply",
    title: `${nameOf(community, bottle.toUserId)} 回了你的漾信`,
    body: content,
    payload: { dmId: id, bottleId: bottle.id },
    createdAt: at,
  })
  return id
}

export function adoptBottle(community: Community, bottle: Bottle): void {
  bottle.isAdopted = true
  favours(community).set(bottle.id, {
    helperId: bottle.toUserId,
    helpedId: bottle.fromUserId,
    kind: "advice",
  })
  withdrawAdoption(community, bottle.fromUserId, bottle.id)
  awardBadge(community, {
    id: `bottle-${bottle.id}`,
    kind: "deed_bottle",
    memberIds: [bottle.fromUserId, bottle.toUserId],
    place: "",
    occasion: "漾信",
    createdAt: community.clock.now(),
  })
}
