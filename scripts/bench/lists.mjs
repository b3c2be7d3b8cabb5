/*
 * Measures long lists: the wait from a tap to the first drawn entry, then the smoothness of a long
 * scroll. A list is described by an object with its scene, selectors and tap, and optionally by
 * steps to take before and a button for more entries. tapAndTime and scrollThrough take such
 * objects or parts of them, and other benchmarks share them.
 */
import { ms, percent } from "./figures.mjs"
import { openPage } from "./page.mjs"
import { watchPage } from "./watch.mjs"

/** Each is reached by a tap inside the running app, after its data has arrived once. */
const LONG_LISTS = [
  {
    name: "inbox of 300 entries",
    scene: "long-inbox",
    listId: "inbox-list",
    entry: "[data-testid=inbox-list] [role=button]",
    tap: (page) => page.getByRole("tab", { name: /收件/ }),
  },
  {
    name: "thread of 1,000 messages",
    scene: "long-thread",
    listId: "dm-messages",
    entry: "[data-testid=dm-messages] [dir=auto]",
    async before(page) {
      await page.getByRole("tab", { name: /私信/ }).click()
      // Here this is the list's own object, so before has to be called as its method, as
      // measureList does.
      await this.tap(page).click()
      await page.getByTestId("dm-messages").waitFor()
      await page.waitForTimeout(4_000) // The device's copy of the data is written by then.
      // A full load drops what the app held in memory, so the timed opening starts from the
      // device's copy.
      await page.goto(new URL("/web/dm", page.url()).href)
    },
    tap: (page) => page.getByTestId("dm-list").getByRole("button", { name: /许念安/ }),
    // Its presence also tells scrollThrough that the list grows upwards.
    more: (page) => page.getByRole("button", { name: "加载更早的消息" }),
  },
]

const FINGER_DOWN_MS = 80

/** Runs inside the page: notes the time from the next lifted finger until an entry of the list has been drawn. */
function timeFirstEntry(entry) {
  const watch = () => {
    const liftedAt = performance.now()
    const look = () => {
      const element = document.querySelector(entry)
      // An entry that is in the document but has no height yet does not count as drawn.
      if (element?.getBoundingClientRect().height) {
        setTimeout(() => (globalThis.__firstEntryMs = performance.now() - liftedAt))
      } else requestAnimationFrame(look)
    }
    requestAnimationFrame(look)
  }
  // Capturing on the window hears the lifted finger before the app's handlers do, so their work is
  // counted, and the 80 ms of holding are not.
  addEventListener("pointerup", watch, { capture: true, once: true })
}

export async function tapAndTime(page, { tap, entry }) {
  // The listener must stand before the click. The result stays on globalThis, so one loaded page
  // serves for one timing.
  await page.evaluate(timeFirstEntry, entry)
  await tap(page).click({ delay: FINGER_DOWN_MS })
  const time = await page.waitForFunction(() => globalThis.__firstEntryMs)
  return time.jsonValue()
}

export async function scrollThrough(page, { listId, more }) {
  const list = page.getByTestId(listId)
  const { x, y, width, height } = await list.boundingBox()
  await page.mouse.move(x + width / 2, y + height / 2)
  // A list with more to load opens at its newest entry and is scrolled up; the others go down.
  const direction = more ? -1 : 1
  for (let step = 0; step < 200; step++) {
    await page.mouse.wheel(0, direction * 600)
    await page.waitForTimeout(30)
    // Looked for on every tenth step. Without more the chain gives undefined and nothing is
    // clicked.
    if (step % 10 === 9 && (await more?.(page).isVisible())) await more(page).click()
  }
}

/** Opens a long list with its data cached and scrolls through it. */
async function measureList(browser, service, list) {
  await service.control("POST", "reset", { scene: list.scene })
  const { context, page } = await openPage(browser, { records: await service.sessionRecords(), slowdown: 1 })
  await page.goto(`${service.url}/web/`)
  await list.before?.(page)
  await list.tap(page).waitFor()
  await page.waitForTimeout(1_500)
  const firstEntryMs = await tapAndTime(page, list)
  await page.waitForTimeout(1_000)
  const smoothness = await watchPage(page, () => scrollThrough(page, list))
  await context.close()
  return { firstEntryMs, ...smoothness }
}

export async function reportLists(browser, app) {
  console.log("\nLong lists, opened with their data cached and scrolled to the end")
  for (const list of LONG_LISTS) {
    const { firstEntryMs, longestTaskMs, framesOnTime } = await measureList(browser, app, list)
    console.log(
      `${list.name.padEnd(28)}first entry ${ms(firstEntryMs)}, longest task ${ms(longestTaskMs)}, frames on time ${percent(framesOnTime)}`,
    )
  }
}
