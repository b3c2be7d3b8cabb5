import type { Page } from "@playwright/test"
import { expect } from "./app"
import type { ServiceControls } from "./controls"
import { leaveLanding } from "./signInByPhone"

/** From the landing to a new account, by the code that a school mailbox gets. */
export async function signUp(page: Page, service: ServiceControls, address: string): Promise<void> {
  await leaveLanding(page)
  await page.getByPlaceholder("name@mails.zur.example").fill(address)
  await page.getByRole("button", { name: "发送", exact: true }).click()
  await expect.poll(service.mail).toHaveLength(1)
  const [mail] = await service.mail()
  await page.getByRole("checkbox").click()
  await page.locator("input[autocomplete=one-time-code]").fill(mail!.code)
  await page.getByRole("button", { name: "验证并进入" }).click()
}
