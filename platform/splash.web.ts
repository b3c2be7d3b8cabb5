import type { SplashScreen } from "./types"

// The page itself brings its splash, so that something stands there before any script has loaded.
export const splash: SplashScreen = {
  hold: () => {},
  hide: () => document.getElementById("splash")?.remove(),
}
