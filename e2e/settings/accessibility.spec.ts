/*
 * Runs the accessibility check on the settings at extra large text, once for each supported
 * language, after a first switch shows that they have loaded.
 */
import { expectAccessible, LANGUAGES } from "../support/accessibility"
import { LIN, test } from "../support/app"

for (const language of LANGUAGES) {
  test(`everybody can read and reach the settings (${language})`, async ({ openApp }) => {
    const page = await openApp({ as: LIN, language, path: "settings", textSize: "xl" })
    await page.getByRole("switch").first().waitFor()
    await expectAccessible(page, "settings")
  })
}
