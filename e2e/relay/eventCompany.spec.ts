/*
 * Takes the search for company at an event from the preview on the activity's row to an agreed
 * meetup, and checks the wording, dates and accessibility on the way. A preview opens the sheet
 * without publishing anything, and activate turns it into a running search that others can match.
 * The first test plays three members in turn, so the order of their steps decides the counts and
 * candidates that each one sees.
 */
import type { Page } from "@playwright/test"
import { waitUntilSettled } from "../everyScreen/goToScreen"
import { expectAccessible } from "../support/accessibility"
import { expect, LIN, test, XU } from "../support/app"
import { followToast } from "../support/followToast"
import { press, relayWrites, sheetOf } from "./sheet"

const HAN = "u-han-mu-yang"
const FILM = "tolva:activity:ferry-film"
const TITLE = "纪录片《末班渡船》放映，导演映后到场"
const AT_FILM = `activities?activity=${FILM}`

const filmRow = (page: Page) => page.getByTestId(`activity-row-${FILM}`)
const candidates = (page: Page) => sheetOf(page).getByRole("button", { name: /^查看候选/ })

/**
 * Waiting for the exact title proves that the sheet belongs to this event before a caller acts on
 * it.
 */
async function preview(page: Page) {
  await filmRow(page).getByRole("button", { name: "找同行" }).click()
  await expect(sheetOf(page).getByText(TITLE, { exact: true })).toBeVisible()
}

/**
 * Needs an open preview. The age confirmation comes first, and the wait for the status means that
 * the search exists on the service once this returns.
 */
async function activate(page: Page) {
  await page.getByRole("checkbox", { name: "我确认已满18周岁" }).click()
  await press(page, "开始找同行的人 · 14天")
  await expect(page.getByText("已开启 · 正在匹配")).toBeVisible()
}

test("two who ask for company find each other and agree a meetup; a pause hides one again", {
  tag: "@road",
}, async ({ openApp, service }) => {
  // Triples the time limit, as three members' pages are played one after another.
  test.slow()
  const han = await openApp({ as: HAN, path: AT_FILM })
  await filmRow(han).getByRole("button", { name: /^想试/ }).click()
  await preview(han)

  const xu = await openApp({ as: XU, path: AT_FILM })
  await preview(xu)
  // HAN has marked interest and opened a preview but has not activated a search, so XU is still
  // told that nobody matches.
  await expect(xu.getByText(/^目前还没有角色匹配的人/)).toBeVisible()
  await activate(xu)

  const lin = await openApp({ as: LIN, path: AT_FILM })
  await waitUntilSettled(lin)
  await filmRow(lin).getByRole("button", { name: "详情" }).click()
  // This 1 is XU, who is searching; the 1 after LIN's own press is HAN, who is merely interested.
  // The two counts are kept apart.
  await expect(lin.getByText(/^1 位同学也在找人一起去/)).toBeVisible()
  await press(lin, `想试 · ${TITLE}`)
  await expect(lin.getByText(/^还有 1 位同学也想试/)).toBeVisible()
  const detail = lin.url()
  await press(lin, /^找人一起去/)
  await expect(lin.getByText("已有 1 位角色匹配、且主动开启寻找的人。")).toBeVisible()
  // Before activating, LIN learns how many match but not who. The candidate's button appears once
  // LIN is searching too.
  await expect(candidates(lin)).toHaveCount(0)
  await activate(lin)
  await expect(candidates(lin)).toHaveText([/许念安/])
  await candidates(lin).click()
  await press(lin, "🎟 发同行邀请")
  await expect(lin.getByText(/^已送达 许念安 的收件箱/)).toBeVisible()

  await xu.goto(`${service.url}/web/inbox`)
  await expect(xu.getByText(`我也计划参加「${TITLE}」`)).toBeVisible()
  await press(xu, /^接受/)
  await followToast(xu, "已接受 · 开始私聊 →")
  await xu.getByRole("radio", { name: "下周三 19:00" }).click()
  await xu.getByPlaceholder(/^地点/).fill("大讲堂东侧窗口")
  await press(xu, "发出提议 · 等对方确认")
  await expect(xu.getByText("⏳ 见面提议已发出")).toBeVisible()
  // Both members use the same conversation address, so LIN can open the one XU has reached.
  await lin.goto(xu.url())
  await press(lin, "确认 · 到时见")
  for (const page of [lin, xu]) await expect(page.getByText(/^✓ 已约定/)).toBeVisible()

  await xu.goto(`${service.url}/web/${AT_FILM}`)
  await preview(xu)
  await press(xu, "暂停这次寻找")
  await expect(xu.getByText("已暂停 · 不再匹配")).toBeVisible()

  // Without the copy on the device, which counts as fresh for a minute.
  const linAgain = await openApp({ as: LIN, path: detail.split("/web/")[1] })
  await press(linAgain, /^找人一起去/)
  await expect(linAgain.getByText("已开启 · 正在匹配")).toBeVisible()
  await expect(candidates(linAgain)).toHaveCount(0)
  await expect(linAgain.getByText(/位同学也在找人一起去/)).toHaveCount(0)

  // Previews, interest and the pause are filtered out, which leaves the activations of XU and LIN
  // as the writes with a safety confirmation.
  const confirmed = (await relayWrites(service)).filter(({ safetyConfirmation }) => safetyConfirmation)
  expect(confirmed.map(({ mode }) => mode)).toEqual(["activate", "activate"])
})

test("in Los Angeles, an invitation and one's actions say when the event begins on campus", async ({
  openApp,
  service,
}) => {
  // This is 13:00 on 28 December at +08:00, but 21:00 on the 27th in Los Angeles. The event's
  // 18:30 on the 31st would read 02:30 there, so a date formatted in the browser's own zone would
  // fail the checks below.
  await service.resetAt("2026-12-28T13:00:00+08:00", "event-goers")
  const lin = await openApp({ as: LIN, path: AT_FILM, timezoneId: "America/Los_Angeles" })
  await waitUntilSettled(lin)
  await preview(lin)
  await activate(lin)
  await candidates(lin).filter({ hasText: "许念安" }).click()
  await press(lin, "🎟 发同行邀请")
  await expect(lin.getByText(/^已送达 许念安 的收件箱/)).toBeVisible()

  const xu = await openApp({ as: XU, path: "inbox" })
  await expect(xu.getByText(`我也计划参加「${TITLE}」（12/31 18:30）`)).toBeVisible()
  await lin.goto(`${service.url}/web/actions`)
  await expect(lin.getByText("12/31 18:30", { exact: true })).toBeVisible()
})

test("everybody can read and reach each step of the sheet", async ({ openApp }) => {
  const path = `activities?relaySource=tolva&relayItem=${FILM}&relayGoal=go_together`
  const page = await openApp({ as: LIN, path, language: "en", textSize: "xl" })
  const spokenNames =
    /^(Start a real activity|I confirm I am 18|Find someone to go with|Meet around this event|Close)/
  // The sheet opens from the address, so its checkbox is awaited before the page is examined.
  await page.getByRole("checkbox").waitFor()
  await expectAccessible(page, "a relay's preview", { spokenNames })
  await press(page, "Change the goal or context")
  await expectAccessible(page, "a relay's goals", { spokenNames })
  await press(page, "Find someone to go with")
  await press(page, /^Show \d+ more/)
  await expectAccessible(page, "a relay's options", { spokenNames })
})
