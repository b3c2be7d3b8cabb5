import { postAction } from "@/core/api/actions"
import { track } from "@/core/telemetry/track"
import { Sheet } from "@/ui/Sheet"
import { useWrite } from "@/ui/useWrite"
import { EVERY_WALL } from "../record/undertowPost"
import type { UndertowTopic } from "../record/vocabulary"
import { blockedReason, shortFailure } from "../record/writeFailure"
import { PostForm } from "./PostForm"
import type { NewPost } from "./postDraft"

type ComposeModalProps = { visible: boolean; presetTopic?: UndertowTopic; onClose: () => void }

export function ComposeModal({ visible, presetTopic, onClose }: ComposeModalProps) {
  const publish = useWrite({
    send: (post: NewPost) => postAction("/api/undertow/posts", post),
    unsentAs: "wall post",
    refreshes: [EVERY_WALL],
    failed: (error) => blockedReason(error) ?? shortFailure(error, 60, "发送失败 · 稍后再试"),
    showsFailure: "inline",
    onDone: (_answer, { kind, topic, anonymous }) => track("undertow_post", { kind, topic, anon: anonymous }),
    onDoneHere: onClose,
  })

  function close(): void {
    if (publish.isRunning) return
    publish.clearFailure()
    onClose()
  }

  return (
    <Sheet visible={visible} label="问所有人" closesOnBackdrop={false} onClose={close}>
      <PostForm presetTopic={presetTopic} publish={publish} onClose={close} />
    </Sheet>
  )
}
