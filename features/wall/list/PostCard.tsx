/*
 * Shows one post as a card on the wall, with its body cut to five lines. The body, the answer
 * count and the closing link share one `open`, so they lead to the same page. One `useReactions`
 * result feeds the poll, the pill and the share poster, which keeps them on the same state.
 * Whether the viewer wrote the post decides which of the other actions appear.
 */
import { StyleSheet, View } from "react-native"
import { WatchButton } from "@/features/watch/WatchButton"
import { agoOf } from "@/ui/agoOf"
import { Icon } from "@/ui/Icon"
import { openPage } from "@/ui/navigation"
import { Pressable } from "@/ui/Pressable"
import { MARITIME } from "@/ui/palette"
import { PaperPanel } from "@/ui/panels/PaperPanel"
import { Text } from "@/ui/Text"
import { TextLink } from "@/ui/TextLink"
import { UgcContentActions } from "@/ui/UgcContentActions"
import { useNow } from "@/ui/useNow"
import { UndertowSharePoster } from "../poster/UndertowSharePoster"
import { Poll } from "../reactions/Poll"
import { ReactPill } from "../reactions/ReactPill"
import { useReactions } from "../reactions/useReactions"
import { PostHeading } from "../record/PostHeading"
import { EVERY_WALL, type UndertowPost } from "../record/undertowPost"

/**
 * The two author checks differ on purpose of outcome: if `viewerIsAuthor` is undefined, `!` still
 * shows the watch button, while `=== false` holds the content actions back until it is certain
 * that the post is someone else's.
 */
export function PostCard({ post }: { post: UndertowPost }) {
  const { id } = post
  // Called once here and handed down; a second call in a child would give that child a result of
  // its own.
  const reactions = useReactions(post, [EVERY_WALL])
  const open = () => openPage({ pathname: "/undertow/[id]", params: { id } })
  return (
    <PaperPanel texture={false} screws={false}>
      <View testID={`undertow-card-${id}`} style={styles.card}>
        <PostHeading post={post}>
          <Age time={post.createdAt} />
        </PostHeading>
        <Pressable onPress={open} style={styles.bodyButton}>
          <Text variant="heading" numberOfLines={5} style={styles.body}>
            {post.body}
          </Text>
        </Pressable>
        <Poll post={post} reactions={reactions} />
        <View style={styles.actions}>
          <ReactPill reactions={reactions} />
          <Pressable onPress={open} style={styles.link}>
            <Icon name="chatbubble" size={14} color={MARITIME.dim} />
            <Text variant="caption" tone="dim">
              {post.replyCount} 回答
            </Text>
          </Pressable>
          {/* Whoever asks follows the answers from the start. */}
          {!post.viewerIsAuthor && <WatchButton targetType="undertow" targetId={id} tint={MARITIME.purple} />}
          <TextLink label="展开 ›" variant="caption" bold onPress={open} style={[styles.link, styles.last]} />
        </View>
        <View style={[styles.actions, styles.foot]}>
          <UndertowSharePoster post={post} reactionCount={reactions.count} />
          {post.viewerIsAuthor === false && (
            <UgcContentActions
              targetType="undertow_post"
              targetId={id}
              testIDPrefix={`undertow-wall-post-${id}`}
              refreshes={[EVERY_WALL]}
            />
          )}
        </View>
      </View>
    </PaperPanel>
  )
}

/** Apart from the card, so that the passing time draws only this line anew. */
function Age({ time }: { time: string }) {
  // The wording is worked out from the stored time and the present one at each render, so no text
  // is kept that could go stale.
  return (
    <Text variant="meta" tone="dim">
      {agoOf(time, "zh", useNow())}
    </Text>
  )
}

/**
 * The foot's margins undo spacing of the card: -8 cancels the gap of 8 above it, and -10 leaves 2
 * of the 12 below. `last` takes the free space on its left and so ends up at the right edge of its
 * row, even after wrapping.
 */
const styles = StyleSheet.create({
  card: { gap: 8, paddingHorizontal: 16, paddingTop: 16, paddingBottom: 12 },
  bodyButton: { justifyContent: "center" },
  body: { fontWeight: "400", lineHeight: 26 },
  actions: { flexDirection: "row", flexWrap: "wrap", alignItems: "center", columnGap: 12 },
  link: { flexDirection: "row", alignItems: "center", gap: 4 },
  last: { marginLeft: "auto", justifyContent: "flex-end" },
  foot: { justifyContent: "space-between", marginTop: -8, marginBottom: -10 },
})
