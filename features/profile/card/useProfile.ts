import { useQuery } from "@tanstack/react-query"
import { useEffect, useRef } from "react"
import { isRefusal } from "@/core/api/errors"
import { profileQuery } from "@/core/queries/ownProfile"

const MOST_SAMPLE_REREADS = 2

/** A member's record. A sample may have been sent in a bad moment, so the turn to one asks again, twice at most. */
export function useProfile(memberId: string, context: string | undefined) {
  const { data, error, isPending, refetch } = useQuery(profileQuery(memberId, context))
  const isSample = data?.isFallback ?? false
  const rereads = useRef(0)

  useEffect(() => {
    if (!isSample || rereads.current >= MOST_SAMPLE_REREADS) return
    rereads.current += 1
    void refetch()
  }, [isSample, refetch])

  // Who has left, or can't be seen any more, doesn't stay on show with what was read before.
  return { data: isRefusal(error) ? undefined : data, error, isPending, refetch }
}
