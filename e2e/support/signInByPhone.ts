import type { Page } from "@playwright/test"
import type { ServiceControls } from "./controls"

/** From the landing to the sign-in form. */
export const leaveLanding = (page: Page): Promise<void> => page.getByTestId("login-plate").click()

/** Signs a member in on the sign-in page, as they would do it themselves. */
export async function signInByPhone(page: Page, service: ServiceControls, memberId: string): Promise<void> {
  const member = (await service.members()).find(({ id }) => id === memberId)
  const phoneSignIn = page.getByText("手机登录 →")
  // A screen that names a tab opens the form without the landing.
  await phoneSignIn.or(page.getByTestId("login-plate")).waitFor()
  if (!(await phoneSignIn.isVisible())) await leaveLanding(page)
  await phoneSignIn.click()
  await page.getByRole("checkbox").check()
  await page.getByPlaceholder("13800000000").fill(member!.phone)
  await page.locator("input[type=password]").fill(member!.password)
  // Off its middle: a script presses what comes up next before anybody could see it, and that would be a second tap.
  await page.getByRole("button", { name: "登录", exact: true }).click({ position: { x: 24, y: 24 } })
}
