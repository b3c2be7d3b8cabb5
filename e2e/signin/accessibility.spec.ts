/*
 * Runs the accessibility check on the landing and the sign-in forms, in each language and with
 * enlarged text. One page passes through them in turn, so every step builds on what the last one
 * left open.
 */
import { expectAccessible, LANGUAGES } from "../support/accessibility"
import { test } from "../support/app"
import { leaveLanding } from "../support/signInByPhone"

for (const language of LANGUAGES) {
  test(`everybody can read and reach the ways in (${language})`, async ({ openApp }) => {
    const page = await openApp({ language, path: "sign-in", textSize: "xl" })
    await page.getByText("PRIVATE ACCESS").waitFor()
    await expectAccessible(page, "the landing")

    await leaveLanding(page)
    await expectAccessible(page, "sign-in")

    // Tabs are picked by position, since their names change with the language.
    await page.getByRole("tab").first().click()
    await page.getByText(/手机登录|Phone sign-in/).click()
    await page.locator("input[type=password]").fill("secret")
    // Sent without a phone number and without accepting the terms, so that an alert is on screen
    // when the check runs.
    await page.locator("input[type=password]").press("Enter")
    await page.getByRole("alert").waitFor()
    await expectAccessible(page, "the roster and the phone sign-in")

    await page.getByRole("tab").last().click()
    await expectAccessible(page, "the alumni's proof")

    await page.getByRole("tab").first().click()
    await page.getByRole("button", { name: /名册找不到|Not in the roster/ }).click()
    await expectAccessible(page, "the freshman's proof")
  })
}
