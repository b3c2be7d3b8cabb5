import { useGlobalSearchParams, usePathname } from "expo-router"
import { useEffect } from "react"
import { useAuth } from "@/core/session/InviteAuthProvider"
import { storeAuthReturn } from "../pending/authReturn"

/** Keeps the `returnTo` of the sign-in page's address on the device, where the start-up routing finds it afterwards. */
export function KeepAuthReturn() {
  const { isSignedIn } = useAuth()
  const isSigningIn = usePathname() === "/sign-in" && !isSignedIn
  const { returnTo } = useGlobalSearchParams()
  useEffect(() => {
    if (isSigningIn) storeAuthReturn(returnTo)
  }, [isSigningIn, returnTo])
  return null
}
