import { useQuery, useQueryClient } from "@tanstack/react-query"
import { useEffect, useState } from "react"
import { activityIndexForItemId, activityReturnItemId } from "@/core/activityItemId"
import { firstText } from "@/shell/links/address"
import { useRawRouteParams, useSetOwnRouteParams } from "@/ui/navigation"
import { activitiesQuery } from "../catalog/activitiesQuery"
import type { CatalogView } from "./CatalogChips"

const WHOLE_CATALOG: CatalogView = { scope: "now" }

/** Numbered, so that one which comes back is followed again. It is told once whether the catalog has the activity. */
type ActivityLink = { number: number; itemId?: string; outcome?: "found" | "gone" }

/** The part of the catalog that is chosen, and what became of the activity that a link points at. */
export function useCatalogView() {
  const [view, setView] = useState(WHOLE_CATALOG)
  const [link, setLink] = useState<ActivityLink>({ number: 0 })
  const queries = useQueryClient()
  const setParams = useSetOwnRouteParams()
  const arrived = firstText(useRawRouteParams().activity)
  useEffect(() => {
    if (!arrived) return
    // The parameters stay with the tab: the same link would change nothing the next time.
    setParams({ activity: undefined })
    const itemId = activityReturnItemId(arrived)
    setLink(({ number }) => ({ number: number + 1, itemId }))
    if (!itemId) return
    setView(WHOLE_CATALOG)
    // The tab may have stood since before the activity was announced.
    void queries.prefetchQuery(activitiesQuery(WHOLE_CATALOG.scope))
  }, [arrived, setParams, queries])

  const read = useQuery(activitiesQuery(view.scope))
  const activities = read.data?.activities
  const shown = view.school ? activities?.filter(({ school }) => school === view.school) : activities
  const isWhole = view.scope === "now" && !view.school
  const index = link.itemId && isWhole && shown ? activityIndexForItemId(shown, link.itemId) : undefined
  const isReadAnew = !read.isFetching && !read.isError
  if (index !== undefined && !link.outcome && (index >= 0 || isReadAnew)) {
    setLink({ ...link, outcome: index >= 0 ? "found" : "gone" })
  }
  const linked = {
    number: link.number,
    itemId: link.itemId,
    /** In the list as it is shown. */
    index: index === -1 ? undefined : index,
    isGone: link.outcome === "gone" && index === -1,
    /** Whether the catalog has it is open: only an earlier copy could be read. */
    isUnread: !link.outcome && index === -1 && read.isError,
  }
  return { view, setView, read, shown, linked }
}
