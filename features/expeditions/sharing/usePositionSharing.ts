import { useQueryClient } from "@tanstack/react-query"
import { useEffect, useState } from "react"
import { followPage } from "@/platform/page"
import { useToast } from "@/ui/ToastProvider"
import { expeditionQuery, presenceQuery } from "../records/gameQueries"
import { createPositionSharing, type PositionSharing } from "./positionSharing"

/**
 * Sharing is granted anew for every visit: arriving in a running game withdraws any earlier point, and leaving it
 * withdraws this one. The calling component has the game's id as its key.
 */
export function usePositionSharing(
  expeditionId: string,
  { isPlaying }: { isPlaying: boolean },
): PositionSharing {
  const cache = useQueryClient()
  const { show } = useToast()
  const [sharing] = useState(() =>
    createPositionSharing(expeditionId, {
      toast: show,
      forgetTeammates: () => cache.removeQueries({ queryKey: presenceQuery(expeditionId).queryKey }),
      rereadGame: () => cache.invalidateQueries({ queryKey: expeditionQuery(expeditionId).queryKey }),
    }),
  )

  useEffect(() => {
    if (!isPlaying) return
    void sharing.revokeOldPresence()
    const unfollow = followPage({ onLeave: sharing.leave, onReturn: sharing.revokeOldPresence })
    return () => {
      unfollow()
      sharing.leave()
    }
  }, [sharing, isPlaying])

  return sharing
}
