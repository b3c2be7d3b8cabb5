/*
 * Follows deeds through the browser: one becomes a shout that two members try to catch, storylines
 * open at two widths, and a check-in is kept, updated and saved. A campus shout then tests the
 * composer under failure. Faults set on the service drop, hold, delay or refuse requests, and its
 * request log shows how often the app sent something and with what body. A fault has to be set
 * before the press that it should meet, and held requests wait for endFaults.
 */
import type { Page } from "@playwright/test"
import { HOME_SPOKEN_NAMES } from "../home/spokenNames"
import { expectAccessible } from "../support/accessibility"
import { expect, LIN, test, XU } from "../support/app"
import { askCaptain } from "../support/chat"
import { closeByEscape } from "../support/closeByEscape"
import { followToast } from "../support/followToast"
import { signInByPhone } from "../support/signInByPhone"

const WALK = "both-midnight-walk"
const CHECKINS = "/api/me/deed-checkins"
const DEED_CONTROLS =
  /^(返回 Red|把 .* 发给同学|打开|我自己完成了|我完成了|编辑完成记录|取消想试)|5 站关系线$/

const button = (page: Page, name: string) => page.getByRole("button", { name })
const shoutBody = (page: Page) => page.getByLabel("一句话说清楚 *")

/** The card stands at the top of the page, below the header. */
async function expectFocused(page: Page, deedId: string) {
  // The selector asks for the visible card, since a copy of it may be in the document without
  // being shown.
  const card = page.locator(`[data-testid=deed-card-${deedId}]:visible`)
  await expect(card).toHaveAttribute("aria-current", "true")
  // Passes while the card's top lies between 55 and 95 px. A card without a box counts as 0, which
  // is 75 away, so the poll goes on until the card is laid out and scrolling has ended.
  await expect.poll(async () => Math.abs(((await card.boundingBox())?.y ?? 0) - 75)).toBeLessThan(20)
}

test("a deed becomes a shout, one of two catches it, and its author comes back to record it", {
  tag: "@road",
}, async ({ openApp, service }) => {
  test.slow()
  const page = await openApp({ as: LIN, path: `deeds?deed=${WALK}` })
  await page.getByTestId(`deed-commitment-${WALK}`).click()
  await expect(page.getByText("你是第一个 · 之后想试的人会看见你")).toBeVisible()
  await expectAccessible(page, "deeds", { spokenNames: DEED_CONTROLS })

  await button(page, "返回 Red Avuv").click()
  await service.script({ text: "今晚适合散步。" })
  await askCaptain(page, "今晚做点什么")
  await expect(page.getByText("今晚适合散步。")).toBeVisible()
  // The conversation is kept a moment after its reply.
  await expect
    .poll(() => page.evaluate(() => localStorage.getItem("kq_chat_session_v1_web")))
    .toContain("今晚适合散步。")

  await page.goto(`${service.url}/web/deeds?deed=${WALK}`)
  await page.getByTestId(`deed-cta-${WALK}`).click()
  await expect(shoutBody(page)).toHaveValue(/^脑子转不动了/)
  await expect(page).toHaveURL(/\/chat$/)
  // The composer has to reach its poster dialog although this first POST is disturbed.
  await service.fail({ method: "POST", path: "/api/shouts", drop: "after" })
  await button(page, "喊出去 →").click()
  await expect(page.getByRole("dialog").getByText("保存海报")).toBeVisible()
  await closeByEscape(page)
  await button(page, "新对话").click()
  await expect(page.getByText("今晚适合散步。")).toBeHidden()
  await expect(shoutBody(page)).toBeHidden()

  // One after the other: together they take a busy machine longer to start than the first look waits.
  const others: Page[] = []
  for (const as of [XU, "u-su-wan-qing"]) {
    const other = await openApp({ as, path: "channel" })
    await expect(button(other, "接住 →")).toHaveCount(1)
    others.push(other)
  }
  // Both catches are held so that they are under way together. Without that, the first could be
  // settled before the second is sent, and nobody would come too late.
  await service.fail({ method: "POST", path: "/api/shouts/*", isHeld: true, times: 2 })
  await Promise.all(others.map((other) => button(other, "接住 →").click()))
  // Both requests must have reached the service before the faults end, or the race would be over
  // before it began.
  await expect.poll(() => service.requests("/api/shouts/*", "POST")).toHaveLength(2)
  // Both are watched from the start: the toast may be gone before the other page has opened the thread.
  const tooLate = others.map(async (other) => {
    await other.getByText("晚了一步，这声喊已经有人接住了").waitFor()
    return other
  })
  await service.endFaults()
  // Either page may lose, so the first to show the toast is taken as the late one and the other
  // must stand in the thread. Promise.any also absorbs the winner's wait, which ends in a
  // rejection because its toast never comes.
  const late = await Promise.any(tooLate)
  await expect(others.find((other) => other !== late)!).toHaveURL(/\/dm\//)
  await expect(late.getByText("现在没人在喊。")).toBeVisible()

  await page.goto(`${service.url}/web/channel?seg=shouts&tab=mine`)
  await page.getByText("100 件事 · 回到这件事 →").click()
  await expectFocused(page, WALK)
  await page.getByTestId(`deed-checkin-${WALK}`).click()
  await button(page, "确认完成并保存").click()
  await expect(page.getByTestId(`deed-complete-tag-${WALK}`)).toBeVisible()
  await expect(page.getByTestId(`deed-commitment-${WALK}`)).toBeHidden()
  // Saving replaces the form, so keyboard focus has to return to the button that opened it.
  await expect(page.getByTestId(`deed-checkin-${WALK}`)).toBeFocused()
})

for (const width of [390, 1280]) {
  test(`at ${width} px a storyline is in sight once it is entered`, async ({ openApp }) => {
    const page = await openApp({ as: LIN, path: "deeds" })
    await page.setViewportSize({ width, height: 844 })
    await button(page, "花开了叫我，下雪了也是，5 站关系线").click()
    await expect(page.getByRole("heading", { name: "花开了叫我，下雪了也是" })).toBeInViewport()
    await expect(page.getByText("四月去等紫荆开花").first()).toBeInViewport()
  })
}

test("a visitor signs in and is back at the deed, whose note survives a list that arrives late", async ({
  openApp,
  service,
}) => {
  await service.reset("deed-checkins")
  const page = await openApp({ path: "deeds" })
  await expect(page.getByTestId(`deed-card-${WALK}`)).toBeVisible()
  await expect(page.getByTestId(`deed-commitment-${WALK}`)).toBeHidden()
  await page.getByTestId(`deed-checkin-${WALK}`).click()
  // The list of check-ins is held back until the note below has been typed. When it arrives at
  // endFaults, it brings an existing record that must not overwrite the unsaved words.
  await service.fail({ method: "GET", path: CHECKINS, isHeld: true, times: 2 })
  await service.fail({ method: "GET", path: "/api/me/deed-commitment", delayMs: 500 })
  await signInByPhone(page, service, LIN)
  await expect(page.getByTestId(`deed-commitment-${WALK}`)).toBeVisible()
  await expectFocused(page, WALK)

  await page.locator(`[data-testid=deed-checkin-${WALK}]:visible`).click()
  await page.getByLabel("个人完成感受").fill("今晚有风")
  // The button still offers a first save, which shows that the list has not arrived yet.
  await expect(button(page, "确认完成并保存")).toBeVisible()
  await service.endFaults()
  // This button belongs to a saved record, so finding it proves that the late list has been taken
  // in.
  await button(page, "撤销这条完成记录").click()
  await expect(button(page, "保留整条完成记录")).toBeFocused()
  await expectAccessible(page, "check-in", {
    spokenNames: new RegExp(`${DEED_CONTROLS.source}|^(更新完成记录|完成回执可见性)`),
  })
  await button(page, "保留整条完成记录").click()
  await expect(page.getByLabel("个人完成感受")).toHaveValue("今晚有风")
  await service.fail({ method: "POST", path: CHECKINS, drop: "after" })
  // A double click while the answer is disturbed is the hardest case for saving once: the log
  // below must hold a single POST, with the note as typed.
  await button(page, "更新完成记录").dblclick()
  await expect(page.getByText("已记入今日航迹 · 仅自己可见")).toBeVisible()
  const saves = await service.requests(CHECKINS, "POST")
  expect(saves.map(({ body }) => JSON.parse(body).note)).toEqual(["今晚有风"])
})

test("a campus visit fails and is sent again as one shout; neither the browser nor the telemetry keeps its ID number", async ({
  openApp,
  service,
}) => {
  const idCard = "99010119920315002X"
  const page = await openApp({ as: LIN, path: "chat?shoutType=campus&shoutSeed=想带爸妈进校看看" })
  await page.getByRole("radio", { name: "北大" }).click()
  // Typed in lower case, while the request checked below must carry the capital letter.
  await page.getByLabel("身份证号（18 位）").fill(idCard.toLowerCase())
  await page.getByLabel("手机号（11 位）").fill("12000000913")
  await page.getByRole("radio", { name: "随行 1 人" }).click()
  // With one companion chosen and no details given for them, the shout can't be sent; going back
  // to 0 frees the button again.
  await expect(button(page, "喊出去 →")).toBeDisabled()
  await expectAccessible(page, "shout composer", { spokenNames: HOME_SPOKEN_NAMES })
  await page.getByRole("radio", { name: "随行 0 人" }).click()
  await service.fail({ method: "POST", path: "/api/shouts", status: 503, times: 3 })
  await button(page, "喊出去 →").click()
  await expect(page.getByText("服务暂时不可用 · 草稿已保留，请稍后重试")).toBeVisible({ timeout: 10_000 })
  await button(page, "喊出去 →").click()
  await followToast(page, "已喊出 · 同船的人会接住 →")
  await expect(page).toHaveURL(/\/channel\?seg=shouts&tab=mine/)
  await expect(button(page, "撤回")).toHaveCount(1)

  const bodies = (await service.requests("/api/shouts", "POST")).map(({ body }) => body)
  // Three refusals and one success make four POSTs. All four bodies must be equal, including
  // clientRequestId, so that the second press repeats the same shout instead of making a new one.
  expect(bodies).toEqual(Array(4).fill(bodies[0]))
  expect(JSON.parse(bodies[0] ?? "")).toMatchObject({ idCard, clientRequestId: expect.any(String) })
  const stored = () => page.evaluate(() => JSON.stringify([{ ...localStorage }, { ...sessionStorage }]))
  // Waits until the draft's text has been stored. Looking for the ID number earlier could pass
  // merely because nothing had been written yet.
  await expect.poll(stored, { timeout: 10_000 }).toContain("想带爸妈进校看看")
  const tracked = JSON.stringify(await service.requests("/api/track"))
  // Case is ignored because the number was typed with a small letter and sent with a capital one.
  expect((await stored()) + tracked).not.toMatch(new RegExp(idCard, "i"))
})
