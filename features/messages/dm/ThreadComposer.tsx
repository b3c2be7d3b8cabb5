import { useEffect, useState } from "react"
import { Keyboard, StyleSheet, View } from "react-native"
import { cutText } from "@/core/cutText"
import { Button } from "@/ui/Button"
import { Column } from "@/ui/Column"
import { MARITIME } from "@/ui/palette"
import { TextInput } from "@/ui/TextInput"
import { useOwnTexts } from "@/ui/texts/locale"
import { useComposerKeys } from "@/ui/useComposerKeys"
import { useGrowingField } from "@/ui/useGrowingField"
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
  const write = (next: string) => setText(cutText(next, MESSAGE_MAX_LENGTH))
  const sending = useSendMessage(conversationId, (sent) => {
    // What was written while the message was on its way stays.
    setText((now) => (now.trim() === sent ? "" : now))
    onSent()
  })
  const content = text.trim()
  const canSend = content !== "" && !sending.isRunning
  const send = () => {
    if (canSend) sending.run(content)
  }
  const onKeyPress = useComposerKeys(text, write, send)
  const field = useGrowingField(text)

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
  }, [field, onTyping])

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
      <View style={styles.line}>
        <View style={styles.frame}>
          <TextInput
            ref={field}
            multiline
            value={text}
            maxLength={MESSAGE_MAX_LENGTH}
            onChangeText={write}
            {...(onKeyPress && { onKeyPress })}
            placeholder={t.placeholder}
            placeholderTextColor={MARITIME.dim}
            aria-label={t.placeholder}
            style={styles.field}
          />
        </View>
        <Button
          size="small"
          label={sending.isRunning ? "…" : t.send}
          description={t.send}
          disabled={!canSend}
          onPress={send}
          style={styles.send}
        />
      </View>
    </Column>
  )
}

const styles = StyleSheet.create({
  composer: { gap: 8, paddingTop: 8, paddingBottom: 10 },
  line: { flexDirection: "row", alignItems: "flex-end", gap: 8 },
  frame: {
    flex: 1,
    minWidth: 0,
    borderWidth: 1,
    borderColor: MARITIME.line,
    borderRadius: 20,
    backgroundColor: MARITIME.surface,
  },
  field: {
    borderRadius: 19,
    minHeight: 38,
    maxHeight: 120,
    paddingHorizontal: 15,
    paddingVertical: 8,
    // Below 16 a phone's browser zooms into the page at the first tap.
    fontSize: 16,
    lineHeight: 22,
    color: MARITIME.ink,
  },
  send: { minWidth: 64, borderRadius: 20 },
})
