/*
 * Sets the service's clock to one morning and then to the next, and follows a single question on
 * the history page from today to yesterday. A tap on its line finally leads back into the chat.
 */
import { expectAccessible } from "../support/accessibility"
import { expect, LIN, test, XU } from "../support/app"
import { askCaptain } from "../support/chat"

test("a question stands under today, the next day under yesterday, and a tap asks it again", async ({
  openApp,
  service,
}) => {
  await service.setClock("2027-03-01T09:05:00+08:00")
  const page = await openApp({ as: LIN, path: "chat" })
  await askCaptain(page, "时间胶囊")
  const openHistory = () => page.goto(`${service.url}/web/history`)
  // The last digit is open because minutes may pass after 09:05.
  const line = page.getByRole("button", { name: /^时间胶囊 09:0\d$/ })
  const nothingToday = "还没有对话——去问问 AI 吧。"

  await openHistory()
  await expect(line).toBeVisible()

  await service.setClock("2027-03-02T08:00:00+08:00")
  await openHistory()
  await expect(page.getByText(nothingToday)).toBeVisible()
  await expect(page.getByRole("heading", { name: "昨天" })).toBeVisible()
  await expectAccessible(page, "history")
  const { token } = await service.token(XU)
  const others = await fetch(`${service.url}/api/history`, { headers: { Authorization: `Bearer ${token}` } })
  expect(await others.json()).toEqual({ periods: [] })

  await line.click()
  await expect(page).toHaveURL(/\/web\/chat$/)
  // askCaptain made the first request, so the second shows that the tap sends the question without
  // another press.
  await expect.poll(() => service.requests("/api/chat")).toHaveLength(2)
})
