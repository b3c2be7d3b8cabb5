import type { Page } from "@playwright/test"
import { GALA_PASS } from "../../service/features/gala/pass"
import { accessibilityFaultsIn } from "../support/accessibility"
import { expect, LIN, test } from "../support/app"
import type { ServiceControls } from "../support/controls"
import { registerMember } from "../support/registerMember"
import { goToScreen, shownPath, waitUntilSettled } from "./goToScreen"
import { screenAddresses } from "./screenAddresses"
import { spokenNamesOn } from "./spokenNames"
import { wordFaultsIn } from "./wordFaults"

/** Greetings, the day's question and the season's deeds follow the clock; the walk meets the same ones every day. */
const DAY = "2026-10-14T15:00:00+08:00"

/** Tall, since axe passes over what is scrolled out of sight, and lists don't draw it. */
const PHONE = { width: 390, height: 3600 }

const DESKTOP = { width: 1280, height: 900 }

/** Each walk is cut into so many tests, which spread over the workers. */
const SHARES = 3

type Walker = {
  scene: string
  /** A visitor without. */
  member?: (service: ServiceControls) => string | Promise<string>
  settings?: { language: "en"; textSize: "xl" }
  windows: (typeof PHONE)[]
}

const WALKERS: Record<string, Walker> = {
  "the first member": { scene: "default", member: () => LIN, windows: [PHONE, DESKTOP] },
  "a member with nothing": { scene: "quiet", member: registerMember, windows: [PHONE, DESKTOP] },
  "a visitor": { scene: "default", windows: [PHONE, DESKTOP] },
  "a member in English with the largest text": {
    scene: "default",
    member: () => LIN,
    settings: { language: "en", textSize: "xl" },
    windows: [PHONE],
  },
}

/** The previews for developers draw nothing. */
const isBlankByDesign = (path: string) => path.startsWith("/dev/")

/** By its one heading of the first level, a screen reader's user finds where a page begins and what it is. */
async function headingFaultsIn(page: Page): Promise<string[]> {
  const names = await page.getByRole("heading", { level: 1 }).allInnerTexts()
  return names.length === 1 ? [] : [`${names.length} first headings: ${names.join(" / ")}`]
}

/** Enter must reach each link. Held down, as here, it opens nothing, and the walk stays where it is. */
const deafLinksOn = (page: Page): Promise<string[]> =>
  page.getByRole("link").evaluateAll((links) =>
    links
      .filter((link) => {
        const enter = { key: "Enter", repeat: true, bubbles: true, cancelable: true }
        const isHeard = !link.dispatchEvent(new KeyboardEvent("keydown", enter))
        link.dispatchEvent(new KeyboardEvent("keyup", enter))
        return !isHeard && !link.hasAttribute("href")
      })
      .map((link) => `Enter doesn't open "${link.ariaLabel ?? link.textContent}"`),
  )

async function faultsOn(page: Page, path: string): Promise<string[]> {
  const look = async () => [
    ...(await wordFaultsIn(page)),
    ...(await headingFaultsIn(page)),
    ...(await deafLinksOn(page)),
    ...(await accessibilityFaultsIn(page, { spokenNames: spokenNamesOn(path) })),
  ]
  if ((await look()).length === 0) return []
  // Only what stays is a fault: the first look may have met a screen that was still arranging itself.
  await waitUntilSettled(page)
  return look()
}

test.use({
  viewport: PHONE,
  contextOptions: { reducedMotion: "reduce" },
})
test.describe.configure({ timeout: 240_000 })

for (const [who, { scene, member, settings, windows }] of Object.entries(WALKERS)) {
  for (let share = 0; share < SHARES; share++) {
    test(`every screen is sound for ${who} (${share + 1} of ${SHARES})`, async ({ openApp, service }) => {
      await service.resetAt(DAY, scene)
      const page = await openApp({ as: await member?.(service), ...settings, path: "review-detail" })
      await waitUntilSettled(page)
      if (member) await page.evaluate((pass) => localStorage.setItem("kq_gala_pass_v1", pass), GALA_PASS)
      // Were the app not to follow the address, the walk would look at one page all along.
      await goToScreen(page, "/freshman")
      await expect(page.getByText("报到清单", { exact: true })).toBeVisible()

      const seen = new Set<string>()
      const inTurn = [...windows]
      for (const { route, address } of screenAddresses().filter((_, place) => place % SHARES === share)) {
        await goToScreen(page, address)
        const path = shownPath(page)
        if (member) expect.soft(path, `${route} keeps a member signed in`).not.toBe("/sign-in")
        if (seen.has(path) || isBlankByDesign(path)) continue
        seen.add(path)
        for (const window of inTurn) {
          await page.setViewportSize(window)
          expect.soft(await faultsOn(page, path), `${route} at ${path}, ${window.width} wide`).toEqual([])
        }
        // The next screen begins in the window where this one ended, which saves laying one out anew.
        inTurn.reverse()
      }
    })
  }
}
