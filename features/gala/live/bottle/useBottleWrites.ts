/*
 * Runs the four writes on bottles and keeps the two unsent texts. In each write `send` makes the
 * request, `failed` turns an error into a notice, and `onDone` brings the sea up to date: the held
 * inbox, the notice and the motion. For replying, adopting and returning, a sample skips the
 * request but takes the same `onDone`, so it shows the same course of events.
 */
import { failureText } from "@/core/failureText"
import { LASTING } from "@/core/writes/unsentForms"
import { bottleInboxQuery } from "@/features/letters/bottleLetters"
import { useText } from "@/ui/texts/locale"
import { useUnsent } from "@/ui/useUnsent"
import { useWrite } from "@/ui/useWrite"
import {
  adoptGalaReply,
  type BottleAnswer,
  replyToGalaBottle,
  returnGalaBottle,
  sendGalaBottle,
} from "./bottleRequests"
import { motionForInbox, withChange } from "./bottleRules"
import { bottleTable } from "./bottleTexts"
import type { BottleSea } from "./useBottleSea"

/** The one answer box that is open. */
type AnswerDraft = { bottleId: string; text: string }

type Surroundings = {
  /** Steps change the held sample and ask nobody. */
  isSample: boolean
  onOpenDm?: (id: string) => void
}

const UNASKED: BottleAnswer = {}

/** The four things that a guest does with a bottle, and the texts that they are writing. */
export function useBottleWrites(sea: BottleSea, { isSample, onOpenDm }: Surroundings) {
  const t = useText(bottleTable)
  // Separate names keep a text written on the sample out of the member's real draft.
  const place = isSample ? "gala sample bottle" : "gala bottle"
  const [question, questionForm] = useUnsent(`${place} question`, "", LASTING)
  const [answer, answerForm] = useUnsent<AnswerDraft | undefined>(`${place} answer`, undefined, LASTING)

  /** The app's own mailbox holds the same letters. */
  const refreshes = isSample ? [] : [bottleInboxQuery()]
  // The first call fixes the fallback words and the second takes the error. `void` makes the
  // result undefined, as the message is shown through the notice.
  const noticeOr =
    (otherwise: string) =>
    (error: unknown): undefined =>
      void sea.setNotice({ text: failureText(error, otherwise), isError: true })

  const send = useWrite({
    form: questionForm,
    send({ text, isStarter }: { text: string; isStarter: boolean }, call) {
      sea.setMotion("sending")
      sea.setNotice(undefined)
      return sendGalaBottle(text, isStarter, call)
    },
    refreshes,
    failed: noticeOr(t("gala.bottle.offline")),
    onFailed: () => sea.setMotion("idle"),
    // The field is emptied only if it still holds the text that was sent, so words typed meanwhile
    // are kept. The old inbox is dropped before the read, so a failed read does not leave a list
    // without the new bottle. The notice comes last because `read` sets or clears it too.
    async onDone({ hint }, { text }) {
      questionForm.set((now) => (now === text ? "" : now))
      await sea.dropInbox()
      await sea.read()
      sea.setNotice({ text: hint ?? t("gala.bottle.sent") })
    },
  })

  /** The service takes one answer a bottle. Where only its confirmation was lost, the bottle tells. */
  async function answerOnce({ bottleId, text }: AnswerDraft): Promise<BottleAnswer> {
    try {
      return await replyToGalaBottle(bottleId, text)
    } catch (error) {
      // The error alone does not tell whether the answer arrived, so a new read decides. If the
      // bottle holds exactly the trimmed text, the reply counts as done. A failed read, a missing
      // bottle or a different text rethrows the first error.
      const inbox = await sea.read()
      const bottle = inbox?.received.find(({ id }) => id === bottleId)
      if (bottle?.replyContent !== text.trim()) throw error
      return { dmId: bottle.dmId ?? undefined }
    }
  }

  const reply = useWrite({
    form: answerForm,
    send: async (draft: AnswerDraft) => (isSample ? UNASKED : answerOnce(draft)),
    refreshes,
    failed: noticeOr(t("gala.bottle.replyOffline")),
    async onDone({ dmId }, { bottleId, text }) {
      // Clears the draft only if both bottle and text are still the ones sent. An answer begun on
      // another card in the meantime stays.
      answerForm.set((now) => (now?.bottleId === bottleId && now.text === text ? undefined : now))
      sea.setNotice({ text: t("gala.bottle.replied") })
      const known = isSample
        ? { dmId: "demo-dm-reply", from: { name: t("gala.bottle.demoPeer"), grade: "" } }
        : { dmId }
      // Should the read fail, the card must not offer to answer once more.
      const answered = { status: "replied", replyContent: text.trim(), revealed: true, ...known }
      // The motion is set after the read, because a successful read derives one from the whole
      // inbox and could name another stage.
      await sea.changeInbox(({ received }) => ({ received: withChange(received, bottleId, answered) }))
      if (!isSample) await sea.read()
      sea.setMotion("revealed")
    },
    // Without a `dmId` the expression stops there and no conversation is opened.
    opensPage: ({ dmId }) => dmId && onOpenDm?.(dmId),
  })

  const adopt = useWrite({
    // For a sample this resolves to true without a request; `onDone` ignores the value either way.
    send: async (bottleId: string) => isSample || adoptGalaReply(bottleId),
    refreshes,
    failed: noticeOr(t("gala.bottle.adoptFailed")),
    async onDone(_, bottleId) {
      // The change is made in the held inbox without another read. `closed` is also what
      // `motionForInbox` gives once any bottle is adopted.
      await sea.changeInbox(({ sent }) => ({ sent: withChange(sent, bottleId, { adopted: true }) }))
      sea.setNotice({ text: t("gala.bottle.adopted") })
      sea.setMotion("closed")
    },
  })

  const letDrift = useWrite({
    async send(bottleId: string) {
      sea.setMotion("sending")
      return isSample ? UNASKED : returnGalaBottle(bottleId)
    },
    refreshes,
    failed: noticeOr(t("gala.bottle.returnFailed")),
    // `sending` was set before the request, so a failure goes back to what the held inbox says. If
    // that is a single unanswered received bottle, the result is `catching`.
    onFailed: () => sea.setMotion(motionForInbox(sea.inbox)),
    async onDone({ hint }, bottleId) {
      // An answer begun for this bottle goes with it, while a draft for another one stays.
      answerForm.set((now) => (now?.bottleId === bottleId ? undefined : now))
      await sea.changeInbox(({ received }) => ({ received: received.filter(({ id }) => id !== bottleId) }))
      sea.setNotice({ text: hint ?? t("gala.bottle.returned") })
      sea.setMotion("drifting")
    },
  })

  // `isBusy` joins all four writes, so a running adoption also disables the reply and return
  // buttons. The setters are not tied to it, and both texts can still be edited meanwhile.
  return {
    question,
    setQuestion: questionForm.set,
    answer,
    setAnswer: answerForm.set,
    isBusy: send.isRunning || reply.isRunning || adopt.isRunning || letDrift.isRunning,
    send: send.run,
    reply: reply.run,
    adopt: adopt.run,
    letDrift: letDrift.run,
  }
}

export type BottleWrites = ReturnType<typeof useBottleWrites>
