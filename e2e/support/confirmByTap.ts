import type { Locator } from "@playwright/test"

/** Presses what a first press has armed, once there was time to read what it says now: none is taken any sooner. */
export async function confirmByTap(control: Locator): Promise<void> {
  await control.waitFor()
  await control.page().waitForTimeout(1_050)
  await control.click()
}
