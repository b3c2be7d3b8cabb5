/*
 * Reports `navigator.onLine` once during the call itself, then again at each `online` or `offline`
 * event until unsubscribed.
 */
import type { WatchReachability } from "./types"

export const watchReachability: WatchReachability = (onChange) => {
  const tell = () => onChange(navigator.onLine)
  tell()
  window.addEventListener("online", tell)
  window.addEventListener("offline", tell)
  return () => {
    window.removeEventListener("online", tell)
    window.removeEventListener("offline", tell)
  }
}
