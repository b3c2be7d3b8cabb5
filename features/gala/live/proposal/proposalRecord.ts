/*
 * Sets out what a proposal holds: the texts a donor writes, with their limits, and the record that
 * the service answers with. The field names, their type and their list all derive from the limits,
 * so the checks, the draft and the requests go through the same fields.
 */
import * as v from "valibot"
import { looseText } from "@/core/queries/recordFields"

export const PROPOSAL_LIMITS = {
  title: { least: 2, most: 60 },
  description: { least: 5, most: 280 },
  availability: { least: 0, most: 120 },
} as const

export type ProposalField = keyof typeof PROPOSAL_LIMITS
export type ProposalTexts = Record<ProposalField, string>

export const PROPOSAL_FIELDS = Object.keys(PROPOSAL_LIMITS) as ProposalField[]

export const proposalTexts = (textOf: (field: ProposalField) => string): ProposalTexts => ({
  title: textOf("title"),
  description: textOf("description"),
  availability: textOf("availability"),
})

/**
 * Trims before it counts, so a title of " a " has length 1 and fails the least of 2. An empty
 * availability passes, as its least is 0.
 */
export const isLongEnough = (texts: ProposalTexts): boolean =>
  PROPOSAL_FIELDS.every((field) => texts[field].trim().length >= PROPOSAL_LIMITS[field].least)

/**
 * A status outside the list fails the whole record, not just that field.
 */
export const GalaItemSubmissionSchema = v.object({
  id: looseText,
  title: looseText,
  description: looseText,
  availability: looseText,
  status: v.picklist(["submitted", "approved", "rejected", "withdrawn"]),
  updatedAt: looseText,
  donorName: looseText,
  donorClassLabel: looseText,
})

export type GalaItemSubmission = v.InferOutput<typeof GalaItemSubmissionSchema>
export type ProposalStatus = GalaItemSubmission["status"]

/** The host has spoken, and the donor can no longer change it. */
export const isDecided = (proposal: { status: ProposalStatus } | null | undefined): boolean =>
  proposal?.status === "approved" || proposal?.status === "rejected"

export const GALA_AUCTION_MAX_APPROVED = 8
