import { usePathname } from "expo-router"
import { type ReactNode, useEffect } from "react"
import { useAuth } from "@/core/session/InviteAuthProvider"
import { identifyUser } from "@/core/telemetry/hooks"
import { beginScreenStay } from "@/core/telemetry/screenStay"
import { events, track } from "@/core/telemetry/track"
import { splash } from "@/platform/splash"

/** Keeps the splash up until it is known who is signed in, and reports who it is and which screens are in use. */
export function SplashGate({ children }: { children: ReactNode }) {
  const { isLoaded, user } = useAuth()
  const pathname = usePathname()
  useEffect(() => {
    let endStay: (() => void) | undefined
    // Only once the way has ended there: from one tab's page to another tab, it leads through the first.
    const timer = setTimeout(() => {
      endStay = beginScreenStay(pathname)
    })
    return () => {
      clearTimeout(timer)
      endStay?.()
    }
  }, [pathname])
  useEffect(() => {
    if (isLoaded) splash.hide()
  }, [isLoaded])
  useEffect(() => {
    if (!user) return
    track(events.signIn)
    identifyUser(user.id, { name: user.name, email: user.email, school: user.school })
  }, [user])
  return children
}
