import { useQueryClient } from "@tanstack/react-query"
import { usePathname } from "expo-router"
import { useEffect } from "react"
import { claimAnonymousPersonaDraft } from "@/core/persona/personaCache"
import { holdIdentity } from "@/core/session/session"
import { unlessRefused } from "@/core/stores/unlessRefused"
import { flushLocalPortraitDims } from "./flushLocalPortraitDims"

/** Makes the persona tests done on this device the member's own, those from before signing in included. */
export function PersonaUpload() {
  const queryClient = useQueryClient()
  const pathname = usePathname()

  // Every other page is a chance to send what a test has brought, or what could not be sent before.
  // biome-ignore lint/correctness/useExhaustiveDependencies: the page itself doesn't matter.
  useEffect(() => {
    const identity = holdIdentity()
    const { userId } = identity
    if (!userId) return
    unlessRefused(() => claimAnonymousPersonaDraft(userId))
    flushLocalPortraitDims(identity, queryClient).catch(() => {})
  }, [pathname, queryClient])
  return null
}
