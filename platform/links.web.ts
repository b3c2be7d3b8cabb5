import type { Links } from "./types"

// Read before the navigator puts its own addresses there.
const address = window.location.href
const [visit] = performance.getEntriesByType("navigation") as PerformanceNavigationTiming[]

export const links: Links = {
  isStartPageShown: true,
  // A page that is reloaded, or returned to, was opened by its link long ago.
  startLink: async () => (visit?.type === "reload" || visit?.type === "back_forward" ? null : address),
  onLink: () => () => {},
  rewriteStartPage(rewrite) {
    const path = rewrite(address)
    if (path !== null) window.history.replaceState(window.history.state, "", path)
  },
}
