import { useQuery, useQueryClient } from "@tanstack/react-query"
import { useEffect, useState } from "react"
import { inviteCodeQuery } from "@/core/queries/inviteCode"
import { ownProfileQuery, type ProfileView } from "@/core/queries/ownProfile"
import { portraitPctQuery } from "@/core/queries/portraitPct"
import { isGlowCabinHidden } from "@/core/stores/glowCabin"
import type { GlowReadiness } from "@/features/persona/glowBaseline"
import { useGlowReadiness } from "@/features/persona/useGlowReadiness"
import { useIsFocused } from "@/ui/navigation"

export type Standing = {
  isMember: boolean
  /** Undefined until the service has answered, like `invited`. */
  profile: ProfileView | undefined
  invited: number | undefined
  readiness: GlowReadiness
  showsGlowCabin: boolean
}

/** What the home knows of the member beside the completeness. */
export function useStanding(): Standing {
  const { readiness, memberId, me } = useGlowReadiness({ staleTime: 30_000 })
  const isMember = memberId !== null
  const profile = useQuery({ ...ownProfileQuery(), staleTime: 60_000, retry: false, enabled: isMember }).data
  const invited = useQuery({ ...inviteCodeQuery(memberId), retry: false }).data?.usedCount
  const [isPutAwayHere, setIsPutAwayHere] = useState(isGlowCabinHidden)

  const cache = useQueryClient()
  const isFocused = useIsFocused()
  useEffect(() => {
    if (!isFocused) return
    setIsPutAwayHere(isGlowCabinHidden())
    // The tab stays mounted, so nothing else would try a failed read again when the member comes back to it.
    for (const { queryKey } of [portraitPctQuery(), ownProfileQuery(), inviteCodeQuery(memberId)]) {
      void cache.refetchQueries({ queryKey, stale: true, type: "active" }, { cancelRefetch: false })
    }
  }, [isFocused, cache, memberId])

  const showsGlowCabin = isMember && !isPutAwayHere && !me?.glowCabinHidden
  return { isMember, profile, invited, readiness, showsGlowCabin }
}
