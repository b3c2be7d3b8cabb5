import type { Page } from "@playwright/test"
import { GALA_PASS } from "../../service/features/gala/pass"
import { waitUntilSettled } from "../everyScreen/goToScreen"

/** For `openApp`: the test moves the page's clock. Into a page that is running it would be put too late for some timers. */
export const withClock = { prepare: (empty: Page) => empty.clock.install() }

export const nameOnWall = (page: Page, name: string) =>
  page.getByRole("button", { name: new RegExp(`^${name} [已未]点亮`) })

/**
 * Says the pass, in either language, and waits for the whole page. Its sections come one by one and push each other
 * down, and a press is lost when its button moves between the mouse's going down and up.
 */
export async function passGate(page: Page): Promise<void> {
  await waitUntilSettled(page)
  await page.getByRole("textbox").fill(GALA_PASS)
  await page.keyboard.press("Enter")
  await waitUntilSettled(page)
}

/** Shows one of the three tabs. Its sections come one by one too, so "the first" of anything would be another each time. */
export async function showPhase(page: Page, phase: "会前" | "当晚" | "会后"): Promise<void> {
  await page.getByRole("tab", { name: new RegExp(`^${phase}`) }).click()
  await waitUntilSettled(page)
}

/** Like `passGate`, for a browser that has said the pass already. */
export async function reloadGala(page: Page): Promise<void> {
  await page.reload()
  await waitUntilSettled(page)
}
