import { useEffect, useEffectEvent } from "react"
import { holdIdentity } from "@/core/session/session"
import { useToast } from "@/ui/ToastProvider"

type Toast = Parameters<ReturnType<typeof useToast>["show"]>

let waiting: Toast | undefined
const listeners = new Set<() => void>()

/**
 * Tells how a sign-out or a deletion ended, once it has. The screen that caused it is gone by then, and with it all
 * its toasts.
 */
export function reportIdentityChange(...toast: Toast): void {
  waiting = toast
  for (const listener of [...listeners]) listener()
}

export function IdentityChangeReport() {
  const { show } = useToast()
  const showToast = useEffectEvent((toast: Toast) => show(...toast))
  useEffect(() => {
    const held = holdIdentity()
    const showWaiting = () => {
      if (!waiting || !held.isCurrent()) return
      showToast(waiting)
      waiting = undefined
    }
    showWaiting()
    listeners.add(showWaiting)
    return () => {
      listeners.delete(showWaiting)
    }
  }, [])
  return null
}
