import { useFocusEffect } from "expo-router"
import { useShowChat } from "./useShowChat"

/** A page that gives way to the chat. The navigator's own redirect would open a second one above the first. */
export function ChatRedirect() {
  const showChat = useShowChat()
  useFocusEffect(() => showChat())
  return null
}
