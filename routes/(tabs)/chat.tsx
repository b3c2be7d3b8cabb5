/*
 * Imports its screen outright, not through lazyScreen, and spreads four link parameters into its
 * props.
 */
import { ChatScreen } from "@/features/chat/ChatScreen"
import { useRouteParams } from "@/ui/navigation"

export default function ChatRoute() {
  return <ChatScreen {...useRouteParams("seed", "autoSend", "requestId", "focus")} />
}
