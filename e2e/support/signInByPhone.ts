import type { Page } from "@playwright/test"
import type { ServiceControls } from "./controls"

/** Signs a member in on the sign-in page, as they would do it themselves. */
export async function signInByPhone(page: Page, service: ServiceControls, memberId: string): Promise<void> {
  const member = (await service.members()).find(({ id }) => id === memberId)
  await page.getByText("手机登录").click()
  await page.getByRole("checkbox").check()
  await page.getByPlaceholder("13800000000").fill(member!.phone)
  await page.locator("input[type=password]").fill(member!.password)
  await page.getByRole("button", { name: "登录", exact: true }).click()
}
