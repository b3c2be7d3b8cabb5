import { useEffect, useRef } from "react"
import { Keyboard } from "react-native"
import { cutText } from "@/core/cutText"
import type { MessageLineHandle } from "@/ui/MessageLine"
import { anyWords, useUnsent } from "@/ui/useUnsent"
import { receiveUnsentWords } from "./unsentWords"
import { type Destination, useSendMessage } from "./useSendMessage"

const MESSAGE_MAX_LENGTH = 2_000

export type ComposerEvents = {
  onSent: () => void
  /** Whether the phone's keyboard is open for the message; it leaves the rest of the screen little room. */
  onTyping: (isTyping: boolean) => void
}

/** What is being written in a thread, and its sending. `line` is for the `MessageLine`. */
export function useMessageComposer<Message extends { id: string }>(
  to: Destination<Message>,
  { draft = "", onSent, onTyping }: ComposerEvents & { draft?: string },
) {
  const [text, setText] = useUnsent(`message ${to.id}`, draft, anyWords)
  const sending = useSendMessage(to, (sent) => {
    // What was written while the message was on its way stays.
    setText((now) => (now.trim() === sent ? "" : now))
    onSent()
  })
  const content = text.trim()
  const field = useRef<MessageLineHandle>(null)

  useEffect(
    () =>
      receiveUnsentWords(to.id, (words) =>
        setText((now) => cutText(now.trim() === "" ? words : `${words}\n${now}`, MESSAGE_MAX_LENGTH)),
      ),
    [to.id, setText],
  )

  useEffect(() => {
    const opening = Keyboard.addListener("keyboardDidShow", () => {
      onTyping(field.current?.isFocused() ?? false)
    })
    const closing = Keyboard.addListener("keyboardDidHide", () => onTyping(false))
    return () => {
      opening.remove()
      closing.remove()
    }
  }, [onTyping])

  return {
    rewrite: (change: (now: string) => string) => setText((now) => cutText(change(now), MESSAGE_MAX_LENGTH)),
    line: {
      ref: field,
      text,
      limit: MESSAGE_MAX_LENGTH,
      isReady: content !== "",
      isSending: sending.isRunning,
      onChange: setText,
      onSend: () => sending.run(content),
    },
  }
}
