import { useEffect } from "react"
import { api } from "@/core/api/api"
import { apiPath } from "@/core/apiPath"
import { holdIdentity } from "@/core/session/session"
import { useIsInFront } from "@/ui/useIsInFront"
import { refetchDmList } from "./threadWrites"

async function markRead(id: string): Promise<void> {
  const held = holdIdentity()
  await api(apiPath`/api/dm/${id}/read`, { method: "POST", body: "{}" })
  if (held.isCurrent()) refetchDmList()
}

/** Marks the conversation as read when it comes to the front, and again with each message of the other member. */
export function useReadMark(id: string, newestFromPeer: string | undefined): void {
  const isInFront = useIsInFront()
  // biome-ignore lint/correctness/useExhaustiveDependencies: each new message is marked anew.
  useEffect(() => {
    // A mark that fails is made up for by the next one.
    if (isInFront) markRead(id).catch(() => {})
  }, [id, newestFromPeer, isInFront])
}
