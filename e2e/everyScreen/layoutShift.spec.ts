import type { Page } from "@playwright/test"
import { expect, LIN, test } from "../support/app"

/** From here on, browsers call a page unsteady. */
const MOST = 0.1

type Shift = PerformanceEntry & { value: number }

const shiftsOn = (page: Page) =>
  page.evaluate(
    () =>
      new Promise<number>((resolve) => {
        new PerformanceObserver((list) =>
          resolve(list.getEntries().reduce((sum, entry) => sum + (entry as Shift).value, 0)),
        ).observe({ type: "layout-shift", buffered: true })
        // Without a single shift, the observer is never called.
        setTimeout(() => resolve(0), 500)
      }),
  )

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
    expect.soft(await shiftsOn(page), path).toBeLessThan(MOST)
    await service.endFaults()
  }
})
