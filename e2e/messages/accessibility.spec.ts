/*
 * Runs the same accessibility checks over the message screens once per supported language, with
 * the text size set to "xl". One test looks at an inbox with invitations; the other starts from an
 * empty inbox and goes on to the conversation list, a thread and its dialog. Each screen is waited
 * for by a text or role of its own before it is checked.
 */
import { expectAccessible, LANGUAGES } from "../support/accessibility"
import { LIN, test } from "../support/app"

for (const language of LANGUAGES) {
  test(`everybody can read and reach their invitations (${language})`, async ({ openApp, service }) => {
    await service.reset("invitations")
    const page = await openApp({ as: LIN, language, path: "inbox", textSize: "xl" })
    await page.getByText("陆一帆").first().waitFor()
    await expectAccessible(page, "inbox", { spokenNames: /Report and block|举报并屏蔽/ })
  })

  test(`everybody can read and reach an empty inbox and a conversation (${language})`, async ({
    openApp,
    service,
  }) => {
    await service.reset("two-friends")
    const page = await openApp({ as: LIN, language, path: "inbox", textSize: "xl" })
    await page.getByText(/还没有人找你|No one has reached out/).waitFor()
    await expectAccessible(page, "an empty inbox")

    await page.getByRole("tab", { name: /私信|DM/ }).click()
    await page.getByText("你哪天在？").waitFor()
    await expectAccessible(page, "conversations")

    await page.getByText("你哪天在？").click()
    // The list shows this sentence too, so the search is limited to the thread; otherwise the
    // check could run before the thread is drawn.
    await page.getByTestId("dm-messages").getByText("你哪天在？").waitFor()
    await expectAccessible(page, "a conversation", { spokenNames: /Report and block|举报并屏蔽/ })

    await page.getByRole("button", { name: /^(更多|More)/ }).click()
    await page.getByRole("dialog").waitFor()
    await expectAccessible(page, "a dialog", { spokenNames: /Report and block|举报并屏蔽/ })
  })
}
