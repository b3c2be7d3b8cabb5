import type { QueryClient } from "@tanstack/react-query"
import { assertDone } from "@/core/api/actions"
import { api } from "@/core/api/api"
import { markPersonaDimsFlushed, personaDimsFlushed, personaDimsForFlush } from "@/core/persona/personaCache"
import { ownProfileQuery } from "@/core/queries/ownProfile"
import { portraitPctQuery } from "@/core/queries/portraitPct"
import { createSerialQueue } from "@/core/serialQueue"
import type { HeldIdentity } from "@/core/session/session"

const inTurn = createSerialQueue()

/** Sends the results of the member's persona tests that the service doesn't have yet. */
export function flushLocalPortraitDims(identity: HeldIdentity, queryClient: QueryClient): Promise<void> {
  return inTurn(async () => {
    const ownerId = identity.userId
    if (!ownerId || !identity.isCurrent() || personaDimsFlushed(ownerId)) return
    const dims = personaDimsForFlush(ownerId)
    if (dims.length > 0) {
      const body = JSON.stringify({ dims })
      assertDone(await api("/api/portrait/dim/flush", { method: "POST", body, identity }))
      if (!identity.isCurrent()) return
      for (const { queryKey } of [{ queryKey: ["me"] }, portraitPctQuery(), ownProfileQuery()])
        void queryClient.invalidateQueries({ queryKey })
    }
    markPersonaDimsFlushed(ownerId, dims)
  })
}
