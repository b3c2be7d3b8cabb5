/*
 * Checks the entry panel on the activities page: what its console buttons ask the captain, and
 * where its links lead. The first test follows two questions into the chat; the second goes
 * through the links one after the other and returns to the panel by the browser's history each
 * time.
 */
import { expectAccessible } from "../support/accessibility"
import { expect, LIN, test } from "../support/app"

test("the console's route and a station's clue are put to the captain, who asks back", async ({
  openApp,
  service,
}) => {
  await service.reset("quiet")
  const page = await openApp({ as: LIN, language: "en", path: "activities" })
  await page.getByRole("button", { name: "Build route" }).waitFor()
  await expectAccessible(page, "entry panel", {
    spokenNames:
      /^(Start a real|View invitations|Open all 20|Open the featured|Undertow|Field sessions|Du ·|August 28)/,
  })
  await page.getByRole("button", { name: "Build route" }).click()
  await expect(page.getByText(/Give me one goal/)).toBeVisible()

  await page.getByRole("tab", { name: "Explore" }).click()
  await page.getByRole("button", { name: "Find intro" }).click()
  await expect(page.getByText(/are you a student or a graduate/)).toBeVisible()
})

test("each way out of the panel opens its page once, also on two taps in a hurry", async ({ openApp }) => {
  const page = await openApp({ as: LIN, path: "activities" })
  const start = page.getByRole("button", { name: "开始一条真实活动同行" })
  await expect(start).toBeInViewport({ ratio: 1 })
  for (const [name, address] of [
    ["查看邀请与进行中的行动", /\/actions$/],
    [/^先看关系线/, /\/deeds\?chain=/],
    ["课程图鉴 →", /\/courses$/],
    [/^潮下 ·/, /\/undertow$/],
  ] as const) {
    await page.getByRole("button", { name }).dblclick()
    await expect(page).toHaveURL(address)
    // One step back must be enough. Had the double tap opened the page twice, this would land on
    // the same page again and the next check would fail.
    await page.goBack()
    await expect(page).toHaveURL(/\/activities$/)
  }
})
