/*
 * Opens the expedition list, the archive and a settled game's report, first with their reads
 * refused and then with a retry, and looks at the poster as a phone shows it. Every test starts
 * from the same two sample states, and the faults are set before the page opens, so that the first
 * reads already meet them.
 */
import { SAMPLE_GAMES } from "../../service/features/expeditions/sampleIds"
import { expectAccessible } from "../support/accessibility"
import { expect, LIN, test } from "../support/app"
import { readPoster } from "../support/posterFile"

const REPORT = `expedition/report?id=${SAMPLE_GAMES.settled}`

test.beforeEach(({ service }) => service.reset("expeditions", "landmarks"))

test("list, archive and report each say that they failed, and recover by their button", async ({
  openApp,
  service,
}) => {
  // A read is tried once more by itself, and two screens read the archive.
  await service.fail({ path: "/api/expedition/list", status: 403, times: 2 })
  // Four refusals are two for the list screen and two for the archive. With fewer, the archive
  // would recover before its own failure could be seen.
  await service.fail({ path: "/api/expedition/me", status: 403, times: 4 })
  await service.fail({ path: `/api/expedition/${SAMPLE_GAMES.settled}/report`, status: 403, times: 2 })
  const page = await openApp({ as: LIN, path: "expedition" })
  // A locator is looked up anew at each use, so this one serves the retry button of all three
  // screens in turn.
  const retry = page.getByRole("button", { name: /^重新读取/ })

  await expect(page.getByText("排期局没有读出来")).toBeVisible()
  await expect(page.getByText("航海档案 · 这次没读出来")).toBeVisible()
  await retry.click()
  await expect(page.getByTestId("expedition_scheduled_grid_cell")).toHaveCount(3)
  await expectAccessible(page, "expeditions", { spokenNames: /^(实时大厅|航海档案|举报并屏蔽)/ })

  await page.getByRole("button", { name: /^航海档案/ }).click()
  await expect(page.getByText("航海档案暂时没读出来")).toBeVisible()
  await retry.click()
  await expect(page.getByText("怎么点亮 · 3/24")).toBeVisible()
  await expectAccessible(page, "expedition archive")

  await page.goto(`${service.url}/web/${REPORT}`)
  await expect(page.getByText("战报这次没有读出来 · 不能据此判断尚未生成")).toBeVisible()
  await retry.click()
  await expect(page.getByRole("button", { name: "保存海报" })).toBeEnabled()
  await expectAccessible(page, "expedition report", { spokenNames: /^(为这次实景局|双盲队友|举报并屏蔽)/ })
})

test.describe("in a phone's browser", () => {
  test.use({ contextOptions: { hasTouch: true, isMobile: true, viewport: { width: 390, height: 844 } } })

  test("the picture under the finger is the whole poster", async ({ openApp }) => {
    const page = await openApp({ as: LIN, path: REPORT })
    await expect(page.getByText("👆 长按图片 · 保存到相册")).toBeVisible()
    await expect(page.getByRole("button", { name: "保存海报" })).toHaveCount(0)
    const picture = page.getByRole("img", { name: /^战报海报/ }).locator("img")
    // A trial tap does everything but the tap: it fails if something covers the picture, which
    // would then catch the finger's long press instead.
    await picture.tap({ trial: true })
    // The source is a data URL, and what follows its first comma is the image itself in base64.
    const [, base64 = ""] = String(await picture.getAttribute("src")).split(",")
    expect(await readPoster(Buffer.from(base64, "base64"))).toMatchObject({
      width: 688,
      height: 1096,
      link: expect.stringContaining(`u=${LIN}`),
    })
  })
})
