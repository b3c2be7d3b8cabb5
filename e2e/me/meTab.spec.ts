/*
 * Checks the Me tab: the invite poster and its copies, the answers to the dinner and the shadow
 * switch, blocking a tablemate, and reading the tab in each language. Expected values come from
 * the program's own code where they can, such as the dinner's year and the invite code. A fault
 * serves one request, so a control is pressed once to see it fail and again to see it work.
 */
import { ANNOUNCED_DINNER_YEAR } from "../../core/dinner"
import { inviteCodeOf } from "../../service/features/inviteCodes/inviters"
import { expectAccessible, LANGUAGES } from "../support/accessibility"
import { expect, LIN, test, XU } from "../support/app"
import { savePoster } from "../support/posterFile"

test("the invite poster downloads with a QR code that reads as the member's link", async ({
  openApp,
  service,
}) => {
  const page = await openApp({ as: LIN, path: "me" })
  // Watched from the start: the toast may be gone before the code is read.
  const [poster] = await Promise.all([
    savePoster(page.getByRole("button", { name: "下载二维码" })),
    page.getByText("二维码已下载 · 发给同学吧").waitFor(),
  ])
  expect(poster).toMatchObject({ name: "siltpath-邀请二维码.png", width: 720, height: 920 })
  expect(poster.link).toBe(`${service.url}/web/?invite=${inviteCodeOf(LIN)}&u=${LIN}`)

  // Without these grants the browser could refuse the page's writes and the test's own reads of
  // the clipboard.
  await page.context().grantPermissions(["clipboard-read", "clipboard-write"])
  // As in WebKit, which copies a picture only in direct answer to the tap, while this one is drawn after it.
  await page.evaluate(() => {
    // The real write is kept and bound, since it works only when called on the clipboard.
    // window.event is set while a handler runs and gone after an await, so the page must begin its
    // write within the click, before the picture is finished.
    const write = navigator.clipboard.write.bind(navigator.clipboard)
    navigator.clipboard.write = async (items) => {
      if (window.event?.type !== "click") throw new DOMException("No tap", "NotAllowedError")
      await write(items)
    }
  })
  await page.getByRole("button", { name: "复制二维码" }).click()
  await expect(page.getByText("二维码已复制 · 粘贴给同学")).toBeVisible()
  expect(await page.evaluate(async () => (await navigator.clipboard.read())[0]?.types)).toEqual(["image/png"])
  await page.getByRole("button", { name: "复制链接" }).click()
  await expect(page.getByText("邀请文案 + 链接已复制")).toBeVisible()
  // The link is only part of the copied text, which also holds the invitation.
  expect(await page.evaluate(() => navigator.clipboard.readText())).toContain(poster.link)
})

test("a dinner answer and the shadow switch show what the service has taken", { tag: "@road" }, async ({
  openApp,
  service,
}) => {
  // Not today: the annual dinner is answered only while it is still to come.
  await service.resetAt(`${ANNOUNCED_DINNER_YEAR}-11-14T15:00:00+08:00`, "dinner")
  const page = await openApp({ as: LIN, path: "me" })
  // A 200 whose body says no must count as a failure, and leave the answer open for the next
  // press.
  await service.fail({ method: "POST", path: "/api/dinner", status: 200, body: { ok: false } })
  await page.getByRole("button", { name: "报名", exact: true }).click()
  await expect(page.getByText("操作失败 · 稍后再试")).toBeVisible()
  await page.getByRole("button", { name: "报名", exact: true }).click()
  await expect(page.getByText("✓ 你已标记 · 报名")).toBeVisible()
  await expect(page.getByText("已报名 14")).toBeVisible()
  await page.getByRole("button", { name: "这桌为你准备到 四成" }).click()
  await expect(page.getByText("发个想法 / 约个人就开")).toBeVisible()

  const shadow = page.getByRole("switch", { name: "影子模式" })
  await service.fail({ path: "/api/me/shadow", status: 500 })
  await shadow.click()
  await expect(page.getByText("切换失败 · 稍后再试")).toBeVisible()
  // The switch has to stay off after the failure. Otherwise the next press would turn it off
  // instead of on.
  await expect(shadow).not.toBeChecked()
  await shadow.click()
  await expect(shadow).toBeChecked()
  await page.getByRole("link", { name: "查看画像" }).click()
  await expect(page.getByText("潜水中")).toBeVisible()
})

test("whoever is blocked leaves the member's own table at once", async ({ openApp, service }) => {
  await service.reset("default")
  const page = await openApp({ as: XU, path: "me" })
  const tablemate = page.getByRole("button", { name: "苏晚晴" })
  await tablemate.click()
  await page.getByRole("button", { name: "拉黑此用户" }).click()
  await page.getByRole("button", { name: "拉黑", exact: true }).click()
  await expect(page).toHaveURL(/\/web\/me$/)
  // Another tablemate must be there first. On a table not yet drawn, the count of 0 below would
  // pass without proving anything.
  await expect(page.getByRole("button", { name: "周屿" })).toBeVisible()
  await expect(tablemate).toHaveCount(0)
})

// The language is part of the title, as each test needs a name of its own. 林舟 reads the Chinese
// page and XU any other.
for (const language of LANGUAGES) {
  test(`everybody can read and reach the Me tab (${language})`, async ({ openApp, service }) => {
    await service.reset("default")
    const page = await openApp({ as: language === "zh" ? LIN : XU, language, path: "me", textSize: "xl" })
    // The table is opened first, so that its contents are checked too. The pattern knows the
    // button's name in both languages.
    await page.getByRole("button", { name: /^(这桌为你准备到|Your table is)/ }).click()
    await expectAccessible(page, "Me tab", { spokenNames: /^Crew channel$/ })
  })
}
