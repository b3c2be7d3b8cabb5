/*
 * Checks the star map, the graph of a guest's relations, together with the card beside it that
 * proposes the next move. Choosing a star, a name in the list or a filter changes the card, so
 * most steps act on one and read the other. The gestures are checked by measuring: show brings the
 * canvas to rest, centreOf reads where a star is, and expectAt waits until it has arrived where
 * the gesture should take it. A place measured before the canvas rests would be of no use.
 */
import type { Locator, Page } from "@playwright/test"
import { GALA_GREETING_ANCHOR } from "../../features/gala/records/markers"
import { waitUntilSettled } from "../everyScreen/goToScreen"
import { expectAccessible } from "../support/accessibility"
import { expect, LIN, test, XU } from "../support/app"
import { closeByEscape } from "../support/closeByEscape"
import type { ServiceControls } from "../support/controls"
import { passGate, reloadGala } from "./guests"
import { GALA_SPOKEN } from "./spokenNames"

/**
 * In pixels from the window's corner, the same measure that the mouse and touch calls take, so a
 * measured centre can be pressed directly.
 */
type Point = { x: number; y: number }

/**
 * Passes the gate and returns locators, which are looked up at each use and so stay good after a
 * reload.
 */
async function enter(page: Page) {
  await passGate(page)
  const map = page.getByTestId("gala-star-map")
  const canvas = map.getByTestId("gala-relationship-canvas")
  return {
    map,
    canvas,
    card: map.getByTestId("gala-next-move"),
    zoom: map.getByTestId("gala-star-zoom-value"),
    // On the canvas the name stands without spaces around it, in the list with them, so this can't
    // pick the entry in the list.
    star: (name: string) => canvas.getByRole("button", { name: `查看与${name}的关系` }),
  }
}

async function centreOf(element: Locator): Promise<Point> {
  const box = await element.boundingBox()
  // Without a box there is no centre, and stopping here names the cause better than a wrong number
  // later.
  if (!box) throw new Error("The element is not drawn")
  return { x: box.x + box.width / 2, y: box.y + box.height / 2 }
}

/** Brings the canvas to the window's middle, once nothing above it can move it any more. */
async function show(canvas: Locator): Promise<Point> {
  const page = canvas.page()
  // These two blocks stand above the canvas and would push it down if they arrived after it was
  // measured.
  for (const above of ["gala-greeting-ledger", "gala-daily-match"]) await page.getByTestId(above).waitFor()
  await waitUntilSettled(page)
  await canvas.evaluate(async (element) => {
    // A font that loads late changes the height of the text above.
    await document.fonts.ready
    element.scrollIntoView({ block: "center" })
  })
  return centreOf(canvas)
}

/**
 * Polled, since the map may still be moving. A precision of -0.5 allows a difference of 10^0.5 /
 * 2, about 1.6 pixels each way.
 */
const expectAt = (element: Locator, { x, y }: Point) =>
  expect.poll(() => centreOf(element)).toEqual({ x: expect.closeTo(x, -0.5), y: expect.closeTo(y, -0.5) })

async function greetEachOther(service: ServiceControls, ...pair: [string, string]) {
  // One after the other, so the second greeting answers the first and the two count as mutual. The
  // default for the sender only satisfies the type, as the reversed copy is no longer known to
  // hold two.
  for (const [from = "", to] of [pair, [...pair].reverse()]) {
    const { token } = await service.token(from)
    await fetch(`${service.url}/api/touch`, {
      method: "POST",
      headers: { Authorization: `Bearer ${token}`, "Content-Type": "application/json" },
      body: JSON.stringify({ to, kind: "poke", anchor: GALA_GREETING_ANCHOR }),
    })
  }
}

test("a visitor sees the class flower, and a guest their next move with each person", async ({
  openApp,
  service,
}) => {
  test.slow()
  await service.reset("gala-settled")
  const visitor = await enter(await openApp({ path: "gala", language: "en" }))
  await expect(visitor.map.getByRole("img", { name: /176 people aboard, 70 lit up/ })).toBeVisible()
  // The visitor's flower is a single picture with nothing in it to press.
  await expect(visitor.map.getByRole("button")).toHaveCount(0)

  const page = await openApp({ as: LIN, path: "gala" })
  const { map, canvas, card, star } = await enter(page)
  // The counts run together with their labels: 6 greeted, 4 of them answered, 2 meetings and 1
  // result.
  await expect(map.getByTestId("gala-star-journey")).toHaveText("6招呼4双方回应2约见1结果")
  await expect(card).toContainText("回应 霍启帆")
  // For each person a piece of the card's heading and its buttons in order. They differ by how far
  // things have gone, so a button too many fails as well.
  const moves = [
    ["连映雪", "的后续还在等你", ["看跟进", "看名片"]],
    ["闻笛", "已经留下一个结果", ["看跟进", "看名片"]],
    ["崔望海", "已经有了第一声", ["看名片"]],
    ["霍启帆", "让这条线成为双方关系", ["去回应", "看名片"]],
    ["纪南星", "的相认变成十分钟", ["约 10 分钟 / 咖啡", "继续聊", "看名片"]],
  ] as const
  await map.getByRole("button", { name: "查看全部 6 位" }).click()
  for (const [name, title, buttons] of moves) {
    await map.getByRole("button", { name: `查看与 ${name} 的关系` }).click()
    await expect(card.getByRole("heading")).toContainText(title)
    await expect(card.getByRole("button")).toHaveText([...buttons])
    // Chosen in the list, the star on the canvas must show as pressed too.
    await expect(star(name)).toHaveAttribute("aria-pressed", "true")
  }

  await map.getByRole("button", { name: "有结果 1" }).click()
  await expect(card).toContainText("闻笛")
  await show(canvas)
  // Each press on the hub moves on to another person, so the same click twice gives two different
  // cards.
  await canvas.getByTestId("gala-mentor-hub").click()
  await expect(card).toContainText("田守拙")
  await canvas.getByTestId("gala-mentor-hub").click()
  await expect(card).toContainText("纪南星")
  await expectAccessible(page, "star map", GALA_SPOKEN)

  // On the evening a name on the wall ticks a petal; here it never does.
  await card.getByRole("button", { name: "看名片" }).click()
  await expect(page.getByRole("dialog")).toContainText("纪南星")
  await closeByEscape(page)
  await expect(page.getByRole("dialog")).toHaveCount(0)
  // A neighbour's button lies over this star's middle.
  await show(canvas)
  // Pressed as a bare point, since a click on the locator would wait for the star to be uncovered.
  // The map has to find the star that belongs to this point.
  const suggested = await centreOf(canvas.getByRole("button", { name: "查看推荐星点：裴行远" }))
  await page.mouse.click(suggested.x, suggested.y)
  await expect(page.getByRole("dialog")).toContainText("裴行远")
  expect(await service.requests("/api/gala/exchange")).toEqual([])
})

test("what became of an invitation stands on the card of the one invited, and on no other", async ({
  openApp,
  service,
}) => {
  await service.reset("gala-live")
  // Two people at the same stage, so that the state of one invitation can be compared with the
  // other's card.
  for (const peer of [XU, "u-shen-zhi-xia"]) await greetEachOther(service, LIN, peer)
  const { map, card } = await enter(await openApp({ as: LIN, path: "gala" }))
  const meet = card.getByRole("button", { name: "约 10 分钟 / 咖啡" })
  await meet.waitFor()
  // Either may rank first, so the test reads the card to learn who it is. The wait above is needed
  // because this read does not wait.
  const [invited, other] = (await card.innerText()).includes("许念安")
    ? ["许念安", "沈知夏"]
    : ["沈知夏", "许念安"]

  // The service's own words are shown. They belong to this one person and must be gone when the
  // other is chosen.
  await service.fail({ path: "/api/meetup", body: { ok: false, msg: "今天的邀请发完了" }, status: 200 })
  await meet.click()
  await expect(card.getByRole("alert")).toHaveText("今天的邀请发完了")
  await map.getByRole("button", { name: `查看与 ${other} 的关系` }).click()
  await expect(card.getByRole("alert")).toHaveCount(0)

  // Nobody is chosen after a reload: the card shows whoever ranks first.
  await reloadGala(map.page())
  await meet.click()
  await expect(card.getByRole("status")).toContainText("邀约已送达")
  await expect(card).toContainText(`给 ${invited} 的邀约正在等回应`)
  await map.getByRole("button", { name: `查看与 ${other} 的关系` }).click()
  // An invitation that is waiting for an answer must not block inviting somebody else.
  await expect(meet).toBeEnabled()
  await expect(card.getByRole("status")).toHaveCount(0)
})

test("the graph follows mouse and keyboard, and stands still under reduced motion", async ({
  openApp,
  service,
}) => {
  await service.reset("gala-settled")
  const page = await openApp({ as: LIN, path: "gala" })
  await page.setViewportSize({ width: 1280, height: 900 })
  const { canvas, card, zoom, star } = await enter(page)
  const middle = await show(canvas)
  // Where this star stands at 100%. The steps below measure against it.
  const home = await centreOf(star("闻笛"))

  await page.mouse.move(home.x, home.y)
  await page.mouse.wheel(0, -346.6)
  await expect(zoom).toHaveText("200%")
  // The canvas has not moved, so the wheel zoomed the map and did not scroll the page. The star
  // under the pointer stays put as well: the zoom is centred there.
  await expectAt(canvas, middle)
  await expectAt(star("闻笛"), home)

  // The press begins on a star but travels 40 left and 30 down, so it pans, and the card must not
  // change to that star.
  await page.mouse.down()
  await page.mouse.move(home.x - 40, home.y + 30, { steps: 4 })
  await page.mouse.up()
  await expectAt(star("闻笛"), { x: home.x - 40, y: home.y + 30 })
  await expect(card).toContainText("霍启帆")

  await page.mouse.down()
  // Only 2 pixels each way from where the pointer rested. So small a slip still counts as a click
  // and selects.
  await page.mouse.move(home.x - 38, home.y + 32)
  await page.mouse.up()
  await expect(card).toContainText("闻笛")

  for (let press = 0; press < 2; press++) await canvas.getByRole("button", { name: "放大星图" }).click()
  await expect(zoom).toHaveText("240%")
  await canvas.getByRole("button", { name: "回到星图全景" }).click()
  await expect(zoom).toHaveText("100%")
  // The overview undoes the pan as well as the zoom.
  await expectAt(star("闻笛"), home)

  await star("连映雪").press("Enter")
  await expect(card).toContainText("连映雪")

  // Counts the animations under way anywhere in the canvas.
  const loops = () => canvas.evaluate((element) => element.getAnimations({ subtree: true }).length)
  await expect.poll(loops).toBeGreaterThan(6)
  // Switched while the page is open, so the loops must stop without a reload.
  await page.emulateMedia({ reducedMotion: "reduce" })
  await expect.poll(loops).toBe(0)
})

test("a pinch outlasts its fingers, the last of which pans, and a tap then selects", async ({
  openApp,
  service,
}) => {
  await service.reset("gala-settled")
  const page = await openApp({ as: LIN, path: "gala" })
  const { canvas, card, zoom, star } = await enter(page)
  const { x, y } = await show(canvas)
  // Playwright's own touch support only taps, so the pinch goes through the DevTools protocol,
  // which ties this test to Chromium.
  const devtools = await page.context().newCDPSession(page)
  const touch = (type: "touchStart" | "touchMove" | "touchEnd", ...touchPoints: (Point & { id: number })[]) =>
    devtools.send("Input.dispatchTouchEvent", { type, touchPoints })
  // The ids tell the browser which finger is which from one event to the next.
  const thumb = { id: 0, x: x - 40, y }
  // The gap is the distance to the right of the thumb, which stays still during the pinch.
  const finger = (gap: number) => ({ id: 1, x: thumb.x + gap, y })

  await touch("touchStart", thumb)
  await touch("touchStart", thumb, finger(60))
  await touch("touchMove", thumb, finger(80))
  await touch("touchMove", thumb, finger(120))
  // The zoom is 120 / 80 = 1.5, counted from the gap at the first move. Counted from the 60 at
  // which the finger came down, it would be 200%.
  await expect(zoom).toHaveText("150%")

  const self = canvas.getByTestId("gala-star-motion-orbit")
  const before = await centreOf(self)
  // The finger leaves first. The thumb that remains moves 50 left and 60 up, which must pan by
  // just that much and leave the zoom alone.
  await touch("touchEnd", finger(120))
  await touch("touchMove", { ...thumb, x: thumb.x - 50, y: y - 60 })
  await touch("touchEnd")
  await expectAt(self, { x: before.x - 50, y: before.y - 60 })
  await expect(zoom).toHaveText("150%")

  // Back to the overview, then a touch without any movement: after a pinch and a pan it must count
  // as a tap again.
  await canvas.getByRole("button", { name: "回到星图全景" }).click()
  await touch("touchStart", { id: 0, ...(await centreOf(star("闻笛"))) })
  await touch("touchEnd")
  await expect(card).toContainText("闻笛")
})
