/*
 * Holds the draft of a new wall post, sends it and closes the sheet afterwards. `PostForm` draws
 * the fields and starts the sending, while this component owns the draft and the request.
 */
import { postAction } from "@/core/api/actions"
import { track } from "@/core/telemetry/track"
import { Sheet } from "@/ui/Sheet"
import { useUnsent } from "@/ui/useUnsent"
import { useWrite } from "@/ui/useWrite"
import { EVERY_WALL } from "../record/undertowPost"
import type { UndertowTopic } from "../record/vocabulary"
import { blockedReason, shortFailure } from "../record/writeFailure"
import { PostForm } from "./PostForm"
import { blankDraft, type NewPost, unlessBlank } from "./postDraft"

type ComposeModalProps = { presetTopic?: UndertowTopic; onClose: () => void }

/** Mounted anew for each opening. */
export function ComposeModal({ presetTopic, onClose }: ComposeModalProps) {
  const [draft, form] = useUnsent("wall post", () => blankDraft(presetTopic), { keeps: unlessBlank })
  const publish = useWrite({
    form,
    send: (post: NewPost) => postAction("/api/undertow/posts", post),
    refreshes: [EVERY_WALL],
    // A reason for a block comes first; otherwise the failure is put in short form, with the last
    // text as the fallback.
    failed: (error) => blockedReason(error) ?? shortFailure(error, 60, "发送失败 · 稍后再试"),
    showsFailure: "inline",
    onDone: (_answer, { kind, topic, anonymous }) => track("undertow_post", { kind, topic, anon: anonymous }),
    onDoneHere: onClose,
  })

  // While the post is being sent, closing is ignored, so the member stays to see the outcome.
  // Otherwise the old failure is cleared first, so that it doesn't greet the next opening.
  function close(): void {
    if (publish.isRunning) return
    publish.clearFailure()
    onClose()
  }

  return (
    <Sheet label="问所有人" closesOnBackdrop={false} onClose={close}>
      <PostForm draft={draft} onChange={form.change} publish={publish} onClose={close} />
    </Sheet>
  )
}
