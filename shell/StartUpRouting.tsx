import { usePathname, useRouter } from "expo-router"
import { useEffect } from "react"
import { useAuth } from "@/core/session/InviteAuthProvider"

/** Takes a signed-in member on from the pages that are for visitors. */
export function StartUpRouting() {
  const { isSignedIn } = useAuth()
  const pathname = usePathname()
  const router = useRouter()
  const isVisitorsPage = pathname === "" || pathname === "/" || pathname.startsWith("/sign-in")
  useEffect(() => {
    if (isSignedIn && isVisitorsPage) router.replace("/(tabs)/chat")
  }, [isSignedIn, isVisitorsPage, router])
  return null
}
