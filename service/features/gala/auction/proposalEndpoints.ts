/*
 * Lets guests offer, reread and withdraw a lot for the gala auction, and lets hosts approve or
 * reject what was offered. Both sides work on the one proposal that the community holds per donor
 * ticket, so a host's verdict is what the guest reads next. Changes are accepted only while the
 * gala's phase is "before"; a guest's also end with the verdict, while a host may still reverse
 * one. A new verdict sends the donor a notice.
 */
import * as v from "valibot"
import { galaPhaseLocal } from "@/core/gala/clock"
import {
  GALA_AUCTION_MAX_APPROVED,
  type GalaItemSubmission,
  isDecided,
  PROPOSAL_LIMITS,
  type ProposalField,
} from "@/features/gala/live/proposal/proposalRecord"
import type { Community } from "../../../community"
import { openRouter, readBody, refusal } from "../../../http/context"
import { isoTime } from "../../../time"
import { sendNotice } from "../../notices/notices"
import { requireHostPass, requirePass } from "../pass"
import { requireGuest } from "./guest"
import { lots, type Proposal, proposals, propose } from "./proposals"

export const AUCTION_HREF = "/gala?focus=auction"

const OWN = "/api/gala/auction/submission"
const REVIEW = "/api/gala/auction/review"

/**
 * A missing field counts as an empty text and then has to meet the lower bound like the rest.
 * Trimming comes before the length checks, so a two-letter title with five spaces around it has a
 * length of two.
 */
function text(field: ProposalField) {
  const { least, most } = PROPOSAL_LIMITS[field]
  return v.pipe(v.optional(v.string(), ""), v.trim(), v.minLength(least), v.maxLength(most))
}

const TextsSchema = v.object({
  title: text("title"),
  description: text("description"),
  availability: text("availability"),
})
const DecisionSchema = v.object({ submissionId: v.string(), status: v.picklist(["approved", "rejected"]) })

const VERDICTS = {
  approved: { title: "你的拍品入选了", body: "会在团圆会当晚上架。" },
  rejected: { title: "你的拍品本场未入选", body: "不会出现在公开拍品里，谢谢你的心意。" },
}

export function submissionRecord(proposal: Proposal): GalaItemSubmission {
  const { id, title, description, availability, status, updatedAt, donor } = proposal
  return {
    id,
    title,
    description,
    availability,
    status,
    updatedAt: isoTime(updatedAt),
    donorName: donor.name,
    donorClassLabel: donor.classLabel,
  }
}

const reviewRecord = (community: Community) => ({
  submissions: [...proposals(community).values()]
    .filter(({ status }) => status !== "withdrawn")
    .map(submissionRecord),
  maxApproved: GALA_AUCTION_MAX_APPROVED,
})

function requireUnfrozen({ clock }: Community) {
  if (galaPhaseLocal(clock.now()) !== "before")
    throw refusal(409, "已经开拍，拍品清单冻结了", { err: "frozen" })
}

function requireUndecided(proposal: Proposal | undefined) {
  if (isDecided(proposal)) throw refusal(409, "这份提案已经终审，如需调整请联系组织者", { err: "decided" })
}

export const proposalEndpoints = openRouter()

proposalEndpoints.get(OWN, requirePass, (c) => {
  const { community, guest } = requireGuest(c)
  const proposal = proposals(community).get(guest.id)
  return c.json({ submission: proposal ? submissionRecord(proposal) : null })
})

proposalEndpoints.post(OWN, requirePass, async (c) => {
  const { community, guest } = requireGuest(c)
  const texts = await readBody(c, TextsSchema)
  // Both checks run after the body has been awaited, with no await between them and the write, so
  // a verdict given while the body arrived still counts.
  requireUnfrozen(community)
  requireUndecided(proposals(community).get(guest.id))
  const proposal = propose(community, guest, texts, community.clock.now())
  return c.json({ ok: true, submission: submissionRecord(proposal) })
})

proposalEndpoints.delete(OWN, requirePass, (c) => {
  const { community, guest } = requireGuest(c)
  const proposal = proposals(community).get(guest.id)
  if (!proposal) throw refusal(404, "你还没有提交过拍品", { err: "not_found" })
  requireUnfrozen(community)
  requireUndecided(proposal)
  // Keeps the entry in the map, so that a later offer by the same donor takes over its id and its
  // place in the order.
  Object.assign(proposal, { status: "withdrawn", updatedAt: community.clock.now() })
  return c.json({ ok: true, submission: submissionRecord(proposal) })
})

proposalEndpoints.get(REVIEW, requireHostPass, (c) => c.json(reviewRecord(c.var.community)))

proposalEndpoints.post(REVIEW, requireHostPass, async (c) => {
  const { community } = c.var
  const { submissionId, status } = await readBody(c, DecisionSchema)
  const proposal = [...proposals(community).values()].find(({ id }) => id === submissionId)
  if (!proposal) throw refusal(404, "这份提案不在了", { err: "not_found" })
  requireUnfrozen(community)
  if (proposal.status === "withdrawn") throw refusal(409, "这份提案已经被本人撤回", { err: "withdrawn" })

  // Repeating a verdict changes nothing and sends no second notice.
  if (proposal.status !== status) {
    // This proposal is not among the counted lots yet, so one below the limit still passes and
    // fills it. Rejecting an approved one frees its place.
    if (status === "approved" && lots(community).length >= GALA_AUCTION_MAX_APPROVED)
      throw refusal(409, `最多入选 ${GALA_AUCTION_MAX_APPROVED} 件，先拿下一件再批准`, { err: "full" })
    Object.assign(proposal, { status, updatedAt: community.clock.now() })
    // The donor is still lit here, because deleting a member removes their proposals too.
    sendNotice(community, {
      toUserId: proposal.donor.lighting.memberId,
      kind: "gala_auction_review",
      title: VERDICTS[status].title,
      body: `「${proposal.title}」${VERDICTS[status].body}`,
      payload: { href: AUCTION_HREF },
    })
  }
  return c.json(reviewRecord(community))
})
