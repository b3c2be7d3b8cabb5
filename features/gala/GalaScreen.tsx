import { useEffect } from "react"
import { events, track } from "@/core/telemetry/track"
import { ScreenToCome } from "@/shell/ScreenToCome"
import { useMemberRecords } from "./page/useMemberRecords"

/** The phone shows the web page (`GalaScreen.web.tsx`) in a web view, and never holds a pass itself. */
export function GalaScreen() {
  useMemberRecords()
  useEffect(() => track(events.galaOpen, { hadPass: false }), [])
  return <ScreenToCome />
}
