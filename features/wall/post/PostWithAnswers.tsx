/*
 * Lays out one post as a refreshable list, with the post at the head, a card for each answer the
 * reader has not hidden, and the answer dock outside the list. The connect write is created here
 * and handed to the cards, so they share one running state.
 */
import { EmptyState } from "@/ui/EmptyState"
import { useIsHidden } from "@/ui/hiddenItems"
import type { Read } from "@/ui/Loaded"
import { ReadList } from "@/ui/ReadList"
import { type AnsweredPost, postQuery } from "../record/undertowPost"
import { AnswerDock } from "./AnswerDock"
import { PostHead } from "./PostHead"
import { useConnect } from "./postWrites"
import { ReplyCard } from "./ReplyCard"

export function PostWithAnswers({ post, read }: { post: AnsweredPost; read: Read<unknown> }) {
  const isHidden = useIsHidden()
  const connecting = useConnect(post)
  const replies = post.replies.filter(({ id }) => !isHidden("undertow_reply", id))
  // Hidden answers are taken off the post's own count instead of counting the cards: with
  // replyCount 12, ten answers loaded and three of them hidden, 12 - (10 - 7) gives 9.
  const answerCount = post.replyCount - (post.replies.length - replies.length)
  return (
    <>
      <ReadList
        read={read}
        refreshes={[postQuery(post.id)]}
        items={replies}
        keyExtractor={({ id }) => id}
        gap={0}
        header={(refreshButton) => (
          <PostHead post={post} answerCount={answerCount} refreshButton={refreshButton} />
        )}
        renderItem={(reply) => <ReplyCard postId={post.id} reply={reply} connecting={connecting} />}
        failed={{ title: "新的回答没读出来" }}
        empty={<EmptyState bare title="还没人答 · 你若是过来人，一句亲历就够" note="答案就在同学里" />}
      />
      <AnswerDock post={post} />
    </>
  )
}
