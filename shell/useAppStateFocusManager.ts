import { focusManager } from "@tanstack/react-query"
import { useEffect } from "react"
import { AppState } from "react-native"
import { nativeUserActivity } from "@/core/activity/userActivity"

/** Tells polling and the server-state cache whether the app is in front. */
export function useAppStateFocusManager(): void {
  useEffect(() => {
    nativeUserActivity.setAppState(AppState.currentState)
    const subscription = AppState.addEventListener("change", (state) => {
      nativeUserActivity.setAppState(state)
      focusManager.setFocused(state === "active")
    })
    return () => subscription.remove()
  }, [])
}
