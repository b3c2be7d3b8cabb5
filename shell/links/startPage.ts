import { links } from "@/platform/links"
import { nativeRouteFromDeepLink } from "./deepLink"

// The navigator opens the page's own address, and must find no more in it than in any other link. The development server
// has the screens at its root.
links.rewriteStartPage((address) => {
  const route = nativeRouteFromDeepLink(address)
  return route && (__DEV__ ? route : `/web${route}`)
})
