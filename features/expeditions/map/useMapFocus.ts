import { useState } from "react"
import type { CampusMapPoint } from "@/features/campusMap/mapSpace"
import { useTimeout } from "@/ui/useTimeout"

/** By then the canvas has its new size. */
const CENTRE_AFTER_MS = 80

export type MapFocus = { key: string; point: CampusMapPoint }

/**
 * Centres the focus when it becomes another, and again whenever `layoutKey` changes. Its point is the one that it
 * had at first, so that a member's walking doesn't move the view.
 */
export function useMapFocus(
  focus: MapFocus | undefined,
  layoutKey: string,
  centre: (point: CampusMapPoint) => void,
): void {
  const [remembered, setRemembered] = useState(focus)
  if (focus && focus.key !== remembered?.key) setRemembered(focus)

  const occasion = focus && `${focus.key} ${layoutKey}`
  useTimeout(() => remembered && centre(remembered.point), { ms: CENTRE_AFTER_MS, after: occasion })
}
