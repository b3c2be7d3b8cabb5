import { focusManager, onlineManager } from "@tanstack/react-query"

/** Calls back whenever the app comes to the front again, and returns what unsubscribes. */
export const onForeground = (callback: () => void): (() => void) =>
  focusManager.subscribe((isFocused) => isFocused && callback())

/** Calls back whenever the app may have been out of touch: it comes to the front again, or the network does. */
export function onReturn(callback: () => void): () => void {
  const stops = [onForeground(callback), onlineManager.subscribe((isOnline) => isOnline && callback())]
  return () => {
    for (const stop of stops) stop()
  }
}
