/*
 * Draws nothing of its own: opening this path leads straight to the chat tab.
 */
import { Redirect } from "expo-router"

export default function BindPhone() {
  return <Redirect href="/(tabs)/chat" />
}
