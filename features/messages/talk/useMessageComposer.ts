import { useEffect, useEffectEvent, useRef } from "react"
import { cutText } from "@/core/cutText"
import type { MessageLineHandle } from "@/ui/MessageLine"
import { useSentWords } from "@/ui/useSentWords"
import { anyWords, useKeptUnsent, useUnsent } from "@/ui/useUnsent"
import { followKeyboard } from "./followKeyboard"
import { useLateArrival } from "./useLateArrival"
import { type Destination, type ShownMessage, unsentMessage, useSendMessage } from "./useSendMessage"

const MESSAGE_MAX_LENGTH = 2_000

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
  const [text, setText] = useUnsent(unsentMessage(to), draft, anyWords)
  const [failedLater, setFailedLater] = useKeptUnsent(`failed message ${to.id}`, "")
  const lateArrival = useLateArrival(to)
  const words = useSentWords(text, setText, MESSAGE_MAX_LENGTH, lateArrival.returned)
  const sending = useSendMessage(to, {
    onSent() {
      words.arrive()
      onSent()
    },
    onFailed: words.fail,
    onFailedLater: setFailedLater,
  })
  const field = useRef<MessageLineHandle>(null)

  const arriveLate = useEffectEvent(words.arrive)
  useEffect(() => {
    if (lateArrival.hasArrived) arriveLate()
  }, [lateArrival.hasArrived])

  useEffect(() => {
    if (!failedLater) return
    setText((now) => cutText(now.trim() ? `${failedLater}\n${now}` : failedLater, MESSAGE_MAX_LENGTH))
    setFailedLater("")
  }, [failedLater, setText, setFailedLater])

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
        words.begin()
        lateArrival.begin(words.unsent)
        sending.run(words.unsent)
      },
    },
  }
}
