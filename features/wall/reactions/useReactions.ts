import { notifyManager } from "@tanstack/react-query"
import { useState } from "react"
import { postAction } from "@/core/api/actions"
import { apiPath } from "@/core/apiPath"
import { track } from "@/core/telemetry/track"
import { type Refreshed, useWrite } from "@/ui/useWrite"
import type { UndertowPost } from "../record/undertowPost"

type Reaction = { kind: "metoo" } | { kind: "poll"; pollIdx: number }

export type Reactions = ReturnType<typeof useReactions>

/** The member's "me too" and vote on one display of a post: shown at once, until `refreshes` bring them. */
export function useReactions(post: UndertowPost, refreshes: readonly Refreshed[]) {
  const [overlay, setOverlay] = useState<Reaction>()
  const emptyOverlay = () => setOverlay(undefined)
  const write = useWrite({
    ahead(reaction: Reaction) {
      setOverlay(reaction)
      return emptyOverlay
    },
    send: (reaction) => postAction(apiPath`/api/undertow/posts/${post.id}/react`, reaction),
    refreshes,
    // The poll may have closed, or the post gone.
    refreshesOnFailure: true,
    waitsForRefresh: true,
    failed: () => "没成功 · 稍后再试",
    onDone: (_answer, { kind }) => track("undertow_react", { kind, topic: post.topic, postKind: post.kind }),
    // The cache tells its readers a tick later; emptied before that, the count would fall back for a frame.
    onDoneHere: () => notifyManager.schedule(emptyOverlay),
  })

  const isCounted = post.myReactions.includes("metoo")
  const saidMeToo = isCounted || overlay?.kind === "metoo"
  return {
    saidMeToo,
    count: post.reactionCount + (saidMeToo && !isCounted ? 1 : 0),
    chosenIdx: overlay?.kind === "poll" ? overlay.pollIdx : post.myPollIdx,
    isBusy: write.isRunning,
    sayMeToo() {
      if (!saidMeToo) write.run({ kind: "metoo" })
    },
    vote: (pollIdx: number) => write.run({ kind: "poll", pollIdx }),
  }
}
