/*
 * Lets two members settle a meetup and note afterwards how it went. Both handlers find the open
 * conversation, read the body, and then pick the occasion which that body or the request names. A
 * plan goes from proposed to agreed, at once or by the other's confirmation, and only an agreed
 * one whose time has come can be reviewed. The first review closes the occasion to further
 * planning.
 */
import { randomUUID } from "node:crypto"
import * as v from "valibot"
import { memberRouter, readBody } from "../../http/context"
import { requiredText } from "../../http/textFields"
import { peerIdOf } from "../../records"
import { awardBadge, badgesOf } from "../badges/badges"
import { sendEvent } from "../realtime/channels"
import { conflict, planAt, requireOccasion } from "./occasions"
import { requireOpenConversation } from "./requireConversation"

const ConfirmationSchema = v.object({
  action: v.literal("confirm"),
  relayCaseId: v.string(),
  planVersion: v.number(),
})
const ProposalSchema = v.object({
  action: v.optional(v.literal("propose")),
  agreedAt: v.pipe(v.string(), v.isoTimestamp()),
  agreedLocation: requiredText(120),
  relayCaseId: v.optional(v.string()),
})
/**
 * Only a body with the action "confirm" can match the first schema. One without an action is a
 * proposal, and a confirmation that lacks its version fits neither.
 */
const PlanSchema = v.union([ConfirmationSchema, ProposalSchema])

const ReviewSchema = v.object({
  sentiment: v.picklist(["great", "normal", "noshow"]),
  notes: v.optional(v.pipe(v.string(), v.maxLength(500))),
  relayCaseId: v.optional(v.string()),
})

export const dmPlanEndpoints = memberRouter()

/**
 * What either proposes is agreed at once. Only in a conversation that a relay led to does the other confirm it. The query's
 * `relayCaseId` is the thread's `meetupId`, with or without a relay; the body's comes with a relay alone.
 */
dmPlanEndpoints.post("/api/dm/:id/plan", async (c) => {
  const { member, community } = c.var
  const conversation = requireOpenConversation(c)
  const given = await readBody(c, PlanSchema)
  const occasion = requireOccasion(c, conversation, given.relayCaseId)
  const { relayIntentId, reviews } = occasion
  const plan = planAt(occasion, community.clock.now())
  if (reviews.size > 0) throw conflict("这次见面已经有人记过了 · 再约一次吧")

  if (given.action === "confirm") {
    // The version ties the confirmation to the proposal that the member saw: if version 2 has
    // replaced version 1 meanwhile, confirming 1 is refused. Nobody confirms their own proposal.
    if (!plan || plan.isAgreed || plan.version !== given.planVersion || plan.byUserId === member.id) {
      throw conflict("提议已经变了 · 请看过最新的再确认")
    }
    plan.isAgreed = true
  } else {
    // Only an agreed plan is set aside. When one open proposal replaces another, `agreedPlan`
    // keeps the earlier agreement. This must come before `occasion.plan` is overwritten.
    if (plan?.isAgreed) occasion.agreedPlan = plan
    occasion.plan = {
      id: randomUUID(),
      byUserId: member.id,
      meetingAt: given.agreedAt,
      place: given.agreedLocation,
      version: (occasion.plan?.version ?? 0) + 1,
      isAgreed: !relayIntentId,
    }
  }
  sendEvent(community, peerIdOf(conversation, member.id), "dm-plan", { convId: conversation.id })
  return c.json({
    ok: true,
    mode: relayIntentId ? "relay" : "direct",
    planStatus: occasion.plan?.isAgreed ? "confirmed" : "proposed",
  } as const)
})

dmPlanEndpoints.post("/api/dm/:id/review", async (c) => {
  const { member, community } = c.var
  const conversation = requireOpenConversation(c)
  const { sentiment, notes, relayCaseId } = await readBody(c, ReviewSchema)
  const occasion = requireOccasion(c, conversation, relayCaseId)
  const { id, relayIntentId, reviews } = occasion
  const now = community.clock.now()
  const plan = planAt(occasion, now)
  // The meeting time itself already counts as past. A proposal that was never confirmed can't be
  // reviewed, whatever its time.
  if (!plan?.isAgreed || Date.parse(plan.meetingAt) > now) throw conflict("见过面之后再来记一笔")

  // A second review by the same member replaces their first.
  reviews.set(member.id, { sentiment, notes })
  // A private note may have earned the member this memory before.
  const hadBadge = badgesOf(community, member.id).some((badge) => badge.id === id)
  const isShared =
    sentiment !== "noshow" &&
    // A badge names both members.
    !conversation.masks &&
    awardBadge(community, {
      id,
      kind: "deed_meetup",
      memberIds: conversation.memberIds,
      place: plan.place,
      occasion: "",
      createdAt: community.clock.now(),
    })
  sendEvent(community, peerIdOf(conversation, member.id), "dm-review", { convId: conversation.id })
  return c.json({ ok: true, badgeCreated: isShared && !hadBadge, ...(relayIntentId && { relayCaseId: id }) })
})
