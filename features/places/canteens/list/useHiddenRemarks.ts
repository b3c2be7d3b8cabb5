import { useQueryClient } from "@tanstack/react-query"
import { useHiddenItems } from "@/ui/useHiddenItems"
import { refreshAll } from "@/ui/useWrite"
import { ALL_POPULAR_SPOTS, ALL_SPOT_REVIEWS, type SpotRemark } from "../spotRecords"

const SOURCES = { spot_tip: ALL_POPULAR_SPOTS, spot_review: ALL_SPOT_REVIEWS }

export type RemarkType = keyof typeof SOURCES
export type HiddenRemarks = ReturnType<typeof useHiddenRemarks>

/** The tips and comments that the member has reported during this visit, which the service may go on sending. */
export function useHiddenRemarks() {
  const cache = useQueryClient()
  const hidden = useHiddenItems()

  function hide(type: RemarkType, id: string, outcome: "reported" | "blocked"): void {
    hidden.hide(type, id)
    // A blocked author's words leave both lists.
    refreshAll(cache, outcome === "blocked" ? Object.values(SOURCES) : [SOURCES[type]])
  }

  const shown = (type: RemarkType, remarks: readonly SpotRemark[] = []) =>
    remarks.filter(({ id }) => !hidden.isHidden(type, id))

  return { hide, shown }
}
