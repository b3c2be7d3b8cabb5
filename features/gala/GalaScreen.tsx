import { useEffect } from "react"
import { events, track } from "@/core/telemetry/track"
import { useFirstRouteParams, useRouteParams } from "@/ui/navigation"
import { useMemberRecords } from "./page/useMemberRecords"
import { GALA_REF_PARAM } from "./referral/ticketReferral"
import { GalaNativeSurface } from "./webView/GalaNativeSurface"

/** The phone shows the web page (`GalaScreen.web.tsx`) in a web view, and never holds a pass itself. */
export function GalaScreen() {
  const { focus, host } = useRouteParams("focus", "host")
  const { via } = useFirstRouteParams(GALA_REF_PARAM)
  useMemberRecords()
  useEffect(() => track(events.galaOpen, { hadPass: false }), [])
  return <GalaNativeSurface focus={focus} via={via} hostMode={host === "1"} />
}
