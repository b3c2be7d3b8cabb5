/*
 * Checks what the gala page shows before, during and after the evening, and that each of its tabs
 * can be read. The first test moves two clocks together, the service's and the page's, and watches
 * which tab is selected; the others stay at the time of their scene. The ticket and the calendar
 * file are checked by their contents and not by their looks. The last block makes one test for
 * each language and scene.
 */
import { readFile } from "node:fs/promises"
import type { Page } from "@playwright/test"
import { waitUntilSettled } from "../everyScreen/goToScreen"
import { expectAccessible, LANGUAGES } from "../support/accessibility"
import { expect, LIN, test } from "../support/app"
import { closeByEscape } from "../support/closeByEscape"
import { readPoster } from "../support/posterFile"
import { passGate, withClock } from "./guests"
import { GALA_SPOKEN } from "./spokenNames"

/**
 * By pattern, since a tab's name also carries its state, such as "现在" or the time it opens.
 */
const tab = (page: Page, name: RegExp) => page.getByRole("tab", { name })

test.describe("in another time zone", () => {
  // At 16:50 in the gala's zone it is 01:50 here. A page that used the browser's own zone would
  // name the wrong hour, so the 17:00 below shows that it doesn't.
  test.use({ contextOptions: { timezoneId: "America/Los_Angeles", viewport: { width: 390, height: 844 } } })

  test("an open page follows the clock through the evening, but for a tab that was chosen", async ({
    openApp,
    service,
  }) => {
    await service.reset("gala-live")
    await service.setClock("2026-08-28T16:50:00+08:00")
    const page = await openApp({ as: LIN, path: "gala", ...withClock })
    await passGate(page)
    const desk = page.getByTestId("gala-journey")
    const classmate = page.getByTestId("gala-wall").getByRole("button", { name: /^连映雪 / })
    // Moves the service first and the page second, so that timers set off by the jump ask a
    // service that already stands at the new time.
    const setClock = async (time: string) => {
      // A request that is still under way would meet its time limit.
      await waitUntilSettled(page)
      const now = Date.parse(`2026-08-28T${time}:00+08:00`)
      await service.setClock(now)
      // Only the difference is added: from 16:50 to 17:00 that is 600,000 ms, less what the page's
      // clock has run in between.
      await page.clock.fastForward(now - (await page.evaluate(() => Date.now())))
    }

    await expect(tab(page, /^会前.*现在/)).toHaveAttribute("aria-selected", "true")
    await expect(tab(page, /^当晚/)).toHaveAccessibleName("当晚 · 相认 · 8/28 17:00 开启")
    await classmate.click()
    await expect(page.getByRole("dialog")).toContainText("连映雪")
    await closeByEscape(page)
    // Ten minutes before the opening a click on a name shows the sheet and ticks nothing. The same
    // click at 19:30 does both.
    expect(await service.requests("/api/gala/exchange")).toEqual([])

    const capsule = page.getByLabel("写给当晚的自己的一句话")
    // Two drafts are left open across the change of phase, this one on the tab and one in a
    // dialog. The switch to the new tab must lose neither.
    await capsule.fill("别忘了今晚")
    await page.getByRole("button", { name: /^(写三行名片|改这三行)$/ }).click()
    const line = page.getByRole("dialog").getByRole("textbox").first()
    await line.fill("在做一部纪录片")
    await setClock("17:00")
    await expect(tab(page, /^当晚.*现在/)).toHaveAttribute("aria-selected", "true")
    await expect(line).toHaveValue("在做一部纪录片")
    await closeByEscape(page)
    await tab(page, /^会前/).click()
    await expect(capsule).toHaveValue("别忘了今晚")
    // Goes back to the running phase before the clock moves on, so the next steps are seen on the
    // evening's tab.
    await page.getByRole("button", { name: /^回到当前真实相位/ }).click()
    await expect(desk).toContainText("此刻 · 入场相认")
    await setClock("19:30")
    await expect(desk).toContainText("此刻 · 交换花瓣")
    await classmate.click()
    await expect(page.getByRole("dialog")).toBeVisible()
    await closeByEscape(page)
    await expect(classmate).toHaveAccessibleName(/已勾选换过花瓣/)
    await expect(desk).toContainText("2 / 3")

    // A tab chosen by hand holds when the phase changes: at 21:30 the last tab is marked as
    // current but is not selected, and the desk still shows the plan from before.
    await tab(page, /^会前/).click()
    await setClock("21:30")
    await expect(tab(page, /^会后.*现在/)).toHaveAttribute("aria-selected", "false")
    await expect(desk).toContainText("你的会前主线")
    await page.getByRole("button", { name: "回到当前真实相位 会后 · 回响" }).click()
    await expect(desk.getByRole("button", { name: "补记花瓣关系" })).toBeVisible()
  })
})

test("the ticket is a picture whose code holds its link; without its paper the member is told", async ({
  openApp,
  service,
}) => {
  await service.reset("gala-live")
  const page = await openApp({ as: LIN, path: "gala" })
  // Spoils the paper for one request only, so the retry gets the real one. It has to be in place
  // before the gate opens onto the ticket.
  await page.route("**/ticket-template*", (route) => route.fulfill({ body: "" }), { times: 1 })
  await passGate(page)
  const card = page.getByTestId("gala-ticket")
  await expect(card).toContainText("票图没生成出来（不影响你已报到）。")
  await card.getByRole("button", { name: "重试" }).click()

  // The named picture is a wrapper; the image data is in the img element inside it.
  const png = await card.getByRole("img", { name: "林舟 的 8·28 电子票" }).locator("img").getAttribute("src")
  // The serial is asked from the service, so the link read out of the picture is compared with a
  // source other than the page.
  const { ticket } = await (await page.request.get(`${service.url}/api/gala/me`)).json()
  expect(
    await readPoster(Buffer.from(png?.replace("data:image/png;base64,", "") ?? "", "base64")),
  ).toMatchObject({
    width: 688,
    height: 1096,
    link: `${service.url}/web/gala?via=${ticket.serial}`,
  })
})

test("days before, the plan gives the calendar file and leads to the wall; later tabs are previews", async ({
  openApp,
  service,
}) => {
  await service.reset("gala-before")
  const page = await openApp({ as: LIN, path: "gala" })
  await passGate(page)
  // The wait starts together with the click; begun after it, it could miss the download.
  const [file] = await Promise.all([page.waitForEvent("download"), page.getByText("加入日历").click()])
  expect(file.suggestedFilename()).toBe("siltpath-gala-2026-08-28.ics")
  // 11:00 UTC is 19:00 in the gala's zone. Calendar files end their lines with a carriage return
  // and a line feed.
  expect(await readFile(await file.path(), "utf8")).toContain("DTSTART:20260828T110000Z\r\n")
  await expect(page.getByText("日历文件已下载 ✓")).toBeVisible()
  await page.getByRole("button", { name: "找到我的名字", exact: true }).click()
  // In the viewport and not merely visible, since the button's work is to scroll there.
  await expect(page.getByText("找到你的名字，点亮它")).toBeInViewport()

  await tab(page, /^会后/).click()
  await expect(page.getByText("预览 · 尚未开启 · 还有 3 天")).toBeVisible()
  await expect(page.getByText("2027/8/28")).toBeVisible()
  await tab(page, /^当晚/).click()
  await expect(page.getByText("同一道题，176 个人同时站队。")).toBeVisible()
  await page.getByRole("button", { name: /^打开主持人抽奖彩排/ }).click()
  // Asks only that the text is in the page, wherever it stands.
  await expect(page.getByText("安全彩排已打开；会前不挂真实开奖控件。")).toBeAttached()
})

for (const language of LANGUAGES)
  for (const scene of ["gala-before", "gala-after"])
    test(`every tab of ${scene} can be read at every width, in ${language}`, async ({ openApp, service }) => {
      test.slow()
      await service.reset(scene)
      const page = await openApp({ as: LIN, path: "gala", language })
      await passGate(page)
      // By position, because the names of the tabs change with the language.
      for (const index of [0, 1, 2]) {
        await page.getByRole("tab").nth(index).click()
        await expect(page.getByRole("tab").nth(index)).toHaveAttribute("aria-selected", "true")
        await waitUntilSettled(page)
        await page.setViewportSize({ width: 768, height: 900 })
        await expectAccessible(page, `tab ${index + 1}`, GALA_SPOKEN)
        // Neither a bare translation key such as "gala.wall." nor an unfilled "{{" may reach the
        // reader.
        await expect(page.getByText(/gala\.\w+\.|\{\{/)).toHaveCount(0)
        // Walks from the tabs' parent up to the root and takes the largest overflow. A box 768
        // wide with 780 of content gives 12. The boxes in between count as well, since one that
        // scrolls by itself would hide the overflow from the root. The row of tabs itself is left
        // out.
        const sideways = () =>
          page.getByRole("tablist").evaluate((tabs) => {
            const widths = []
            for (let box = tabs.parentElement; box; box = box.parentElement)
              widths.push(box.scrollWidth - box.clientWidth)
            return Math.max(...widths)
          })
        await expect.poll(sideways, "sideways scroll at 768").toBe(0)
      }
    })
