import { expect, type Page, type Request } from "@playwright/test"

/** Long enough for content that is drawn in steps, one a frame. */
const QUIET_FRAMES = 4

/** A bar that tells a figure, such as a card's completeness, is not waiting for anything. */
const SPINNER = "[role=progressbar]:not([aria-valuenow])"

/** A long list in a tall window takes a busy machine many seconds to draw. */
const SETTLES_WITHIN_MS = 45_000

const requestsUnderWay = new WeakMap<Page, Set<Request>>()

function requestsOf(page: Page): Set<Request> {
  const known = requestsUnderWay.get(page)
  if (known) return known
  const requests = new Set<Request>()
  requestsUnderWay.set(page, requests)
  page.on("request", (request) => {
    if (["fetch", "xhr", "script"].includes(request.resourceType())) requests.add(request)
  })
  page.on("requestfinished", (request) => requests.delete(request))
  page.on("requestfailed", (request) => requests.delete(request))
  return requests
}

/** What the page is still busy with during the next frames. */
const activityIn = (page: Page): Promise<string[]> =>
  page.evaluate(
    async ([frames, spinner]) => {
      let changes = 0
      const observer = new MutationObserver(() => changes++)
      observer.observe(document.body, { childList: true, subtree: true })
      for (let frame = 0; frame < frames && changes === 0; frame++) await new Promise(requestAnimationFrame)
      // On a slow machine React works on a transition for many frames before anything of it is drawn.
      await new Promise((resolve) => requestIdleCallback(resolve, { timeout: 5_000 }))
      observer.disconnect()
      const spinning = [...document.querySelectorAll(spinner)].filter((element) => element.checkVisibility())
      return [
        ...(document.querySelector("#root *") ? [] : ["starting"]),
        ...(changes > 0 ? ["drawing"] : []),
        ...spinning.map((element) => `a spinner beside "${element.parentElement?.textContent.slice(0, 60)}"`),
      ]
    },
    [QUIET_FRAMES, SPINNER] as const,
  )

/** Waits until no request is under way, no spinner shows, and nothing is drawn any more. */
export async function waitUntilSettled(page: Page): Promise<void> {
  const requests = requestsOf(page)
  const underWay = () => [...requests].map((request) => request.url())
  // An answer that arrives in the last frame has not been drawn yet, so requests count before and after.
  const busyWith = async () => [...underWay(), ...(await activityIn(page)), ...underWay()]
  await expect
    .poll(busyWith, { message: `${page.url()} comes to rest`, intervals: [0], timeout: SETTLES_WITHIN_MS })
    .toEqual([])
}

/**
 * Opens an address such as "/dm/abc" in the app that is loaded, as the browser's Forward does, and waits until the
 * screen has settled. That takes a fraction of a reload; what the app has read so far stays in its cache.
 */
export async function goToScreen(page: Page, address: string): Promise<void> {
  if (!requestsUnderWay.has(page)) await waitUntilSettled(page)
  await page.evaluate((url) => {
    history.pushState(null, "", url)
    dispatchEvent(new PopStateEvent("popstate"))
  }, `/web${address}`)
  await waitUntilSettled(page)
}

/** Where the app stands now, without /web and the query: a screen may have led elsewhere. */
export const shownPath = (page: Page): string => new URL(page.url()).pathname.replace(/^\/web/, "") || "/"
