import { useRouter } from "expo-router"
import { useState } from "react"
import { FIRST_PLACE, mapTabParam, type Place } from "./place"

/** The open part of the inbox: where the last link led, or the member has gone since. */
export function useInboxPlace(tab: string | undefined) {
  const router = useRouter()
  const [followedTab, setFollowedTab] = useState(tab)
  const [place, setPlace] = useState<Place>({ ...FIRST_PLACE, ...mapTabParam(tab) })
  if (tab !== followedTab) {
    setFollowedTab(tab)
    setPlace({ ...place, ...mapTabParam(tab) })
  }

  function goTo(part: Partial<Place>): void {
    setPlace({ ...place, ...part })
    // Or the next link to the same part would change nothing.
    if (tab !== undefined) router.setParams({ tab: undefined })
  }

  return { place, goTo }
}
