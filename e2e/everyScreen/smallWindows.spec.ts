/*
 * Visits the screens in one running app and looks at each in two awkward windows: a low one, where
 * the scrolling area may shrink to nothing, and a narrow one, where controls may be cut off. Each
 * window has its own look function, which returns the faults as sentences; an empty list means
 * that the screen passes. The looks run inside the page, so their limits are passed in as
 * arguments.
 */
import type { Page } from "@playwright/test"
import { expect, LIN, test } from "../support/app"
import { goToScreen, shownPath, waitUntilSettled } from "./goToScreen"
import { screenAddresses } from "./screenAddresses"

/** What scrolls keeps room for a message or two. */
const LEAST_SCROLLED = 90

/** Within a field's padding: a few words. */
const LEAST_WRITTEN = 80

/** Some pictures and pages reach over their own margins. */
const OVERHANG = 8

/**
 * Judges the tallest area that really scrolls, so small scrollers beside it do no harm. The extra
 * pixel allows for rounding. A screen where nothing scrolls passes; its maximum would be
 * -Infinity, hence the check on the length.
 */
const crampedOn = (page: Page): Promise<string[]> =>
  page.evaluate((least) => {
    const heights = [...document.querySelectorAll("main *")]
      .filter((one) => one.scrollHeight > one.clientHeight + 1)
      .filter((one) => /auto|scroll/.test(getComputedStyle(one).overflowY))
      .map((one) => one.clientHeight)
    const most = Math.max(...heights)
    return heights.length > 0 && most < least ? [`only ${most} px scroll`] : []
  }, LEAST_SCROLLED)

const cutOffOn = (page: Page): Promise<string[]> =>
  page.evaluate(
    ([least, overhang]) => {
      // Looks through all ancestors, because a control beyond the edge can still be reached if one
      // of them scrolls sideways.
      const scrollsSideways = (one: Element | null): boolean =>
        !!one && (/auto|scroll/.test(getComputedStyle(one).overflowX) || scrollsSideways(one.parentElement))
      const nameOf = (one: Element) => one.ariaLabel || one.textContent.slice(0, 30)
      const controls = [...document.querySelectorAll("main :is(button, a, input, textarea, [tabindex='0'])")]
      const seen = controls.filter((one) => one.checkVisibility() && one.clientWidth > 0)
      const cut = seen.filter((one) => {
        const { left, right } = one.getBoundingClientRect()
        return (left < -overhang || right > innerWidth + overhang) && !scrollsSideways(one.parentElement)
      })
      const tight = seen.filter((one) => {
        const { paddingLeft, paddingRight } = getComputedStyle(one)
        // clientWidth includes the padding, so a field 120 px wide with 24 px on either side
        // leaves 72 px for words and is reported.
        const room = one.clientWidth - Number.parseFloat(paddingLeft) - Number.parseFloat(paddingRight)
        return one.matches("textarea, input:not([type=checkbox])") && room < least
      })
      return [
        ...cut.map((one) => `"${nameOf(one)}" is cut off`),
        ...tight.map((one) => `"${nameOf(one)}" leaves no room for words`),
      ]
    },
    [LEAST_WRITTEN, OVERHANG] as const,
  )

const WINDOWS = [
  { name: "a phone held sideways", width: 844, height: 390, look: crampedOn },
  // Tall, since lists don't draw what is scrolled out of sight.
  { name: "a phone's page enlarged by half", width: 260, height: 3600, look: cutOffOn },
]

test("every screen can be used in a low and in a narrow window", async ({ openApp, service }) => {
  test.setTimeout(240_000)
  await service.reset("default")
  const page = await openApp({ as: LIN, path: "review-detail" })
  await waitUntilSettled(page)
  const seen = new Set<string>()
  const inTurn = [...WINDOWS]
  for (const { address } of screenAddresses()) {
    await goToScreen(page, address)
    const path = shownPath(page)
    // Different addresses may end on the same path, which is looked at once.
    if (seen.has(path)) continue
    seen.add(path)
    for (const { name, look, ...window } of inTurn) {
      await page.setViewportSize(window)
      // A fault counts only if it is still there after the screen has settled; most of the waiting
      // is thus spent on suspects.
      if ((await look(page)).length === 0) continue
      await waitUntilSettled(page)
      expect.soft(await look(page), `${path} in ${name}`).toEqual([])
    }
    // The next screen starts in the window that is already set, which saves a resize.
    inTurn.reverse()
  }
})
