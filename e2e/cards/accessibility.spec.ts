/*
 * Asks the captain for people in each supported language at the largest text size used here, and
 * checks the answer for accessibility once a button in its expanded state has appeared.
 */
import { expectAccessible, LANGUAGES } from "../support/accessibility"
import { LIN, test } from "../support/app"
import { composerOf } from "../support/chat"

for (const language of LANGUAGES) {
  test(`everybody can read and reach the match card (${language})`, async ({ openApp }) => {
    const page = await openApp({ as: LIN, language, path: "chat", textSize: "xl" })
    await composerOf(page).fill("想认识做 AI Agent 的同学")
    await composerOf(page).press("Enter")
    await page.getByRole("button", { expanded: true }).waitFor()
    await expectAccessible(page, "an answer with people")
  })
}
