/*
 * Walks whole expedition games from start to end with several members at once: a realtime game up
 * to the poster and the lit landmarks, a scheduled one that its host settles, and one that
 * expires. The helpers take a page from one settled state to the next, and the game's id, cut from
 * the address, ties together the pages, the service's answers and the calls that make a game due.
 * Who acts first is part of the tests, since medals and teammates depend on it.
 */
import type { Page } from "@playwright/test"
import type { ExpeditionDetail } from "@/features/expeditions/records/detail"
import { waitUntilSettled } from "../everyScreen/goToScreen"
import { expect, LIN, test, XU } from "../support/app"
import { closeByEscape } from "../support/closeByEscape"
import type { ServiceControls } from "../support/controls"
import { savePoster } from "../support/posterFile"
import { button, GAME_PAGE, standAt, tick } from "./player"

const HOST = "u-gu-si-yuan"

/**
 * The pattern makes sure that the address ends in an id of 36 characters, so cutting off the last
 * 36 gives exactly that id.
 */
async function openedGame(page: Page): Promise<string> {
  await expect(page).toHaveURL(GAME_PAGE)
  return page.url().slice(-36)
}

/**
 * Asks the service as the given member, since an answer can depend on who reads it. The type is
 * only claimed by the caller and not checked.
 */
async function readAs<Answer>(service: ServiceControls, memberId: string, path: string): Promise<Answer> {
  const headers = { Authorization: `Bearer ${(await service.token(memberId)).token}` }
  return (await fetch(`${service.url}/api/${path}`, { headers })).json()
}

/**
 * Checks in at three points in order, moving the device to each one's coordinates as the service
 * gives them. Waiting for the count at the start of a round makes sure that the last check-in has
 * been taken. The third isn't waited for, so callers check that themselves.
 */
async function walkTheRoute(page: Page, service: ServiceControls, memberId: string, id: string) {
  for (const seq of [0, 1, 2]) {
    await expect(page.getByText(`进度 · 已打卡 ${seq}/3`)).toBeVisible()
    const { points } = await readAs<ExpeditionDetail>(service, memberId, `expedition/${id}`)
    await standAt(page, {
      latitude: Number(points[seq]?.lat),
      longitude: Number(points[seq]?.lng),
      accuracy: 10,
    })
    await expect(page.getByText("✓ 已进入当前任务点打卡范围")).toBeVisible()
    await button(page, "定位并打卡当前地标").click()
  }
}

/** What stands above a button may still be taking its room, and would move it from under the mouse. */
async function press(page: Page, name: string): Promise<void> {
  await waitUntilSettled(page)
  await button(page, name).click()
}

/**
 * Returns the new game's id, once its page is open. The loop presses for 8, 7, 6, 5, 4 and 3,
 * which brings the minimum from 8 down to 2, so two sign-ups are enough.
 */
async function hostGame(page: Page, title: string): Promise<string> {
  await press(page, "办一场")
  for (const name of [/二校门/, /荷塘/, /^18\+/, /场地/]) await tick(page, name)
  await page.getByLabel("开局时间").fill(new Date(Date.now() + 3 * 86_400_000).toISOString().slice(0, 16))
  await page.getByLabel("局名（选填）").fill(title)
  for (let minimum = 8; minimum > 2; minimum--) await button(page, "减少最少开局人数").click()
  await button(page, "开放报名").click()
  return openedGame(page)
}

async function signUp(page: Page, title: string) {
  await press(page, title)
  await tick(page, /^18\+/)
  await button(page, "报名这场").click()
  await expect(page.getByText(/^已报名 · /)).toBeVisible()
}

test("a realtime game, from the lobby to the poster in the album and three lit landmarks", async ({
  openApp,
  service,
}) => {
  // Triples the time limit, as two members play a full game here and one step alone may wait 40
  // seconds.
  test.slow()
  const lin = await openApp({ as: LIN, path: "expedition" })
  await expect(lin.getByText(/已点亮 0\/24/)).toBeVisible()
  await button(lin, "实时大厅 · 在校可发起一局").click()
  await tick(lin, /^18\+/)
  await tick(lin, /当前定位/)
  await standAt(lin)
  await button(lin, "现在开一局 · 60 秒窗口").click()
  const id = await openedGame(lin)

  const xu = await openApp({ as: XU, path: "expedition" })
  await expect(xu.getByText("1 局正在凑人")).toBeVisible()
  await button(xu, "实时大厅 · 现在开一局").click()
  // The box is found by the game's id, so that Xu confirms for Lin's game and no other in the
  // lobby.
  await xu.getByTestId(`expedition-lobby-join-adult-${id}`).getByRole("checkbox").click()
  await standAt(xu)
  await button(xu, "到校定位并补位").click()

  for (const page of [xu, lin]) {
    const share = button(page, "同意并开启本局位置共享")
    // Lin learns of the start at the game's next poll, twelve seconds after the last.
    await expect(share).toBeEnabled({ timeout: 40_000 })
    await standAt(page)
    await share.click()
  }
  // A loop of its own, since neither can see a teammate before both have shared.
  for (const page of [lin, xu]) await expect(page.getByTestId("expedition-teammate")).toBeVisible()

  // Lin finishes the whole route before Xu begins. That order decides the results below: gold for
  // Lin, and second place with silver for Xu.
  await walkTheRoute(lin, service, LIN, id)
  await expect(lin.getByText("进度 · 已打卡 3/3")).toBeVisible()
  await walkTheRoute(xu, service, XU, id)
  await expect(xu.getByText("本局第 2 个抵达宝藏点")).toBeVisible()
  await expect(xu.getByText("银", { exact: true })).toBeVisible()

  await lin.getByText("看战报 · 出海报拉人").click()
  await expect(lin.getByText("金", { exact: true })).toBeVisible()
  const { code } = await readAs<{ code: string }>(service, LIN, "me/invite-code")
  expect(await savePoster(button(lin, "保存海报"))).toMatchObject({
    name: "实景局战报.png",
    width: 688,
    height: 1096,
    link: expect.stringContaining(`?invite=${code}&u=${LIN}`),
  })

  await button(lin, "回航海档案").click()
  await expect(lin.getByText("怎么点亮 · 3/24")).toBeVisible()
  await expect(lin.getByRole("listitem").filter({ hasText: "已点亮" })).toHaveCount(3)
  // The report must also be within reach later, from the collection and not only straight after
  // the game.
  await lin.goto(`${service.url}/web/collection`)
  await button(lin, /^重开战报/).click()
  await expect(lin.getByText("本局第 1 个抵达宝藏点")).toBeVisible()
})

test("a scheduled game is settled by its host, who learns no name, and a player reflects on it", async ({
  openApp,
  service,
}) => {
  test.slow()
  const host = await openApp({ as: HOST, path: "expedition" })
  const id = await hostGame(host, "从门到塘")
  const lin = await openApp({ as: LIN, path: "expedition" })
  await signUp(lin, "从门到塘")
  await signUp(await openApp({ as: XU, path: "expedition" }), "从门到塘")
  // Makes the game due at once, where its start is really three days away.
  await service.call("POST", "expeditions/due", { id })

  await host.reload()
  await button(host, "主理人收局 · 出战报").click()
  await button(host, /^结算出战报$/).click()
  // Two sign-ups give two numbers: the host takes no part, and sees numbers in place of names.
  await expect(host.getByText("现场参与编号 · 身份保持隐藏")).toHaveCount(2)
  expect((await savePoster(button(host, "保存海报"))).name).toBe("实景局主理人战报.png")
  // The whole answer is searched as text, for the id and name of every member, so a name that the
  // screen doesn't show would be found as well.
  const report = JSON.stringify(await readAs(service, HOST, `expedition/${id}/report`))
  for (const member of await service.members())
    expect(report).not.toMatch(new RegExp(`${member.id}|${member.name}`))

  await lin.reload()
  await lin.getByText("看战报 · 出海报拉人").click()
  await button(lin, "为这次实景局写经历回声").click()
  await lin.getByRole("radio", { name: "这次我发现了什么：还说不清" }).click()
  await lin.getByRole("radio", { name: "接下来想怎么走：换种方式" }).click()
  await button(lin, "保存经历回声").click()
  await expect(lin.getByText("回声已保存")).toBeVisible()
  await closeByEscape(lin)
  await expect(button(lin, "编辑这次实景局的经历回声")).toBeVisible()
})

test("a scheduled game with one sign-up expires, and leaves the list", async ({ openApp, service }) => {
  const id = await hostGame(await openApp({ as: HOST, path: "expedition" }), "没人来的局")
  const lin = await openApp({ as: LIN, path: "expedition" })
  await signUp(lin, "没人来的局")
  // The minimum is 2 and only Lin has signed up. The host doesn't count, so the game expires when
  // it falls due.
  expect(await service.call("POST", "expeditions/due", { id })).toMatchObject({ status: "expired" })

  await lin.goBack()
  await button(lin, "↻ 刷新").click()
  await expect(lin.getByText("这周还没人办局")).toBeVisible()
})
