/*
 * Plays a running expedition game in real browser pages: sharing positions, every tested way of
 * stopping it, the report after the game has ended, the map's zoom and drag, and sign-up through
 * an older link. Each test resets the service to a named sample state before it opens a page, so
 * none depends on another. Sharing goes through one helper, and what it causes is checked on a
 * teammate's screen or in the requests that the service has recorded.
 */
import type { Page } from "@playwright/test"
import { SAMPLE_GAMES } from "../../service/features/expeditions/sampleIds"
import { goToScreen } from "../everyScreen/goToScreen"
import { expectAccessible } from "../support/accessibility"
import { expect, LIN, test, XU } from "../support/app"

const GAME = `expedition/${SAMPLE_GAMES.running}`
const PRESENCE = `/api/${GAME}/presence`
/**
 * The privacy check of the first test spells out both longitudes, 116.320131 and 116.317373, as
 * plain text. A change to a position here needs the same change there, or that check passes
 * without looking for anything real.
 */
const LIN_STANDS = { latitude: 40.000_717, longitude: 116.320_131, accuracy: 10 }
const XU_STANDS = { latitude: 40.001_919, longitude: 116.317_373, accuracy: 10 }

/**
 * The name has to match in full. A looser match for "返回" would also take longer names that contain
 * it, and Playwright refuses to click when a locator finds several elements.
 */
const button = (page: Page, name: string) => page.getByRole("button", { name, exact: true })

/**
 * Permission and position are set before the press, because the press makes the page ask for them.
 * It returns only once the stop button shows, so callers can count on sharing being on.
 */
async function share(page: Page, position: typeof LIN_STANDS) {
  await page.context().grantPermissions(["geolocation"])
  await page.context().setGeolocation(position)
  await button(page, "同意并开启本局位置共享").click()
  await expect(button(page, "关闭本局位置共享")).toBeVisible()
}

test("teammates see each other while they share, and no position rests on the device", async ({
  service,
  openApp,
}) => {
  await service.reset("running-expedition")
  const [lin, xu] = await Promise.all([openApp({ as: LIN, path: GAME }), openApp({ as: XU, path: GAME })])
  await share(xu, XU_STANDS)
  // The wait is set up before Lin shares, since an answer that came earlier would be missed. The
  // method is checked because sharing also posts to this same path.
  const teammatesRead = lin.waitForResponse(
    (answer) => answer.url().endsWith(PRESENCE) && answer.request().method() === "GET",
  )
  await share(lin, LIN_STANDS)
  expect((await teammatesRead).headers()["cache-control"]).toBe("no-store")
  await expect(lin.getByTestId("expedition-teammate")).toBeVisible()
  await expect(lin.getByText("1 名队友在线")).toBeVisible()
  await expectAccessible(lin, "running game", { spokenNames: /个任务点|^定位并打卡/ })

  const stored = () => lin.evaluate(() => JSON.stringify(localStorage))
  // The game has to be in the storage first, or the check for positions below would pass on a
  // storage that is still empty.
  await expect.poll(stored).toContain("中轴线快走")
  expect(await stored()).not.toMatch(/116\.320131|116\.317373/)

  // Xu leaves without pressing stop, and Lin's page has to drop from 1 teammate to 0 by itself.
  await xu.goto("about:blank")
  await expect(lin.getByText("0 名队友在线")).toBeVisible()
  await expect(lin.getByTestId("expedition-teammate")).toBeHidden()
})

test("the last post on every way out of sharing is a stop", async ({ service, openApp }) => {
  await service.reset("running-expedition")
  const lin = await openApp({ as: LIN, path: GAME })
  // With no recorded post this yields undefined, which is neither true nor false, so a request
  // that was never sent fails both checks below.
  const lastPost = async () =>
    JSON.parse((await service.requests(PRESENCE, "POST")).at(-1)?.body ?? "{}").sharing
  // The order matters: settling ends the game, so it comes last, while the other three leave it
  // running for the next round.
  const waysOut = {
    button: () => button(lin, "关闭本局位置共享").click(),
    // As a reload does, but without the withdrawal on arrival, which would hide a missing stop.
    unload: () => lin.goto("about:blank"),
    back: async () => {
      await button(lin, "返回").click()
      await expect(lin).toHaveURL(/\/web\/expedition$/)
    },
    settle: async () => {
      await button(lin, "主理人收局 · 出战报").click()
      await button(lin, "结算出战报").click()
      await expect(lin).toHaveURL(/expedition\/report\?id=/)
    },
  }
  for (const [way, leave] of Object.entries(waysOut)) {
    // After the stop button the page is still on the game and is used again; the other ways lead
    // off it, so the game is opened anew.
    if (!lin.url().endsWith(GAME)) await lin.goto(`${service.url}/web/${GAME}`)
    await share(lin, LIN_STANDS)
    // This start has to be recorded first. Otherwise the stop left over from the previous round
    // would satisfy the wait for false below.
    expect(await lastPost(), way).toBe(true)
    await leave()
    await expect.poll(lastPost, way).toBe(false)
  }
})

test("the report of a game that the host has ended leads to the teammate, in an inbox that was open before", async ({
  service,
  openApp,
}) => {
  await service.reset("running-expedition")
  const xu = await openApp({ as: XU, path: "inbox?tab=match" })
  // The inbox is seen empty before the match exists, so the last step shows that this earlier
  // result doesn't stick.
  await expect(xu.getByText(/^还没有匹配/)).toBeVisible()
  await goToScreen(xu, `/${GAME}`)
  const { token } = await service.token(LIN)
  const headers = { Authorization: `Bearer ${token}` }
  // The host ends the game from outside Xu's page, which therefore has to find out by itself;
  // hence the long wait for the link to the report.
  await fetch(`${service.url}/api/${GAME}/settle`, { method: "POST", headers })
  await xu.getByText("看战报 · 出海报拉人").click({ timeout: 40_000 })
  await button(xu, "双盲队友 · 去亮身份").click()
  await expect(button(xu, "亮个身份 →")).toBeVisible()
})

test("the map zooms in steps, moves with the mouse and finds the target again", async ({
  service,
  openApp,
}) => {
  await service.reset("running-expedition")
  const lin = await openApp({ as: LIN, path: GAME })
  await button(lin, "放大校园地图").click()
  await button(lin, "放大校园地图").click()
  await expect(button(lin, "全图 2.2×")).toBeVisible()
  await expect(button(lin, "放大校园地图")).toBeDisabled()

  // The middle of an element in page pixels, from its corner plus half its size.
  const middleOf = async (name: "frame" | "target") => {
    const part =
      name === "frame" ? lin.getByTestId("expedition-map-frame") : button(lin, "第 1 个任务点，当前目标")
    const { x = 0, y = 0, width = 0, height = 0 } = (await part.boundingBox()) ?? {}
    return { x: x + width / 2, y: y + height / 2 }
  }
  // Checks how far the target's middle lies from the frame's, with less than 2 pixels of
  // tolerance. For (60, 80), a target found 61 right and 80 below is off by 1 and passes. It
  // polls, since the map may still be moving.
  const expectTargetAt = (right: number, below: number) =>
    expect
      .poll(async () => {
        const [frame, target] = [await middleOf("frame"), await middleOf("target")]
        return Math.hypot(target.x - frame.x - right, target.y - frame.y - below)
      })
      .toBeLessThan(2)
  await expectTargetAt(0, 0)
  // Not before the map has come to rest: the mouse would catch it a little off.
  await button(lin, "第 1 个任务点，当前目标").click({ trial: true })

  // The mouse goes from (-100, -100) to (-40, -20) as seen from the middle, so the map and its
  // target must move 60 right and 80 down. Starting off the middle keeps the press away from the
  // target's own button.
  const { x, y } = await middleOf("frame")
  await lin.mouse.move(x - 100, y - 100)
  await lin.mouse.down()
  await lin.mouse.move(x - 40, y - 20, { steps: 4 })
  await lin.mouse.up()
  await expectTargetAt(60, 80)
  await button(lin, "聚焦目标").click()
  await expectTargetAt(0, 0)
})

test("a link of the older form leads to the game, where a member signs up", async ({ service, openApp }) => {
  await service.reset("expeditions")
  const lin = await openApp({ as: LIN, path: `expedition/codes?id=${SAMPLE_GAMES.lakeside}` })
  // Entry stays closed until the box is ticked, two steps below.
  await expect(button(lin, "报名这场")).toBeDisabled()
  await expectAccessible(lin, "game to enter", { spokenNames: /^18\+|^举报并屏蔽/ })
  await lin.getByRole("checkbox").click()
  await button(lin, "报名这场").click()
  await expect(lin.getByText(/^已报名 · 到约定时间/)).toBeVisible()
})
