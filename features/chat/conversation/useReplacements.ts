import { useEffect, useEffectEvent, useRef, useSyncExternalStore } from "react"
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

/** No press has raised the question: a tap this early was meant for what it has covered. */
const UNREAD_MS = 600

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
  const asked = useRef<Replacement>(undefined)

  /** Ends the question, or asks another one in its place. */
  function settle(question: Replacement, ...again: Replacement[]): void {
    const waiting = conversation.getStatus().replacements
    conversation.changeStatus({ replacements: waiting.flatMap((one) => (one === question ? again : one)) })
  }

  const replace = useWrite({
    send: replaceOnCard,
    refreshes: [ownProfileQuery(), portraitPctQuery()],
    done: (changedTo) => (changedTo === undefined ? saved : undefined),
    onDone: (changedTo, question) =>
      changedTo === undefined ? settle(question) : settle(question, { ...question, from: changedTo }),
    failed: t.notSaved,
    onFailed: (_error, question) => settle(question, { ...question }),
  })

  const askInChat = useEffectEvent((question: Replacement) =>
    page.whenUncovered(async () => {
      const { field, held } = question
      if (!held.isCurrent()) return
      const { message, fields, buttons } = t
      const askedAt = performance.now()
      const answer = await ask(replacementQuestion(question), { message: message(fields[field]), buttons })
      if (!held.isCurrent()) return
      const isRead = performance.now() - askedAt > UNREAD_MS
      if (isRead && answer === "replace") replace.run(question)
      else if (isRead && answer === "cancel") settle(question)
      // The member has left the page instead, or not read it, and is asked again once they are there.
      else settle(question, { ...question })
    }),
  )

  useEffect(() => {
    if (!next || !mayAsk || asked.current === next) return
    asked.current = next
    askInChat(next)
  }, [next, mayAsk])
}
