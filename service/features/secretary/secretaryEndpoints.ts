/*
 * Lets members list, propose, choose and end proposals, all at one path. Choosing and ending both
 * begin with `requirePending`, so that nothing which has been answered or has expired can be
 * changed.
 */
import * as v from "valibot"
import { type MemberContext, memberRouter, readBody, refusal } from "../../http/context"
import { requiredText } from "../../http/textFields"
import { isBlockedBetween } from "../safety/blocks"
import { chooseSlot, proposalRecord, proposalsSeenBy, propose, statusOf, withdraw } from "./proposals"

const ProposalSchema = v.object({
  toUserId: v.string(),
  topic: requiredText(200),
})

/**
 * Searches only what the member can see, so a proposal between others or across a block is
 * answered like one that doesn't exist.
 */
function requirePending({ var: { community, member } }: MemberContext, id: string) {
  const proposal = proposalsSeenBy(community, member.id).find((one) => one.id === id)
  if (!proposal) throw refusal(404, "这条排期已经不在了")
  if (statusOf(community, proposal) !== "pending") throw refusal(409, "这条排期已经结束了")
  return proposal
}

export const secretaryEndpoints = memberRouter()

secretaryEndpoints.get("/api/secretary", (c) => {
  const { community, member } = c.var
  const items = proposalsSeenBy(community, member.id).map((one) => proposalRecord(community, one, member.id))
  return c.json({ items })
})

secretaryEndpoints.post("/api/secretary", async (c) => {
  const { community, member } = c.var
  const { toUserId, topic } = await readBody(c, ProposalSchema)
  if (toUserId === member.id) throw refusal(400, "不能约自己")
  // An unknown member and one across a block get the same refusal, which therefore doesn't tell of
  // the block.
  if (!community.members.has(toUserId) || isBlockedBetween(community, member.id, toUserId))
    throw refusal(404, "没有找到这位同学")
  const { id } = propose(community, {
    fromUserId: member.id,
    toUserId,
    topic,
    createdAt: community.clock.now(),
  })
  return c.json({ ok: true, id })
})

secretaryEndpoints.put("/api/secretary", async (c) => {
  const { id, chosenIdx } = await readBody(c, v.object({ id: v.string(), chosenIdx: v.number() }))
  const proposal = requirePending(c, id)
  // Only the two ends get this far, so whoever is refused here is the sender.
  if (proposal.toUserId !== c.var.member.id) throw refusal(403, "时间要由对方来选")
  return c.json({ ok: true, ...chooseSlot(c.var.community, proposal, chosenIdx) })
})

secretaryEndpoints.delete("/api/secretary", async (c) => {
  const { id } = await readBody(c, v.object({ id: v.string() }))
  const proposal = requirePending(c, id)
  // One request with two meanings: the sender's deletes the proposal and its notice, while the
  // receiver's keeps it, listed as declined for both.
  if (proposal.fromUserId === c.var.member.id) withdraw(c.var.community, proposal)
  else proposal.answer = { status: "declined" }
  return c.json({ ok: true })
})
