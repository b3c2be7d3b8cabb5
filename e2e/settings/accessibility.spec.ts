import { expectAccessible, LANGUAGES } from "../support/accessibility"
import { LIN, test } from "../support/app"

for (const language of LANGUAGES) {
  test(`everybody can read and reach the settings (${language})`, async ({ openApp }) => {
    const page = await openApp({ as: LIN, language, path: "me", textSize: "xl" })
    const link = page.getByRole("link", { name: /设置与退出登录|Settings and sign-out/ })
    await link.waitFor()
    await expectAccessible(page, "the tab that leads there")

    await link.click()
    await page.getByRole("switch").first().waitFor()
    await expectAccessible(page, "settings")
  })
}
