/*
 * Holds the state behind the proposal form. Once a member is signed in and has a ticket, it reads
 * their proposal and settles whether the service's texts or the device's draft fill the form.
 * Submitting saves the draft first, then either sends it or leads the guest to the step still
 * lacking. Reads and writes end in the same three places: the submission, the message and the
 * draft.
 */
import { useEffect, useEffectEvent, useState } from "react"
import { failureText } from "@/core/failureText"
import type { GalaPhase } from "@/core/gala/clock"
import { useLocale } from "@/ui/texts/locale"
import { useWrite } from "@/ui/useWrite"
import type { Outcome } from "../../look/OutcomeLine"
import { auctionText } from "../auction/auctionText"
import { type GalaItemSubmission, isDecided, isLongEnough, type ProposalTexts } from "./proposalRecord"
import { readOwnProposal, submitProposal, withdrawProposal } from "./proposalRequests"
import { useProposalDraft } from "./useProposalDraft"

export type ProposalProps = {
  pass: string
  phase: GalaPhase
  authed: boolean
  hasTicket: boolean
  onSignIn: () => void
  onFindName: () => void
  onSubmissionChange: () => void
}

export type Proposal = ReturnType<typeof useProposal>

export function useProposal(props: ProposalProps) {
  const { pass, phase, authed, hasTicket } = props
  const draft = useProposalDraft()
  const [language] = useLocale()
  // Undefined until it has been read, null for a guest who has none.
  const [submission, setSubmission] = useState<GalaItemSubmission | null>()
  const [message, setMessage] = useState<Outcome>()
  const [rereads, setRereads] = useState(0)
  const [failedRead, setFailedRead] = useState<string>()

  // A read that failed is made again for every other occasion.
  const needsRead = authed && hasTicket && submission === undefined
  // Names one try at reading, such as "P de 0" for pass P. If that fails, `failedRead` holds the
  // same string and `isReading` turns false. `readAgain` makes it "P de 1", which no longer
  // matches, so the effect runs again. It is undefined when there is nothing to read.
  const occasion = needsRead ? `${pass} ${language} ${rereads}` : undefined
  const isReading = needsRead && failedRead !== occasion

  // An effect event, so it sees the draft as it stands when the answer arrives without being a
  // dependency of the effect; otherwise typing would start the read again. With no proposal, or a
  // withdrawn one, the form's texts stay as they are.
  const takeRead = useEffectEvent((found: GalaItemSubmission | null) => {
    setSubmission(found)
    setMessage(undefined)
    if (!found || found.status === "withdrawn") return
    // A decided proposal shows as it was decided: no draft can replace it any more.
    if (isDecided(found) || !draft.isNewerThan(found)) draft.takeOver(found)
    else setMessage({ text: auctionText("gala.auction.draftRestored") })
  })

  useEffect(() => {
    if (occasion === undefined) return
    let isCurrent = true
    readOwnProposal(pass).then(
      (answer) => isCurrent && takeRead(answer.submission ?? null),
      () => {
        if (!isCurrent) return
        setFailedRead(occasion)
        setMessage({ text: auctionText("gala.auction.submitReadFailed"), bad: true })
      },
    )
    // A changed pass, language or count starts another read, and leaving the form ends this one. A
    // late answer or failure of the earlier read is then ignored.
    return () => {
      isCurrent = false
    }
  }, [occasion, pass])

  // One write for both, so that a withdrawal ends the request id too: the same text is then a new proposal.
  const write = useWrite({
    send(sent: ProposalTexts | "withdrawal", { requestId }) {
      setMessage(undefined)
      if (sent === "withdrawal") return withdrawProposal(pass)
      const clientRequestId = requestId(["gala-auction-submission", ...Object.values(sent)])
      return submitProposal(pass, { ...sent, clientRequestId }, { update: !!submission })
    },
    onDone: () => props.onSubmissionChange(),
    // Hands over what was sent along with what was kept, so that a field the member has changed in
    // the meantime keeps its newer text. A withdrawal leaves the form's texts alone, ready to be
    // offered again.
    onDoneHere(kept, sent) {
      setSubmission(kept)
      if (sent !== "withdrawal") draft.takeOver(kept, sent)
      setMessage({ text: auctionText(`gala.auction.${sent === "withdrawal" ? "withdraw" : "submit"}Ok`) })
    },
    failed: (error, sent) =>
      failureText(error, auctionText(`gala.auction.${sent === "withdrawal" ? "withdraw" : "submit"}Offline`)),
    showsFailure: "inline",
  })

  function submit(): void {
    // Comes before the checks, so the texts are on the device before the guest is led away to sign
    // in or find their name.
    const texts = draft.saveTrimmed()
    if (authed && hasTicket) return void write.run(texts)
    setMessage({ text: auctionText(authed ? "gala.auction.draftLight" : "gala.auction.draftSignIn") })
    if (authed) props.onFindName()
    else props.onSignIn()
  }

  const isBusy = isReading || write.isRunning
  // A proposal not yet read, or absent, counts as undecided, so before the auction only a verdict
  // locks the form.
  const isLocked = phase !== "before" || isDecided(submission)
  return {
    submission,
    texts: draft.texts,
    message: write.failure ? { text: write.failure, bad: true } : message,
    /** Also while the next try runs. */
    hasFailedRead: needsRead && failedRead !== undefined,
    isBusy,
    isLocked,
    canSubmit: !isBusy && !isLocked && isLongEnough(draft.texts),
    edit: draft.edit,
    submit,
    withdraw: () => write.run("withdrawal"),
    readAgain: () => setRereads((count) => count + 1),
  }
}
