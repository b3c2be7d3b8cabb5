import { useEffect, useEffectEvent, useState, useSyncExternalStore } from "react"
import { ownProfileQuery } from "@/core/queries/ownProfile"
import { portraitPctQuery } from "@/core/queries/portraitPct"
import { ask } from "@/ui/dialogs"
import { useOwnTexts, useText } from "@/ui/texts/locale"
import { useOwnPage } from "@/ui/useOwnPage"
import { useWrite } from "@/ui/useWrite"
import { type Replacement, replacementQuestion, replaceOnCard } from "./cardFromReply"
import type { Conversation } from "./conversation"

const TEXTS = {
  message: [
    (field: string) => `它写在你档案的「${field}」里，你不点头就不变。`,
    (field: string) => `It stands in your profile under "${field}", and stays unless you agree.`,
  ],
  fields: {
    role: ["方向 / 角色", "Focus / role"],
    company: ["公司", "Company"],
    kind: ["AI 对你的了解", "What AI knows about you"],
  },
  buttons: { cancel: ["不改", "Keep it"], replace: ["改", "Change it"] },
  notSaved: ["没存上，再试一次", "Not saved. Please try again"],
} as const

/**
 * Asks before a reply replaces something on the member's card: one question after the other, in the chat alone, and not
 * while they are writing, whose next Enter would answer it.
 */
export function useReplacements(conversation: Conversation, isWriting: boolean): void {
  const t = useOwnTexts(TEXTS)
  const saved = useText()("tabs.chat.toast_profile_saved")
  const page = useOwnPage()
  const { isReplying, replacements } = useSyncExternalStore(conversation.subscribe, conversation.getStatus)
  const [next] = replacements
  const mayAsk = !isReplying && !isWriting
  /** From the question until its answer has been carried out. What still waits by then is asked next. */
  const [isAsking, setIsAsking] = useState(false)

  /** Ends the question, or puts another one in its place. */
  function settle(question: Replacement, ...instead: Replacement[]): void {
    const waiting = conversation.getStatus().replacements
    conversation.changeStatus({ replacements: waiting.flatMap((one) => (one === question ? instead : one)) })
  }

  const replace = useWrite({
    send: replaceOnCard,
    refreshes: [ownProfileQuery(), portraitPctQuery()],
    done: (changedTo) => (changedTo === undefined ? saved : undefined),
    onDone(changedTo, question) {
      if (changedTo === undefined) settle(question)
      else settle(question, { ...question, from: changedTo })
      setIsAsking(false)
    },
    failed: t.notSaved,
    onFailed: () => setIsAsking(false),
  })

  const askInChat = useEffectEvent((question: Replacement) =>
    page.whenUncovered(async () => {
      const { field, held } = question
      if (!held.isCurrent()) return
      const { message, fields, buttons } = t
      const answer = await ask(replacementQuestion(question), {
        message: message(fields[field]),
        buttons,
        isUnprompted: true,
      })
      if (!held.isCurrent()) return
      if (answer === "replace") return replace.run(question)
      // Without an answer they have left the page, and are asked again once they are back.
      if (answer === "cancel") settle(question)
      setIsAsking(false)
    }),
  )

  useEffect(() => {
    if (!next || !mayAsk || isAsking) return
    setIsAsking(true)
    askInChat(next)
  }, [next, mayAsk, isAsking])
}
