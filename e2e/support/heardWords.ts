import type { Page } from "@playwright/test"

/** For `openApp`'s `prepare`: notes what the app has a screen reader say, in a place that a test can't look into. */
export const listenIn = (page: Page) =>
  page.addInitScript(() => {
    const heard: string[] = []
    Object.assign(window, { heard })
    const attachShadow = Element.prototype.attachShadow
    Element.prototype.attachShadow = function (init) {
      const root = attachShadow.call(this, init)
      const reader = new MutationObserver((changes) => {
        for (const { addedNodes, target } of changes)
          if ((target as Element).ariaLive === "polite")
            heard.push(...[...addedNodes].map((node) => node.textContent ?? ""))
      })
      // As a screen reader, which misses what stands in a new place from the beginning.
      setTimeout(() => reader.observe(root, { childList: true, subtree: true }))
      return root
    }
  })

/** All that was said so far, the oldest first. */
export const heardWords = (page: Page): Promise<string[]> =>
  page.evaluate(() => (window as unknown as { heard: string[] }).heard)
