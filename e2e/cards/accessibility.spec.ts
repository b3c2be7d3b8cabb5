import { expectAccessible, LANGUAGES } from "../support/accessibility"
import { LIN, test } from "../support/app"

for (const language of LANGUAGES) {
  test(`everybody can read and reach the match card (${language})`, async ({ openApp }) => {
    const page = await openApp({ as: LIN, language, path: "chat", textSize: "xl" })
    await page.locator("input").fill("想认识做 AI Agent 的同学")
    await page.locator("input").press("Enter")
    await page.getByRole("button", { expanded: true }).waitFor()
    await expectAccessible(page, "an answer with people")
  })
}
