import { useQuery } from "@tanstack/react-query"
import { useEffect, useRef } from "react"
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
    refetch()
  }, [isSample, refetch])

  return { data, error, isPending, refetch }
}
