import { cutText } from "@/core/cutText"
import { isRecord, parseJson } from "@/core/json"
import { PAGE_KEYS } from "@/core/stores/keys"
import { pageRecord } from "../../records/pageRecord"
import { PROPOSAL_FIELDS, PROPOSAL_LIMITS, type ProposalTexts, proposalTexts } from "./proposalRecord"

/** It belongs to the device, not to a member: it is begun before signing in. */
const stored = pageRecord(PAGE_KEYS.galaProposalDraft)

export type GalaAuctionDraft = ProposalTexts & { savedAt: number }

export function readAuctionDraft(): GalaAuctionDraft | undefined {
  const draft = parseJson(stored.read())
  if (!isRecord(draft)) return undefined
  const texts = proposalTexts((field) => {
    const text = draft[field]
    return typeof text === "string" ? cutText(text, PROPOSAL_LIMITS[field].most) : ""
  })
  return { ...texts, savedAt: typeof draft.savedAt === "number" ? draft.savedAt : 0 }
}

/** Returns the time of saving; 0 where there is no text, which removes the draft. */
export function writeAuctionDraft(texts?: ProposalTexts, savedAt = Date.now()): number {
  if (!texts || PROPOSAL_FIELDS.every((field) => texts[field] === "")) {
    stored.clear()
    return 0
  }
  stored.write(JSON.stringify({ ...texts, savedAt }))
  return savedAt
}
