import { useRef, useState } from "react"
import { readAuctionDraft, writeAuctionDraft } from "./auctionDraft"
import { type GalaItemSubmission, PROPOSAL_FIELDS, type ProposalTexts, proposalTexts } from "./proposalRecord"

const timeOf = ({ updatedAt }: GalaItemSubmission) => Date.parse(updatedAt) || 0

/** The form's texts. Until the service has them, the device keeps them. */
export function useProposalDraft() {
  const [restored] = useState(readAuctionDraft)
  const [texts, setTexts] = useState(() => proposalTexts((field) => restored?.[field] ?? ""))
  // For the answers, which come after the member may have typed on.
  const latest = useRef({ texts, savedAt: restored?.savedAt ?? 0 })
  const keptAt = useRef(0)

  // A change to the service's version is newer than it, also on a device whose clock is behind.
  const save = (next?: ProposalTexts) => writeAuctionDraft(next, Math.max(Date.now(), keptAt.current + 1))

  function show(next: ProposalTexts, { isDraft }: { isDraft: boolean }): void {
    latest.current = { texts: next, savedAt: save(isDraft ? next : undefined) }
    setTexts(next)
  }

  return {
    texts,
    edit: (changes: Partial<ProposalTexts>) =>
      show({ ...latest.current.texts, ...changes }, { isDraft: true }),

    /** Saves the texts as they are handed in, and returns them. */
    saveTrimmed(): ProposalTexts {
      const trimmed = proposalTexts((field) => latest.current.texts[field].trim())
      latest.current.savedAt = save(trimmed)
      return trimmed
    },

    isNewerThan: (kept: GalaItemSubmission) => latest.current.savedAt > timeOf(kept),

    /** Takes the service's texts, but for a field that no longer holds what was `sent`. */
    takeOver(kept: GalaItemSubmission, sent?: ProposalTexts): void {
      keptAt.current = timeOf(kept)
      const typed = latest.current.texts
      const changed = PROPOSAL_FIELDS.filter((field) => sent && typed[field].trim() !== sent[field])
      const next = proposalTexts((field) => (changed.includes(field) ? typed : kept)[field])
      show(next, { isDraft: changed.length > 0 })
    },
  }
}
