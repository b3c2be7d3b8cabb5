import { createContext, use, useState } from "react"
import { CAMPUS_META, type CampusId, campusFromParam, campusSchool, type SchoolCode } from "@/core/campuses"
import { useRawRouteParams, useSetOwnRouteParams } from "@/ui/navigation"
import { schoolColor } from "@/ui/schoolColor"
import { useResponsiveWidth } from "@/ui/useResponsiveViewport"

const WIDE_WINDOW = 900

/** What all parts of a guide share. */
export type Guide = {
  campus: CampusId
  school: SchoolCode
  shortName: string
  /** The school's colour. */
  accent: string
  wide: boolean
  chooseCampus: (campus: CampusId) => void
}

/**
 * For a guide's screen: it opens on the route's campus and writes every choice back, so that a reload keeps it.
 * `onChosen` resets the screen's own selection, also when the campus on screen was chosen again.
 */
export function useCampusGuide(onChosen?: (campus: CampusId) => void): Guide {
  const params = useRawRouteParams()
  const setParams = useSetOwnRouteParams()
  const [campus, setCampus] = useState(campusFromParam(params.campus) ?? "ZUR")
  const wide = useResponsiveWidth() >= WIDE_WINDOW

  function chooseCampus(chosen: CampusId): void {
    setCampus(chosen)
    setParams({ campus: chosen })
    onChosen?.(chosen)
  }

  const { shortName } = CAMPUS_META[campus]
  return { campus, school: campusSchool(campus), shortName, accent: schoolColor(campus), wide, chooseCampus }
}

export const GuideContext = createContext<Omit<Guide, "chooseCampus"> | null>(null)

/** For the parts inside a `GuidePage`. */
export function useGuide(): Omit<Guide, "chooseCampus"> {
  const guide = use(GuideContext)
  if (!guide) throw new Error("A guide's part stands outside a GuidePage")
  return guide
}
