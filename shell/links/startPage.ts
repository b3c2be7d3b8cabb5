import { links } from "@/platform/links"
import { nativeRouteFromDeepLink } from "./deepLink"

// The navigator opens the page's address by itself, so what no link may carry is first taken out of it. The
// development server has the screens at its root, not below "/web".
links.rewriteStartPage((address) => {
  const route = nativeRouteFromDeepLink(address)
  return route && (__DEV__ ? route : `/web${route}`)
})
