/*
 * Drives the activity list and its detail page in a browser, against a service whose answers and
 * faults the tests set and whose received requests they can read back. A link carries the
 * activity's id in its query, and rowOf builds the row's test id from the same id, so a test can
 * go from an address to the row that has to come into view. Several tests disturb that path on
 * purpose, with filters, late answers or a slowed processor, and then check where the reader ends
 * up. The sign-in and relay tests also compare the posts to the relay endpoint with what the
 * screen shows.
 */
import type { Page } from "@playwright/test"
import { expectAccessible } from "../support/accessibility"
import { expect, LIN, test } from "../support/app"
import { signInByPhone } from "../support/signInByPhone"

const EXHIBITION = "补过的地方：一百件被修好的日用品"
/**
 * URLSearchParams percent-encodes the Chinese title, so the path can be put behind an address as
 * it is.
 */
const DETAIL = `activity-detail?${new URLSearchParams({ id: "ferry-film", title: "末班渡船", companionEligible: "1" })}`

/** Without loading the page anew, so that the tab is as it was left. */
const followLink = (page: Page, path: string) =>
  page.evaluate((address) => {
    // pushState changes the address without firing an event, so popstate is dispatched by hand.
    // Without it, code that listens for navigation would not notice the new address.
    history.pushState(null, "", address)
    dispatchEvent(new PopStateEvent("popstate"))
  }, `/web/${path}`)

const rowOf = (page: Page, id: string) => page.getByTestId(`activity-row-tolva:activity:${id}`)

test("a member marks an event, sees who else goes, and finds it among their actions", {
  tag: "@road",
}, async ({ openApp, service }) => {
  await service.reset("event-goers")
  const page = await openApp({ as: LIN, path: "activities" })
  const row = rowOf(page, "repair-marks")
  await row.getByRole("button", { name: `想试 · ${EXHIBITION}` }).click()
  await expect(row.getByText("✓ 已想试 · 取消")).toBeVisible()
  await expectAccessible(page, "activities", { spokenNames: /想试 · / })

  await row.getByRole("button", { name: "详情" }).click()
  // A ratio of 1 asks for the whole element in the viewport; one cut off at the edge fails.
  await expect(page.getByText("找人一起去 →").first()).toBeInViewport({ ratio: 1 })
  await expect(page.getByText("还有 2 位同学也想试 · 你们能互相看见")).toBeVisible()
  await expect(page.getByText(/^2 位同学也在找人一起去/)).toBeVisible()
  await expectAccessible(page, "activity detail", { spokenNames: /想试 · |这场活动/ })

  await page.goto(`${service.url}/web/actions`)
  await page.getByText(EXHIBITION).click()
  // A locator is looked up anew at each use, so the row found before the page change serves here
  // too.
  await expect(row).toHaveAttribute("aria-current", "true")
  await expect(row).toBeInViewport()
})

test("a link brings row 150 of 200 into sight through any filter; an unknown one says so", async ({
  openApp,
  service,
}) => {
  // Index 149 is the 150th row. It is odd, so its school is 北大, which the filter "zu" below leaves
  // out. Titles run from one to five repeats (149 % 5 = 4 gives five), so rows can differ in
  // height and no fixed height predicts where the row lies.
  const activities = Array.from({ length: 200 }, (_, index) => ({
    id: index === 149 ? "ferry-film" : `talk-${index}`,
    title: "长短不一的标题".repeat(1 + (index % 5)),
    school: index % 2 ? "北大" : "zu",
    when: "明天",
  }))
  // With status 200 this is a prepared answer and not a failure: the list gets these 200 rows.
  await service.fail({ path: "/api/activities", status: 200, body: { activities } })
  const page = await openApp({ as: LIN, path: "activities" })
  await page.getByRole("button", { name: "zu", exact: true }).click()
  await page.getByRole("radio", { name: "往期回顾" }).click()
  await expect(rowOf(page, "canteen-queues")).toBeAttached()

  const row = rowOf(page, "ferry-film")
  const heading = page.getByRole("radio", { name: "往期回顾" })
  // The second round pushes the address that is already there, and the row still has to come back
  // into view after the scroll away from it.
  for (const _visit of [1, 2]) {
    await followLink(page, "activities?activity=tolva:activity:ferry-film")
    await expect(row).toBeInViewport({ ratio: 0.9, timeout: 15_000 })
    await expect(row).toHaveAttribute("aria-current", "true")
    // Gives scrolling that is still under way time to end, so that it doesn't mix with the scroll
    // to the heading.
    await page.waitForTimeout(500)
    await heading.scrollIntoViewIfNeeded()
  }

  await page.goto(`${service.url}/api/s/activity/no-such-event`)
  await expect(page.getByText("这场活动已不在当前目录")).toBeInViewport()
})

test("marks that arrive late don't take the reader back to the linked event", async ({
  openApp,
  service,
}) => {
  // A held request stays unanswered until endFaults, which puts the arrival of the marks after the
  // reader's own scroll.
  await service.fail({ path: "/api/me/activity-commitment", isHeld: true })
  const page = await openApp({ as: LIN, path: "activities?activity=tolva:activity:ferry-film" })
  await expect(rowOf(page, "ferry-film")).toBeInViewport()
  await page.waitForTimeout(500)
  const heading = page.getByRole("radio", { name: "往期回顾" })
  await heading.scrollIntoViewIfNeeded()
  await service.endFaults()
  await expect(page.getByText("想试", { exact: true }).first()).toBeAttached()
  // That nothing moves can't be waited for, so the test leaves time for a late jump before it
  // looks.
  await page.waitForTimeout(500)
  await expect(heading).toBeInViewport()
})

test("a visitor who signs in to continue lands on the event", async ({ openApp, service }) => {
  const page = await openApp({ path: DETAIL })
  await page.getByText("登录后继续这场探索 →").click()
  await signInByPhone(page, service, LIN)
  await expect(rowOf(page, "ferry-film")).toBeInViewport()
})

test("a visitor who signs in for company gets a preview, and nothing is published", async ({
  openApp,
  service,
}) => {
  const page = await openApp({ path: DETAIL })
  await page.getByText("登录后看看同行选择 ↗").click()
  await signInByPhone(page, service, LIN)
  await expect(
    page
      .getByRole("dialog")
      .getByText(/末班渡船/)
      .first(),
  ).toBeVisible()
  const sent = await service.requests("/api/context-relay", "POST")
  // Comparing the whole list also rules out a second post in another mode.
  expect(sent.map(({ body }) => JSON.parse(body).mode)).toEqual(["preview"])
})

test("each visit by a relay link opens the sheet once", async ({ openApp, service }) => {
  const relay = { relaySource: "tolva", relayItem: "tolva:activity:ferry-film", relayGoal: "go_together" }
  const path = `activities?${new URLSearchParams(relay)}`
  const page = await openApp({ as: LIN, path })
  const sheet = page.getByRole("dialog")
  for (const visit of [1, 2]) {
    await expect(sheet.getByText(/末班渡船/).first()).toBeVisible()
    await sheet.getByRole("button", { name: /关闭/ }).last().click()
    // Using the page behind the closed sheet gives one that would open again the occasion to do
    // so.
    await page.getByRole("radio", { name: "往期回顾" }).click()
    await expect(sheet).toBeHidden()
    // The count runs over both visits: one post after the first, two after the second.
    expect(await service.requests("/api/context-relay", "POST")).toHaveLength(visit)
    if (visit === 1) await followLink(page, path)
  }
})

test("on a slow phone the list leaves no blank where a linked event belongs", async ({
  openApp,
  service,
}) => {
  // Triples the test's timeout, which the slowed page load and the waits below need.
  test.slow()
  const film = "tolva:activity:ferry-film"
  const page = await openApp({ as: LIN, path: `activities?activity=${film}` })
  const row = page.getByTestId(`activity-row-${film}`)
  await expect(row).toBeInViewport()
  const devtools = await page.context().newCDPSession(page)
  // A rate of 6 makes the processor six times slower. It is set after the first load, so the goto
  // below is the one that runs slowly. CDP sessions exist in Chromium alone.
  await devtools.send("Emulation.setCPUThrottlingRate", { rate: 6 })
  await page.goto(`${service.url}/web/activities?activity=${film}`)
  await expect(row).toBeInViewport({ timeout: 60_000 })
  // Once the row is reached, the list lets go of the rows that it takes to be far away.
  await page.waitForTimeout(3_000)
  await expect(row).toBeInViewport()
})
