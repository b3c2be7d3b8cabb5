import { expect, type Page } from "@playwright/test"
import { requestsUnderWay } from "../support/requestsUnderWay"

/** Long enough for content that is drawn in steps, one a frame. */
const QUIET_FRAMES = 4
const IDLE_WITHIN_MS = 500

/** A bar that tells a figure, such as a card's completeness, is not waiting for anything. */
const SPINNER = "[role=progressbar]:not([aria-valuenow])"

/** A long list in a tall window takes a busy machine many seconds to draw. */
const SETTLES_WITHIN_MS = 45_000

/** What the page is still busy with during the next frames. */
const activityIn = (page: Page): Promise<string[]> =>
  page.evaluate(
    async ([frames, timeout, spinner]) => {
      let changes = 0
      const observer = new MutationObserver(() => changes++)
      observer.observe(document.body, { childList: true, subtree: true })
      for (let frame = 0; frame < frames && changes === 0; frame++) {
        await new Promise(requestAnimationFrame)
        // React may work at one step for many frames. A page that plays a film may never be idle.
        await new Promise((resolve) => requestIdleCallback(resolve, { timeout }))
      }
      observer.disconnect()
      const spinning = [...document.querySelectorAll(spinner)].filter((element) => element.checkVisibility())
      return [
        ...(document.querySelector("#root *") ? [] : ["starting"]),
        ...(changes > 0 ? ["drawing"] : []),
        ...spinning.map((element) => `a spinner beside "${element.parentElement?.textContent.slice(0, 60)}"`),
      ]
    },
    [QUIET_FRAMES, IDLE_WITHIN_MS, SPINNER] as const,
  )

/** Waits until no request is under way, no spinner shows, and nothing is drawn any more. */
export async function waitUntilSettled(page: Page): Promise<void> {
  const underWay = () => [...requestsUnderWay(page)].map((request) => request.url())
  // An answer that arrives in the last frame has not been drawn yet, so requests count before and after.
  const busyWith = async () => [...underWay(), ...(await activityIn(page)), ...underWay()]
  await expect
    .poll(busyWith, { message: `${page.url()} comes to rest`, intervals: [0], timeout: SETTLES_WITHIN_MS })
    .toEqual([])
}

/**
 * Opens an address such as "/dm/abc" in the app that has come to rest, as the browser's Forward does, and waits until the
 * screen has settled. That takes a fraction of a reload; what the app has read so far stays in its cache.
 */
export async function goToScreen(page: Page, address: string): Promise<void> {
  await page.evaluate((url) => {
    history.pushState(null, "", url)
    dispatchEvent(new PopStateEvent("popstate"))
  }, `/web${address}`)
  await waitUntilSettled(page)
}

/** Where the app stands now, without /web and the query: a screen may have led elsewhere. */
export const shownPath = (page: Page): string => new URL(page.url()).pathname.replace(/^\/web/, "") || "/"
