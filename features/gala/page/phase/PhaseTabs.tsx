/*
 * Binds the tabs to the page. Running phase and viewed tab go in apart, since they can differ.
 */
import { GalaPhaseTabs } from "../../plans/GalaPhaseTabs"
import { useGala, useGalaActions } from "../GalaContext"
import { useGalaNow } from "../useGalaClock"

export function PhaseTabs() {
  const { phase, viewing } = useGala()
  const { viewPhase } = useGalaActions()
  return <GalaPhaseTabs phase={phase} viewing={viewing} onView={viewPhase} now={useGalaNow()} />
}
