import { useRouter, useSegments } from "expo-router"

export type ChatParams = {
  seed?: string
  /** "1" asks the seed at once; otherwise it waits in the composer. */
  autoSend?: "1"
  /** Tells two requests with the same seed apart. */
  requestId?: string
}

/**
 * The one way to the chat. A page above the tabs is left for the chat below it and a tab gives way to it; a plain
 * push would open a second chat, which then overwrites the first one's transcript.
 */
export function useShowChat(): (params?: ChatParams) => void {
  const router = useRouter()
  const isInTabs = useSegments()[0] === "(tabs)"
  return (params = {}) => {
    const chat = { pathname: "/(tabs)/chat", params } as const
    if (isInTabs) router.navigate(chat)
    else router.dismissTo(chat)
  }
}
