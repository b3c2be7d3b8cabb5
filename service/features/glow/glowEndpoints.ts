/*
 * Serves the pool of signatures, the inbox of received lights, and the lighting itself. A light is
 * stored in one direction; when its counterpart exists and no block stands between the two, a
 * conversation opens and both lights are marked as met. Pool members and gala guests share this
 * path but keep their lights in separate stores, and `findTarget` picks the store.
 */
import * as v from "valibot"
import type { GlowInbox, GlowPool, LightAnswer } from "@/features/glow/state/glowRecords"
import type { Community } from "../../community"
import { memberRouter, readBody, refusal } from "../../http/context"
import type { Member } from "../../members/member"
import { nameOf } from "../../members/memberCard"
import { ticketOf } from "../gala/tickets"
import { bringTogether } from "../messages/bringTogether"
import { sendNotice } from "../notices/notices"
import { isBlockedBetween } from "../safety/blocks"
import { announceLamp, guestLamps, requireGuests } from "./guestLamps"
import { addLight, findLight, hasLit, lights } from "./lights"
import { hasBaseline, isInPool, poolSeenBy, signatureIdOf, signaturesOf } from "./signatures"

const ChoiceSchema = v.object({ active: v.boolean() })
const LightSchema = v.object({ targetUserId: v.string() })

export const glowEndpoints = memberRouter()

glowEndpoints.get("/api/glow/pool", (c) => {
  const { member, community } = c.var
  const unlit = poolSeenBy(member, community).filter(({ id }) => !hasLit(community, member.id, id))
  return c.json({ ok: true, pool: signaturesOf(community, unlit, member) } satisfies GlowPool)
})

glowEndpoints.post("/api/glow/pool", async (c) => {
  const { active } = await readBody(c, ChoiceSchema)
  const { member } = c.var
  // Only joining needs the baseline; leaving is open to everyone.
  if (active && !hasBaseline(member)) throw refusal(403, "先完成基线测评，才能入池")
  member.glowMatchingActive = active
  return c.json({ ok: true, active })
})

glowEndpoints.get("/api/glow/inbox", (c) => {
  const { member, community } = c.var
  const senders = [...community.members.values()].filter(({ id }) => hasLit(community, id, member.id))
  // The sender's light is enough to ask, since both sides are marked together.
  const mutual = senders.filter(
    ({ id }) => findLight(community, id, member.id)?.hasMet && !isBlockedBetween(community, member.id, id),
  )
  // Blocks are not considered here, because a signature that went missing after one would give its
  // owner away. Once the member has lit back, the item leaves the list even if the two lights
  // never met.
  const waiting = senders.filter((sender) => isInPool(sender) && !hasLit(community, member.id, sender.id))
  return c.json({
    ok: true,
    items: signaturesOf(community, waiting, member),
    mutualCount: mutual.length,
  } satisfies GlowInbox)
})

/** A guest of the gala is named by their own id, a member of the pool by their signature's. */
function findTarget(community: Community, member: Member, id: string) {
  if (ticketOf(community, id)) {
    requireGuests(community, member.id, id)
    return { targetId: id, among: guestLamps, lit: "你悄悄点的那盏灯" }
  }
  if (!isInPool(member)) throw refusal(403, "完成基线测评并入池后，才能亮灯")
  // Ids are made for one viewer, so each candidate's is worked out again and compared. Signatures
  // already lit are searched too, which lets a repeated request get the same answer instead of a
  // 404.
  const target = poolSeenBy(member, community).find((one) => signatureIdOf(one.id, member.id) === id)
  if (!target) throw refusal(404, "这张签名已经不在池子里了")
  return { targetId: target.id, among: lights, lit: "你点亮过的那张签名" }
}

glowEndpoints.post("/api/glow/light", async (c) => {
  const { targetUserId } = await readBody(c, LightSchema)
  const { member, community } = c.var
  const { targetId, among, lit } = findTarget(community, member, targetUserId)

  // This must be read before `addLight`, which hands back the known light on a repeat and so hides
  // the difference.
  const isNew = !findLight(community, member.id, targetId, among)
  const light = addLight(community, member.id, targetId, among)
  const theirs = findLight(community, targetId, member.id, among)
  // Two lights across a block by name never meet, and neither side is told: a refusal would tell whose the signature is.
  if (!theirs || isBlockedBetween(community, member.id, targetId)) {
    // A light in the pool shows in its inbox.
    if (isNew && among === guestLamps) announceLamp(community, targetId)
    return c.json({ ok: true, mutual: false })
  }
  const thread = bringTogether(community, [targetId, member.id], { kind: "同频亮灯", message: "" })
  // A repeated light gets the thread again but sends no second notice. The mark goes on both
  // lights, so this also holds when the other side repeats theirs.
  if (!light.hasMet) {
    for (const one of [light, theirs]) one.hasMet = true
    sendNotice(community, {
      toUserId: targetId,
      actorId: member.id,
      kind: "glow_mutual",
      title: `${nameOf(community, member.id)} 也为你亮了灯`,
      body: `${lit}有了回应，私聊已经打开。`,
      payload: { dmId: thread.id },
    })
  }
  return c.json({ ok: true, ...({ mutual: true, convId: thread.id } satisfies LightAnswer) })
})
