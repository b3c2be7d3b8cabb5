/*
 * A button that asks the server for a first message and hands it to the composer. Pressing it runs
 * a write with the composer's current text; that text isn't sent, but comes back beside the
 * answer, so that the caller can tell whether the member has written since. An answer without an
 * opener changes no text and only yields a message.
 */
import { StyleSheet } from "react-native"
import * as v from "valibot"
import { postAction } from "@/core/api/actions"
import { presentableServerText, refusalOf } from "@/core/api/errors"
import { apiPath } from "@/core/apiPath"
import { looseText } from "@/core/queries/recordFields"
import { Button } from "@/ui/Button"
import { useOwnTexts } from "@/ui/texts/locale"
import { useWrite } from "@/ui/useWrite"

const TEXTS = {
  offer: ["让漾帮我起个头", "Draft an opener for me"],
  thinking: ["漾在想…", "Captain is thinking…"],
  drafted: ["已起一句 · 改一改再发", "Starter drafted · edit it before sending"],
  silent: ["AI 没说话 · 自己写一句", "AI did not respond · write your own opener"],
  failed: ["AI 起场白失败 · 自己写一句", "AI opener failed · write your own"],
} as const

const OpenerSchema = v.object({ text: looseText, reason: looseText })

/**
 * `v.parse` throws when the answer doesn't fit the schema, so a malformed one is rejected instead
 * of reaching the composer.
 */
const requestOpener = async (id: string) =>
  v.parse(OpenerSchema, await postAction(apiPath`/api/dm/${id}/draft-opener`))

type OpenerButtonProps = {
  conversationId: string
  /** What the composer holds now. */
  text: string
  /** `before` is what it held when the opener was asked for. */
  onDrafted: (opener: string, before: string) => void
}

/** Has the assistant draft the member's first words; nothing is sent. */
export function OpenerButton({ conversationId, text, onDrafted }: OpenerButtonProps) {
  const t = useOwnTexts(TEXTS)
  const draft = useWrite({
    send: (_before: string) => requestOpener(conversationId),
    // An empty opener still counts as an answered request: the server's reason is shown if it is
    // presentable, or else the text for silence.
    done: ({ text: opener, reason }) => (opener ? t.drafted : (presentableServerText(reason) ?? t.silent)),
    failed: (error) => presentableServerText(refusalOf(error).reason) ?? t.failed,
    onDoneHere({ text: opener }, before) {
      // An empty opener must not replace what the member has written.
      if (opener) onDrafted(opener, before)
    },
  })
  return (
    <Button
      testID="dm-draft-opener"
      look="outline"
      size="small"
      label={`✦ ${draft.isRunning ? t.thinking : t.offer}`}
      disabled={draft.isRunning}
      onPress={() => draft.run(text)}
      style={styles.button}
    />
  )
}

const styles = StyleSheet.create({ button: { alignSelf: "flex-start", borderRadius: 20 } })
