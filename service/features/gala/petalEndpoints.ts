/*
 * Records which petals a guest has exchanged and the follow-up they plan for each. A tick runs one
 * way, from the own ticket to the peer's, and the follow-up is kept on the tick itself, so it
 * needs a tick first. Every handler finds its pair through requirePair. Follow-ups carry a
 * revision that each write raises by one, and a write that names an outdated revision is refused.
 */
import { randomUUID } from "node:crypto"
import * as v from "valibot"
import { galaPhaseLocal } from "@/core/gala/clock"
import {
  GALA_FOLLOWUP_NOTE_LIMIT,
  GALA_PETAL_FOLLOWUP_KINDS,
  type GalaPetalFollowUp,
} from "@/features/gala/records/petalFollowUp"
import { type MemberContext, memberRouter, readBody, refusal } from "../../http/context"
import { DAY_MS, isoTime } from "../../time"
import { requirePass } from "./pass"
import { addTick, isAcrossBlock, tickKey, ticks } from "./petals"
import { WAITING_SLOT } from "./roster"
import { ticketOf, tickets } from "./tickets"

const TAKE_BACK_MS = DAY_MS

const PeerSchema = v.object({ peerTicketId: v.string() })

/**
 * A dueAt that Date.parse can't read becomes NaN, which v.number() refuses before isoTime sees it.
 * A missing expectedRevision becomes null, meaning that the sender knows of no record.
 */
const SaveSchema = v.object({
  ...PeerSchema.entries,
  kind: v.picklist(GALA_PETAL_FOLLOWUP_KINDS),
  note: v.pipe(v.string(), v.maxLength(GALA_FOLLOWUP_NOTE_LIMIT)),
  dueAt: v.pipe(v.string(), v.isoTimestamp(), v.transform(Date.parse), v.number(), v.transform(isoTime)),
  expectedRevision: v.nullish(v.number(), null),
})

const CHANGED = { ...PeerSchema.entries, expectedRevision: v.number() }
/**
 * The action decides which outcomes are allowed, so a dismissed record can't claim to be fulfilled
 * and a reopened one has no outcome.
 */
const ChangeSchema = v.variant("action", [
  v.object({
    ...CHANGED,
    action: v.literal("done"),
    outcome: v.picklist(["fulfilled", "continued", "scheduled"]),
  }),
  v.object({ ...CHANGED, action: v.literal("dismiss"), outcome: v.literal("not_needed") }),
  v.object({ ...CHANGED, action: v.literal("reopen"), outcome: v.null() }),
])

const STATUS_AFTER = { done: "done", dismiss: "dismissed", reopen: "open" } as const

const staleRevision = () => refusal(409, "这条跟进刚在别处改过，刷新后再试一次", { err: "revision_conflict" })

function requirePair({ var: { community, member } }: MemberContext, peerTicketId: string) {
  const own = ticketOf(community, member.id)
  if (!own) throw refusal(403, "先点亮自己的名字，再来记花瓣", { err: "gala_ticket_required" })
  const peer = tickets(community).get(peerTicketId)
  // An unknown ticket, a waiting slot and a peer across a block get the same answer, so it doesn't
  // tell which of them applies.
  if (!peer || peer.name === WAITING_SLOT || isAcrossBlock(community, own, peer))
    throw refusal(404, "没有找到这位同学", { err: "not_found" })
  // This is the tick in the own direction. The peer's tick lies under the reversed key and may
  // exist without it.
  return { own, peer, tick: ticks(community).get(tickKey(own, peer)) }
}

function requireTick(c: MemberContext, peerTicketId: string) {
  const { tick } = requirePair(c, peerTicketId)
  if (!tick) throw refusal(404, "还没有记下和 TA 换过花瓣", { err: "no_edge" })
  return tick
}

export const petalEndpoints = memberRouter()

petalEndpoints.post("/api/gala/exchange", requirePass, async (c) => {
  const { community } = c.var
  const { own, peer } = requirePair(c, (await readBody(c, PeerSchema)).peerTicketId)
  const now = community.clock.now()
  // Only the time before the opening is refused, so petals can still be recorded after the
  // evening.
  if (galaPhaseLocal(now) === "before")
    throw refusal(403, "8·28 当晚 17:00 开场后才能记花瓣", { err: "not_open" })
  if (peer.classLabel === own.classLabel)
    throw refusal(400, "同班的花瓣是同一种颜色，去找别的班的同学换吧", { err: "same_class" })
  const { id } = addTick(community, own, peer, now)
  return c.json({ ok: true, edgeId: id, mutual: ticks(community).has(tickKey(peer, own)) })
})

petalEndpoints.delete("/api/gala/exchange", requirePass, async (c) => {
  const { community } = c.var
  const { own, peer, tick } = requirePair(c, (await readBody(c, PeerSchema)).peerTicketId)
  // Exactly 24 hours is still in time. Without a tick there is nothing to check or delete, and the
  // request succeeds.
  if (tick && community.clock.now() - tick.at > TAKE_BACK_MS)
    throw refusal(409, "这片花瓣记下已超过 24 小时，不能撤回了", { err: "too_late" })
  // The follow-up goes with the tick. The peer's own tick stays, but the pair is no longer mutual.
  ticks(community).delete(tickKey(own, peer))
  return c.json({ ok: true })
})

petalEndpoints.post("/api/gala/followup", requirePass, async (c) => {
  const { peerTicketId, expectedRevision, ...written } = await readBody(c, SaveSchema)
  const tick = requireTick(c, peerTicketId)
  const earlier = tick.followUp
  // The page shows a dismissed record as none, so its author may write over it without a revision.
  const isFree = !earlier || earlier.status === "dismissed"
  // With an open record at revision 2, sending 2 passes, while 1 or null is a conflict. A number
  // sent where no record exists is a conflict too. The body was read before the lookup and nothing
  // is awaited from there to the write, so no other request can slip in between.
  if (expectedRevision === null ? !isFree : expectedRevision !== earlier?.revision) throw staleRevision()

  const now = isoTime(c.var.community.clock.now())
  // Writing over a record keeps its id and creation time and goes on counting: one dismissed at
  // revision 4 comes back open at 5. A finished one is opened again as well.
  tick.followUp = {
    id: earlier?.id ?? randomUUID(),
    ...written,
    status: "open",
    outcome: null,
    revision: (earlier?.revision ?? 0) + 1,
    completedAt: null,
    createdAt: earlier?.createdAt ?? now,
    updatedAt: now,
  }
  return c.json({ ok: true, followUp: tick.followUp })
})

petalEndpoints.patch("/api/gala/followup", requirePass, async (c) => {
  const { peerTicketId, expectedRevision, action, outcome } = await readBody(c, ChangeSchema)
  const { followUp } = requireTick(c, peerTicketId)
  // Without a follow-up the left side is undefined, which never equals the required number, so
  // that case is refused here too.
  if (followUp?.revision !== expectedRevision) throw staleRevision()

  const now = isoTime(c.var.community.clock.now())
  // The stored object is changed in place. Reopening or dismissing clears completedAt, so only a
  // finished record has one.
  Object.assign(followUp, {
    status: STATUS_AFTER[action],
    outcome,
    revision: expectedRevision + 1,
    completedAt: action === "done" ? now : null,
    updatedAt: now,
  } satisfies Partial<GalaPetalFollowUp>)
  return c.json({ ok: true, followUp })
})
