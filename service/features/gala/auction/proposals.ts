import { randomUUID } from "node:crypto"
import type { ProposalStatus, ProposalTexts } from "@/features/gala/live/proposal/proposalRecord"
import { type Community, defineState } from "../../../community"
import type { LitTicket } from "../tickets"

/** What a guest offers. An approved one is a lot of the auction, under the same id. */
export type Proposal = ProposalTexts & {
  id: string
  donor: LitTicket
  status: ProposalStatus
  startAt: number
  updatedAt: number
}

/** By the donor's ticket id: one a guest. */
export const proposals = defineState(() => new Map<string, Proposal>())

/** In the order in which they were first proposed. */
export const lots = (community: Community): Proposal[] =>
  [...proposals(community).values()].filter(({ status }) => status === "approved")

export function propose(community: Community, donor: LitTicket, texts: ProposalTexts, at: number): Proposal {
  const id = proposals(community).get(donor.id)?.id ?? randomUUID()
  const proposal: Proposal = { ...texts, id, donor, status: "submitted", startAt: 1, updatedAt: at }
  proposals(community).set(donor.id, proposal)
  return proposal
}

export function hasOffered(community: Community, guest: LitTicket): boolean {
  const proposal = proposals(community).get(guest.id)
  return proposal !== undefined && proposal.status !== "withdrawn"
}
