import type { Page, Request } from "@playwright/test"

const followed = new WeakMap<Page, Set<Request>>()

/** The page's reads, writes and scripts that have not ended yet. `openApp` follows them from the page's beginning. */
export function requestsUnderWay(page: Page): ReadonlySet<Request> {
  const known = followed.get(page)
  if (known) return known
  const requests = new Set<Request>()
  followed.set(page, requests)
  page.on("request", (request) => {
    // A reload ends what the page was asking for, and not always with a word.
    if (request.isNavigationRequest() && request.frame() === page.mainFrame()) requests.clear()
    if (["fetch", "xhr", "script"].includes(request.resourceType())) requests.add(request)
  })
  page.on("requestfinished", (request) => requests.delete(request))
  page.on("requestfailed", (request) => requests.delete(request))
  return requests
}
