/*
 * Holds and hides the native splash screen without making the caller wait; failures are swallowed.
 */
import { hideAsync, preventAutoHideAsync } from "expo-splash-screen"
import type { SplashScreen } from "./types"

const ignore = () => {}

export const splash: SplashScreen = {
  hold: () => void preventAutoHideAsync().catch(ignore),
  hide: () => void hideAsync().catch(ignore),
}
