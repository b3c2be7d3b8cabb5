import Constants from "expo-constants"
import type { Settings } from "@/app.config"

/** What app.config.ts took from the build's environment. */
export const settings = Constants.expoConfig?.extra as Settings
