import type { Page } from "@playwright/test"

export const GAME_PAGE = /\/web\/expedition\/[0-9a-f-]{36}$/
export const OLD_GATE = { latitude: 39.99965, longitude: 116.31888, accuracy: 10 }

export const tick = (page: Page, name: RegExp) => page.getByRole("checkbox", { name }).first().click()
export const button = (page: Page, name: string | RegExp) => page.getByRole("button", { name })

/** Stamps the fix, so it comes just before the press that reads it. */
export async function standAt(page: Page, position = OLD_GATE) {
  await page.context().grantPermissions(["geolocation"])
  await page.context().setGeolocation(position)
}
