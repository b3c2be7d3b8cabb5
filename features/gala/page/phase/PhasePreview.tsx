/*
 * Fills the page under a tab whose phase has not come yet, binding the preview to the viewed tab,
 * the host mode and the clock.
 */
import { galaDaysLeft } from "@/core/gala/clock"
import { GalaPhasePreview } from "../../preview/GalaPhasePreview"
import { useGala, useGalaActions } from "../GalaContext"
import { useGalaNow } from "../useGalaClock"

export function PhasePreview() {
  const { viewing, hostMode } = useGala()
  const { openHostRehearsal, goToWall } = useGalaActions()
  // Read once for both the time and the days left, so the two agree within a render.
  const now = useGalaNow()
  return (
    <GalaPhasePreview
      phase={viewing}
      now={now}
      daysLeft={galaDaysLeft(now)}
      hostRehearsalActive={hostMode}
      onOpenHostRehearsal={openHostRehearsal}
      // Until the doors open, no tap on the wall records a petal.
      onPreviewPetalRoster={goToWall}
    />
  )
}
