/*
 * Checks how a poster's picture gets out of a browser: by share sheet, by clipboard or by a long
 * press. The first test replaces the page's own share functions and then reads the clipboard to
 * see what was really copied. The second runs with touch on a phone-sized screen and holds a
 * finger down through Chromium's DevTools protocol.
 */
import { expect, LIN, test } from "../support/app"

test("a dismissed share sheet copies nothing, and without one the picture goes to the clipboard", async ({
  openApp,
}) => {
  const page = await openApp({ path: "share-result?dim=social" })
  await page.context().grantPermissions(["clipboard-read", "clipboard-write"])
  const share = page.getByRole("button", { name: "分享人格海报" })
  const clipboardTypes = () =>
    page.evaluate(async () => (await navigator.clipboard.read()).flatMap(({ types }) => types))

  await page.evaluate(async () => {
    // Known text is put in first. If it is still the only type afterwards, nothing was copied over
    // it.
    await navigator.clipboard.writeText("before")
    navigator.canShare = () => true
    navigator.share = async (data) => {
      // The stub runs inside the page, so it leaves the offered type on the body, where the test
      // can wait for it. AbortError is what browsers throw when a person closes the sheet.
      document.body.dataset.offered = data?.files?.[0]?.type
      throw new DOMException("Share canceled", "AbortError")
    }
  })
  await share.click()
  await expect(page.locator("body")).toHaveAttribute("data-offered", "image/png")
  await page.waitForTimeout(500) // Time for a copy that must not happen.
  expect(await clipboardTypes()).toEqual(["text/plain"])

  await page.evaluate(() => {
    // The share stub stays in place, so the answer of canShare alone must send the picture to the
    // clipboard.
    navigator.canShare = () => false
  })
  await share.click()
  await expect(page.getByText("已复制到剪贴板")).toBeVisible()
  expect(await clipboardTypes()).toEqual(["image/png"])
})

test.describe("in a phone's browser", () => {
  test.use({ contextOptions: { hasTouch: true, isMobile: true, viewport: { width: 390, height: 844 } } })

  for (const [path, save, poster] of [
    ["share-card", "保存名片图片", "我的名片"],
    ["fleet-invite", "保存班级邀请海报", /班级集合邀请海报$/],
    // The last two draw their posters only for the download.
    ["voyage-report", /^保存海报到相册/, /航季$/],
    ["me", "⬇️ 下载二维码", "邀请二维码海报"],
  ] as const) {
    test(`a finger can save the picture of ${path}, which a chat app's browser doesn't download`, async ({
      openApp,
      service,
    }) => {
      await service.reset("default", "fleet")
      const page = await openApp({ as: LIN, path })
      await page.getByRole("button", { name: save }).tap()
      // The image role may sit on a wrapper or on the picture itself, and this path reaches the
      // img element in both cases.
      const picture = page.getByRole("img", { name: poster }).locator("xpath=descendant-or-self::img")
      // A trial tap only waits until the picture could be tapped, so it fails if something covers
      // it, and touches nothing.
      await picture.tap({ trial: true })
      await expect(
        page.getByText(/若未自动保存，请长按|长按海报 · 保存到相册|长按二维码保存到手机/),
      ).toBeVisible()
      const { x, y } = (await picture.boundingBox())!
      const devTools = await page.context().newCDPSession(page)
      const finger = { x: x + 100, y: y + 100 }
      // No touchEnd follows, so the finger stays down, which an ordinary tap can't do.
      await devTools.send("Input.dispatchTouchEvent", { type: "touchStart", touchPoints: [finger] })
      await page.waitForTimeout(1_000) // Held for longer than a long press takes.
      const opensMenu = await picture.evaluate((held) =>
        held.dispatchEvent(new MouseEvent("contextmenu", { bubbles: true, cancelable: true })),
      )
      expect(opensMenu).toBe(true)
      await expect(page.getByText(/已下载/)).toHaveCount(0)
    })
  }
})
