/*
 * Saves result posters and judges them by the downloaded PNG, through its size or its bytes, and
 * by what the service was sent. Faults set before the page opens make the background, the
 * invitation code or the fonts fail or come late. The last test compares a visitor with a member,
 * for whom saving also archives the result.
 */
import { readFile } from "node:fs/promises"
import type { Page } from "@playwright/test"
import { expectAccessible } from "../support/accessibility"
import { expect, LIN, test } from "../support/app"

const PERSONA_POSTER = "share-result?dim=love&title=慢热的饕餮&rarity=12"
const STANCE_POSTER = "share-result?variant=spectrum&answered=7&rareCount=1&samePct=42"

const saveButton = (page: Page) => page.getByRole("button", { name: "保存人格海报" })

async function savePoster(page: Page): Promise<Buffer> {
  // The wait starts before the click, or a quick download could be missed.
  const [download] = await Promise.all([page.waitForEvent("download"), saveButton(page).click()])
  return readFile(await download.path())
}

/**
 * A PNG opens with an 8-byte signature, then 4 bytes of chunk length and 4 of chunk type. Width
 * and height follow as big-endian numbers at offsets 16 and 20.
 */
const pixelsOf = (png: Buffer) => [png.readUInt32BE(16), png.readUInt32BE(20)]

test("without its background there is no poster to save, and a retry brings it", async ({
  openApp,
  service,
}) => {
  await service.fail({ path: "/web/assets/native-profile-posters/*", status: 500 })
  // Nine failures let this fault outlast the retry, so the poster is saved with the public code
  // and the page says so.
  await service.fail({ path: "/api/me/invite-code", status: 500, times: 9 })
  const page = await openApp({ as: LIN, path: PERSONA_POSTER })
  await expect(page.getByText("海报原图下载或校验失败 · 本次不会导出缺图海报")).toBeVisible()
  await expect(saveButton(page)).toBeHidden()

  await page.getByRole("button", { name: "重新下载并校验原图" }).click()
  expect(pixelsOf(await savePoster(page))).toEqual([688, 1096])
  await expect(
    page.getByText("专属邀请码暂时没取到 · 当前使用公共活动码，本次分享不计个人引荐"),
  ).toBeVisible()
  await expectAccessible(page, "result poster", { spokenNames: /人格海报/ })
})

test("a poster opened by a link waits for the app's fonts, however late they come", async ({
  openApp,
  service,
}) => {
  await service.fail({ path: "/web/fonts.css", delayMs: 1_500 })
  const page = await openApp({ path: PERSONA_POSTER })
  const first = await savePoster(page)

  await page.reload()
  expect((await savePoster(page)).equals(first)).toBe(true)
})

test("a stance poster goes into the member's album once, and a visitor's nowhere", { tag: "@road" }, async ({
  openApp,
  service,
}) => {
  const visitor = await openApp({ path: STANCE_POSTER })
  expect(pixelsOf(await savePoster(visitor))).toEqual([688, 1032])

  const page = await openApp({ as: LIN, path: STANCE_POSTER })
  // The message is awaited together with the save, so it can't come and go unseen.
  await Promise.all([savePoster(page), page.getByText("海报已下载").waitFor()])
  await savePoster(page)
  const archived = async () =>
    (await service.requests("/api/spectrum/archive", "POST")).map(({ body }) => JSON.parse(body))
  await expect
    .poll(archived)
    .toMatchObject([{ title: "清醒浪漫派", answeredCount: 7, rareCount: 1, samePct: 42, rarestPct: null }])

  await page.getByRole("button", { name: "关闭 ✕" }).click()
  await expect(page).toHaveURL(/\/chat/)
})
