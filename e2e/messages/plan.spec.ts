/*
 * Takes two members through arranging a meetup in their shared thread: a time saved by one, a
 * proposal answered by the other, time zones, a calendar file and the private notes afterwards. A
 * fixture resets the scene and opens both browsers, and hands them over once both are listening,
 * so what one does can be expected on the other's page without a reload. The test with two time
 * zones prepares its pages itself, because it needs a set date and a browser abroad.
 */
import { readFile } from "node:fs/promises"
import type { Page } from "@playwright/test"
import { test as base, expect, LIN, XU } from "../support/app"

type OpenBoth = (scene: string, xuReads?: "zh" | "en") => Promise<{ lin: Page; xu: Page }>

/** The thread of two members, each in a browser that hears at once of what the other does. */
const test = base.extend<{ openBoth: OpenBoth }>({
  // Hands the test a function instead of ready pages, because the scene and the second reader's
  // language differ from test to test. The reset comes before the pages open, or they would show
  // the former scene.
  openBoth: async ({ openApp, service }, use) => {
    await use(async (scene, xuReads = "zh") => {
      await service.reset(scene)
      const path = "dm/dm-lin-xu"
      const lin = await openApp({ path, as: LIN })
      const xu = await openApp({ path, as: XU, language: xuReads })
      await service.untilListening(LIN, XU)
      return { lin, xu }
    })
  },
})

const press = (page: Page, name: string) => page.getByRole("button", { name, exact: true }).click()

/**
 * Picks the time first and then the place. The label is matched in both languages, so it works in
 * either browser.
 */
async function fillIn(page: Page, time: string, place: string) {
  await page.getByRole("radio", { name: time }).click()
  await page.getByPlaceholder(/^(地点|Place)/).fill(place)
}

test("one saves a time and place, both have it agreed, and it goes into a calendar", {
  tag: "@road",
}, async ({ openBoth, service }) => {
  const { lin, xu } = await openBoth("two-friends", "en")

  await fillIn(lin, "下周三 19:00", "实验楼三层, 靠窗")
  await press(lin, "约定 · 让对方也看到")
  await expect(lin.getByText("约定已记下 · 对方也能看到了")).toBeVisible()
  await expect(lin.getByText(/^✓ 已约定 · 还有 \d+ 天/)).toBeVisible()
  await expect(xu.getByText(/^✓ Confirmed · \d+d/)).toBeVisible()
  // 19:00 is written as 7:00 PM in English. The \s also accepts a non-breaking space, which date
  // formatting may put before PM.
  await expect(xu.getByText(/^Wed, .* 7:00\sPM · 实验楼三层, 靠窗$/)).toBeVisible()

  // Set up before the press, since a download that has already begun would be missed.
  const download = xu.waitForEvent("download")
  await press(xu, "Add this meetup to Calendar")
  const file = await readFile(await (await download).path(), "utf8")
  const [plan] = await service.requests("/api/dm/dm-lin-xu/plan")
  // Brings the agreed time into the calendar's form by dropping dashes, colons and milliseconds:
  // 2026-07-08T11:00:00.000Z becomes 20260708T110000Z.
  const start = JSON.parse(plan!.body).agreedAt.replace(/[-:]|\.000/g, "")
  // Calendar files break long lines with a line end and a space, so these are joined again before
  // splitting. The comma in the place comes out with a backslash, because a bare one separates
  // values in that format. Other lines may be present.
  expect(file.replaceAll("\r\n ", "").split("\r\n")).toEqual(
    expect.arrayContaining([
      `DTSTART:${start}`,
      "SUMMARY:Meetup with 林舟 · SilTPath.|漾",
      "LOCATION:实验楼三层\\, 靠窗",
      `DESCRIPTION:Return to conversation：${service.url}/web/dm/dm-lin-xu`,
    ]),
  )
  await expect(xu.getByText("Added to Calendar ✓")).toBeHidden()

  // Whoever thinks of another time and leaves it at that still has the plan.
  await press(lin, "改 →")
  await press(lin, "重新约")
  await expect(lin.getByText("📅 先约个时间地点")).toBeVisible()
  await press(lin, "返回")
  await lin.getByRole("button", { name: /许念安/ }).click()
  await expect(lin.getByText(/^✓ 已约定 · 还有 \d+ 天/)).toBeVisible()
})

test("a relay's meetup takes a proposal, its answer and a confirmation", async ({ openBoth }) => {
  const { lin, xu } = await openBoth("relay-thread")

  await fillIn(lin, "下周三 19:00", "前门地铁口")
  await press(lin, "发出提议 · 等对方确认")
  await expect(lin.getByText("⏳ 见面提议已发出")).toBeVisible()
  await expect(xu.getByText("📩 对方发来见面提议")).toBeVisible()

  // A counterproposal swaps the roles: the one who asked first now has to confirm, and the earlier
  // time and place give way to the new ones.
  await press(xu, "另提时间")
  await fillIn(xu, "本周末 10:00", "天坛东门")
  await press(xu, "发出提议 · 等对方确认")
  await expect(xu.getByText("⏳ 见面提议已发出")).toBeVisible()
  await expect(lin.getByText(/ 10:00 · 天坛东门$/)).toBeVisible()

  await press(lin, "确认 · 到时见")
  await expect(lin.getByText("双方已确认 · 到时见")).toBeVisible()
  for (const page of [lin, xu]) {
    await expect(page.getByText(/^✓ 已约定/)).toBeVisible()
    await expect(page.getByText(/ 10:00 · 天坛东门$/)).toBeVisible()
  }
})

test("a time that one types abroad is told with Beijing's beside it, where the other reads that one", async ({
  openApp,
  service,
}) => {
  // A set date a few days before the meetup keeps the weekdays and the turn of the year below the
  // same on whatever day the test runs.
  await service.resetAt("2026-12-28T10:00:00+08:00", "relay-thread")
  const path = "dm/dm-lin-xu"
  const lin = await openApp({ path, as: LIN, timezoneId: "America/Los_Angeles" })
  const xu = await openApp({ path, as: XU })
  await service.untilListening(LIN, XU)
  await fillIn(lin, "✎ 自定义", "前门地铁口")
  await lin.getByPlaceholder("2026-07-05 14:30").fill("2026-12-31 18:00")
  // Los Angeles is 16 hours behind Beijing in winter, so 18:00 on 12/31 is 10:00 on 1/1 there. The
  // date changes along with the hour, and so has to be written out for both.
  await expect(lin.getByText("✓ 时间: 12/31 周四 18:00 · 北京时间 1/1 10:00", { exact: true })).toBeVisible()
  await press(lin, "发出提议 · 等对方确认")
  await expect(xu.getByText("1/1 周五 10:00 · 前门地铁口", { exact: true })).toBeVisible()
  await press(xu, "确认 · 到时见")
  await expect(lin.getByText(/^✓ 已约定/)).toBeVisible()
  await expect(
    lin.getByText("12/31 周四 18:00 · 北京时间 1/1 10:00 · 前门地铁口", { exact: true }),
  ).toBeVisible()
})

test("after the meetup each notes how it went, for their own eyes", async ({ openBoth, service }) => {
  const { lin, xu } = await openBoth("two-friends")
  await lin.getByRole("radio", { name: "✎ 自定义" }).click()
  // A time long past lets both give their notes right away.
  await lin.getByPlaceholder("2026-07-05 14:30").fill("2024-01-13 14:30")
  await lin.getByPlaceholder(/^地点/).fill("实验楼三层")
  await press(lin, "约定 · 让对方也看到")

  // With a plan but no notes yet, it can still be changed; the first note saved takes this button
  // away from the other member too.
  await expect(lin.getByRole("button", { name: "改 →" })).toBeVisible()
  await expect(xu.getByText("约定 2024/1/13 周六 14:30 · 实验楼三层 · 你的评价只你自己能看到")).toBeVisible()
  await xu.getByRole("radio", { name: "🙌 很棒" }).click()
  // The spaces around the text are there on purpose: the request below must carry it trimmed.
  await xu.getByPlaceholder(/^沟通要点/).fill(" 下次带三脚架 ")
  await press(xu, "存这一笔")
  await expect(xu.getByText("已记下 · 共同回忆 +1 ⚓")).toBeVisible()
  // The service takes no other plan now.
  await expect(lin.getByRole("button", { name: "改 →" })).toHaveCount(0)
  await expect(xu.getByText("✓ 你已记 · 🙌 很棒")).toBeVisible()
  await expect(xu.getByText("要点: 下次带三脚架")).toBeVisible()
  // Read before the other member saves, so the one request here is hers.
  const [review] = await service.requests("/api/dm/dm-lin-xu/review")
  expect(JSON.parse(review!.body)).toEqual({ sentiment: "great", notes: "下次带三脚架" })

  await lin.getByRole("radio", { name: "😌 还行" }).click()
  await press(lin, "存这一笔")
  await expect(lin.getByText("✓ 你已记 · 😌 还行 · 对方也记了")).toBeVisible()
  // The other side learns that a note exists, but not what it says.
  await expect(lin.getByText("下次带三脚架")).toHaveCount(0)
  await press(xu, "⚓ 共同回忆 +1 · 去徽章墙看看 →")
  await expect(xu).toHaveURL(/\/me$/)
})
