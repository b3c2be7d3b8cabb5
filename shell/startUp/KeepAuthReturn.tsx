import { useGlobalSearchParams, usePathname } from "expo-router"
import { useEffect } from "react"
import { Platform } from "react-native"
import { useAuth } from "@/core/session/InviteAuthProvider"
import { setRouteParams } from "@/ui/navigation"
import { pendingAuthReturn, storeAuthReturn } from "../pending/authReturn"
import { signInParams } from "./arrivals"

/**
 * Keeps the `returnTo` of the sign-in page's address on the device, where the start-up routing finds it
 * afterwards. In turn it writes into that address what else waits on the device: a visitor may take the
 * address from a chat app to another browser.
 */
export function KeepAuthReturn() {
  const { isSignedIn } = useAuth()
  const isSigningIn = usePathname() === "/sign-in" && !isSignedIn
  const { returnTo } = useGlobalSearchParams()
  useEffect(() => {
    // Not stored again where it came from the device, or it would count as new.
    if (isSigningIn && returnTo !== pendingAuthReturn()) storeAuthReturn(returnTo)
  }, [isSigningIn, returnTo])

  useEffect(() => {
    if (!isSigningIn || Platform.OS !== "web") return
    let isCurrent = true
    const tell = (params: Record<string, string>) => {
      if (isCurrent && Object.keys(params).length > 0) setRouteParams(params)
    }
    signInParams().then(tell, () => {})
    return () => {
      isCurrent = false
    }
  }, [isSigningIn])
  return null
}
