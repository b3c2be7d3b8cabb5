/*
 * Shows the gala's web page. The address and the wall's state decide what is drawn: until the step
 * is `ready` there is only the gate, and after it the provider hands pass, wall, member and
 * address values to what lies within.
 */
import { useEffect, useEffectEvent } from "react"
import { events, track } from "@/core/telemetry/track"
import { useFirstRouteParams } from "@/ui/navigation"
import { GalaGate } from "./gate/GalaGate"
import { useWall } from "./gate/useWall"
import { GalaProvider } from "./page/GalaContext"
import { GalaProgramme } from "./page/GalaProgramme"
import { GalaSheets } from "./page/GalaSheets"
import { useMemberRecords } from "./page/useMemberRecords"
import { GalaPanel } from "./panels/GalaPanel"
import { captureGalaRef, GALA_REF_PARAM } from "./referral/ticketReferral"
import { applyGalaLang, GALA_LANG_PARAM } from "./texts/galaText"

/** The gate, and behind it the programme or, with `screen=1`, the big screen. */
export function GalaScreen() {
  const { lang, via, focus, host, screen } = useFirstRouteParams(
    GALA_LANG_PARAM,
    GALA_REF_PARAM,
    "focus",
    "host",
    "screen",
  )
  const { state, pass, submitPass, retry } = useWall()
  // Above the gate, so that the member's records load beside the wall.
  const member = useMemberRecords()

  // An effect event sees the current values without being a dependency. The arrival is thus
  // handled on mount alone, and a pass entered later at the gate does not count as another
  // opening.
  const arrive = useEffectEvent(() => {
    applyGalaLang(lang)
    captureGalaRef(via)
    track(events.galaOpen, { hadPass: pass !== "" })
  })
  useEffect(() => arrive(), [])

  // This return must stay below the hooks, which have to run in the same order on each render.
  if (state.step !== "ready") return <GalaGate state={state} onSubmit={submitPass} onRetry={retry} />
  return (
    <GalaProvider pass={pass} wall={state.wall} member={member} focus={focus} hostMode={host === "1"}>
      {screen === "1" ? <GalaPanel name="liveBroadcast" /> : <GalaProgramme />}
      <GalaSheets />
    </GalaProvider>
  )
}
