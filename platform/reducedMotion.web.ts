import type { ReducedMotion } from "./types"

// Not react-native-web's AccessibilityInfo: it files listeners by their source text, so two users remove each other's.
const preference = matchMedia("(prefers-reduced-motion: reduce)")

export const reducedMotion: ReducedMotion = {
  isOn: () => preference.matches,
  subscribe(onChange) {
    preference.addEventListener("change", onChange)
    return () => preference.removeEventListener("change", onChange)
  },
}
