/*
 * Runs the accessibility check on the chat once per language, at text size xl: first while it is
 * empty, then with an event's details open.
 */
import { HOME_SPOKEN_NAMES } from "../home/spokenNames"
import { expectAccessible, LANGUAGES } from "../support/accessibility"
import { LIN, test } from "../support/app"
import { composerOf } from "../support/chat"

for (const language of LANGUAGES) {
  test(`everybody can read and reach the chat (${language})`, async ({ openApp, service }) => {
    const page = await openApp({ as: LIN, language, path: "chat", textSize: "xl" })
    // Both texts must be there first, or the check could run on a half-loaded page.
    await page.getByText("RED AVUV").first().waitFor()
    await page.getByText("PORTRAIT", { exact: true }).waitFor()
    await expectAccessible(page, "the empty chat", { spokenNames: HOME_SPOKEN_NAMES })

    await service.script({ text: '**01. "湖边喝茶"**\n- 时间：周五 19:30\n- 还差两位' })
    await composerOf(page).fill("这周有什么活动")
    await composerOf(page).press("Enter")
    await page.getByRole("button", { name: /感兴趣|Interested/ }).click()
    // The scripted answer already contains this text, so last() takes its latest occurrence.
    await page.getByText("还差两位").last().waitFor()
    await expectAccessible(page, "the details of an event")
  })
}
