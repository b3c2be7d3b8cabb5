import type { Locator, Page } from "@playwright/test"

/** Longer than the app takes presses for a second tap of the one before. */
const SEEN_AFTER_MS = 450
/** The place of a second tap, with some room for what still moves. */
const SAME_PLACE = 60

type Place = { x: number; y: number }

const lastPresses = new WeakMap<Page, Place>()
let isUnhurried = false

/** Shows the control as `click` does, and tells where. */
function placeOf(control: Locator, options?: { timeout?: number }): Promise<Place> {
  const showAndMeasure = (element: Element & { scrollIntoViewIfNeeded?: () => void }) => {
    element.scrollIntoViewIfNeeded?.()
    const { left, top, width, height } = element.getBoundingClientRect()
    return { x: left + width / 2, y: top + height / 2 }
  }
  return control.evaluate(showAndMeasure, undefined, options)
}

/**
 * Has every `click` of a test wait, as a person would, until they have seen what is now where they pressed last: for a
 * moment the app takes no press there. So does a `dblclick`, whose own two taps follow each other in a hurry, as those of
 * `tapTwice` and the mouse do.
 */
export function pressUnhurried(page: Page): void {
  if (isUnhurried) return
  isUnhurried = true
  const locators: Pick<Locator, "click" | "dblclick"> = Object.getPrototypeOf(page.locator("html"))
  for (const name of ["click", "dblclick"] as const) {
    const press = locators[name]
    locators[name] = async function (this: Locator, options) {
      const place = await placeOf(this, options)
      const last = lastPresses.get(this.page())
      lastPresses.set(this.page(), place)
      if (last && Math.hypot(place.x - last.x, place.y - last.y) < SAME_PLACE)
        await this.page().waitForTimeout(SEEN_AFTER_MS)
      await press.call(this, options)
    }
  }
}
