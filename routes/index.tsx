import { useAuth } from "@/core/session/InviteAuthProvider"
import { Redirect } from "@/ui/Redirect"

/** Sends a visitor to the sign-in page. A member is taken on by the start-up routing, which knows what waits for them. */
export default function Entry() {
  const { isSignedIn } = useAuth()
  return isSignedIn ? null : <Redirect href="/(auth)/sign-in" />
}
