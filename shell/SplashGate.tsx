import { type ReactNode, useEffect } from "react"
import { useAuth } from "@/core/session/InviteAuthProvider"
import { splash } from "@/platform/splash"

/** Keeps the splash up until it is known who is signed in. */
export function SplashGate({ children }: { children: ReactNode }) {
  const { isLoaded } = useAuth()
  useEffect(() => {
    if (isLoaded) splash.hide()
  }, [isLoaded])
  return children
}
