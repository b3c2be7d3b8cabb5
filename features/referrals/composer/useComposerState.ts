/*
 * Runs the composer: whether the form is open, the draft in it, sending it and the last failure.
 * Typing goes through `change`, and `submit` hands the current draft to the write, which checks
 * it, saves it on the device and then posts it. Success discards the kept draft, and on this
 * screen also empties and closes the form. A failure leaves the form open with its message.
 */
import { useState } from "react"
import { ALL_REFERRALS } from "@/core/queries/referrals"
import { track } from "@/core/telemetry/track"
import { useWrite } from "@/ui/useWrite"
import type { ReferralKind } from "../record/referral"
import { missingCompanyMessage } from "../rules/messages"
import { postReferral } from "../writes/requests"
import { HeldBackError, postedMessage, postFailureMessage } from "./postOutcome"
import type { ReferralDraft } from "./referralDraft"
import { EMPTY_DRAFT, useReferralDraft } from "./useReferralDraft"

export type ComposerOptions = { onPosted: (kind: ReferralKind) => void }

export function useComposerState({ onPosted }: ComposerOptions) {
  const [isOpen, setIsOpen] = useState(false)
  const [failure, setFailure] = useState<string>()
  // A stored draft that is found opens the form by itself.
  const { draft, form, isRead, change, keeper } = useReferralDraft({ onFound: () => setIsOpen(true) })

  function close(): void {
    // Saves what still waits for the autosave delay, so closing straight after a keystroke loses
    // nothing.
    keeper.flush()
    setIsOpen(false)
    setFailure(undefined)
  }

  function cancel(): void {
    change(EMPTY_DRAFT)
    form.discard()
    close()
  }

  const post = useWrite({
    form,
    check: ({ company }: ReferralDraft) => missingCompanyMessage(company),
    send: async (sent, { requestId, identity }) => {
      // Clears the message of the previous attempt, so it doesn't stand beside a new one in
      // progress.
      setFailure(undefined)
      // Stops before the event and the save, so a draft with pictures is neither counted as a post
      // nor sent.
      if (sent.images.length > 0) throw new HeldBackError("imagesPaused")
      // The server gets trimmed words, while the device keeps `sent` just as it was typed.
      const words = { kind: sent.kind, company: sent.company.trim(), note: sent.note.trim() }
      track("referral_post", { kind: words.kind, hasImage: false, imageCount: 0 })
      // A failure tells the member that the draft is kept, so it has to be.
      await keeper.saveNow(sent).catch(() => Promise.reject(new HeldBackError("draftNotSaved")))
      // Built from the trimmed words, so " Acme" and "Acme" with the same kind and note give the
      // same key. A changed note gives another.
      const clientRequestId = requestId(["referral", words.kind, words.company, words.note])
      return postReferral({ ...words, clientRequestId }, identity)
    },
    refreshes: [ALL_REFERRALS],
    done: postedMessage,
    failed: postFailureMessage,
    // Keeps the same sentence that `failed` produces, so the form can go on showing it.
    onFailed: (error, sent) => setFailure(postFailureMessage(error, sent)),
    onDone: keeper.discard,
    // `cancel` empties and closes the form before the parent hears which kind was posted.
    onDoneHere: (_answer, { kind }) => {
      cancel()
      onPosted(kind)
    },
  })

  return {
    draft,
    change,
    failure,
    // A post from an earlier visit empties the form once it has arrived.
    isOpen: isOpen && isRead && draft !== EMPTY_DRAFT,
    isSending: post.isRunning,
    // Setting the kind comes with opening because `isOpen` below stays false for as long as the
    // draft is `EMPTY_DRAFT`.
    open(kind: ReferralKind): void {
      change({ kind })
      setIsOpen(true)
    },
    /** Keeps what was typed. */
    close,
    cancel,
    submit: () => post.run(draft),
  }
}

export type ReferralComposerState = ReturnType<typeof useComposerState>
