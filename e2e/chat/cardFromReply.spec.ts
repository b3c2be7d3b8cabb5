/*
 * Sends a question whose scripted reply carries a save_profile block, and follows the member's
 * card through /api/me. The new tag is expected there unasked, while role and company each wait
 * for an answer in a dialog. The steps build on one another: browser history closes and reopens
 * the question, a PATCH from outside changes the role, and then the dialogs are answered in turn.
 */
import { expect, LIN, test } from "../support/app"
import { sendQuestion } from "../support/chat"

test("a reply adds tags by itself, and replaces nothing on the card before its member has agreed", async ({
  openApp,
  service,
}) => {
  const { token } = await service.token(LIN)
  const headers = { Authorization: `Bearer ${token}` }
  const card = async () => (await fetch(`${service.url}/api/me`, { headers })).json()
  const { role, company, tags } = await card()
  const page = await openApp({ as: LIN })
  const question = (from: string, to: string) =>
    page.getByRole("dialog", { name: `把「${from}」改成「${to}」？` })
  const press = async (label: string) => {
    await page.waitForTimeout(700) // Any earlier it isn't taken for an answer.
    await page.getByRole("button", { name: label, exact: true }).click()
  }

  const learnt = { role: "产品经理", company: "远帆", tags: ["播客"] }
  // The first part is held so that the tab can be changed before the block arrives; endFaults then
  // lets it through.
  await service.script(
    { text: "恭喜！", isHeld: true },
    { text: `<save_profile>${JSON.stringify(learnt)}</save_profile>` },
  )
  await sendQuestion(page, "我换工作了，也开始学做播客")
  await expect(page.getByText("恭喜！")).toBeVisible()
  await page.getByRole("tab").nth(1).click()
  await service.endFaults()
  await expect.poll(card).toMatchObject({ role, company, tags: [...tags, "播客"] })
  await expect(page.getByRole("dialog")).toHaveCount(0)

  // Left by the browser's own step, the question is still open, and so it is after a tap that it has got in the way of.
  const tapped = page.evaluate(
    () =>
      new Promise<void>((resolve) => {
        // The observer clicks as soon as the button is in the document, before a Playwright step
        // could get there.
        const watch = new MutationObserver(() => {
          const buttons = [...document.querySelectorAll<HTMLElement>("[role=dialog] button")]
          const button = buttons.find(({ textContent }) => textContent === "改")
          if (!button) return
          watch.disconnect()
          button.click()
          resolve()
        })
        watch.observe(document.body, { attributes: true, childList: true, subtree: true })
      }),
  )
  await page.goBack()
  await tapped
  await expect(question(role, "产品经理")).toBeVisible()
  await page.goForward()
  await expect(page.getByRole("dialog")).toHaveCount(0)
  await page.goBack()
  await expect(question(role, "产品经理")).toBeVisible()

  // Another device has changed the card meanwhile.
  await fetch(`${service.url}/api/me`, { method: "PATCH", headers, body: JSON.stringify({ role: "船长" }) })
  // This yes was given to a question about the old role, so it changes nothing: the question comes
  // again with 船长, and only the second yes is carried out.
  await press("改")
  await expect(question("船长", "产品经理")).toBeVisible()
  expect(await card()).toMatchObject({ role: "船长" })
  await press("改")
  await expect(question(company, "远帆")).toBeVisible()
  await press("不改")
  await expect(page.getByRole("dialog")).toHaveCount(0)
  expect(await card()).toMatchObject({ role: "产品经理", company })
})
