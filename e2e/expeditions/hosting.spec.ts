/*
 * Hosts expedition games in the browser, both scheduled and realtime, and checks on the service
 * what has come of them. Faults are set before the step that should meet them: a refused read has
 * to offer a retry, and a creation whose answers are lost must still leave one game. The lists
 * read straight from the service are the proof, as the page alone couldn't show a duplicate. The
 * last two tests follow a second member into a lobby game, and a start time across time zones.
 */
import { expectAccessible } from "../support/accessibility"
import { expect, LIN, test, XU } from "../support/app"
import type { ServiceControls } from "../support/controls"
import { button, GAME_PAGE, OLD_GATE, standAt, tick } from "./player"

/**
 * Reads without signing in, and past the page, so the result is what the service holds and not
 * what a screen has kept.
 */
async function read(service: ServiceControls, path: string) {
  const response = await fetch(`${service.url}/api/expedition/${path}`)
  return response.json()
}

/** The request function tries three times. */
const loseThreeAnswers = (service: ServiceControls, path: string) =>
  service.fail({ method: "POST", path, drop: "after", times: 3 })

test("a scheduled game whose answer is lost keeps its form, and is created once", async ({
  openApp,
  service,
}) => {
  // A read is tried once more by itself, so two refusals make one visible failure, and the press
  // on the retry button gets a real answer.
  await service.fail({ path: "/api/expedition/points", status: 403, times: 2 })
  const page = await openApp({ as: LIN, path: "expedition/host?campus=dod" })
  await expect(page.getByText("点位库没读出来 · 这不代表该校区没有点位")).toBeVisible()
  await button(page, "重新读取 →").click()
  await tick(page, /博雅塔/)
  await tick(page, /西门/)
  await tick(page, /^18\+/)
  await tick(page, /场地/)
  // The text has the right form, but February has no 30th day, so only a check against the
  // calendar can refuse it.
  await page.getByLabel("开局时间").fill("2027-02-30 10:00")
  await expect(page.getByText("开局时间不是有效日期")).toBeVisible()
  await expect(button(page, "开放报名")).toBeDisabled()
  // Cut to 16 characters, this is a UTC time such as "2027-01-05T09:30", which the form takes as
  // campus time. That lies eight hours before the full three days, still well ahead of now.
  await page.getByLabel("开局时间").fill(new Date(Date.now() + 3 * 86_400_000).toISOString().slice(0, 16))
  await page.getByLabel("局名（选填）").fill("湖边走走")
  await button(page, "减少最少开局人数").click()
  await expectAccessible(page, "expedition host")

  // All three tries of one press are used up, so the failure reaches the screen although the
  // service has received the request.
  await loseThreeAnswers(service, "/api/expedition")
  await button(page, "开放报名").click()
  await expect(page.getByText(/^⚠ 网络连接不稳定/)).toBeVisible()
  // Nobody is taken to have confirmed what they haven't seen.
  await page.reload()
  // What was typed outlives the reload, while the two confirmations below have to be given again.
  await expect(page.getByLabel("局名（选填）")).toHaveValue("湖边走走")
  for (const confirmation of [/^18\+/, /场地/]) {
    await expect(page.getByRole("checkbox", { name: confirmation })).not.toBeChecked()
    await tick(page, confirmation)
  }
  await button(page, "开放报名").click()
  await expect(page).toHaveURL(GAME_PAGE)
  // An array has to match in length too, so a second game from the repeated press would fail here.
  // The minimum is 7 because one press lowered it from 8.
  expect((await read(service, "list?campus=dod")).items).toMatchObject([
    { title: "湖边走走", pointCount: 2, minParticipants: 7 },
  ])
})

test("a realtime game needs a good position, and is created once however often its answer is lost", async ({
  openApp,
  service,
}) => {
  const page = await openApp({ as: LIN, path: "expedition/host" })
  await page.getByRole("radio", { name: /现在开一局/ }).click()
  await tick(page, /^18\+/)
  await tick(page, /当前定位/)
  const create = button(page, "发起 60 秒实时局")
  await create.click()
  await expect(page.getByText("⚠ 未获得定位权限，无法发起实时局 · 请在系统设置中允许后重试")).toBeVisible()
  // One metre over the limit of 150, the nearest whole value that must be refused.
  await standAt(page, { ...OLD_GATE, accuracy: 151 })
  await create.click()
  await expect(page.getByText(/^⚠ 当前定位精度需在 150 米以内/)).toBeVisible()
  // Neither the missing permission nor the poor position may get as far as the service.
  expect(await service.requests("/api/expedition/now")).toEqual([])

  await loseThreeAnswers(service, "/api/expedition/now")
  await standAt(page)
  await create.click()
  await expect(page.getByText(/^⚠ 网络连接不稳定/)).toBeVisible()
  await page.reload()
  await tick(page, /^18\+/)
  await tick(page, /当前定位/)
  // The accuracy is now 12 instead of 10, so the press after the reload doesn't carry quite the
  // same fix as the lost one, and must still lead to the game that exists.
  await standAt(page, { ...OLD_GATE, accuracy: 12 })
  await create.click()
  await expect(page).toHaveURL(GAME_PAGE)
  expect((await read(service, "lobby?campus=zur")).lobbies).toHaveLength(1)
})

test("one member starts a game in the lobby, and another, after a failed read, counts them and joins", {
  tag: "@road",
}, async ({ openApp, service }) => {
  // The fault is tied to Xu, so Lin's reads of the same lobby aren't affected and don't use up the
  // two refusals.
  await service.fail({ path: "/api/expedition/lobby", memberId: XU, status: 403, times: 2 })
  const xu = await openApp({ as: XU, path: "expedition/lobby" })
  await expect(xu.getByText("大厅没读出来 · 这不代表没人在场")).toBeVisible()
  await button(xu, "重新读取 →").click()
  await expect(xu.getByText(/^这会儿还没人开局/)).toBeVisible()

  const lin = await openApp({ as: LIN, path: "expedition/lobby?campus=dod" })
  await lin.getByRole("radio", { name: "zu" }).click()
  await expect(lin).toHaveURL(/campus=zur$/)
  await expect(lin.getByText(/^这会儿还没人开局/)).toBeVisible()
  await tick(lin, /^18\+/)
  await tick(lin, /当前定位/)
  await standAt(lin)
  await button(lin, "现在开一局 · 60 秒窗口").click()
  await expect(lin).toHaveURL(GAME_PAGE)

  // The game waits a minute for its second player, so Xu's page was opened before.
  await button(xu, "↻ 刷新").click()
  await expect(button(xu, "到校定位并补位")).toBeDisabled()
  await standAt(xu)
  await button(xu, "读取一次当前位置").click()
  // The count stands beside the label in the same parent element, so the parent's text is matched,
  // beginning with 1 person.
  await expect(xu.getByText("人近 30 分钟在zu同校粗网格附近活跃").locator("..")).toHaveText(/^1人/)
  // The position goes out rounded to three decimals: 39.99965 becomes 40.000 and 116.31888 becomes
  // 116.319.
  expect(await service.requests("/api/expedition/lobby?campus=zur&lat=40.000&lng=116.319")).not.toEqual([])
  await expectAccessible(xu, "expedition lobby")

  await tick(xu, /^18\+/)
  await standAt(xu)
  await button(xu, "到校定位并补位").click()
  await expect(xu).toHaveURL(lin.url())
  await xu.goBack()
  await expect(xu.getByText("局已开始 · 回到校园地图继续任务")).toBeVisible()
  const stored = () => xu.evaluate(() => JSON.stringify(localStorage))
  // Waits until the lobby's data has been stored, so that the check for the exact latitude below
  // isn't made on an empty storage.
  await expect.poll(stored).toContain("myActive")
  expect(await stored()).not.toContain(String(OLD_GATE.latitude))
})

test("a start is typed, and read, as the campus's clocks show it, also from abroad", async ({
  openApp,
  service,
}) => {
  const page = await openApp({
    as: LIN,
    timezoneId: "America/Los_Angeles",
    path: "expedition/host?campus=dod",
  })
  // The campus's clocks are eight hours ahead of UTC, so 14:30 there has to be stored as 06:30
  // UTC. Read by the browser's Los Angeles clock it would become another moment, and the list
  // would no longer show 14:30.
  const day = new Date(Date.now() + 3 * 86_400_000).toISOString().slice(0, 10)
  await page.getByLabel("开局时间（北京时间）").fill(`${day} 14:30`)
  for (const name of [/博雅塔/, /西门/, /^18\+/, /场地/]) await tick(page, name)
  await button(page, "开放报名").click()
  await expect(page).toHaveURL(GAME_PAGE)
  expect((await read(service, "list?campus=dod")).items).toMatchObject([{ startAt: `${day}T06:30:00.000Z` }])
  await page.goto(`${service.url}/web/expedition`)
  await expect(page.getByText(/后 · .* 14:30$/)).toBeVisible()
})
