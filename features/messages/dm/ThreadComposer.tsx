/*
 * The composer of a direct conversation: a message line, with an opener button above it while
 * `offersOpener` is set. `useMessageComposer` holds the text and does the sending; this component
 * tells it where to post and which cached queries belong to the conversation. The opener enters
 * the same text through `rewrite`.
 */
import { StyleSheet } from "react-native"
import { apiPath } from "@/core/apiPath"
import { dmListQuery } from "@/core/queries/dmList"
import { Column } from "@/ui/Column"
import { MessageLine } from "@/ui/MessageLine"
import { useOwnTexts } from "@/ui/texts/locale"
import { type ComposerEvents, useMessageComposer } from "../talk/useMessageComposer"
import { OpenerButton } from "./OpenerButton"
import { DmMessageSchema, dmMessagesQuery } from "./thread"

const TEXTS = {
  placeholder: ["写一条消息…", "Write a message…"],
  send: ["发送", "Send"],
  failed: ["发送失败 · 稍后再试", "Send failed · try again later"],
} as const

type ThreadComposerProps = ComposerEvents & {
  conversationId: string
  draft: string
  /** The member hasn't written anything yet. */
  offersOpener: boolean
}

export function ThreadComposer({ conversationId, offersOpener, ...options }: ThreadComposerProps) {
  const t = useOwnTexts(TEXTS)
  // `options` carries the draft and the composer's events. `rewrite` takes a function of the
  // current text: if the field was empty when the opener was asked for and now holds "Hi", the
  // result is "Hi", a line break and the opener.
  const { line, rewrite } = useMessageComposer(
    {
      id: `dm/${conversationId}`,
      // The `apiPath` tag encodes the id, so a slash in it can't alter the path.
      path: () => apiPath`/api/dm/${conversationId}/messages`,
      schema: DmMessageSchema,
      page: dmMessagesQuery(conversationId),
      list: dmListQuery(),
      failed: t.failed,
    },
    options,
  )
  return (
    <Column style={styles.composer}>
      {offersOpener && (
        <OpenerButton
          conversationId={conversationId}
          text={line.text}
          // It takes the place of what stood there, never of what was written while it was on its way.
          onDrafted={(opener, before) => rewrite((now) => (now === before ? opener : `${now}\n${opener}`))}
        />
      )}
      <MessageLine {...line} placeholder={t.placeholder} sendLabel={t.send} />
    </Column>
  )
}

const styles = StyleSheet.create({
  composer: { gap: 8, paddingTop: 8, paddingBottom: 10 },
})
