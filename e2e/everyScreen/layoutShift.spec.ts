/*
 * Measures how far content jumps while pages load, as the browser's layout-shift entries report
 * it. One test visits the member's tab, moves the service's clock on and reloads over slow
 * answers; the other opens three everyday pages with a shorter delay. Each waits for the last
 * expected text and a while longer before it reads the sum, so that late shifts count too.
 */
import type { Page } from "@playwright/test"
import { DAY_MS } from "../../core/shanghaiTime"
import { expect, LIN, test } from "../support/app"

/** From here on, browsers call a page unsteady. */
const MOST = 0.1

type Shift = PerformanceEntry & { value: number }

const shiftsOn = (page: Page) =>
  page.evaluate(
    () =>
      new Promise<number>((resolve) => {
        // `buffered` delivers the shifts from before the observer existed, so measuring can start
        // after loading. Only the first batch counts, since a promise resolves once: shifts of
        // 0.04 and 0.03 in it give 0.07, which is below the limit.
        new PerformanceObserver((list) =>
          resolve(list.getEntries().reduce((sum, entry) => sum + (entry as Shift).value, 0)),
        ).observe({ type: "layout-shift", buffered: true })
        // Without a single shift, the observer is never called.
        setTimeout(() => resolve(0), 500)
      }),
  )

test("on a slow line, the member's own tab keeps the room that it took days ago", async ({
  openApp,
  service,
}) => {
  await service.reset("default")
  const page = await openApp({ as: LIN, path: "me" })
  const last = page.getByText("出航地图")
  await expect(last).toBeVisible()
  await page.waitForTimeout(1_000) // It is measured once all of it has arrived.
  await service.setClock(Date.now() + 3 * DAY_MS) // Copies last for a day.
  await service.fail({ path: "/api/*", delayMs: 1_000, times: 1_000 })
  await page.reload()
  await expect(last).toBeVisible()
  await page.waitForTimeout(2_000)
  expect(await shiftsOn(page)).toBeLessThan(MOST)
})

test("what members open every day stands still while it loads", async ({ openApp, service }) => {
  await service.reset("default")
  const { token } = await service.token(LIN)
  const list = await fetch(`${service.url}/api/dm/list`, { headers: { Authorization: `Bearer ${token}` } })
  const [talk] = ((await list.json()) as { conversations: { id: string }[] }).conversations
  for (const [path, last] of [
    ["me", "出航地图"],
    ["inbox", "接受"],
    [`dm/${talk?.id}`, "哪天线上给我讲半小时？"],
  ] as const) {
    await service.fail({ path: "/api/*", delayMs: 150, times: 1_000 })
    const page = await openApp({ as: LIN, path })
    await expect(page.getByText(last).first()).toBeVisible()
    await page.waitForTimeout(1_000) // Time for what must not move it.
    // A soft check lets the remaining pages be measured after one has failed.
    expect.soft(await shiftsOn(page), path).toBeLessThan(MOST)
    await service.endFaults()
  }
})
