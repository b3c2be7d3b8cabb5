/*
 * Fills a profile from outside material in two writes: one gathers the material and has it read
 * into a draft, the other saves the draft as reviewed. Typed input and draft sit together in one
 * unsent form, so the draft that the first write puts there is what the caller shows, changes and
 * hands to the second.
 */
import { useState } from "react"
import { patchAction, postAction } from "@/core/api/actions"
import type { ExtractionSource } from "@/core/extractedFields"
import { cardRecords } from "@/core/queries/cardRecords"
import { track } from "@/core/telemetry/track"
import { useOwnTexts } from "@/ui/texts/locale"
import { useIsMounted } from "@/ui/useIsMounted"
import { useUnsent } from "@/ui/useUnsent"
import { useWrite } from "@/ui/useWrite"
import { withReason } from "../parts/withReason"
import { changesOfDraft, draftOfFields, type ProfileExtractDraft } from "./extractDraft"
import { extractProfile } from "./extractProfile"
import type { Gather } from "./material"
import { extractionFailureText } from "./obstacles"
import { NOTHING_TYPED, type Typed } from "./SourceChoice"

const TEXTS = {
  nothingToSave: ["没勾选任何要写入的内容", "There is no profile content to save"],
  saved: ["已写入你的个人介绍 ✓", "Profile details saved ✓"],
  saveFailed: ["写入失败", "Save failed"],
} as const

export type ExtractionProps = { onClose: () => void; onApplied?: () => void }

/** What the member has entered to be read, and what was found in it. */
type Import = { typed: Typed; draft?: ProfileExtractDraft }

/** Lives as long as one opening of the sheet, so that a late outcome can't touch the next. */
export function useExtraction({ onClose, onApplied }: ExtractionProps) {
  const t = useOwnTexts(TEXTS)
  const isMounted = useIsMounted()
  /** What the service is reading now. */
  const [reading, setReading] = useState<ExtractionSource>()
  const [{ typed, draft }, form] = useUnsent<Import>("card import", { typed: NOTHING_TYPED })

  const extract = useWrite({
    async send(gather: Gather, { identity }) {
      const material = await gather()
      // Gathering may yield nothing, or end after the sheet has closed. Then nothing is sent to be
      // read, and the handlers below allow for the undefined result.
      if (!material || !isMounted()) return undefined
      setReading(material.source)
      return { source: material.source, fields: await extractProfile(material, identity) }
    },
    failed: (error) => (isMounted() ? extractionFailureText(error) : undefined),
    onFailed: () => setReading(undefined),
    onDone: (found) => void (found && track("profile_extract_done", { source: found.source })),
    onDoneHere(found) {
      setReading(undefined)
      // A run that gathered nothing puts undefined here, so a draft from an earlier reading goes,
      // too.
      form.change({ draft: found && draftOfFields(found.fields) })
    },
  })

  const apply = useWrite({
    form,
    check: (reviewed: ProfileExtractDraft) =>
      Object.keys(changesOfDraft(reviewed)).length === 0 ? t.nothingToSave : undefined,
    async send(reviewed, { identity }) {
      const { card, bio } = changesOfDraft(reviewed)
      const writes = [
        card && patchAction("/api/me", card, identity),
        bio && postAction("/api/bio", bio, identity),
      ]
      // Both requests are waited for before the outcome is judged. If the card is stored and the
      // bio refused, onApplied still runs for the card, and the bio's reason is thrown below so
      // that the write counts as failed.
      const outcomes = await Promise.allSettled(writes.filter(Boolean))
      // One write stands even if the other has failed.
      if (identity.isCurrent() && outcomes.some(({ status }) => status === "fulfilled")) onApplied?.()
      // The first rejection in the order of the writes is the one reported, so the card's reason
      // goes before the bio's.
      for (const outcome of outcomes) if (outcome.status === "rejected") throw outcome.reason
    },
    refreshes: cardRecords(),
    refreshesOnFailure: true,
    done: t.saved,
    failed: (error) => withReason(t.saveFailed, error, 40),
    onDoneHere: () => onClose(),
  })

  return { reading, typed, draft, change: form.change, extract, apply }
}
