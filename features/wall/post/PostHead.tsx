/*
 * Shows a post at the top of its own page, with the body uncut and selectable, and ends with the
 * heading row for the answers. As on the wall's card, one `useReactions` result serves the poll,
 * the pill and the poster. Content actions appear only when the viewer is known not to be the
 * author.
 */
import type { ReactNode } from "react"
import { StyleSheet, View } from "react-native"
import { goBack } from "@/ui/navigation"
import { MARITIME } from "@/ui/palette"
import { PaperPanel } from "@/ui/panels/PaperPanel"
import { Text } from "@/ui/Text"
import { UgcContentActions } from "@/ui/UgcContentActions"
import { useOwnPage } from "@/ui/useOwnPage"
import { UndertowSharePoster } from "../poster/UndertowSharePoster"
import { ActionPill } from "../reactions/ActionPill"
import { Poll } from "../reactions/Poll"
import { ReactPill } from "../reactions/ReactPill"
import { useReactions } from "../reactions/useReactions"
import { PostHeading } from "../record/PostHeading"
import { type AnsweredPost, postAndWall } from "../record/undertowPost"
import { useFollow } from "./postWrites"

type PostHeadProps = {
  post: AnsweredPost
  /** Of the answers that are shown below. */
  answerCount: number
  /**
   * Comes ready-made from the caller and stands at the right end of the heading row, after the
   * rule that fills the space.
   */
  refreshButton: ReactNode
}

/** The post in full, down to the heading of its answers. */
export function PostHead({ post, answerCount, refreshButton }: PostHeadProps) {
  // Names this post along with the walls, as the content actions below do, where the wall's card
  // names the walls alone.
  const reactions = useReactions(post, postAndWall(post.id))
  // Following goes one way here: on a post already followed, a press stops at `post.myFollowing`
  // and never reaches `run`. The pill is disabled while the write runs, so a second press can't
  // start another.
  const follow = useFollow(post)
  // Once the content actions report that they are done, `goBack` is handed to this page's
  // `whenUncovered` instead of being called on the spot.
  const page = useOwnPage()
  return (
    <>
      <PaperPanel texture={false} contentStyle={styles.panel}>
        <PostHeading post={post} />
        <Text variant="heading" selectable style={styles.body}>
          {post.body}
        </Text>
        {post.viewerIsAuthor === false && (
          <UgcContentActions
            targetType="undertow_post"
            targetId={post.id}
            testIDPrefix={`undertow-detail-post-${post.id}`}
            refreshes={postAndWall(post.id)}
            onHandled={() => page.whenUncovered(goBack)}
            style={styles.safety}
          />
        )}
        <Poll post={post} reactions={reactions} inFull />
        <View style={styles.actions}>
          <ReactPill reactions={reactions} />
          <ActionPill
            icon="bookmark"
            label={post.myFollowing ? "已追问" : "追问"}
            isActive={post.myFollowing}
            disabled={follow.isRunning}
            onPress={() => post.myFollowing || follow.run()}
          />
          <UndertowSharePoster post={post} reactionCount={reactions.count} />
        </View>
        <Text variant="caption" tone="dim">
          「我也是」= 没写一个字地告诉图你有这个处境 · 「追问」= 有过来人答了通知你
        </Text>
      </PaperPanel>
      <View style={styles.answers}>
        <Text role="heading" variant="heading" tone="brass">
          {answerCount} 个回答
        </Text>
        <View style={styles.rule} />
        {refreshButton}
      </View>
    </>
  )
}

/**
 * The vertical margins of -12 on `safety` cancel the panel's gap of 12 above and below, so the row
 * of actions adds only its own height between the body and what follows.
 */
const styles = StyleSheet.create({
  panel: { gap: 12, padding: 18 },
  body: { fontSize: 18, fontWeight: "400", lineHeight: 30 },
  safety: { alignSelf: "flex-end", marginVertical: -12 },
  actions: { flexDirection: "row", flexWrap: "wrap", alignItems: "center", gap: 10 },
  answers: { flexDirection: "row", alignItems: "center", gap: 10, minHeight: 40, marginBottom: -12 },
  rule: { flex: 1, height: 1, backgroundColor: MARITIME.line },
})
