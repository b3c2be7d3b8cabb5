import type { Page } from "@playwright/test"
import { GALA_PASS } from "../../service/features/gala/pass"

export const nameOnWall = (page: Page, name: string) =>
  page.getByRole("button", { name: new RegExp(`^${name} [已未]点亮`) })

export async function passGate(page: Page): Promise<void> {
  await page.getByLabel("活动口令").fill(GALA_PASS)
  await page.getByRole("button", { name: "进入专场" }).click()
}
