import { randomUUID } from "node:crypto"
import * as v from "valibot"
import { SCHOOL_SLUG } from "@/core/campuses"
import { resolveDeedScene } from "@/core/deeds/deedScene"
import {
  PARTNER_GROUP_MAX_MEMBERS,
  PARTNER_GROUP_MIN_MEMBERS,
  PARTNER_GROUP_SCENES,
} from "@/features/partners/partnerScenes"
import { type Community, defineState } from "../../community"
import { requiredText } from "../../http/textFields"
import { newestFirst, peerIdOf } from "../../records"
import { DAY_MS, HOUR_MS, WEEK_MS } from "../../time"
import { ticketOf } from "../gala/tickets"
import type { Conversation } from "../messages/conversations"
import { foundPod, storedPods } from "../pods/pods"
import { isBlockedBetween } from "../safety/blocks"

const OPEN_MS = 48 * HOUR_MS
const DISPUTABLE_MS = 3 * DAY_MS

const groupSize = v.pipe(
  v.number(),
  v.integer(),
  v.minValue(PARTNER_GROUP_MIN_MEMBERS),
  v.maxValue(PARTNER_GROUP_MAX_MEMBERS),
)
const Visitor = v.object({ idCard: requiredText(18), phone: requiredText(20) })

const ANY_SHOUT = {
  type: v.picklist(["campus", "meal", "coffee", "find", "custom"]),
  body: requiredText(400),
  whenText: v.optional(requiredText(80)),
  targetCampus: v.optional(v.picklist([...Object.values(SCHOOL_SLUG), "both"])),
  forWhom: v.optional(v.picklist(["alumni_cross", "family", "freshman"])),
  venueId: v.optional(requiredText(80)),
  contextType: v.optional(v.picklist(["deed", "gala"])),
  contextId: v.optional(requiredText(120)),
  // What the gate asks of a campus visit: for the author and the catcher alone.
  ...v.partial(Visitor).entries,
  companions: v.optional(v.pipe(v.number(), v.integer(), v.minValue(0))),
  companionPii: v.optional(v.array(Visitor)),
}

export const NewShoutSchema = v.union([
  v.object({ ...ANY_SHOUT, groupMode: v.optional(v.literal(false)) }),
  v.pipe(
    v.object({
      ...ANY_SHOUT,
      groupMode: v.literal(true),
      sceneKey: v.picklist(PARTNER_GROUP_SCENES),
      groupTitle: requiredText(80),
      minMembers: groupSize,
      maxMembers: groupSize,
    }),
    v.check(({ minMembers, maxMembers }) => minMembers <= maxMembers),
  ),
])

export type NewShout = v.InferOutput<typeof NewShoutSchema>

/** The catcher's word that they have helped, and the author's answer to it. */
export type HelpRecord = {
  id: string
  helperId: string
  recordedAt: number
  answer?: "confirmed" | "disputed"
  thanks?: string
}

export type StoredShout = NewShout & {
  id: string
  authorId: string
  /** "expired" and "done" are never stored: the clock and the help record tell. */
  status: "open" | "claimed" | "cancelled"
  createdAt: number
  claimedAt?: number
  /** A group recruit has its group in place of a catcher. */
  catcherId?: string
  podId?: string
  help?: HelpRecord
}

const shoutRecords = defineState(() => new Map<string, StoredShout>())

/** By id. Each time, what the gate asked of visitors is removed where their visit is over. */
export function storedShouts(community: Community): Map<string, StoredShout> {
  const shouts = shoutRecords(community)
  for (const shout of shouts.values())
    if (isVisitOver(community, shout))
      Object.assign(shout, { idCard: undefined, phone: undefined, companionPii: undefined })
  return shouts
}

/** A group recruit founds its group at once, with the author as its first member. */
export function addShout(
  community: Community,
  authorId: string,
  given: NewShout,
  id: string = randomUUID(),
): StoredShout {
  const pod = given.groupMode
    ? foundPod(community, [authorId], { kind: "meetup", title: given.groupTitle, shoutId: id })
    : undefined
  const shout: StoredShout = {
    ...given,
    id,
    authorId,
    status: "open",
    createdAt: community.clock.now(),
    podId: pod?.id,
  }
  storedShouts(community).set(id, shout)
  return shout
}

export const expiryOf = ({ createdAt }: StoredShout) => createdAt + OPEN_MS

/** When a record counts although its author has said nothing. */
export const helpCountsFrom = ({ recordedAt }: HelpRecord) => recordedAt + DISPUTABLE_MS

export const helpStateOf = ({ clock }: Community, help: HelpRecord) =>
  help.answer ?? (helpCountsFrom(help) <= clock.now() ? "confirmed" : "pending")

/** From the author's word on the help, or a week after the shout's end, nobody needs the visitors' numbers. */
function isVisitOver(community: Community, shout: StoredShout): boolean {
  if (shout.help && helpStateOf(community, shout.help) !== "pending") return true
  return shout.status === "cancelled" || expiryOf(shout) + WEEK_MS <= community.clock.now()
}

/** Those whose visitors' numbers the member can read. */
export const visitsInHandOf = (community: Community, memberId: string): StoredShout[] =>
  [...storedShouts(community).values()].filter(
    (shout) =>
      shout.type === "campus" &&
      !isVisitOver(community, shout) &&
      catchersOf(community, shout).includes(memberId),
  )

export function statusOf(community: Community, shout: StoredShout) {
  if (shout.help && helpStateOf(community, shout.help) === "confirmed") return "done"
  return shout.status === "open" && expiryOf(shout) <= community.clock.now() ? "expired" : shout.status
}

export const groupOf = (community: Community, { podId }: StoredShout) =>
  podId ? storedPods(community).get(podId) : undefined

/** The one who caught it, or those who joined its group. */
export function catchersOf(community: Community, shout: StoredShout): string[] {
  if (shout.catcherId) return [shout.catcherId]
  return groupOf(community, shout)?.memberIds.filter((id) => id !== shout.authorId) ?? []
}

/** Whoever has caught a shout has met its author by name. At the gala's aid desk, guests know which guest asks. */
export const knowsShouter = (community: Community, shout: StoredShout, viewerId: string) =>
  catchersOf(community, shout).includes(viewerId) ||
  (shout.contextType === "gala" && [viewerId, shout.authorId].every((id) => !!ticketOf(community, id)))

/** All that doesn't lie across a block, the newest first. */
export const shoutsSeenBy = (community: Community, viewerId: string): StoredShout[] =>
  [...storedShouts(community).values()]
    .filter((shout) => {
      const place = knowsShouter(community, shout, viewerId) ? undefined : "channel"
      return !isBlockedBetween(community, viewerId, shout.authorId, place)
    })
    .sort(newestFirst)

export const findShout = (community: Community, id: string, viewerId: string) =>
  shoutsSeenBy(community, viewerId).find((shout) => shout.id === id)

/** Help that the viewer can record, or whose record waits for their answer. */
function waitsFor(community: Community, shout: StoredShout, viewerId: string): boolean {
  const { authorId, catcherId, help } = shout
  if (authorId === viewerId) return !!help && helpStateOf(community, help) === "pending"
  // What was never done must not keep a later shout out of sight for ever, and a deed has a page for its record.
  const isOver = expiryOf(shout) + WEEK_MS <= community.clock.now()
  return catcherId === viewerId && !help && !isOver && !resolveDeedScene(shout)
}

/** The pair's latest, unless an earlier one waits for the viewer: only the thread takes a record and its answer. */
export function pinnedShoutId(community: Community, thread: Conversation, viewerId: string) {
  if (!thread.shoutId) return undefined
  const peerId = peerIdOf(thread, viewerId)
  const waiting = [...storedShouts(community).values()].find(
    (shout) => [shout.authorId, shout.catcherId].includes(peerId) && waitsFor(community, shout, viewerId),
  )
  return waiting?.id ?? thread.shoutId
}
