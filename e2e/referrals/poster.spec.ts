/*
 * Checks the poster of a referral by its lettering and by the file that is saved. Both tests first
 * make a request fail, which leaves a retry button on the screen. That pause is where
 * watchLettering is put in place, so the drawing that follows the retry is recorded. savePoster
 * then presses the save button and gives back what the tests compare, such as the size and the
 * link.
 */
import type { Page } from "@playwright/test"
import { expectAccessible } from "../support/accessibility"
import { expect, LIN, test, XU } from "../support/app"
import { savePoster } from "../support/posterFile"

const saveButton = (page: Page) => page.getByRole("button", { name: "保存内推分享图" })

/** Collects what is written on a canvas from now on. */
async function watchLettering(page: Page) {
  // The array lives in the page and the handle points to it, so texts drawn after this call are
  // still seen. Loading a new document would lose both the array and the patched method.
  const lettering = await page.evaluateHandle(() => {
    const texts: string[] = []
    const { fillText } = CanvasRenderingContext2D.prototype
    CanvasRenderingContext2D.prototype.fillText = function (...line) {
      texts.push(line[0])
      // Passing the call on with its own context keeps the picture real; without it the saved
      // poster would have no lettering.
      fillText.apply(this, line)
    }
    return texts
  })
  // Joined without a separator, so a phrase still matches when it is drawn in several pieces.
  return async () => (await lettering.jsonValue()).join("")
}

test.beforeEach(({ service }) => service.reset("referrals"))

test("the publisher's poster tells what the picture says, and carries their own code", async ({
  openApp,
  service,
}) => {
  const headers = { Authorization: `Bearer ${(await service.token(LIN)).token}` }
  const { code } = await (await fetch(`${service.url}/api/me/invite-code`, { headers })).json()
  // Without its background the poster cannot be saved yet, which gives time to watch the canvas
  // before the retry.
  await service.fail({ path: "/web/assets/assets/referrals/*", status: 500 })
  const page = await openApp({ as: LIN, path: "referral-share?id=ref-robot-lab" })
  const retry = page.getByRole("button", { name: "海报底图装载失败 · 重新装载" })
  await expect(retry).toBeVisible()
  await expect(saveButton(page)).toBeDisabled()
  const printed = await watchLettering(page)
  await retry.click()

  expect(await savePoster(saveButton(page))).toMatchObject({
    name: "海图机器人实验室-分享图.png",
    width: 1560,
    height: 2340,
    link: `${service.url}/api/s/referral/ref-robot-lab?invite=${code}&u=${LIN}`,
  })
  expect(await printed()).toMatch(/招聘：机械臂科研助理.*柔性物体抓取.*林舟/)
  await expect(page.getByRole("img", { name: "内推分享图" }).locator("img")).toHaveJSProperty(
    "naturalWidth",
    1560,
  )
})

test("after a failed read another member gets a poster that doesn't name the publisher", async ({
  openApp,
}) => {
  const page = await openApp({ as: XU, path: "referrals" })
  await page.route(/referrals\?id=/, (route) => route.fulfill({ status: 503, json: {} }))
  await page.getByRole("button", { name: "生成 海图机器人实验室 内推分享图" }).click()
  const reload = page.getByRole("button", { name: "重新加载" })
  await expect(reload).toBeVisible()
  const printed = await watchLettering(page)
  await page.unrouteAll()
  await reload.click()

  const { link } = await savePoster(saveButton(page))
  // The link carries the id of the member who shares, here XU, not the publisher's.
  expect(link).toMatch(new RegExp(`/api/s/referral/ref-robot-lab\\?invite=\\w+&u=${XU}$`))
  expect(await printed()).toContain("清北校友发布")
  expect(await printed()).not.toContain("林舟")
  await expectAccessible(page, "referral poster", { spokenNames: /内推分享图|分享内推海报|^举报并屏蔽/ })
})
