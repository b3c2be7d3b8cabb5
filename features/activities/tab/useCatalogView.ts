import { useQuery } from "@tanstack/react-query"
import { useState } from "react"
import { activityIndexForItemId, activityReturnItemId } from "@/core/activityItemId"
import { firstText } from "@/shell/links/address"
import { useRawRouteParams } from "@/ui/navigation"
import { activitiesQuery } from "../catalog/activitiesQuery"
import type { CatalogView } from "./CatalogChips"

const WHOLE_CATALOG: CatalogView = { scope: "now" }

/** The part of the catalog that is chosen, and what became of the activity that a link points at. */
export function useCatalogView() {
  const [view, setView] = useState(WHOLE_CATALOG)
  const linkedItemId = activityReturnItemId(firstText(useRawRouteParams().activity))
  // Links are numbered, so that one which comes back after another is followed again.
  const [link, setLink] = useState({ itemId: linkedItemId, number: 0 })
  if (linkedItemId !== link.itemId) {
    setLink({ itemId: linkedItemId, number: link.number + 1 })
    if (linkedItemId) setView(WHOLE_CATALOG)
  }

  const read = useQuery(activitiesQuery(view.scope))
  const activities = read.data?.activities
  const shown = view.school ? activities?.filter(({ school }) => school === view.school) : activities
  const isWhole = view.scope === "now" && !view.school
  /** -1 for one that the catalog lacks; undefined while that can't be told. */
  const linkedIndex =
    linkedItemId && isWhole && shown ? activityIndexForItemId(shown, linkedItemId) : undefined
  return { view, setView, read, shown, linkedItemId, linkedIndex, linkNumber: link.number }
}
