/*
 * Keeps the same-side state of one probe and its two writes, revealing oneself and asking a peer.
 * Both post an action, read the side afresh and put it into the cache entry that the query
 * watches, so the card redraws from one source. The query stays disabled until a reveal has
 * succeeded here.
 */
import { useQuery, useQueryClient } from "@tanstack/react-query"
import { useState } from "react"
import { postAction } from "@/core/api/actions"
import { readFromService, serverQuery } from "@/core/queries/serverQuery"
import { useToast } from "@/ui/ToastProvider"
import { useOwnTexts } from "@/ui/texts/locale"
import { useWrite, type WriteCall } from "@/ui/useWrite"
import { SameSideSchema } from "./probeRecords"
import { PROBE_TEXTS } from "./probeTexts"

/**
 * In milliseconds, for the toast after a failed request to a peer.
 */
const FAILURE_TOAST_MS = 2_000

/** Revealing oneself to those who chose alike, and asking them for their names. It outlives the card's folding. */
export function useSameSide(probeId: string) {
  const t = useOwnTexts(PROBE_TEXTS).sameSide
  const { show } = useToast()
  const cache = useQueryClient()
  const [isRevealed, setIsRevealed] = useState(false)
  const path = `/api/probe/same-side?probeId=${encodeURIComponent(probeId)}`
  // A query, so that the peer's consent, which comes as a realtime event, shows at once.
  const query = serverQuery({
    key: ["probe-same-side", probeId],
    path,
    schema: SameSideSchema,
    enabled: isRevealed,
  })
  const { data } = useQuery(query)

  // The probe's id is added to every body, so callers pass only what is particular to their
  // action.
  async function postAndRead(action: string, body: object, { identity }: WriteCall) {
    await postAction(action, { probeId, ...body })
    // The identity may change during either wait, so it is checked after the post and again after
    // the read; otherwise one member's side could land in the cache of another.
    if (!identity.isCurrent()) return
    const side = await readFromService(path, SameSideSchema)
    if (identity.isCurrent()) cache.setQueryData(query.queryKey, side)
  }

  const reveal = useWrite<void>({
    send: (_, call) => postAndRead("/api/probe/discoverable", { discoverable: true }, call),
    failed: () => t.revealFailed,
    showsFailure: "inline",
    // By now postAndRead has filled the cache, so the query is switched on with data already
    // there.
    onDoneHere: () => setIsRevealed(true),
  })
  const ask = useWrite({
    send: (peerToken: string, call) => postAndRead("/api/probe/connect", { peerToken }, call),
    // The lane is the peer's token, which keeps requests to different peers apart.
    laneOf: (peerToken) => peerToken,
    failed: () => undefined,
    onFailed: () => show(t.askFailed, { ms: FAILURE_TOAST_MS }),
  })
  // Data cached from before is held back until this instance has revealed.
  return { side: isRevealed ? data : undefined, reveal, ask }
}

export type SameSide = ReturnType<typeof useSameSide>
