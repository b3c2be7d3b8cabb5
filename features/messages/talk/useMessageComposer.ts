import { useEffect, useEffectEvent, useRef, useState } from "react"
import { cutText } from "@/core/cutText"
import { LASTING } from "@/core/writes/unsentForms"
import type { MessageLineHandle } from "@/ui/MessageLine"
import { useSentWords } from "@/ui/useSentWords"
import { useUnsent } from "@/ui/useUnsent"
import { followKeyboard } from "./followKeyboard"
import { useLateArrival } from "./useLateArrival"
import { type Destination, type ShownMessage, useSendMessage } from "./useSendMessage"

const MESSAGE_MAX_LENGTH = 2_000

const inLines = (first: string, second: string): string =>
  cutText(second.trim() ? `${first}\n${second}` : first, MESSAGE_MAX_LENGTH)

export type ComposerEvents = {
  onSent: () => void
  /** Whether a phone's keyboard is open for the message; it leaves the rest of the screen little room. */
  onTyping: (isTyping: boolean) => void
}

/** What is being written in a thread, and its sending. `line` is for the `MessageLine`. */
export function useMessageComposer<Message extends ShownMessage>(
  to: Destination<Message>,
  { draft = "", onSent, onTyping }: ComposerEvents & { draft?: string },
) {
  /** As long as the member hasn't sent it. */
  const [linkDraft, setLinkDraft] = useState(draft)
  const [text, form] = useUnsent(`message ${to.id}`, draft, {
    // Not what the field still shows of a message that has arrived.
    keeps: () => words.left || undefined,
    // Half a message waits for the next visit. What is on its way comes back by `failedLater`, if at all.
    leaves: (now): string | undefined =>
      now === linkDraft ? undefined : (sending.isRunning ? words.behind : words.left) || undefined,
  })
  const setText = form.set
  const [failedLater, failedForm] = useUnsent(`failed message ${to.id}`, "", LASTING)
  const lateArrival = useLateArrival(to, form)
  const words = useSentWords(text, setText, MESSAGE_MAX_LENGTH, lateArrival.returned)
  const sending = useSendMessage(to, {
    form,
    onSent() {
      words.arrive()
      onSent()
    },
    onFailed: words.fail,
    onFailedLater: failedForm.set,
  })
  const field = useRef<MessageLineHandle>(null)

  const arriveLate = useEffectEvent(words.arrive)
  useEffect(() => {
    if (lateArrival.hasArrived) arriveLate()
  }, [lateArrival.hasArrived])

  useEffect(() => {
    // Beside what had been left here.
    if (linkDraft) setText((now) => (now.includes(linkDraft) ? now : inLines(now, linkDraft)))
  }, [linkDraft, setText])

  useEffect(() => {
    // Two pages of one thread may lie above one another.
    if (!failedLater || !failedForm.get()) return
    setText((now) => inLines(failedLater, now))
    failedForm.set("")
  }, [failedLater, setText, failedForm])

  useEffect(
    () => followKeyboard((isOpen) => onTyping(isOpen && (field.current?.isFocused() ?? false))),
    [onTyping],
  )

  return {
    rewrite: (change: (now: string) => string) => setText((now) => cutText(change(now), MESSAGE_MAX_LENGTH)),
    line: {
      ref: field,
      text,
      limit: MESSAGE_MAX_LENGTH,
      isReady: words.unsent !== "",
      isSending: sending.isRunning,
      onChange: setText,
      onInputMethod: words.onInputMethod,
      onEarlyEnter: words.onEarlyEnter,
      onSend() {
        setLinkDraft("")
        words.begin()
        lateArrival.begin(words.unsent)
        sending.run(words.unsent)
      },
    },
  }
}
