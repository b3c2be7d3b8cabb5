/*
 * Opens the share-card page in a real browser and checks the picture it paints along with the
 * buttons around it. A saved poster comes back as bytes, size, file name and link, so a test can
 * compare pictures, read the invitation or sample a pixel. The picture is painted again when
 * highlights change, so the first test waits on the painted height before it saves. Data and
 * faults on the service are set before the page opens, because the page asks for them while
 * loading.
 */
import type { Page } from "@playwright/test"
import sharp from "sharp"
import { expectAccessible } from "../support/accessibility"
import { expect, LIN, test, XU } from "../support/app"
import { savePoster } from "../support/posterFile"

const saveButton = (page: Page) => page.getByRole("button", { name: "保存名片图片" })

/**
 * The named element wraps the real img. Its naturalHeight is in the picture's own pixels, whatever
 * size the page shows it at, and is 0 until the picture has loaded, so a poll on it just goes on.
 */
const paintedHeight = (page: Page) =>
  page
    .getByRole("img", { name: "我的名片" })
    .locator("img")
    .evaluate((picture: HTMLImageElement) => picture.naturalHeight)

async function saveCardWithHighlights(page: Page) {
  // The card does not wait for its highlights, and is shorter without them.
  await expect.poll(() => paintedHeight(page)).toBeGreaterThan(2_000)
  return savePoster(saveButton(page))
}

test("a member's card carries their invitation, is the same at any text size, and follows new highlights", {
  tag: "@road",
}, async ({ openApp, service }) => {
  await service.reset("highlights", "deed-checkins")
  const page = await openApp({ as: LIN, path: "share-card" })
  const card = await saveCardWithHighlights(page)
  expect(card).toMatchObject({ name: "林舟-名片.png", width: 1176 })
  // Anchored at both ends, so a further parameter would fail. The invitation code differs between
  // runs, so its alphabet is checked and not its value.
  expect(card.link).toMatch(new RegExp(`^${service.url}/web/\\?invite=[A-Z0-9]+&u=${LIN}$`))
  await expectAccessible(page, "name card", { spokenNames: /名片图片|复制邀请文案和链接/ })

  const enlarged = await saveCardWithHighlights(
    await openApp({ as: LIN, path: "share-card", textSize: "xl" }),
  )
  // Equal bytes say more than equal sizes: a text size that leaked into the drawing would change
  // pixels. It holds only if both pictures have their highlights, hence the same helper for both.
  expect(enlarged.bytes.equals(card.bytes)).toBe(true)

  await page.getByRole("button", { name: "↻ AI 重新抓取亮点" }).click()
  await page.getByRole("button", { name: "重新抓取", exact: true }).click()
  await expect(page.getByText("亮点已用 AI 重新抓取")).toBeVisible()
  // The old picture stays up until the new one is painted. Pressing before the height has changed
  // could save the old card again.
  await expect.poll(() => paintedHeight(page)).not.toBe(card.height)
  // Listening starts before the press, since an event that fires earlier would be missed.
  const download = page.waitForEvent("download")
  await page.getByRole("button", { name: "长按保存名片到相册" }).hover()
  await page.mouse.down()
  // The mouse button is still down while the file is awaited, so it is the hold that saves the
  // card and not the release.
  expect((await sharp(await (await download).path()).metadata()).height).not.toBe(card.height)
  await page.mouse.up()

  await page.getByRole("button", { name: "关闭 ✕" }).click()
  await expect(page).toHaveURL(/\/web\/chat$/)
})

test("the card goes to the share sheet and to the clipboard, and its invitation as a text", async ({
  openApp,
}) => {
  const page = await openApp({ as: LIN, path: "share-card" })
  await page.context().grantPermissions(["clipboard-read", "clipboard-write"])
  await page.evaluate(() => {
    navigator.canShare = () => true
    navigator.share = async (data) => {
      document.body.dataset.offered = data?.files?.[0]?.name
    }
  })
  await page.getByRole("button", { name: "分享名片" }).click()
  await expect(page.locator("body")).toHaveAttribute("data-offered", "林舟-名片.png")

  await page.getByRole("button", { name: "复制名片图片" }).click()
  await expect(page.getByText("名片已复制 · 直接粘贴进微信/群")).toBeVisible()
  expect(await page.evaluate(async () => (await navigator.clipboard.read())[0]?.types)).toEqual(["image/png"])

  await page.getByRole("button", { name: "复制邀请文案和链接" }).click()
  await expect(page.getByText("邀请文案 + 链接已复制 · 粘贴发给同学")).toBeVisible()
  expect(await page.evaluate(() => navigator.clipboard.readText())).toContain(`&u=${LIN}`)
})

test("a failed profile gives the notice, and a broken avatar the member's initial", async ({
  openApp,
  service,
}) => {
  await service.fail({ path: "/api/me", status: 404, times: 99 })
  await service.fail({ path: "/web/avatar-presets/*", status: 404, times: 99 })
  const page = await openApp({ as: XU, path: "share-card" })
  await expect(page.getByText("名片没有加载出来")).toBeVisible({ timeout: 15_000 })

  // The page's own route answers ahead of the service, so the profile now loads although the fault
  // on it still stands. The avatar presets go on failing, which leaves the picture without its
  // avatar.
  await page.route("**/api/me", (route) =>
    route.fulfill({ json: { name: "许念安", school: "zu", avatarUrl: "wolf:dawn-photographer" } }),
  )
  await page.getByRole("button", { name: "重试" }).click()
  const { bytes } = await savePoster(saveButton(page))
  // One pixel without alpha gives three raw bytes, so the hex text has six digits: 660874 is red
  // 102, green 8, blue 116. Kept alpha would add two more digits.
  const avatarCorner = await sharp(bytes)
    .extract({ left: 150, top: 378, width: 1, height: 1 })
    .removeAlpha()
    .raw()
    .toBuffer()
  expect(avatarCorner.toString("hex"), "her school's colour").toBe("660874")
})

test("the search shows what a member has earned", async ({ openApp, service }) => {
  await service.reset("inviters", "standing")
  const page = await openApp({ as: LIN })
  await page.getByRole("button", { name: "搜索", exact: true }).click()
  await page.getByPlaceholder("搜圈子里的人").fill("许念安")
  // One pattern over the button's spoken name also fixes the order in which the facts are read
  // out.
  await expect(
    page.getByRole("button", { name: /许念安.*在航 148 天 水手 2 帮过别人 2 次 头衔 城市领路人 现任 画像/ }),
  ).toBeVisible()
})
