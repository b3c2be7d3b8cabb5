import { useQuery } from "@tanstack/react-query"
import { useState } from "react"
import { useWrite } from "@/ui/useWrite"
import { readFix, realtimeEntryGate } from "../location/readFix"
import { ambientCountQuery } from "../records/lobby"
import { expeditionErrorMessage } from "../rules/failures"
import type { LatLng } from "../rules/gates"
import type { ExpeditionCampus } from "../rules/vocabulary"

export type NearbyActivity = ReturnType<typeof useNearbyActivity>

/** The count of members around one position, which is read when the member asks and never renewed by itself. */
export function useNearbyActivity(campus: ExpeditionCampus, refetchInterval: number | false) {
  const [position, setPosition] = useState<LatLng | null>(null)
  const query = ambientCountQuery(campus, position)
  // The key holds the exact position: it leaves the cache with the screen.
  const ambient = useQuery({ ...query, refetchInterval, gcTime: 0 })
  const locate = useWrite<void, LatLng>({
    send: (_, { isMounted }) =>
      readFix({
        refused: "未获得定位权限，附近粗略活跃人数保持未知",
        gate: realtimeEntryGate,
        isWanted: isMounted,
      }),
    failed: (error) => expeditionErrorMessage(error, "附近粗略活跃人数暂未读到"),
    showsFailure: "inline",
    onDoneHere({ lat, lng }) {
      // The same position again is the same key, which would not be read anew.
      if (lat === position?.lat && lng === position.lng) void ambient.refetch()
      else setPosition({ lat, lng })
    },
  })

  return {
    count: ambient.isError ? null : (ambient.data ?? null),
    hasFailed: ambient.isError,
    isBusy: locate.isRunning || ambient.isFetching,
    locateFailure: locate.failure,
    locate: () => locate.run(),
    forget() {
      setPosition(null)
      locate.clearFailure()
    },
  }
}
