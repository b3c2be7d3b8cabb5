/*
 * Drives the settings screen in the browser: language, signing out, the way back, settings that
 * are saved to the service, and text size. A test opens the app as LIN, acts through roles and
 * visible names, and then reloads or moves to another screen to see whether the choice lasted.
 * Where saving matters, service.fail sets the answer in advance, so that the screen can be looked
 * at while a request hangs and after it is refused.
 */
import { expect, LIN, test } from "../support/app"
import { leaveLanding } from "../support/signInByPhone"

test("a member chooses the language and signs out for good", { tag: "@road" }, async ({
  openApp,
  service,
}) => {
  const page = await openApp({ as: LIN, path: "me" })
  await page.getByRole("link", { name: "设置", exact: true }).click()
  await page.getByRole("radio", { name: "English" }).click()
  await expect(page.getByRole("heading", { name: "Settings" })).toBeVisible()
  await expect(page.getByText("English translation is in progress")).toBeVisible()
  // The button is looked for by its English name after the reload, so the language has to be
  // remembered and not only applied.
  await page.reload()
  await page.getByRole("button", { name: "Sign out" }).click()

  await expect(page).toHaveURL(/\/sign-in$/)
  await leaveLanding(page)
  await expect(page.getByRole("tab", { name: "Freshman" })).toBeVisible()
  // Asking for a members' page by its address shows that the session is gone, not merely that the
  // app moved away.
  await page.goto(`${service.url}/web/settings`)
  await expect(page).toHaveURL(/\/sign-in$/)
})

test("leaving the settings leads to the tab they belong to", async ({ openApp }) => {
  const page = await openApp({ as: LIN, path: "settings" })
  await page.getByRole("button", { name: "← 返回" }).click()
  await expect(page).toHaveURL(/\/me$/)
  await page.getByRole("tab", { name: "聊" }).click()
  // The back button is counted on the whole page, so settings left lying over the tabs would be
  // found here.
  await expect(page.getByRole("button", { name: "← 返回" })).toHaveCount(0)
})

test("a switch keeps the keyboard's place while it saves, and goes back when refused", async ({
  openApp,
  service,
}) => {
  const page = await openApp({ as: LIN, path: "settings" })
  const reminders = page.getByRole("switch", { name: "重要回应邮件提醒" })
  await expect(reminders).toBeEnabled()
  // isChecked reads once and doesn't wait, so the switch has to be enabled first.
  const before = await reminders.isChecked()

  const path = "/api/me/email-reminders"
  // The held refusal keeps the save pending until endFaults, which leaves time to look at the
  // switch in between.
  await service.fail({ method: "PATCH", path, isHeld: true, status: 409 })
  await reminders.press("Space")
  await expect.poll(() => service.requests(path, "PATCH")).toHaveLength(1)
  await expect(reminders).toBeFocused()
  // A second press during the save must change nothing. If it counted, the switch would be back at
  // its first state and the next line would fail.
  await page.keyboard.press("Space")
  await expect(reminders).toBeChecked({ checked: !before })
  await service.endFaults()
  await expect(page.getByText("稍后再试")).toBeVisible()
  await expect(reminders).toBeChecked({ checked: before })

  const monthly = page.getByRole("radio", { name: "每月" })
  // The wait begins together with the press, so a quick answer isn't missed. Reloading before the
  // answer could cut the save off.
  await Promise.all([
    page.waitForResponse(
      (answer) => answer.url().endsWith("/recap-freq") && answer.request().method() === "POST",
    ),
    monthly.press("Space"),
  ])
  await page.reload()
  await expect(monthly).toBeChecked()

  // A refusal may also come with status 200 and ok: false. The choice then falls back to the
  // monthly one saved above.
  await service.fail({ method: "POST", path: "/api/me/recap-freq", status: 200, body: { ok: false } })
  await page.getByRole("radio", { name: "每两周" }).click()
  await expect(page.getByText("稍后再试")).toBeVisible()
  await expect(monthly).toBeChecked()
})

test("the text size changes every text at once, for good", async ({ openApp }) => {
  const page = await openApp({ as: LIN, path: "me" })
  const sizeOf = (text: string) =>
    page
      .getByText(text, { exact: true })
      .last()
      .evaluate((element) => Number.parseFloat(getComputedStyle(element).fontSize))
  const tab = await sizeOf("私信")
  await page.getByRole("link", { name: "设置", exact: true }).click()
  const row = await sizeOf("语言")

  await page.getByRole("radio", { name: "超大" }).click()
  // A row of 20 px would have to reach 26 px. Polling gives the screen time to be drawn again.
  await expect.poll(() => sizeOf("语言")).toBeCloseTo(row * 1.3)
  // On the screen below, which had been drawn before.
  await expect.poll(() => sizeOf("私信")).toBeCloseTo(tab * 1.3)
  await page.getByRole("button", { name: /^退出登录/ }).click()
  await expect(page).toHaveURL(/\/sign-in$/)
  await page.reload()
  await leaveLanding(page)
  await page.getByRole("tab", { name: "校友" }).click()
  // 15 px is the tab's plain size, so 19.5 px is expected, even after signing out and reloading.
  expect(await sizeOf("校友")).toBeCloseTo(15 * 1.3)
})
