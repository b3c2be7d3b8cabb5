import type { QueryClient } from "@tanstack/react-query"
import { assertDone } from "@/core/api/actions"
import { api } from "@/core/api/api"
import { markPersonaDimsFlushed, personaDimsFlushed, personaDimsForFlush } from "@/core/persona/personaCache"
import { ownProfileQuery } from "@/core/queries/ownProfile"
import { portraitPctQuery } from "@/core/queries/portraitPct"
import { createSerialQueue } from "@/core/serialQueue"
import type { HeldIdentity } from "@/core/session/session"

const inTurn = createSerialQueue()

const uploadOf = (ownerId: string) => JSON.stringify({ dims: personaDimsForFlush(ownerId) })
const NOTHING = JSON.stringify({ dims: [] })

/** Sends the results of the member's persona tests, unless the service has them all. */
export function flushLocalPortraitDims(identity: HeldIdentity, queryClient: QueryClient): Promise<void> {
  return inTurn(async () => {
    const ownerId = identity.userId
    if (!ownerId || !identity.isCurrent() || personaDimsFlushed(ownerId)) return
    const body = uploadOf(ownerId)
    if (body !== NOTHING) {
      assertDone(await api("/api/portrait/dim/flush", { method: "POST", body, identity }))
      if (!identity.isCurrent()) return
      for (const { queryKey } of [{ queryKey: ["me"] }, portraitPctQuery(), ownProfileQuery()])
        queryClient.invalidateQueries({ queryKey })
    }
    // A result that has come meanwhile is still to be sent.
    if (body === uploadOf(ownerId)) markPersonaDimsFlushed(ownerId)
  })
}
