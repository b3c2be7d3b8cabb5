import { useIsFocused } from "expo-router"
import { useSyncExternalStore } from "react"
import { nativeUserActivity } from "@/core/activity/userActivity"

const isAppActive = () => nativeUserActivity.getSnapshot().appState === "active"

/** Whether the member can see this screen: no other one covers it, and the app is in the foreground. */
export function useIsInFront(): boolean {
  const isActive = useSyncExternalStore(nativeUserActivity.subscribe, isAppActive)
  return useIsFocused() && isActive
}
