import * as v from "valibot"
import { memberRouter, readBody, refusal } from "../../http/context"
import { peerIdOf } from "../../records"
import { sendEvent } from "../realtime/channels"
import { continuationRecord, followUpOf, handoffRecord } from "./relayFollowUps"
import { requireOpenConversation } from "./requireConversation"

const HandoffSchema = v.object({ relayCaseId: v.string(), action: v.picklist(["offered", "consented"]) })

const ContinuationSchema = v.object({
  relayCaseId: v.string(),
  communityItemId: v.string(),
  action: v.picklist(["shown", "opened", "joined"]),
})

const caseHasChanged = () => refusal(409, "这场约见已经变了 · 请刷新后再试")

export const dmRelayEndpoints = memberRouter()

dmRelayEndpoints.post("/api/dm/:id/wechat-handoff", async (c) => {
  const { member, community } = c.var
  const conversation = requireOpenConversation(c)
  const { relayCaseId, action } = await readBody(c, HandoffSchema)
  if (relayCaseId !== conversation.occasion.relayCaseId) throw caseHasChanged()

  followUpOf(conversation.occasion, member.id)[action] ??= community.clock.now()
  if (action === "consented")
    sendEvent(community, peerIdOf(conversation, member.id), "dm-plan", { convId: conversation.id })
  return c.json({ ok: true, handoff: handoffRecord(conversation, member.id) })
})

dmRelayEndpoints.post("/api/dm/:id/brinn-continuation", async (c) => {
  const { member, community } = c.var
  const { occasion } = requireOpenConversation(c)
  const { relayCaseId, communityItemId, action } = await readBody(c, ContinuationSchema)
  if (relayCaseId !== occasion.relayCaseId) throw caseHasChanged()
  if (continuationRecord(community, occasion, member.id)?.itemId !== communityItemId)
    throw refusal(404, "这场约见没有这个社群")

  followUpOf(occasion, member.id)[action] ??= community.clock.now()
  return c.json({ ok: true, continuation: continuationRecord(community, occasion, member.id) })
})
