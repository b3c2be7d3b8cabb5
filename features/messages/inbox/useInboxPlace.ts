import { useState } from "react"
import { setRouteParams } from "@/ui/navigation"
import { FIRST_PLACE, mapTabParam, type Place } from "./place"

/** The open part of the inbox: where the last link led, or the member has gone since. */
export function useInboxPlace(tab: string | undefined) {
  const [followedTab, setFollowedTab] = useState(tab)
  const [place, setPlace] = useState<Place>({ ...FIRST_PLACE, ...mapTabParam(tab) })
  if (tab !== followedTab) {
    setFollowedTab(tab)
    setPlace({ ...place, ...mapTabParam(tab) })
  }

  function goTo(part: Partial<Place>): void {
    setPlace({ ...place, ...part })
    // Or the next link to the same part would change nothing.
    if (tab !== undefined) setRouteParams({ tab: undefined })
  }

  return { place, goTo }
}
