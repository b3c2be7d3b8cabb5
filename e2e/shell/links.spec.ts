/*
 * Checks where links lead and what becomes of the things they carry: drafts, tests, invitations
 * and questions. Most tests open a shared address, sign in where that is needed, and wait with
 * settle before looking, because a wrong page might open only after the right one. followPages
 * records the way there, and the service's list of requests tells whether an invitation was
 * redeemed or a question sent.
 */
import type { Page } from "@playwright/test"
import { expect, LIN, test, XU } from "../support/app"
import { composerOf } from "../support/chat"
import { signInByPhone } from "../support/signInByPhone"

const FIRST_QUESTION = "帮我在圈子里找几个值得认识的人"
const PARTNER_INVITE = { scene: "food", campus: "ZUR", place: "A1" }
const COMMUNITY_RELAY = new URLSearchParams({
  relaySource: "brinn",
  relayItem: "brinn:community:0123456789abcdef01234567",
  relayGoal: "contact_community",
  relayLabel: "桥牌社",
})

/** The pages that the app shows from now on, below /web. */
function followPages(page: Page): string[] {
  const pages: string[] = []
  // The event also comes when the app changes the address without a load. The array is handed out
  // at once and goes on growing, so a test reads it after settling.
  page.on("framenavigated", (frame) => {
    const { pathname, search } = new URL(frame.url())
    // /web/dm/abc?u=m9 is recorded as /dm/abc?u=m9. The part after a # is left out.
    pages.push(pathname.slice("/web".length) + search)
  })
  return pages
}

/** Long enough for anything else that wants to open. */
const settle = (page: Page) => page.waitForTimeout(700)

test("a link opened before signing in is where a new member lands; the first question waits", async ({
  openApp,
  service,
}) => {
  const page = await openApp({ path: "dm/abc?u=m9", isFirstRun: true })
  const pages = followPages(page)
  await signInByPhone(page, service, LIN)
  await expect(page).toHaveURL(/\/web\/dm\/abc$/)
  await settle(page)
  expect(pages.at(-1)).toBe("/dm/abc")
  // A short detour over the profile or the chat would be wrong too, even though the last page is
  // right.
  expect(pages.join()).not.toMatch(/profile|chat/)

  await page.goto(`${service.url}/web/`)
  await expect(composerOf(page)).toHaveValue(FIRST_QUESTION)
  await expect(page).toHaveURL(/\/web\/chat$/) // A reload would otherwise bring the question again.
  await composerOf(page).fill("")
  await page.reload()
  await expect(composerOf(page)).toBeVisible()
  await settle(page)
  // The first question is offered once. Cleared by the member, it stays away.
  await expect(composerOf(page)).toHaveValue("")
})

test("a new member stays on the page that they have opened, and an address without a page leads to the chat", async ({
  openApp,
}) => {
  const page = await openApp({ as: LIN, path: "settings", isFirstRun: true })
  await expect(page.getByRole("button", { name: "退出登录" })).toBeVisible()
  await settle(page)
  await expect(page).toHaveURL(/\/web\/settings$/)

  const asking = await openApp({ as: LIN, path: "chat?seed=hi", isFirstRun: true })
  await expect(composerOf(asking)).toHaveValue("hi")
  await settle(asking)
  // The question from the link has to hold its place against the first question, which is also due
  // on a first run.
  await expect(composerOf(asking)).toHaveValue("hi")

  const lost = await openApp({ as: LIN, path: "nowhere" })
  await expect(composerOf(lost)).toBeVisible()
})

for (const [shared, landing] of [
  ["probe-answer?invite=AB12", /\/web\/probe-answer/],
  ["profile-burst?invite=AB12", /\/web\/profile-burst/],
  ["profile-burst?test=dinner&invite=AB12", /\/web\/profile-burst\?test=1$/], // 林舟 has yet to take this test.
  ["?invite=AB12", new RegExp(`/web/profile/${XU}$`)],
] as const) {
  test(`a member who follows ${shared} lands on ${landing.source}`, async ({ openApp }) => {
    const page = await openApp({ as: LIN, path: `${shared}&u=${XU}` })
    // Some patterns already match the address that was opened, so looking at once would miss a
    // later move.
    await settle(page)
    await expect(page).toHaveURL(landing)
  })
}

const SENT_BY_XU = `invite=AB12&u=${XU}`
const PASSED_ON = "from=groupmessage&isappinstalled=0"

for (const [shared, landing] of [
  [`?${SENT_BY_XU}`, new RegExp(`/web/profile/${XU}$`)],
  [`referrals/ref-warehouse?${SENT_BY_XU}`, /\/web\/referrals\/ref-warehouse$/],
  [`activities?activity=tolva:activity:repair-marks&invite=AB12&${PASSED_ON}`, /\/web\/activities/],
] as const) {
  test(`a visitor who leaves a chat app at sign-in still comes from ${shared}`, async ({
    openApp,
    service,
  }) => {
    await service.reset("default")
    const inChatApp = await openApp({ path: shared })
    await expect(inChatApp).toHaveURL(/\/sign-in\?.*invite=AB12/)
    // Only the address goes over to the second page, as when someone copies it into another
    // browser. What follows /web/ therefore has to carry the invitation.
    const [, address] = inChatApp.url().split("/web/")
    const page = await openApp({ path: address })
    await signInByPhone(page, service, LIN)
    await expect(page).toHaveURL(landing)
    const redeemed = await service.requests("/api/invite/redeem")
    // The exact list also shows that the code is redeemed once, not a second time for the second
    // page.
    expect(redeemed.map(({ body }) => JSON.parse(body).code)).toEqual(["AB12"])
  })
}

test("what waits is opened in turn, and the last page stays", async ({ openApp }) => {
  const invite = JSON.stringify({ ...PARTNER_INVITE, storedAt: Date.now() })
  let pages: string[] = []
  const page = await openApp({
    as: LIN,
    path: "me?test=mbti",
    stored: { "kq_fast_siltpath:pending_partner_invite_v1": invite },
    // Recording starts before the app is loaded, so the early pages are caught as well.
    prepare: async (empty) => {
      pages = followPages(empty)
    },
  })
  await expect(page).toHaveURL(/profile-burst/)
  await settle(page)
  // The invitation comes from storage and the test from the address. The exact list fixes their
  // order and rules out opening either one twice.
  expect(pages.filter((path) => !path.startsWith("/me"))).toEqual([
    `/partner-invite?${new URLSearchParams(PARTNER_INVITE)}`,
    "/profile-burst?test=mbti&view=recap",
  ])
})

test("a question that a link hands over waits in the composer", async ({ openApp, service }) => {
  const page = await openApp({ as: LIN, path: `chat?${COMMUNITY_RELAY}&autoSend=1` })
  await expect(composerOf(page)).toHaveValue(/桥牌社/)
  await settle(page)
  // The link carries autoSend=1, and still nothing may be sent without the member.
  expect(await service.requests("/api/chat")).toHaveLength(0)
})
