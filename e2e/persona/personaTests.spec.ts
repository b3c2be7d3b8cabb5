/*
 * Takes persona tests in the browser and follows their results onto a poster, into the atlas and
 * up to the service. Answering a test returns the title and key of its result, which later steps
 * look for on cards and in uploads. A result is kept in the browser until the service has it, so
 * the tests leave pages early or make uploads fail and then look at what is sent. The atlas is
 * also checked for how much it fetches, how far it scrolls and how accessible it is.
 */
import type { Page } from "@playwright/test"
import { expectAccessible } from "../support/accessibility"
import { expect, LIN, test, XU } from "../support/app"
import { answerAll } from "../support/personaTest"
import { savePoster } from "../support/posterFile"
import { signUp } from "../support/signUp"

const button = (page: Page, name: string | RegExp) => page.getByRole("button", { name })

test("a poster brings a classmate to the same test, and then aboard with their result", {
  tag: "@road",
}, async ({ openApp, service }) => {
  // Playwright triples the time limit here, as the test goes through two sets of questions, a
  // poster and a sign-up.
  test.slow()
  // The last step depends on this data: four before plus this newcomer makes the five it looks
  // for.
  await service.reset("inviters")
  const member = await openApp({ as: LIN, path: "profile-burst" })
  await member.getByTestId("atlas-mode-pending").click()
  await member.getByTestId("result-wall-card-02").click()
  const own = await answerAll(member, "dinner", 0)
  await expect(member.getByText(`${own.title} · 人格航图`)).toBeVisible()
  await button(member, /生成高清海报/).click()
  const poster = await savePoster(button(member, "保存人格海报"))
  expect([poster.width, poster.height]).toEqual([688, 1096])

  const newcomer = await openApp({ isFirstRun: true })
  // The newcomer arrives by the link read from the saved poster, so the path to the same test is
  // the one a classmate would take.
  await newcomer.goto(poster.link!)
  const { title } = await answerAll(newcomer, "dinner", 2)
  await expect(newcomer.getByText("✦ 已记入你的画像")).toBeVisible()
  await button(newcomer, "进入圈子 →").click()
  await signUp(newcomer, service, "new.sailor@zur.example")
  await expect(newcomer.getByText(`${title} · 人格航图`)).toBeVisible()
  // A page that is left before the upload is answered leaves it to the next one, which sends it again.
  await expect
    .poll(() => newcomer.evaluate(() => localStorage.getItem("kq_fast_siltpath:kq_dims_flushed_v1")))
    .not.toBeNull()

  // The page is left only once the browser has noted the upload as done. Leaving earlier could
  // send the result twice and spoil the count below.
  await newcomer.goto(`${service.url}/web/profile-burst`)
  await expect(newcomer.getByTestId("atlas-mode-collected")).toContainText("01")
  await expect(newcomer.getByTestId("result-wall-card-02")).toContainText(title)
  const uploads = await service.requests("/api/portrait/dim/flush")
  // Bodies are turned into text first, so that one that is missing does not break the search.
  // Exactly one upload may carry the title.
  expect(uploads.map(({ body }) => String(body)).filter((body) => body.includes(title))).toHaveLength(1)

  await newcomer.goto(`${service.url}/web/chat`)
  await newcomer.getByRole("button", { name: "搜索", exact: true }).click()
  const inviter = (await service.members()).find(({ id }) => id === LIN)!
  await newcomer.getByPlaceholder(/搜圈子里的人/).fill(inviter.name)
  // Four had come through this member before.
  await expect(button(newcomer, inviter.name).getByText(/·5$/)).toBeVisible()
})

test("a result that the service failed to take shows in the atlas, and is sent from the next page", async ({
  openApp,
  service,
}) => {
  // The fault is on the path for a single result. The later upload goes to the path ending in
  // /flush and is looked for there.
  await service.fail({ path: "/api/portrait/dim", status: 500, times: 9 })
  // Starting from the chat puts a page before the atlas in the history.
  const page = await openApp({ as: XU, path: "chat" })
  await page.goto(`${service.url}/web/profile-burst`)
  await page.getByTestId("atlas-mode-pending").click()
  await page.getByTestId("result-wall-card-07").click()
  const { title, key } = await answerAll(page, "love", 2)
  await page.goBack() // Within the pause after the last answer.

  await page.getByTestId("atlas-mode-collected").click()
  // The card shows the result although the service refused it, so it comes from what the browser
  // kept.
  await expect(page.getByTestId("result-wall-card-07")).toContainText(title)
  await button(page, "返回").click()
  // The bodies are compared as text, so the order of dim and key counts too. A list of one means
  // that the result was sent once and with no others.
  await expect
    .poll(async () => (await service.requests("/api/portrait/dim/flush")).map(({ body }) => body))
    .toEqual([JSON.stringify({ dims: [{ dim: "love", key }] })])
})

test("the atlas fetches few backgrounds at rest, and draws on to its last card", async ({
  openApp,
  service,
}) => {
  await service.reset("full-atlas")
  const page = await openApp({ as: LIN, path: "profile-burst" })
  await expect(page.getByTestId("result-wall-card-07")).toContainText("已收录")
  // The browser's own record of loaded resources is read after a card has been filled in. The Set
  // counts a background once even if it was fetched again.
  const backgrounds = await page.evaluate(() =>
    performance
      .getEntriesByType("resource")
      .map(({ name }) => name)
      .filter((name) => name.includes("/native-profile-posters/")),
  )
  expect(new Set(backgrounds).size).toBeLessThanOrEqual(8)

  // Wheel events go to whatever is under the mouse, so it has to rest on the wall first.
  await page.getByTestId("profile-atlas-wall").hover()
  const lastCard = page.getByTestId("captain-wall-card-08")
  // Every poll scrolls on by 4000 pixels and then counts, since the last card is not in the page
  // until the wall has been drawn that far.
  const wheelOn = () => page.mouse.wheel(0, 4_000).then(() => lastCard.count())
  await expect.poll(wheelOn, { intervals: [40], timeout: 20_000 }).toBe(1)
})

test("everybody can read and reach the atlas, a result and a question", async ({ openApp }) => {
  const page = await openApp({ as: LIN, path: "profile-burst", textSize: "xl" })
  await expect(page.getByTestId("atlas-mode-collected")).toContainText("06")
  await expectAccessible(page, "atlas")
  await page.getByTestId("result-wall-card-01").click()
  await expect(page.getByText("拓荒者 · 人格航图")).toBeVisible()
  await expectAccessible(page, "result card")
  await button(page, /重测一次/).click()
  // As with the two screens before it, a text of the new screen is awaited, so that the check does
  // not run on the one being left.
  await expect(page.getByText("深度测评")).toBeVisible()
  await expectAccessible(page, "question")
})
