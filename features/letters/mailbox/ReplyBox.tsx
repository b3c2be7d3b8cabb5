import { StyleSheet, View } from "react-native"
import { Button } from "@/ui/Button"
import { Field } from "@/ui/Field"
import { bottleTexts } from "@/ui/texts/dictionary/bottle"
import { useText } from "@/ui/texts/locale"
import { useUnsent } from "@/ui/useUnsent"
import { LETTER_LIMITS } from "../letterLimits"

export const unsentAnswer = (bottleId: string): string => `letter answer ${bottleId}`

type ReplyBoxProps = {
  bottleId: string
  isSending: boolean
  disabled: boolean
  onSend: (typed: string) => void
  onCancel: () => void
}

export function ReplyBox({ bottleId, isSending, disabled, onSend, onCancel }: ReplyBoxProps) {
  const t = useText(bottleTexts)
  const [text, setText] = useUnsent(unsentAnswer(bottleId), "")
  return (
    <>
      <Field
        autoFocus
        placeholder={t("bottle.replyPlaceholder")}
        lines={3}
        limit={LETTER_LIMITS.typed}
        value={text}
        onChangeText={setText}
      />
      <View style={styles.buttons}>
        <Button look="quiet" label={t("bottle.cancel")} onPress={onCancel} />
        <Button
          label={t(isSending ? "bottle.replySending" : "bottle.replySendCta")}
          busy={isSending}
          disabled={disabled || text.trim().length < LETTER_LIMITS.leastReply}
          onPress={() => onSend(text)}
        />
      </View>
    </>
  )
}

const styles = StyleSheet.create({
  buttons: { flexDirection: "row", flexWrap: "wrap", justifyContent: "flex-end", gap: 10 },
})
