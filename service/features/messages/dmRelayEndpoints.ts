/*
 * Records the steps that members take after a relay's meetup: the hand-off of contacts, then the
 * offered community. Both handlers note a time per member and step, and answer with a record built
 * after that write.
 */
import * as v from "valibot"
import { memberRouter, readBody, refusal } from "../../http/context"
import { peerIdOf } from "../../records"
import { sendEvent } from "../realtime/channels"
import { requireOccasion } from "./occasions"
import { continuationRecord, followUpOf, handoffRecord } from "./relayFollowUps"
import { requireOpenConversation } from "./requireConversation"

const HandoffSchema = v.object({ relayCaseId: v.string(), action: v.picklist(["offered", "consented"]) })

const ContinuationSchema = v.object({
  relayCaseId: v.string(),
  communityItemId: v.string(),
  action: v.picklist(["shown", "opened", "joined"]),
})

export const dmRelayEndpoints = memberRouter()

dmRelayEndpoints.post("/api/dm/:id/wechat-handoff", async (c) => {
  const { member, community } = c.var
  const conversation = requireOpenConversation(c)
  const { relayCaseId, action } = await readBody(c, HandoffSchema)
  const occasion = requireOccasion(c, conversation, relayCaseId)
  if (!occasion.relayIntentId) throw refusal(404, "这场约见没有微信交接")

  // Only the first time is kept, so repeating a request changes nothing here.
  followUpOf(occasion, member.id)[action] ??= community.clock.now()
  // Consent is announced to the other member, a mere offer isn't.
  if (action === "consented")
    sendEvent(community, peerIdOf(conversation, member.id), "dm-plan", { convId: conversation.id })
  return c.json({ ok: true, handoff: handoffRecord(occasion, member.id) })
})

dmRelayEndpoints.post("/api/dm/:id/brinn-continuation", async (c) => {
  const { member, community } = c.var
  const conversation = requireOpenConversation(c)
  const { relayCaseId, communityItemId, action } = await readBody(c, ContinuationSchema)
  const occasion = requireOccasion(c, conversation, relayCaseId)
  // The item must be the one that this occasion offers the member. Where there is no offer, the
  // left side is undefined and any id is refused.
  if (continuationRecord(community, occasion, member.id)?.itemId !== communityItemId)
    throw refusal(404, "这场约见没有这个社群")

  followUpOf(occasion, member.id)[action] ??= community.clock.now()
  return c.json({ ok: true, continuation: continuationRecord(community, occasion, member.id) })
})
