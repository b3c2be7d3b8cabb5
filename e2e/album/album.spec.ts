/*
 * Follows posters from the card album to the archive and back, and checks what the album says when
 * its sources can't be read. The first test makes one poster in two ways and compares the wall
 * with the request that the service received. The second breaks four reads and mends one. Both
 * rely on the data that beforeEach loads.
 */
import { expectAccessible } from "../support/accessibility"
import { expect, LIN, test } from "../support/app"
import { savePoster } from "../support/posterFile"

// The promise is returned, so Playwright waits for the reset before a test opens its page.
test.beforeEach(({ service }) => service.reset("stances", "daily-questions", "landmarks"))

test("a stance poster that is saved and then copied hangs in the album once, on return", {
  tag: "@road",
}, async ({ openApp, service }) => {
  const page = await openApp({ as: LIN, path: "collection" })
  // Copying an image needs clipboard permission, which is granted before the button is pressed.
  await page.context().grantPermissions(["clipboard-read", "clipboard-write"])
  await expect(page.getByText("尚未保存过立场海报")).toBeVisible()
  await expect(page.getByText("水手 · 地标 3/24")).toBeVisible()

  await page.getByRole("button", { name: /^立场卡 03，毕业后先间隔一年.*站在少数侧$/ }).click()
  const { link } = await savePoster(page.getByRole("button", { name: "保存人格海报" }))
  expect(link).toContain(`u=${LIN}`)
  await page.getByRole("button", { name: "复制人格海报图片" }).click()
  await expect(page.getByText(/已复制/)).toBeVisible()
  await page.getByRole("button", { name: "关闭 ✕" }).click()

  await expect(page.getByRole("group", { name: "真实立场海报墙" }).getByRole("button")).toHaveCount(1)
  const archived = await service.requests("/api/spectrum/archive", "POST")
  // toMatchObject also compares the length of a list, so saving and then copying must have sent
  // one post between them.
  expect(archived.map(({ body }) => JSON.parse(body))).toMatchObject([
    { answeredCount: 7, rareCount: 2, rarestPct: 20 },
  ])
  await expectAccessible(page, "card album", { spokenNames: /^(立场卡|打开立场海报|打开今日一问)/ })

  await page.getByRole("button", { name: "打开今日一问第42期海报" }).click()
  // The colon may stand in the address as it is or encoded as %3A.
  await expect(page).toHaveURL(/\/web\/probe-answer\?.*probe(:|%3A)42/)
  await expect(page.getByText("我 · 亲手作答")).toBeVisible()
  await expect(page.getByRole("button", { name: "生成今日一题分享图" })).toBeEnabled()
})

test("each archive that fails says so in its own panel, and its retry brings only that one", async ({
  openApp,
  service,
}) => {
  // Twice, since a read is tried once more by itself.
  for (const path of ["opinion/spectrum", "spectrum/archive", "probe/archive", "expedition/me"])
    await service.fail({ path: `/api/${path}`, status: 403, times: 2 })
  const page = await openApp({ as: LIN, path: "collection" })
  for (const text of [
    "读取失败 · 档案未清零",
    "立场海报存档暂时没读出来",
    "战报与航海海报暂时没读出来",
    "今日一问历史暂时没读出来",
    "航海进度暂时没读出来",
  ])
    await expect(page.getByText(text)).toBeVisible()
  await expect(page.getByText("6 / 44 已点亮")).toBeVisible()

  // first() takes the topmost retry button. The history of daily questions must still show its
  // error afterwards, which proves that the retry read one archive and not the others.
  await page.getByRole("button", { name: "重新读取" }).first().click()
  await expect(page.getByText("已生成 7 张 · 收录 7 道")).toBeVisible()
  await expect(page.getByText("今日一问历史暂时没读出来")).toBeVisible()

  await page.getByRole("button", { name: "返回" }).click()
  await expect(page).toHaveURL(/\/web\/me$/)
})
