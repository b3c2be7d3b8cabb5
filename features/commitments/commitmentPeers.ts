import { useQuery } from "@tanstack/react-query"
import * as v from "valibot"
import { looseNumber } from "@/core/queries/recordFields"
import { serverQuery } from "@/core/queries/serverQuery"

const FRESH_MS = 60_000

export const commitmentPeersQuery = (itemId: string) =>
  serverQuery({
    key: ["commitment-peers", itemId],
    path: () => `/api/commitment-peers?itemId=${encodeURIComponent(itemId)}`,
    schema: v.object({ ok: v.literal(true), total: looseNumber }),
    staleTime: FRESH_MS,
    retry: false,
    keptOnDevice: true,
  })

/** How many other members marked an item. Only who marked it too is told; undefined while it is not known. */
export function useCommitmentPeerTotal(itemId: string | undefined, committed: boolean): number | undefined {
  const enabled = committed && !!itemId
  const { data } = useQuery({ ...commitmentPeersQuery(itemId ?? ""), enabled })
  return enabled ? data?.total : undefined
}
