import { useQueryClient } from "@tanstack/react-query"
import { useEffect, useRef } from "react"
import { channelMatchesQuery } from "@/core/queries/channelMatches"
import { ALL_CURRENT_ACTIONS } from "@/core/queries/currentActions"
import { useUser } from "@/core/session/InviteAuthProvider"
import { pendingReflectionsQuery } from "@/features/reflections/reflectionCache"
import { refreshAll } from "@/ui/useWrite"
import { EXPEDITION_ARCHIVES, EXPEDITION_LISTS, EXPEDITION_LOBBIES } from "../records/gameQueries"

/**
 * Reads anew what else a game's start or end changes. It goes by the record, not by the member's own writes: a teammate's
 * last check-in and the clock end games too.
 */
export function useReadAnewElsewhere(status: string | undefined): void {
  const cache = useQueryClient()
  const userId = useUser().user?.id
  const before = useRef(status)
  useEffect(() => {
    const hasChanged = before.current !== undefined && before.current !== status
    before.current = status
    if (!hasChanged) return
    refreshAll(cache, [
      channelMatchesQuery(),
      pendingReflectionsQuery(userId),
      ALL_CURRENT_ACTIONS,
      EXPEDITION_ARCHIVES,
      EXPEDITION_LISTS,
      EXPEDITION_LOBBIES,
    ])
  }, [cache, status, userId])
}
