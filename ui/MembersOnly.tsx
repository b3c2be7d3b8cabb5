import { Redirect } from "expo-router"
import type { ReactNode } from "react"
import { useAuth } from "@/core/session/InviteAuthProvider"

/** Sends a visitor to sign in. */
export function MembersOnly({ children }: { children: ReactNode }) {
  return useAuth().isSignedIn ? children : <Redirect href="/(auth)/sign-in" />
}
