/*
 * Lets a member write and send the answer to one letter. The draft is kept under the letter's id,
 * and sending passes the trimmed and cut text to the write. Next to the request stands a look-up
 * in a freshly read inbox, for an answer that was stored although the request seemed to fail. The
 * box closes through its parent.
 */
import { useQueryClient } from "@tanstack/react-query"
import { StyleSheet, View } from "react-native"
import { sendOrFind } from "@/core/writes/sendOrFind"
import { Button } from "@/ui/Button"
import { Field } from "@/ui/Field"
import { bottleTexts } from "@/ui/texts/dictionary/bottle"
import { useText } from "@/ui/texts/locale"
import { useUnsent } from "@/ui/useUnsent"
import { useWrite } from "@/ui/useWrite"
import { type BottleLetter, bottleInboxQuery, postLetter } from "../bottleLetters"
import { LETTER_LIMITS } from "../letterLimits"
import { contentOf, letterFailure } from "./letterWrites"

/** Answers a letter, which takes one answer. */
export function ReplyBox({ bottleId, onClose }: { bottleId: string; onClose: () => void }) {
  const t = useText(bottleTexts)
  const cache = useQueryClient()
  // Cancelling calls onClose and does not touch this draft.
  const [text, form] = useUnsent(`letter answer ${bottleId}`, "")

  /** Told to send it again, the member would look for a field that is gone. */
  async function findAnswered(content: string): Promise<BottleLetter | undefined> {
    // The inbox otherwise counts as fresh for 15 seconds and could come from the cache, without
    // the new answer. A failed read is not repeated.
    const { received } = await cache.fetchQuery({ ...bottleInboxQuery(), staleTime: 0, retry: false })
    // The text must match as well as the id, so a different answer to the same letter is not taken
    // for this one.
    return received.find(({ id, replyContent }) => id === bottleId && replyContent === content)
  }

  // Closing is tied to this box still being there: onClose would otherwise shut the box of another
  // letter opened meanwhile.
  const reply = useWrite({
    form,
    send: (content: string) =>
      sendOrFind<unknown>(
        () => postLetter("/api/bottle/reply", { bottleId, content }),
        () => findAnswered(content),
      ),
    refreshes: [bottleInboxQuery()],
    refreshesOnFailure: true,
    waitsForRefresh: true,
    done: t("bottle.toastReplied"),
    failed: letterFailure({ refused: t("bottle.toastReplyFallback"), network: t("bottle.toastNetwork") }),
    onDoneHere: onClose,
  })

  // The least length of 2 applies to the trimmed text, so one character between spaces leaves the
  // button disabled.
  return (
    <>
      <Field
        autoFocus
        placeholder={t("bottle.replyPlaceholder")}
        lines={3}
        limit={LETTER_LIMITS.typed}
        value={text}
        onChangeText={form.set}
      />
      <View style={styles.buttons}>
        <Button look="quiet" label={t("bottle.cancel")} onPress={onClose} />
        <Button
          label={t(reply.isRunning ? "bottle.replySending" : "bottle.replySendCta")}
          busy={reply.isRunning}
          disabled={text.trim().length < LETTER_LIMITS.leastReply}
          onPress={() => reply.run(contentOf(text))}
        />
      </View>
    </>
  )
}

const styles = StyleSheet.create({
  buttons: { flexDirection: "row", flexWrap: "wrap", justifyContent: "flex-end", gap: 10 },
})
