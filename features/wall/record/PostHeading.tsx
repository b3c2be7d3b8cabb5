/*
 * Lays out the head of a post: a filled tag for its kind, the topic beside it and the author
 * below. The vocabulary helpers supply the words and fall back to the raw key, so an unknown kind
 * still gets a tag.
 */
import type { ReactNode } from "react"
import { StyleSheet, View } from "react-native"
import { MARITIME } from "@/ui/palette"
import { filledTag, Tag } from "@/ui/Tag"
import { Text } from "@/ui/Text"
import type { UndertowPost } from "./undertowPost"
import { authorLine, kindLabel, topicLabel } from "./vocabulary"

/**
 * A kind without an entry, such as `ask`, takes the ink colour.
 */
const KIND_COLORS = new Map<string, string>([
  ["hole", MARITIME.purple],
  ["truth", MARITIME.red],
  ["poll", MARITIME.info],
])

/** A post's kind, topic and author. The children end the first line. */
export function PostHeading({ post, children }: { post: UndertowPost; children?: ReactNode }) {
  return (
    <View style={styles.heading}>
      <View style={styles.line}>
        <Tag
          square
          bold
          variant="meta"
          label={kindLabel(post.kind)}
          tone={filledTag(KIND_COLORS.get(post.kind) ?? MARITIME.ink)}
        />
        <Text variant="caption" tone="brass" bold style={styles.topic}>
          {topicLabel(post.topic)}
        </Text>
        {children}
      </View>
      <Text variant="caption" tone="dim">
        {authorLine(post)}
      </Text>
    </View>
  )
}

/**
 * The topic takes up the free width, which pushes the children to the end of the line.
 */
const styles = StyleSheet.create({
  heading: { gap: 6 },
  line: { flexDirection: "row", alignItems: "center", gap: 8 },
  topic: { flex: 1 },
})
