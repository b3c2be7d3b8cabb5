import type { UseQueryResult } from "@tanstack/react-query"
import { useEffect } from "react"
import type { ChannelMatches } from "@/core/queries/channelMatches"

/**
 * The matches, read anew while they lack the one to which a link has led: the inbox stays open behind other pages, where
 * a match may come about.
 */
export function useLinkedMatch(
  matchId: string | undefined,
  matches: UseQueryResult<ChannelMatches>,
  isInFront: boolean,
) {
  const { data, isLoading, isFetching, isError, refetch } = matches
  const missingId = data?.items.some(({ id }) => id === matchId) ? undefined : matchId
  useEffect(() => {
    if (missingId && isInFront) void refetch({ cancelRefetch: false })
  }, [missingId, isInFront, refetch])
  const isAwaited = !!missingId && isFetching && data?.items.length === 0
  return { data, isError, isLoading: isLoading || isAwaited }
}
