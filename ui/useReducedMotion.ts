import { useSyncExternalStore } from "react"
import { reducedMotion } from "@/platform/reducedMotion"

/** Whether the member wants things to stand still; the component follows the setting. */
export const useReducedMotion = (): boolean =>
  useSyncExternalStore(reducedMotion.subscribe, reducedMotion.isOn)
