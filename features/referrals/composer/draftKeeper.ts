import { clearReferralDraft, type ReferralDraft, saveReferralDraft } from "./referralDraft"

const AUTOSAVE_MS = 250

const isBlank = ({ company, note, images }: ReferralDraft) =>
  !company.trim() && !note.trim() && !images.length

/** Keeps a member's form on the device while it is typed. Only the first autosave that fails is told of. */
export function createDraftKeeper(userId: string, onFirstFailure: () => void) {
  let waiting: { draft: ReferralDraft; timer: ReturnType<typeof setTimeout> } | undefined
  let hasFailed = false

  function stopWaiting(): ReferralDraft | undefined {
    const draft = waiting?.draft
    clearTimeout(waiting?.timer)
    waiting = undefined
    return draft
  }

  /** Saves at once what was waiting to be saved. */
  function flush(): void {
    const draft = stopWaiting()
    if (!draft) return
    saveReferralDraft(userId, draft).catch(() => {
      if (!hasFailed) onFirstFailure()
      hasFailed = true
    })
  }

  function discard(): void {
    stopWaiting()
    // At worst the draft is offered once more.
    clearReferralDraft(userId).catch(() => {})
  }

  return {
    flush,
    discard,
    keep(draft: ReferralDraft): void {
      stopWaiting()
      if (isBlank(draft)) discard()
      else waiting = { draft, timer: setTimeout(flush, AUTOSAVE_MS) }
    },
    /** Its failure is the caller's to tell of. */
    saveNow(draft: ReferralDraft): Promise<void> {
      stopWaiting()
      return saveReferralDraft(userId, draft)
    },
  }
}
