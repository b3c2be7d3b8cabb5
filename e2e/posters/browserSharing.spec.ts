import { expect, test } from "../support/app"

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
