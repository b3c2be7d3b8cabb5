import { type Href, useRouter, useSegments } from "expo-router"

export type ChatParams = {
  seed?: string
  /** "1" asks the seed at once; otherwise it waits in the composer. */
  autoSend?: "1"
  /** Tells two requests with the same seed apart. */
  requestId?: string
}

/** Whether an address, with or without its group, is that of a tab. */
export const isTabPage = (address: string): boolean =>
  /^\/(?:\(tabs\)\/)?(?:activities|chat|dm|inbox|me|search)(?:\?|$)/.test(address)

/**
 * The one way to a tab. A page above the tabs is left for the tab below it, and a tab gives way to the other; a plain
 * push would open a second set of tabs with a second chat, which then overwrites the first one's transcript.
 */
export function useShowTab(): (tab: Href) => void {
  const router = useRouter()
  const isInTabs = useSegments()[0] === "(tabs)"
  return (tab) => (isInTabs ? router.navigate(tab) : router.dismissTo(tab))
}

export function useShowChat(): (params?: ChatParams) => void {
  const showTab = useShowTab()
  return (params = {}) => showTab({ pathname: "/(tabs)/chat", params })
}
