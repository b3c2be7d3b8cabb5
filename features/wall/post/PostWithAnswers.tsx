import { useQueryClient } from "@tanstack/react-query"
import { EmptyState } from "@/ui/EmptyState"
import type { Read } from "@/ui/Loaded"
import { goBack } from "@/ui/navigation"
import { ReadList } from "@/ui/ReadList"
import { useHiddenItems } from "@/ui/useHiddenItems"
import { useOwnPage } from "@/ui/useOwnPage"
import { refreshAll } from "@/ui/useWrite"
import { type AnsweredPost, postAndWall, postQuery } from "../record/undertowPost"
import { AnswerDock } from "./AnswerDock"
import { PostHead } from "./PostHead"
import { useConnect } from "./postWrites"
import { ReplyCard } from "./ReplyCard"

export function PostWithAnswers({ post, read }: { post: AnsweredPost; read: Read<unknown> }) {
  const cache = useQueryClient()
  const hidden = useHiddenItems()
  const connecting = useConnect(post)
  const page = useOwnPage()
  const reload = () => refreshAll(cache, postAndWall(post.id))
  return (
    <>
      <ReadList
        read={read}
        refreshes={[postQuery(post.id)]}
        items={post.replies.filter(({ id }) => !hidden.isHidden("undertow_reply", id))}
        keyExtractor={({ id }) => id}
        gap={0}
        header={(refreshButton) => (
          <PostHead
            post={post}
            refreshButton={refreshButton}
            onReported={() => {
              reload()
              page.whenUncovered(goBack)
            }}
          />
        )}
        renderItem={(reply) => (
          <ReplyCard
            reply={reply}
            connecting={connecting}
            onReported={() => {
              hidden.hide("undertow_reply", reply.id)
              reload()
            }}
          />
        )}
        failed="新的回答没读出来"
        empty={<EmptyState bare title="还没人答 · 你若是过来人，一句亲历就够" note="答案就在同学里" />}
      />
      <AnswerDock post={post} />
    </>
  )
}
