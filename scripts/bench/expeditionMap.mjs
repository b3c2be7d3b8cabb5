/*
 * Measures how smoothly an expedition's map can be dragged while the player's position keeps
 * changing. The game and its teammates are fixed data served by routes, whereas the position is
 * set on the browser context by a timer. The routes, the permission and a first position are in
 * place before the page loads; the timer runs just around the measured drag.
 */
import { percent } from "./figures.mjs"
import { openPage } from "./page.mjs"
import { watchPage } from "./watch.mjs"

const DRAG_SECONDS = 12

/**
 * Longitude grows with the index while latitude cycles through four rows: index 5 gives 40.000 and
 * 116.319, the very spot where the walk starts.
 */
const place = (index) => ({ lat: 39.998 + (index % 4) * 0.002, lng: 116.313 + index * 0.0012 })
const listOf = (length, entry) => Array.from({ length }, (_, index) => entry(index))

/** Fuller than any game of the local service, whose teams have at most three. */
const GAME = {
  id: "crowded",
  mode: "treasure",
  campus: "zur",
  status: "running",
  me: { role: "scout", roleLabel: "斥候", teamNo: 1 },
  points: listOf(12, (seq) => ({
    id: `p${seq}`,
    seq,
    ...place(seq),
    checked: seq < 6,
    isTreasure: seq === 11,
  })),
}

/**
 * A function, not a constant, so that every request gets a fresh capturedAt.
 */
const presence = () => ({
  teammates: listOf(5, (index) => ({
    ref: `队友${index}`,
    ...place(index + 3.5),
    capturedAt: new Date().toISOString(),
  })),
})

async function dragInCircles(page) {
  const { x, y, width, height } = await page.getByTestId("expedition-map-frame").boundingBox()
  // The turn is an angle in radians on a circle of 110 pixels around the frame's centre.
  const moveTo = (turn) =>
    page.mouse.move(x + width / 2 + 110 * Math.cos(turn), y + height / 2 + 110 * Math.sin(turn))
  await moveTo(0)
  await page.mouse.down()
  // One radian takes 400 ms, so a circle takes about 2.5 seconds and the 12 seconds hold nearly
  // five. Each move is awaited before the next is sent.
  for (const start = Date.now(); Date.now() - start < DRAG_SECONDS * 1_000; )
    await moveTo((Date.now() - start) / 400)
  await page.mouse.up()
}

/** A running game at zoom 2.2 with twelve points and five teammates, dragged while a fix comes every second. */
export async function reportExpeditionMap(browser, service) {
  await service.control("POST", "reset", { scene: "quiet" })
  const { context, page } = await openPage(browser, { records: await service.sessionRecords(), slowdown: 1 })
  await page.route("**/api/expedition/crowded", (route) => route.fulfill({ json: GAME }))
  // Needs its own route, because the pattern above ends at the game's id and does not match this
  // longer path.
  await page.route("**/api/expedition/crowded/presence", (route) => route.fulfill({ json: presence() }))
  let steps = 0
  const walk = () =>
    context.setGeolocation({ latitude: 40 + steps++ * 0.000_05, longitude: 116.319, accuracy: 10 })
  await context.grantPermissions(["geolocation"])
  await walk()

  await page.goto(`${service.url}/web/expedition/crowded`)
  // Consent comes first, then two presses on the zoom button.
  for (const name of ["同意并开启本局位置共享", "放大校园地图", "放大校园地图"])
    await page.getByRole("button", { name }).click()
  await page.getByText("5 名队友在线").waitFor()
  await page.getByTestId("expedition-map-frame").scrollIntoViewIfNeeded()
  await page.waitForTimeout(1_500)

  const walking = setInterval(walk, 1_000)
  const { longestTaskMs, framesOnTime } = await watchPage(page, () => dragInCircles(page))
  // Stopped before the context closes, because a position can no longer be set on a closed one.
  clearInterval(walking)
  await context.close()
  console.log(
    `\nDragging an expedition's map with 12 points and 5 teammates: longest task ${longestTaskMs.toFixed(0)} ms,` +
      ` frames on time ${percent(framesOnTime)}`,
  )
}
