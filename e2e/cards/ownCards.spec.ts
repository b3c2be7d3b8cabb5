/*
 * Takes cards that the chat shows in answer to a question through their own actions: sharing a
 * location, saving a note, setting and reporting a theme. Where other members are concerned, each
 * gets a page of their own, and what one does is checked on the other's card. Accessibility is
 * checked along the way, while the card is in the state the test has just brought about.
 */
import type { Page } from "@playwright/test"
import { expectAccessible } from "../support/accessibility"
import { expect, LIN, test, XU } from "../support/app"
import { askCaptain } from "../support/chat"

/**
 * Exact, because a plain string would also match any button whose name merely contains it.
 */
const button = (page: Page, name: string) => page.getByRole("button", { name, exact: true })

/**
 * Both members get the same coordinates, which puts them in one cell.
 */
async function allowLocation(page: Page) {
  await page.context().grantPermissions(["geolocation"])
  await page.context().setGeolocation({ latitude: 39.99, longitude: 116.31 })
}

test("two members in one cell see each other; no ping goes out without permission or once switched off", async ({
  openApp,
  service,
}) => {
  const pings = () => service.requests("/api/nearmiss/ping")
  const [lin, xu] = [await openApp({ as: LIN }), await openApp({ as: XU })]
  await lin.context().grantPermissions([])
  await askCaptain(lin, "最近和谁擦肩而过")
  await button(lin, "开启擦肩").click()
  await expect(lin.getByText("定位权限被拒 · 去设置里打开才能用擦肩")).toBeVisible()
  expect(await pings()).toEqual([])

  await askCaptain(xu, "最近和谁擦肩而过")
  // Xu goes first, so her ping has been answered by the time Lin's is sent and Lin's card has
  // someone to show. The wait for the response is set up before the click, or a quick answer could
  // slip by.
  for (const page of [xu, lin]) {
    await allowLocation(page)
    const pinged = page.waitForResponse("**/api/nearmiss/ping")
    await button(page, "开启擦肩").click()
    await pinged
  }
  await expect(lin.getByText("你 & 许念安")).toBeVisible()
  await expectAccessible(lin, "a near miss")

  await button(lin, "关闭擦肩").click()
  await expect(button(lin, "开启擦肩")).toBeVisible()
  await lin.reload()
  await expect(button(lin, "开启擦肩")).toBeVisible()
  // The two are one ping each from the loop; switching off and reloading have added none.
  expect(await pings()).toHaveLength(2)
})

test("a note written offline stays on the device and shows in the recap", async ({ openApp, service }) => {
  const page = await openApp({ as: LIN })
  const { card } = await askCaptain(page, "和周屿聊完了，记一笔")
  await card.getByPlaceholder("聊了什么？").fill("电池别自己攒")
  await button(page, "#有料").click()
  await expectAccessible(page, "a note")
  // Armed for nine requests, so a repeated attempt to save fails like the first and the note can't
  // reach the service.
  await service.fail({ method: "POST", path: "/api/memos", drop: "before", times: 9 })
  await button(page, "存笔记").click()
  await expect(card).toContainText("这段只存在这台设备上")

  await page.reload()
  const recap = await askCaptain(page, "复盘一下昨晚的饭局")
  // The s flag lets .* run over line breaks, so this checks the order of the parts as well as
  // their presence.
  await expect(recap.card).toContainText(/1 人到场.*仅本地.*电池别自己攒.*来自关于 周屿 的笔记.*#有料/s)
  await expectAccessible(page, "a recap")
})

test("the curator sets the theme, and a member who reports it no longer sees it", async ({ openApp }) => {
  const xu = await openApp({ as: XU })
  await askCaptain(xu, "本月主理人是谁")
  await button(xu, "我来定").click()
  await xu.getByPlaceholder("这个月想聊什么").fill("第一次搞砸的事")
  await button(xu, "保存").click()
  await expect(button(xu, "改主题")).toBeVisible()

  const other = await openApp({ as: "u-luo-jia-he" })
  const { card } = await askCaptain(other, "本月主理人是谁")
  await expect(card).toContainText("第一次搞砸的事")
  await expectAccessible(other, "the curator", { spokenNames: /^举报并屏蔽/ })
  await button(other, "举报这条内容").click()
  await button(other, "确认举报").click()
  await expect(card).toContainText("该主题已隐藏")
  await expect(button(other, "举报这条内容")).toBeHidden()
})
