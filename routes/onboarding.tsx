/*
 * Has no page of its own and sends its visitors on to the chat tab.
 */
import { Redirect } from "expo-router"

export default function OnboardingRedirect() {
  return <Redirect href="/(tabs)/chat" />
}
