import { randomUUID } from "node:crypto"
import * as v from "valibot"
import { memberRouter, readBody, refusal } from "../../http/context"
import { requiredText } from "../../http/textFields"
import { peerIdOf } from "../../records"
import { awardBadge } from "../badges/badges"
import { sendEvent } from "../realtime/channels"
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
const PlanSchema = v.union([ConfirmationSchema, ProposalSchema])

const ReviewSchema = v.object({
  sentiment: v.picklist(["great", "normal", "noshow"]),
  notes: v.optional(v.pipe(v.string(), v.maxLength(500))),
  relayCaseId: v.optional(v.string()),
})

/** The screen shows `reason`. */
const conflict = (reason: string) => refusal(409, reason, { reason })

export const dmPlanEndpoints = memberRouter()

dmPlanEndpoints.post("/api/dm/:id/plan", async (c) => {
  const { member, community } = c.var
  const conversation = requireOpenConversation(c)
  const { occasion } = conversation
  const { plan, relayCaseId } = occasion
  const given = await readBody(c, PlanSchema)
  if (given.relayCaseId !== relayCaseId) throw conflict("这场约见已经变了 · 请刷新后再试")

  if (given.action === "confirm") {
    if (!plan || plan.isAgreed || plan.version !== given.planVersion || plan.byUserId === member.id) {
      throw conflict("提议已经变了 · 请看过最新的再确认")
    }
    plan.isAgreed = true
  } else {
    occasion.plan = {
      id: randomUUID(),
      byUserId: member.id,
      meetingAt: given.agreedAt,
      place: given.agreedLocation,
      version: (plan?.version ?? 0) + 1,
      isAgreed: !relayCaseId,
    }
  }
  sendEvent(community, peerIdOf(conversation, member.id), "dm-plan", { convId: conversation.id })
  return c.json({
    ok: true,
    mode: relayCaseId ? "relay" : "direct",
    planStatus: occasion.plan?.isAgreed ? "confirmed" : "proposed",
  })
})

dmPlanEndpoints.post("/api/dm/:id/review", async (c) => {
  const { member, community } = c.var
  const conversation = requireOpenConversation(c)
  const { plan, relayCaseId, reviews } = conversation.occasion
  const { sentiment, notes, ...given } = await readBody(c, ReviewSchema)
  if (given.relayCaseId !== relayCaseId) throw conflict("这场约见已经变了 · 请刷新后再试")
  if (!plan?.isAgreed || Date.parse(plan.meetingAt) > community.clock.now())
    throw conflict("见过面之后再来记一笔")

  reviews.set(member.id, { sentiment, notes })
  const badgeCreated =
    sentiment !== "noshow" &&
    // A badge names both members.
    !conversation.masks &&
    awardBadge(community, {
      id: plan.id,
      kind: "deed_meetup",
      memberIds: conversation.memberIds,
      place: plan.place,
      occasion: "",
      createdAt: community.clock.now(),
    })
  sendEvent(community, peerIdOf(conversation, member.id), "dm-review", { convId: conversation.id })
  return c.json({ ok: true, badgeCreated, relayCaseId })
})
