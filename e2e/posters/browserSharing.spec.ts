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
    await navigator.clipboard.writeText("before")
    navigator.canShare = () => true
    navigator.share = async (data) => {
      document.body.dataset.offered = data?.files?.[0]?.type
      throw new DOMException("Share canceled", "AbortError")
    }
  })
  await share.click()
  await expect(page.locator("body")).toHaveAttribute("data-offered", "image/png")
  await page.waitForTimeout(500) // Time for a copy that must not happen.
  expect(await clipboardTypes()).toEqual(["text/plain"])

  await page.evaluate(() => {
    navigator.canShare = () => false
  })
  await share.click()
  await expect(page.getByText("已复制到剪贴板")).toBeVisible()
  expect(await clipboardTypes()).toEqual(["image/png"])
})

test.describe("in a phone's browser", () => {
  test.use({ contextOptions: { hasTouch: true, isMobile: true, viewport: { width: 390, height: 844 } } })

  for (const [path, poster] of [
    ["share-card", "我的名片"],
    ["fleet-invite", /班级集合邀请海报$/],
  ] as const) {
    test(`its own menu answers a finger that holds the picture of ${path}`, async ({ openApp, service }) => {
      await service.reset("fleet")
      const page = await openApp({ as: LIN, path })
      const picture = page.getByRole("img", { name: poster }).locator("img")
      await picture.tap({ trial: true })
      const { x, y } = (await picture.boundingBox())!
      const devTools = await page.context().newCDPSession(page)
      const finger = { x: x + 100, y: y + 100 }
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
