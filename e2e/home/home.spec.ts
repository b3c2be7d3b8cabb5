/*
 * Checks the home for a newcomer without tags, for a member whose reads all fail, and for one who
 * goes on with their portrait. The newcomer's tests act as FRESHMAN, whose portrait starts at 14%.
 * Faults and scripted answers are given to the service before the page asks for them, and later
 * steps depend on what earlier ones have left in the same account.
 */
import { waitUntilSettled } from "../everyScreen/goToScreen"
import { expectAccessible } from "../support/accessibility"
import { expect, LIN, test, XU } from "../support/app"
import { composerOf, sendQuestion } from "../support/chat"
import { HOME_SPOKEN_NAMES } from "./spokenNames"

const FRESHMAN = "u-he-xiao-man"

test("a member whom search can't find picks a first tag, sees who shares it, and is found", async ({
  openApp,
}) => {
  const page = await openApp({ as: FRESHMAN, textSize: "xl" })
  // A candidate's name ends in a space and a number. Cutting these off turns "摄影 12" into "摄影",
  // which is the text the payoff and the search use.
  const candidate = page.getByTestId("first-tag-card").getByRole("button", { name: / \d+$/ }).first()
  const tag = (await candidate.innerText()).replace(/ \d+$/, "")
  await expectAccessible(page, "a newcomer's home", { spokenNames: HOME_SPOKEN_NAMES })
  await candidate.click()

  // The profile has been read again by now, and the payoff still stands.
  await expect(page.getByTestId("current-voyage-metric-portrait")).toContainText("28%")
  await expect(page.getByText(`位也标了「${tag}」的船员`)).toBeVisible()
  await page.getByRole("button", { name: "知道了" }).click()
  await expect(page.getByTestId("first-tag-card")).toHaveCount(0)

  const other = await openApp({ as: XU, path: `search?q=${encodeURIComponent(tag)}` })
  await expect(other.getByText("何小满").first()).toBeVisible()
})

test("with every read failing the home stands and takes a question; coming back to it reads again", async ({
  openApp,
  service,
}) => {
  const reads = [
    "portrait-pct",
    "me",
    "profile/me",
    "me/invite-code",
    "shouts",
    "online",
    "landing",
    "briefing",
  ]
  // A fault is otherwise spent by one request. Ninety-nine keep each read failing, also when the
  // page tries again by itself.
  for (const read of reads) await service.fail({ path: `/api/${read}`, status: 400, times: 99 })
  const page = await openApp({ as: LIN })
  const texts = [
    "同频亮灯 · 读取失败",
    "圈子数据加载中…",
    "航图同步中",
    "航阶同步中",
    "解锁同步中",
    "船长在这儿。",
    "画像没读到",
  ]
  for (const text of texts) await expect(page.getByText(text).first()).toBeVisible()

  // Counted before leaving the tab: with 2 reads so far, coming back must bring at least a third.
  // More are allowed, since the page may read several times.
  const reread = (await service.requests("/api/portrait-pct")).length + 1
  await page.getByRole("tab", { name: /私信/ }).click()
  await page.getByRole("tab", { name: /聊/ }).click()
  await expect
    .poll(async () => (await service.requests("/api/portrait-pct")).length)
    .toBeGreaterThanOrEqual(reread)

  // The answer has to be laid ready before the question is sent.
  await service.script({ text: "我在。" })
  await composerOf(page).fill("有人吗")
  await composerOf(page).press("Enter")
  await expect(page.getByText("我在。")).toBeVisible()
})

test("whoever goes on with their portrait is asked about themselves, and shown no rating", async ({
  openApp,
}) => {
  const page = await openApp({ as: FRESHMAN })
  await waitUntilSettled(page)
  await page.getByRole("button", { name: "画像完成度 14% · 继续完善" }).click()
  await expect(page.getByText("你现在主要在做什么？一句话就行。")).toBeVisible()
  await sendQuestion(page, "我在做数据分析")
  await expect(page.getByText("记下了。在哪家公司或机构？")).toBeVisible()
  await expect(page.getByText("已更新到你的档案 ✓")).toBeVisible()

  await page.goto(page.url().replace(/\/web\/.*/, "/web/voyage"))
  await page.getByRole("button", { name: "继续当前航段" }).click()
  await expect(page.getByText(/我想把画像补到 40%/).first()).toBeVisible()
  // The exact match wants the question standing alone. The earlier reply, which puts "记下了。" before
  // it, would not count.
  await expect(page.getByText("在哪家公司或机构？", { exact: true })).toBeVisible()
  await expect(page.getByTestId("intent-card")).toHaveCount(0)
})
