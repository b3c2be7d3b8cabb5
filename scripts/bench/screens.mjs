import { createRequire } from "node:module"
import { register } from "tsx/cjs/api"
import { ms } from "./figures.mjs"
import { openPage } from "./page.mjs"

register()
const requireTypeScript = createRequire(import.meta.url)
const { screenAddresses } = requireTypeScript("../../e2e/everyScreen/screenAddresses.ts")
const { shownPath, waitUntilSettled } = requireTypeScript("../../e2e/everyScreen/goToScreen.ts")

const ROUNDS = 3
const SLOWEST_SHOWN = 10
const CHAT = "/chat"

/**
 * Runs inside the page, before its script: gives it `__tap(address)`, a click whose handler calls the app's own
 * `openPage`, as every button does. Going by the browser's history would build the navigator anew instead.
 */
function offerTap() {
  let define
  let navigationModule
  const noting = (factory, id, ...rest) => {
    if (navigationModule === undefined && /\.openPage=/.test(factory)) navigationModule = id
    return define(factory, id, ...rest)
  }
  // Metro's script defines its modules through `__d`, and runs one through `__r`.
  Object.defineProperty(globalThis, "__d", { get: () => define && noting, set: (given) => (define = given) })
  globalThis.__tap = (address) => {
    const button = document.createElement("button")
    button.onclick = () => globalThis.__r(navigationModule).openPage(address)
    button.click()
  }
}

/** Runs inside the page: from the tap until a frame has been drawn that shows neither the chat nor a spinner. */
const timeTap = (address) =>
  new Promise((resolve) => {
    const isShown = (element) => element.checkVisibility() && !element.closest("[aria-hidden=true]")
    const start = performance.now()
    const look = () => {
      const before = document.querySelectorAll(
        "[data-testid=chat-home], [role=progressbar]:not([aria-valuenow])",
      )
      const hasGivenUp = performance.now() - start > 5_000
      if (!hasGivenUp && [...before].some(isShown)) requestAnimationFrame(look)
      else setTimeout(() => resolve(performance.now() - start))
    }
    globalThis.__tap(address)
    requestAnimationFrame(look)
  })

async function tap(page, address) {
  await page.evaluate((to) => globalThis.__tap(to), address)
  await waitUntilSettled(page)
}

/** Opens the chat, and from there each screen once, which fetches its code and its data. */
async function firstRound(browser, service) {
  await service.control("POST", "reset", { scene: "default" })
  const records = { ...(await service.sessionRecords()), kq_gala_pass_v1: "同舟共济" }
  const opened = await openPage(browser, { records, slowdown: 1 })
  const { page } = opened
  await page.addInitScript(offerTap)
  await page.goto(`${service.url}/web${CHAT}`)
  await page.getByTestId("chat-home").waitFor()
  await waitUntilSettled(page)
  const screens = []
  for (const screen of screenAddresses()) {
    await tap(page, screen.address)
    // Some addresses only lead a member on to the chat.
    if (shownPath(page) !== CHAT) screens.push(screen)
    await tap(page, CHAT)
  }
  return { ...opened, screens }
}

async function timedRound(page, screens) {
  const times = []
  for (const { address } of screens) {
    times.push(await page.evaluate(timeTap, address))
    await waitUntilSettled(page)
    await tap(page, CHAT)
  }
  return times
}

async function heapMb(devtools) {
  await devtools.send("HeapProfiler.collectGarbage")
  const { usedSize } = await devtools.send("Runtime.getHeapUsage")
  return usedSize / 2 ** 20
}

/** Every screen, opened from the chat three times: how soon it is drawn the later times, and what stays in memory. */
export async function reportScreens(browser, service) {
  const { context, page, devtools, screens } = await firstRound(browser, service)
  const heaps = [await heapMb(devtools)]
  const rounds = []
  while (heaps.length < ROUNDS) {
    rounds.push(await timedRound(page, screens))
    heaps.push(await heapMb(devtools))
  }
  await context.close()

  const slowestFirst = screens
    .map(({ route }, index) => ({ route, drawnMs: Math.min(...rounds.map((times) => times[index])) }))
    .sort((one, other) => other.drawnMs - one.drawnMs)
  console.log(
    `\nThe slowest of ${screens.length} screens, from the tap until drawn (the better of two visits)`,
  )
  for (const { route, drawnMs } of slowestFirst.slice(0, SLOWEST_SHOWN)) {
    console.log(`${route.padEnd(28)}${ms(drawnMs)}`)
  }
  console.log(`${"the middle one".padEnd(28)}${ms(slowestFirst[screens.length >> 1].drawnMs)}`)
  console.log(
    `Heap after each round: ${heaps.map((heap) => `${heap.toFixed(1)} MB`).join(", ")};` +
      ` the last is ${(heaps.at(-1) / heaps[0]).toFixed(2)} times the first`,
  )
}
