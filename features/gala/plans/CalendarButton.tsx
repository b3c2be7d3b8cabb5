/*
 * Offers the gala as a calendar entry, by asking the surrounding app first and downloading an .ics
 * text otherwise. Only the download changes the label to the saved one.
 */
import { useState } from "react"
import type { StyleProp, ViewStyle } from "react-native"
import { askApp, hasAppAround, isInWebView } from "@/core/appAround"
import { events, track } from "@/core/telemetry/track"
import { download } from "@/platform/download"
import { GalaBtn } from "../look/GalaBtn"
import { useGalaText } from "../texts/galaText"
import { buildGalaEventIcs, GALA_CALENDAR_FILENAME } from "./galaCalendar"

/** In the app's web view, which saves no files, the app itself offers the event; one that can't has no button. */
export function CalendarButton({ style }: { style: StyleProp<ViewStyle> }) {
  const t = useGalaText()
  const [isSaved, setIsSaved] = useState(false)
  // Worked out once on the first render, so the button can't come or go while it is mounted.
  const [isUseless] = useState(() => isInWebView() && !hasAppAround())
  if (isUseless) return null

  function save() {
    // A truthy answer ends it here: no file is made, the label stays, and this component tracks
    // nothing.
    if (askApp({ type: "kq-gala-add-to-calendar" })) return
    download({ name: GALA_CALENDAR_FILENAME, text: buildGalaEventIcs(), type: "text/calendar" })
    setIsSaved(true)
    track(events.dmCalendarAdd, { surface: "web" })
  }
  return (
    <GalaBtn
      label={t(isSaved ? "gala.beforePlan.calendarSaved" : "gala.beforePlan.calendar")}
      a11y={t("gala.beforePlan.calendarA11y")}
      onPress={save}
      style={style}
    />
  )
}
