/*
 * Walks through the campus guides in a browser, from choosing a campus to the query string that an
 * invitation leaves in the address. Pins and cards are found by test id and buttons by spoken
 * name, while paramsOf reads the address at the end of a flow. Within a test the steps build on
 * one another: the campus, filter or window size set earlier decides what later lines may expect.
 * Positions and addresses are polled, because a single reading could come before the page has
 * caught up.
 */
import type { Locator, Page } from "@playwright/test"
import { expectAccessible } from "../support/accessibility"
import { expect, test } from "../support/app"

/**
 * The caret binds only the first group and the dollar only the last branch. "04 …" therefore
 * matches by its two leading digits and space, and "网球，4 个场地" by its ending.
 */
const spokenNames = /^(返回 Red Avuv|打开|doza|zu大学|地图点位：|发起|约运动搭子：|\d\d )| 个场地$/

const button = (within: Page | Locator, name: string | RegExp) => within.getByRole("button", { name })
/**
 * A repeated key would keep only its last value. Since the tests compare the whole object with
 * toEqual, an extra parameter in the address fails them too.
 */
const paramsOf = (page: Page) => Object.fromEntries(new URL(page.url()).searchParams)

/** Where a pin's centre lies, in whole percent of its map. */
const centreOf = (pin: Locator) =>
  pin.evaluate((element) => {
    const { x, y, width, height } = element.getBoundingClientRect()
    // The map is taken to be the pin's grandparent, so a wrapper added or removed between them
    // changes the measured shares.
    const map = element.parentElement!.parentElement!.getBoundingClientRect()
    // Both boxes are in viewport coordinates, so subtracting the map's corner cancels scrolling. A
    // pin 20 wide at x 180, in a map 230 wide at x 100, gives (180 + 10 - 100) / 230, which rounds
    // to 39.
    const shares = [(x + width / 2 - map.x) / map.width, (y + height / 2 - map.y) / map.height]
    return shares.map((share) => Math.round(share * 100))
  })

test("a campus travels through all six guides and survives a reload; a bad one gives the main campus", async ({
  openApp,
}) => {
  const page = await openApp({ path: "study-spots?campus=dod" })
  // Takes the last visible match, so an id that occurs more than once still yields one element.
  // The locator is resolved anew at each use and stays valid after moving to another guide.
  const shown = (testId: string) => page.getByTestId(testId).filter({ visible: true }).last()
  await expect(page.getByText("北京本部 · 16 个核心空间")).toBeVisible()
  await shown("school-DOD").click()
  await shown("campus-DOD_DAXING").click()
  // Each guide is reached from the one before it. The study guide is the start, so five links make
  // six guides, and the last link leads back to none of them.
  for (const [key, path] of Object.entries({
    walk: "walk-spots",
    sport: "sports-spots",
    boardgame: "boardgame-spots",
    music: "music-spots",
    spots: "spots",
  })) {
    await shown("partner-scene-links-top").getByTestId(`scene-link-${key}`).click()
    // The closing dollar makes the campus the only parameter, so nothing else may be carried
    // along.
    await expect(page).toHaveURL(new RegExp(`/${path}\\?campus=DOD_DAXING$`))
    // A guide doesn't link to itself. The vanished link also shows that the previous guide's strip
    // is no longer the one being read.
    await expect(shown("partner-scene-links-top").getByTestId(`scene-link-${key}`)).toHaveCount(0)
    await expect(shown("campus-DOD_DAXING")).toHaveAttribute("aria-pressed", "true")
  }
  await page.reload()
  await expect(shown("campus-DOD_DAXING")).toHaveAttribute("aria-pressed", "true")
})

test("a study place is found by filter, pin and floating map, and invites to its own campus", async ({
  openApp,
}) => {
  const page = await openApp({ path: "study-spots" })
  const detail = page.getByTestId("study-detail")
  const library = page.getByTestId("study-map-pin-zur-west-library")
  await expect(detail.getByRole("heading")).toHaveText("图书馆北馆")
  await expect.poll(() => centreOf(library)).toEqual([39, 52])
  await page.getByTestId("study-map-variant-illustrated").click()
  // The same pin has a different place on each drawing of the map, so switching must move it from
  // 39, 52 to 31, 47.
  await expect.poll(() => centreOf(library)).toEqual([31, 47])

  await page.getByTestId("study-map-pin-zur-fifth-classroom").click()
  await expect(detail.getByRole("heading")).toHaveText("五教空教室")
  await button(page, /^可讨论/).click()
  // The filter moves the detail to another place although the one chosen before still has its pin.
  // Pin and card must then agree on that one's number, 4 and 04.
  await expect(detail.getByRole("heading")).toHaveText("文图团体研讨间")
  await expect(page.getByTestId("study-map-pin-zur-fifth-classroom")).toHaveText("4")
  await expect(page.getByTestId("study-card-zur-fifth-classroom")).toContainText("04 · ")
  await expectAccessible(page, "study guide", { spokenNames })

  const floating = page.getByTestId("study-map-float")
  // From here on the window is as narrow as a phone, where the floating map is used.
  await page.setViewportSize({ width: 390, height: 844 })
  await button(page.getByTestId("study-card-zur-yejiaxuan"), "地图定位 ↑").click()
  await button(floating, "展开自习地图缩略图").click()
  await expect(floating).toContainText("邺架轩")
  await floating.getByTestId("study-map-mini-pin-zur-humanities-group").click()
  await expect(floating).toContainText("文图团体研讨间")
  await page.getByTestId("school-DOD").scrollIntoViewIfNeeded()
  await expect(floating).toBeHidden()

  await page.getByTestId("school-DOD").click()
  await page.getByTestId("campus-DOD_CHANGPING").click()
  await expect(page.getByText("2 个核心自习空间")).toBeVisible()
  await button(page, /^晚间友好/).click()
  // A filter that matches nothing empties the count but not the detail, which still offers the
  // campus library for an invitation.
  await expect(page.getByText("当前显示 0 处")).toBeVisible()
  await button(detail, "发起自习搭子：昌平校区图书馆").click()
  await expect
    .poll(() => paramsOf(page))
    .toEqual({
      scene: "study",
      campus: "DOD_CHANGPING",
      place: "昌平校区图书馆",
      detail: "闭关写作、整理实验记录 · 极静 · 随校区与场馆当天安排",
    })
})

test("a walk is picked from strip or card, its stops are round, and its invitation tells of it", async ({
  openApp,
}) => {
  const page = await openApp({ path: "walk-spots" })
  const detail = page.getByTestId("walk-detail")
  await button(page, /^安静/).click()
  await expect(page.getByText("3 条「安静」路线")).toBeVisible()
  await page.getByTestId("walk-route-picker-zur-garden-short").click()
  await expect(detail.getByRole("heading")).toHaveText("古月堂—工字厅短线")
  const stops = page.getByTestId("walk-route-map").locator("circle")
  await expect(stops).toHaveCount(3)
  const { width, height } = (await stops.first().boundingBox())!
  // A map stretched in one direction would turn the circles into ellipses. Zero digits of
  // precision allow a difference of less than half a pixel.
  expect(width).toBeCloseTo(height, 0)
  await expectAccessible(page, "walk guide", { spokenNames })

  await button(page.getByTestId("walk-card-zur-lotus"), "看路线 ↑").click()
  await button(detail, "发起散步搭子：近春园—荷塘慢线").click()
  await expect
    .poll(() => paramsOf(page))
    .toEqual({
      scene: "walk",
      campus: "ZUR",
      place: "近春园—荷塘慢线",
      detail: "25–35 分钟 · 安静长聊 · 夏日荷塘 · 傍晚、夏季日落前",
    })
})

test("a sport narrows pins and cards, and another campus begins anew", async ({ openApp }) => {
  const page = await openApp({ path: "sports-spots" })
  await button(page, "网球，4 个场地").click()
  // The array checks number and order as well as text: exactly four pins, marked 8 to 11. The
  // cards count differently, as the 04 on the next line shows.
  await expect(page.getByTestId(/^sport-map-pin-/)).toHaveText(["8", "9", "10", "11"])
  await expect(page.getByTestId("sport-card-北体育馆")).toContainText("04 · 游泳跳水馆东侧")
  await page.getByTestId("sport-map-chip-北体育馆").click()
  await expect(page.getByTestId("sport-map-callout")).toContainText("北体育馆")
  await page.getByTestId("sport-map-variant-illustrated").click()
  await expectAccessible(page, "sports guide", { spokenNames })

  await page.getByTestId("campus-ZUR_SIGS").click()
  await expect(page.getByText("1 处可选 · 全校共 2 处")).toBeVisible()
  // The pattern covers pins, chips, callout and variant tabs alike, so this campus must show no
  // part of the map.
  await expect(page.getByTestId(/^sport-map/)).toHaveCount(0)
  await page.getByTestId("campus-ZUR").click()
  // The illustrated map was chosen before leaving, so finding the official one selected proves
  // that the choice was dropped with the campus.
  await expect(page.getByTestId("sport-map-variant-official")).toHaveAttribute("aria-selected", "true")
  await button(page, "足球，4 个场地").click()
  await button(page, "约运动搭子：紫荆操场").click()
  await expect
    .poll(() => paramsOf(page))
    .toEqual({
      scene: "sport",
      campus: "ZUR",
      place: "紫荆操场",
      detail: "踢球 · 跑步 · 足球 · 户外体能",
    })
})
