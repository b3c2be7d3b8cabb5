import { useEffect } from "react"
import { events, track } from "@/core/telemetry/track"
import { useRouteParams } from "@/ui/navigation"
import { useMemberRecords } from "./page/useMemberRecords"
import { GalaNativeSurface } from "./webView/GalaNativeSurface"

/** The phone shows the web page (`GalaScreen.web.tsx`) in a web view, and never holds a pass itself. */
export function GalaScreen() {
  const { focus } = useRouteParams("focus")
  useMemberRecords()
  useEffect(() => track(events.galaOpen, { hadPass: false }), [])
  return <GalaNativeSurface focus={focus} />
}
