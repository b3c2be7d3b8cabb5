import { expect, type Page } from "@playwright/test"

/** React Native's Modal hears Escape, and has its role, only once it has faded in. */
export async function closeByEscape(page: Page): Promise<void> {
  await expect(page.getByRole("dialog")).not.toHaveCount(0)
  await expect(async () => {
    await page.keyboard.press("Escape")
    await expect(page.getByRole("dialog")).toHaveCount(0, { timeout: 1_000 })
  }).toPass({ timeout: 15_000 })
}
