import { readFileSync } from "node:fs"
import { createRequire } from "node:module"
import { expect, type Page } from "@playwright/test"
import type Axe from "axe-core"

const axe = readFileSync(createRequire(`${process.cwd()}/`).resolve("axe-core/axe.min.js"), "utf8")

const WIDTHS = [390, 1280]

export const LANGUAGES = ["zh", "en"] as const

/** Settled although the check frowns: the grey of the tabs that aren't open. */
const RESTING_TAB = "foreground color: #9a9a9a"

/** A toast fades by its own timer, so the check may meet it half gone. */
const PASSING = "[data-testid=moving-toast]"

type Exceptions = {
  /**
   * The spoken names on this screen that by design don't repeat what their control shows: a card that is named by
   * what a press does, or a button whose name says more than its label.
   */
  spokenNames?: RegExp
}

/** What a screen reader or a weak eye would stumble over. */
async function faultsOf(page: Page, { spokenNames }: Exceptions): Promise<string[]> {
  const faults = await page.evaluate(async (passing) => {
    const { violations } = await (window as unknown as { axe: typeof Axe }).axe.run(
      { exclude: [passing] },
      // Without selectors, which take long to work out and which nobody reads.
      {
        runOnly: ["wcag2a", "wcag2aa", "wcag21a", "wcag21aa"],
        resultTypes: ["violations"],
        elementRef: true,
        selectors: false,
      },
    )
    return violations.flatMap(({ id, nodes }) =>
      nodes.map(({ element, html, any }) => ({
        id,
        // Not from `html`, where long attributes are cut.
        name: element?.getAttribute("aria-label") ?? "",
        line: `${id}: ${any[0]?.message ?? ""} ${html.slice(0, 160)}`,
      })),
    )
  }, PASSING)
  return faults
    .filter(({ id, name }) => !(id === "label-content-name-mismatch" && spokenNames?.test(name)))
    .map(({ line }) => line)
    .filter((line) => !line.includes(RESTING_TAB))
}

/** What a member would have to push sideways to read, or could not read at all. */
const cutOffIn = (page: Page): Promise<string[]> =>
  page.evaluate(() => {
    const mayStickOut = (element: Element) => {
      for (let box: Element | null = element; box; box = box.parentElement) {
        const { overflowX, textOverflow } = getComputedStyle(box)
        const isMeantTo = overflowX === "auto" || overflowX === "scroll" || textOverflow === "ellipsis"
        if (isMeantTo || box.getAttribute("aria-hidden") === "true") return true
      }
      return false
    }
    const stickingOut = [...document.querySelectorAll("#root *, [role=dialog] *")]
      .filter((element) => {
        const { left, right, width } = element.getBoundingClientRect()
        return width > 0 && (left < -1 || right > innerWidth + 1) && !mayStickOut(element)
      })
      .map((element) => `wider than the page: ${element.outerHTML.slice(0, 160)}`)
    const scrollsSideways = document.documentElement.scrollWidth > innerWidth
    return scrollsSideways ? ["the page scrolls sideways", ...stickingOut] : stickingOut
  })

/** Resolves once the page is laid out for its window, in its own fonts, and nothing fades or slides any more. */
const standsStill = (page: Page) =>
  page.evaluate(async () => {
    // Two whole frames: the app measures in the first, and draws what follows from it in the second.
    for (let frame = 0; frame < 3; frame++) await new Promise(requestAnimationFrame)
    await document.fonts.ready
    const passing = document
      .getAnimations()
      .filter(({ effect }) => effect?.getComputedTiming().iterations !== Number.POSITIVE_INFINITY)
    await Promise.allSettled(passing.map(({ finished }) => finished))
  })

/** React Native's Modal takes its role only after it has faded in and been drawn once more. */
const dialogIsOpen = (page: Page) =>
  page.waitForFunction(() => {
    const topmost = [...document.querySelectorAll("[aria-modal]")].at(-1)
    return !topmost || topmost.hasAttribute("role")
  })

/** A line for each fault against WCAG 2.1 AA, and for all that is cut off, in the window as it is. */
export async function accessibilityFaultsIn(page: Page, exceptions: Exceptions = {}): Promise<string[]> {
  if (!(await page.evaluate(() => "axe" in window))) {
    // The app's own fonts are declared after its first screen, and not at all where that took long to load.
    await page.evaluate("loadFontSheet()")
    await page.evaluate(axe)
  }
  await standsStill(page)
  await dialogIsOpen(page)
  return [...(await faultsOf(page, exceptions)), ...(await cutOffIn(page))]
}

/**
 * Checks what the page shows now at a phone's width and at a desktop's. The test goes on after a fault, so that one
 * walk reports all its screens. The largest text size (`textSize: "xl"`) finds the most.
 */
export async function expectAccessible(
  page: Page,
  screenName: string,
  exceptions: Exceptions = {},
): Promise<void> {
  const viewport = page.viewportSize()
  for (const width of WIDTHS) {
    await page.setViewportSize({ width, height: 900 })
    const met = await accessibilityFaultsIn(page, exceptions)
    // Only what stays is a fault: the first look may have met a screen that was still arranging itself.
    const stayed = met.length > 0 ? await accessibilityFaultsIn(page, exceptions) : met
    expect.soft(stayed, `${screenName}, ${width} wide`).toEqual([])
  }
  if (viewport) await page.setViewportSize(viewport)
}
