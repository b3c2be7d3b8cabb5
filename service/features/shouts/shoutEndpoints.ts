/*
 * Serves shouts over HTTP: listing, adding, catching, repairing the thread, recording and
 * answering help, withdrawing and closing. Member routes find the shout as the viewer may see it,
 * check the viewer's part in it, and leave the rest to the functions for catching, help and the
 * gala desk. One public route works without a member and gives little more than the status.
 * Refusals are thrown as HTTP errors.
 */
import * as v from "valibot"
import { ownValue } from "@/core/ownValue"
import { HEAVY_GATE_PCT } from "@/core/progression/gates"
import type { ShoutScope } from "@/core/queries/shouts"
import type { Community } from "../../community"
import {
  type MemberContext,
  memberRouter,
  openRouter,
  readBody,
  refusal,
  requestedLimit,
} from "../../http/context"
import { trimmedText } from "../../http/textFields"
import { storedPods } from "../pods/pods"
import { isBlockedBetween } from "../safety/blocks"
import { requirePortrait } from "../standing/portraitGate"
import { catchShout, markClaimed, openShoutThread, requireOpen } from "./catchShout"
import { askForAid, galaAidCases, requireStandingAid } from "./galaAid"
import { answerHelp, recordHelp } from "./helpRecords"
import {
  addShout,
  catchersOf,
  findShout,
  helpStateOf,
  NewShoutSchema,
  type StoredShout,
  shoutsSeenBy,
  statusOf,
  storedShouts,
} from "./shouts"
import { bookingOf, publicShoutView, shoutDetailView, shoutView } from "./shoutViews"

/**
 * Each scope is a test on shouts the viewer can see. "settled" needs a catcher as well as a status
 * other than open, which leaves out withdrawn shouts and groups still recruiting.
 */
const SCOPES: Record<ShoutScope, (community: Community, shout: StoredShout, viewerId: string) => boolean> = {
  open: (community, shout) => statusOf(community, shout) === "open",
  mine: (_community, { authorId }, viewerId) => authorId === viewerId,
  "claimed-by-me": (community, shout, viewerId) => catchersOf(community, shout).includes(viewerId),
  settled: (community, shout) => shout.status !== "open" && catchersOf(community, shout).length > 0,
}

const HelpAnswerSchema = v.object({
  action: v.picklist(["confirm", "dispute"]),
  thanks: v.optional(trimmedText(200)),
})

const noSuchShout = () => refusal(404, "这声喊已经不在了")

/**
 * A shout the member may not see gets the same 404 as one that doesn't exist.
 */
function requireShout(c: MemberContext): StoredShout {
  const shout = findShout(c.var.community, c.req.param("id") ?? "", c.var.member.id)
  if (!shout) throw noSuchShout()
  return shout
}

/**
 * Reached only for a shout the member can see, so the 403 gives away nothing new.
 */
function requireOwnShout(c: MemberContext): StoredShout {
  const shout = requireShout(c)
  if (shout.authorId !== c.var.member.id) throw refusal(403, "只有喊的人才能这样做")
  return shout
}

export const shoutEndpoints = memberRouter()

shoutEndpoints.get("/api/shouts", (c) => {
  const { community, member } = c.var
  const scope = c.req.query("scope") ?? "open"
  const limit = requestedLimit(c)
  // The gala desk has its own order and shape of items, so it is answered before the scopes are
  // looked up.
  if (scope === "gala") return c.json({ items: galaAidCases(community, member.id).slice(0, limit) })
  const belongs = ownValue(SCOPES, scope)
  if (!belongs) throw refusal(400, "没有这个列表")
  const found = shoutsSeenBy(community, member.id).filter((shout) => belongs(community, shout, member.id))
  // Latest catch first, and sorted before the cut, so that the limit drops the oldest.
  if (scope === "settled") found.sort((one, other) => (other.claimedAt ?? 0) - (one.claimedAt ?? 0))
  const shown = found.slice(0, limit)
  return c.json({ items: shown.map((shout) => shoutView(community, shout, member.id)) })
})

shoutEndpoints.post("/api/shouts", async (c) => {
  const { community, member } = c.var
  const given = await readBody(c, NewShoutSchema)
  if (given.type === "meal" || given.type === "campus") requirePortrait(member, HEAVY_GATE_PCT)
  // For the gala a repeated request returns the one that stands, and the answer looks the same as
  // for a new one.
  const add = given.contextType === "gala" ? askForAid : addShout
  return c.json({ ok: true, ...shoutView(community, add(community, member.id, given), member.id) })
})

shoutEndpoints.get("/api/shouts/:id", (c) => {
  const shout = requireShout(c)
  const { item, ...detail } = shoutDetailView(c.var.community, shout, c.var.member.id)
  // Strangers have an empty viewerRole and get no booking data; the author and the catcher do.
  const booking = detail.viewerRole ? bookingOf(shout) : {}
  return c.json({ ...detail, item: { ...item, ...booking } })
})

shoutEndpoints.post("/api/shouts/:id/claim", (c) => {
  const shout = requireShout(c)
  // Comes before catchShout, which would answer 409 for a withdrawn or expired request too.
  if (shout.contextType === "gala") requireStandingAid(c.var.community, shout)
  return c.json({ ok: true, ...catchShout(c.var.community, shout, c.var.member.id) })
})

shoutEndpoints.post("/api/shouts/:id/conversation/repair", (c) => {
  const shout = requireShout(c)
  const { authorId, catcherId } = shout
  if (![authorId, catcherId].includes(c.var.member.id)) throw refusal(403, "这不是你的私聊")
  // Only the author can get this far without a catcher, since nobody else matches an empty
  // catcherId.
  if (!catcherId) throw refusal(409, "现在没有可以恢复的私聊")
  return c.json({ ok: true, dmId: openShoutThread(c.var.community, shout, catcherId), meetupId: shout.id })
})

shoutEndpoints.post("/api/shouts/:id/deed", (c) => {
  const { community, member } = c.var
  const shout = requireShout(c)
  recordHelp(community, shout, member.id)
  // Read after recording, so a repeat returns the id and state of the record that stands.
  const { deed } = shoutDetailView(community, shout, member.id)
  return c.json({ ok: true, deedId: deed?.id, state: deed?.state })
})

shoutEndpoints.post("/api/deeds/:id", async (c) => {
  const { community, member } = c.var
  const answer = await readBody(c, HelpAnswerSchema)
  // The path names the help record, not the shout, so the shout is found through it.
  const shout = shoutsSeenBy(community, member.id).find(({ help }) => help?.id === c.req.param("id"))
  // A block between the two hides the record from both, with the same 404 as an unknown id.
  if (!shout?.help || isBlockedBetween(community, shout.authorId, shout.help.helperId))
    throw refusal(404, "没有找到这一笔")
  if (shout.authorId !== member.id) throw refusal(403, "只有喊的人才能确认这一笔")
  answerHelp(community, shout, shout.help, answer)
  // Read from the shout again, because answering puts a new record in place of the old one.
  return c.json({ ok: true, state: helpStateOf(community, shout.help) })
})

// The app repeats a DELETE or PATCH whose answer was lost, so both succeed where they are done already.

shoutEndpoints.delete("/api/shouts/:id", (c) => {
  const { community } = c.var
  const shout = requireOwnShout(c)
  // Before requireOpen, which would refuse the repeat of a withdrawal with 409.
  if (shout.status === "cancelled") return c.json({ ok: true })
  // A group that is still open counts as caught as soon as one member has joined.
  if (catchersOf(community, shout).length > 0) throw refusal(409, "已经有人接住，不能撤回了")
  requireOpen(community, shout)
  shout.status = "cancelled"
  // The pod was there for this recruitment, so it goes with the shout.
  if (shout.podId) storedPods(community).delete(shout.podId)
  shout.podId = undefined
  return c.json({ ok: true })
})

shoutEndpoints.patch("/api/shouts/:id", async (c) => {
  const { community } = c.var
  await readBody(c, v.object({ action: v.literal("close_recruitment") }))
  const shout = requireOwnShout(c)
  if (!shout.groupMode) throw refusal(409, "这声喊不是招募")
  // Covers a group that filled up by itself as well as one closed by hand.
  if (shout.status === "claimed") return c.json({ ok: true })
  requireOpen(community, shout)
  // Closes the group below its maximum; those who have joined stay in the pod.
  markClaimed(community, shout)
  return c.json({ ok: true })
})

export const publicShoutEndpoints = openRouter()

publicShoutEndpoints.get("/api/shouts/:id/public", (c) => {
  const shout = storedShouts(c.var.community).get(c.req.param("id").toLowerCase())
  if (!shout) throw noSuchShout()
  const status = statusOf(c.var.community, shout)
  // Once the shout is no longer open, the public learns its status and nothing of its content.
  return c.json({ status, item: status === "open" ? publicShoutView(shout) : undefined })
})
