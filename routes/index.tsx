import { Redirect } from "expo-router"
import { useAuth } from "@/core/session/InviteAuthProvider"

export default function Entry() {
  const { isLoaded, isSignedIn } = useAuth()
  if (!isLoaded) return null
  return <Redirect href={isSignedIn ? "/(tabs)/chat" : "/(auth)/sign-in"} />
}
