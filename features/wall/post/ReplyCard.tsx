/*
 * Draws one answer as a card: who wrote it and when, its selectable words, then a row of what the
 * reader can do with it. It keeps no state of its own; the offer to connect and its running state
 * come from the parent through `connecting`.
 */
import { StyleSheet, View } from "react-native"
import { clockOf } from "@/core/localTime"
import { Button, type ButtonLook } from "@/ui/Button"
import { MARITIME } from "@/ui/palette"
import { Tag } from "@/ui/Tag"
import { Text } from "@/ui/Text"
import { UgcContentActions } from "@/ui/UgcContentActions"
import { postAndWall, type UndertowReply } from "../record/undertowPost"
import { authorLine } from "../record/vocabulary"
import type { Connecting } from "./postWrites"

const GREEN: ButtonLook = {
  box: { borderColor: MARITIME.success, backgroundColor: MARITIME.successSoft },
  text: { color: MARITIME.success },
}

type ReplyCardProps = { postId: string; reply: UndertowReply; connecting: Connecting }

/**
 * A running connection disables the connect button on every connectable card of the post, not just
 * the pressed one, because isRunning carries no answer id. viewerIsAuthor is compared with false
 * itself: when the field is null or undefined, the content actions stay away, just as on the
 * reader's own answer.
 */
export function ReplyCard({ postId, reply, connecting }: ReplyCardProps) {
  const { id, connectable } = reply
  return (
    <View testID={`undertow-reply-${id}`} style={styles.card}>
      <View style={styles.line}>
        <Text variant="caption" tone="brass" bold style={styles.author}>
          {authorLine(reply)}
        </Text>
        {connectable && <Tag label="可连接" tone="success" />}
        <Text variant="meta" tone="dim" style={styles.last}>
          {clockOf(reply.createdAt)}
        </Text>
      </View>
      <Text variant="heading" selectable style={styles.body}>
        {reply.body}
      </Text>
      <View style={[styles.line, styles.wrapping]}>
        {connectable && (
          <Button
            look={GREEN}
            size="small"
            icon="link"
            label={connecting.isRunning ? "连接中…" : "想认识这位"}
            disabled={connecting.isRunning}
            onPress={() => connecting.offer(id)}
          />
        )}
        {reply.viewerIsAuthor === false && (
          <UgcContentActions
            targetType="undertow_reply"
            targetId={id}
            testIDPrefix={`undertow-reply-${id}`}
            refreshes={postAndWall(postId)}
            style={[styles.last, styles.safety]}
          />
        )}
      </View>
    </View>
  )
}

/**
 * The auto left margin in `last` takes up the free space of its row, so the time and the content
 * actions sit at the right edge. The negative margins in `safety` take 20 off the height that the
 * actions add to their row.
 */
const styles = StyleSheet.create({
  card: { gap: 8, paddingVertical: 12, borderBottomWidth: 1, borderColor: MARITIME.hairline },
  line: { flexDirection: "row", alignItems: "center", gap: 8 },
  wrapping: { flexWrap: "wrap" },
  author: { flexShrink: 1 },
  last: { marginLeft: "auto" },
  body: { fontSize: 15, fontWeight: "400", lineHeight: 25 },
  safety: { marginVertical: -10 },
})
