import { expectAccessible, LANGUAGES } from "../support/accessibility"
import { LIN, test } from "../support/app"

for (const language of LANGUAGES) {
  test(`everybody can read and reach the people search (${language})`, async ({ openApp }) => {
    const page = await openApp({ as: LIN, language, path: "chat", textSize: "xl" })
    await page.getByRole("button", { name: /^(搜索|Search)$/ }).click()
    await page.getByRole("button", { name: "许念安" }).waitFor()
    await expectAccessible(page, "people search", { spokenNames: /open voyage map|查看出航地图/ })
  })
}
