import { expect, type Page } from "@playwright/test"

/** React Native's Modal hears Escape only once it has faded in. */
export const closeByEscape = (page: Page): Promise<void> =>
  expect(async () => {
    await page.keyboard.press("Escape")
    await expect(page.getByRole("dialog")).toHaveCount(0, { timeout: 1_000 })
  }).toPass({ timeout: 15_000 })
