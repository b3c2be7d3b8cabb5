import { useQuery, useQueryClient } from "@tanstack/react-query"
import { useState } from "react"
import { portraitFailureText } from "@/core/portraitFailureText"
import { addMySpot, type MySpot, mySpotsQuery, removeMySpot } from "@/core/queries/mySpots"
import { useAuth } from "@/core/session/InviteAuthProvider"
import { openSignIn } from "@/ui/navigation"
import { useWrite } from "@/ui/useWrite"
import { spotKey } from "../directory/spotKey"
import { ALL_POPULAR_SPOTS } from "../spotRecords"
import type { SpotItem } from "./spotList"

export type UsualSpotState = "none" | "saving" | "saved"

/** Which canteens are among the member's usual spots, and the button that adds or removes one. */
export function useUsualSpots() {
  const { user } = useAuth()
  const cache = useQueryClient()
  const query = mySpotsQuery()
  const { data, dataUpdatedAt } = useQuery({ ...query, enabled: !!user })
  const listed = (user && data?.spots) || []
  // An added spot counts as saved for as long as the list is the one that was known when the service took it.
  const [addedTo, setAddedTo] = useState<Record<string, string | undefined>>({})
  const listVersion = (readAt = 0) => `${user?.id} ${readAt}`

  const add = useWrite({
    laneOf: ({ key }: SpotItem) => key,
    send: ({ school, kind, name }) => addMySpot({ school, kind, name, tipVisibility: "anon" }),
    async onDone(_answer, { key }) {
      // A first read that is still under way would pass for the refreshed list.
      await cache.cancelQueries(query)
      const version = listVersion(cache.getQueryState(query.queryKey)?.dataUpdatedAt)
      setAddedTo((before) => ({ ...before, [key]: version }))
    },
    refreshes: [query, ALL_POPULAR_SPOTS],
    done: "已加入我的常去地点",
    failed: (error) => portraitFailureText(error, "保存失败 · 稍后再试"),
  })

  const remove = useWrite({
    async send({ key }: SpotItem, { identity }) {
      const isIt = (spot: MySpot) => spotKey(spot) === key
      const spots = listed.some(isIt) ? listed : (await cache.fetchQuery({ ...query, staleTime: 0 })).spots
      // It may be stored under its name and under an alias.
      await Promise.all(spots.filter(isIt).map(({ id }) => removeMySpot(id, identity)))
    },
    onDone(_answer, { key }) {
      setAddedTo((before) => ({ ...before, [key]: undefined }))
      cache.setQueryData(
        query.queryKey,
        (list) => list && { spots: list.spots.filter((spot) => spotKey(spot) !== key) },
        // This is not the refreshed list for which other adds wait.
        { updatedAt: cache.getQueryState(query.queryKey)?.dataUpdatedAt },
      )
    },
    refreshes: [query, ALL_POPULAR_SPOTS],
    refreshesOnFailure: true,
    done: "已移出我的常去",
    failed: () => "移出失败 · 稍后再试",
  })

  const listedKeys = new Set(listed.map(spotKey))

  function stateOf({ key }: SpotItem): UsualSpotState {
    if (add.underWay.some((item) => item.key === key)) return "saving"
    return listedKeys.has(key) || addedTo[key] === listVersion(dataUpdatedAt) ? "saved" : "none"
  }

  function recordSpot(item: SpotItem): void {
    if (!user) openSignIn()
    else if (stateOf(item) === "saved") remove.run(item)
    else add.run(item)
  }

  return { stateOf, recordSpot }
}
