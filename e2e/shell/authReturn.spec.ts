/*
 * Checks which page a member sees after signing in: the one that sent them away, or the chat where
 * there is none to return to. Tests open a page without a valid session, or lose the session on
 * the way, then run signInByPhone and compare the address. The service is reset before each test,
 * so the thread between the two friends is there and an ended session doesn't carry over.
 */
import { expect, LIN, test, XU } from "../support/app"
import { signInByPhone } from "../support/signInByPhone"

const THREAD = "dm/dm-lin-xu"

test.beforeEach(({ service }) => service.reset("two-friends"))

test("a visitor comes back to the members' page that sent them to sign in", async ({ openApp, service }) => {
  // With its draft, the link itself is no page to come back to.
  const page = await openApp({ path: `${THREAD}?draft=hi` })
  await expect(page).toHaveURL(/\/sign-in\?returnTo=/)
  await signInByPhone(page, service, LIN)
  await expect(page).toHaveURL(`${service.url}/web/${THREAD}`)
  await expect(page.getByTestId("dm-messages")).toBeVisible()
})

// A path inside the app is followed. One that begins with two slashes means another host to a
// browser, so the chat takes its place.
for (const [returnTo, landing] of [
  [`/${THREAD}`, THREAD],
  ["//elsewhere.example/dm/abc", "chat"],
] as const) {
  test(`signing in with returnTo=${returnTo} leads to ${landing}`, async ({ openApp, service }) => {
    const page = await openApp({ path: `sign-in?${new URLSearchParams({ returnTo })}` })
    await signInByPhone(page, service, LIN)
    await expect(page).toHaveURL(`${service.url}/web/${landing}`)
  })
}

test("a member whose session had ended before they followed a link comes back to its page", async ({
  openApp,
  service,
}) => {
  const stored = await service.sessionRecords(LIN)
  // The browser still holds its record of the session while the service no longer accepts the
  // token, so the app starts out believing that it is signed in.
  await service.endToken(JSON.parse(stored.kq_ss_kq_session_auth_v2 ?? "").token)
  const page = await openApp({ path: THREAD, stored })
  // The page itself may have sent them there before the session was refused.
  await expect(page).toHaveURL(/\/sign-in(\?|$)/)
  await signInByPhone(page, service, LIN)
  await expect(page).toHaveURL(`${service.url}/web/${THREAD}`)
})

test("the next member is not led to the page on which a session ended", async ({ openApp, service }) => {
  const page = await openApp({ as: LIN, path: THREAD })
  await expect(page.getByTestId("dm-messages")).toBeVisible()
  await service.fail({ path: `/api/${THREAD}/messages`, method: "POST", status: 401 })
  await page.getByRole("textbox", { name: "写一条消息…" }).fill("在吗")
  await page.getByRole("button", { name: "发送" }).click()
  // The pattern ends right after sign-in, so no returnTo is left that could lead XU to LIN's page.
  await expect(page).toHaveURL(/\/sign-in$/)
  await signInByPhone(page, service, XU)
  await expect(page).toHaveURL(/\/web\/chat$/)
})
