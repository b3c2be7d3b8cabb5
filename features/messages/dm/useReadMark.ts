import { useEffect, useEffectEvent } from "react"
import { postAction } from "@/core/api/actions"
import { apiPath } from "@/core/apiPath"
import { dmListQuery } from "@/core/queries/dmList"
import { useIsInFront } from "@/ui/useIsInFront"
import { useWrite } from "@/ui/useWrite"

/** Marks the conversation as read when it comes to the front, and again with each message of the other member. */
export function useReadMark(id: string, newestFromPeer = ""): void {
  const isInFront = useIsInFront()
  const { run } = useWrite({
    send: (_messageId: string) => postAction(apiPath`/api/dm/${id}/read`),
    // A mark under way may have passed the service before the next message did.
    laneOf: (messageId) => messageId,
    refreshes: [dmListQuery()],
    // A mark that fails is made up for by the next one.
    failed: () => undefined,
  })
  const mark = useEffectEvent(run)
  useEffect(() => {
    if (isInFront) mark(newestFromPeer)
  }, [newestFromPeer, isInFront])
}
