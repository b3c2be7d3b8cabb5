/*
 * Checks that an invitation sent straight to the service by one member raises the count on another
 * member's open inbox tab, with no click or reload there.
 */
import { waitUntilSettled } from "../everyScreen/goToScreen"
import { expect, LIN, test, XU } from "../support/app"

test("an invitation counts in the other member's inbox tab at once", async ({ openApp, service }) => {
  const page = await openApp({ as: XU })
  const inboxTab = page.getByRole("tab", { name: "收件" })
  await expect(inboxTab).toHaveText("收件")
  // Sent before XU's page listens, the invitation would not show that the count arrives live.
  await service.untilListening(XU)
  await waitUntilSettled(page)

  const { token } = await service.token(LIN)
  await fetch(`${service.url}/api/meetup`, {
    method: "POST",
    headers: { Authorization: `Bearer ${token}` },
    body: JSON.stringify({ toUserId: XU, kind: "喝咖啡", message: "想请你喝杯咖啡" }),
  })
  await expect(inboxTab.getByText("1", { exact: true })).toBeVisible()
})
