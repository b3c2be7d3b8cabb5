/*
 * Checks the people search for accessibility once per language at the largest text size used here,
 * with the chat home's spoken names passed along.
 */
import { HOME_SPOKEN_NAMES } from "../home/spokenNames"
import { expectAccessible, LANGUAGES } from "../support/accessibility"
import { LIN, test } from "../support/app"

// The search opens over the chat's home.
const spokenNames = new RegExp(`open voyage map|查看出航地图|${HOME_SPOKEN_NAMES.source}`)

for (const language of LANGUAGES) {
  test(`everybody can read and reach the people search (${language})`, async ({ openApp }) => {
    const page = await openApp({ as: LIN, language, path: "chat", textSize: "xl" })
    await page.getByRole("button", { name: /^(搜索|Search)$/ }).click()
    // Waiting for a person makes the check cover a filled list.
    await page.getByRole("button", { name: "许念安" }).waitFor()
    await expectAccessible(page, "people search", { spokenNames })
  })
}
