import { useEffect, useRef, useState } from "react"
import { Keyboard, StyleSheet } from "react-native"
import { cutText } from "@/core/cutText"
import { Column } from "@/ui/Column"
import { MessageLine, type MessageLineHandle } from "@/ui/MessageLine"
import { useOwnTexts } from "@/ui/texts/locale"
import { OpenerButton } from "./OpenerButton"
import { useSendMessage } from "./threadWrites"
import { receiveUnsentWords } from "./unsentWords"

const MESSAGE_MAX_LENGTH = 2_000

const TEXTS = {
  placeholder: ["写一条消息…", "Write a message…"],
  send: ["发送", "Send"],
} as const

type ThreadComposerProps = {
  conversationId: string
  draft: string
  /** The member hasn't written anything yet. */
  offersOpener: boolean
  onSent: () => void
  /** Whether the phone's keyboard is open for the message; it leaves the rest of the screen little room. */
  onTyping: (isTyping: boolean) => void
}

export function ThreadComposer(props: ThreadComposerProps) {
  const { conversationId, draft, offersOpener, onSent, onTyping } = props
  const t = useOwnTexts(TEXTS)
  const [text, setText] = useState(draft)
  const sending = useSendMessage(conversationId, (sent) => {
    // What was written while the message was on its way stays.
    setText((now) => (now.trim() === sent ? "" : now))
    onSent()
  })
  const content = text.trim()
  const field = useRef<MessageLineHandle>(null)

  useEffect(
    () =>
      receiveUnsentWords(conversationId, (words) =>
        setText((now) => cutText(now.trim() === "" ? words : `${words}\n${now}`, MESSAGE_MAX_LENGTH)),
      ),
    [conversationId],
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

  return (
    <Column style={styles.composer}>
      {offersOpener && (
        <OpenerButton
          conversationId={conversationId}
          text={text}
          // It takes the place of what stood there, never of what was written while it was on its way.
          onDrafted={(opener, before) =>
            setText((now) => cutText(now === before ? opener : `${now}\n${opener}`, MESSAGE_MAX_LENGTH))
          }
        />
      )}
      <MessageLine
        ref={field}
        text={text}
        limit={MESSAGE_MAX_LENGTH}
        placeholder={t.placeholder}
        sendLabel={t.send}
        isReady={content !== ""}
        isSending={sending.isRunning}
        onChange={setText}
        onSend={() => sending.run(content)}
      />
    </Column>
  )
}

const styles = StyleSheet.create({
  composer: { gap: 8, paddingTop: 8, paddingBottom: 10 },
})
