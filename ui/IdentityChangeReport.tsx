import { useEffect, useEffectEvent } from "react"
import { createListeners } from "@/core/listeners"
import { holdIdentity } from "@/core/session/session"
import { useToast } from "./ToastProvider"

type Toast = Parameters<ReturnType<typeof useToast>["show"]>

let waiting: Toast | undefined
const reports = createListeners()

/**
 * Tells how a sign-out or a deletion ended, once it has. The screen that caused it is gone by then, and with it all
 * its toasts.
 */
export function reportIdentityChange(...toast: Toast): void {
  waiting = toast
  reports.tell()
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
    return reports.subscribe(showWaiting)
  }, [])
  return null
}
