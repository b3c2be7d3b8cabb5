/*
 * Follows an invitation from a venue guide through the form that sends it, to a recruiting group
 * or to one classmate. The chosen place and campus travel as parameters in the page's address,
 * which lets them outlast a sign-in or a reload. Faults on the service hold or drop its answers,
 * so the tests can see what the sender is shown meanwhile and count what was sent. Where delivery
 * matters, a second page is opened as the receiver.
 */
import type { Page } from "@playwright/test"
import { expectAccessible } from "../support/accessibility"
import { expect, LIN, test, XU } from "../support/app"
import { signInByPhone } from "../support/signInByPhone"

const button = (page: Page, name: string | RegExp) => page.getByRole("button", { name })
/**
 * The values come out decoded, so they compare with plain text, and as an object their order does
 * not matter.
 */
const paramsOf = (page: Page) => Object.fromEntries(new URL(page.url()).searchParams)

test("a visitor books a table, signs in, is back with it and founds a group", { tag: "@road" }, async ({
  openApp,
  service,
}) => {
  const page = await openApp({ path: "boardgame-spots?campus=DOD" })
  await button(page, "选择推荐场地：新太阳学生中心 B104").click()
  await page.getByRole("radio", { name: "已预约" }).click()
  await expectAccessible(page, "board-game guide", { spokenNames: /返回 Red Avuv|选择推荐场地/ })
  await button(page, "带着场地继续邀约 →").click()
  await button(page, "登录后继续约人 →").click()
  await signInByPhone(page, service, LIN)

  await expect(page.getByText("新太阳学生中心 B104 · 学生中心场地申请")).toBeVisible()
  // The address is polled because it may settle after the text is visible. toEqual also fails on a
  // parameter that is not listed here.
  await expect
    .poll(() => paramsOf(page))
    .toEqual({
      scene: "boardgame",
      campus: "DOD",
      place: "新太阳学生中心 B104",
      detail: "轻策略桌游 · 轻策略 · 新手友好 · 2—5 人 · 约 1—2 小时",
      venueId: "pku-newsun-b104",
      bookingState: "booked",
    })
  await page
    .getByRole("radio", { name: /^选择 / })
    .first()
    .click()
  await expectAccessible(page, "partner invitation")

  // Waiting starts before the click, so that a quick answer is not missed. The same answer later
  // gives both the request body and the podId.
  const answered = page.waitForResponse("**/api/shouts")
  await button(page, "建立私聊群并发布招募 →").click()
  const answer = await answered
  const sent = answer.request().postDataJSON()
  // Joining the keys pins their order as well as their names, so an added, dropped or moved field
  // fails.
  expect(Object.keys(sent).join(" ")).toBe(
    "type targetCampus whenText venueId body groupMode sceneKey groupTitle minMembers maxMembers clientRequestId",
  )
  expect(sent).toMatchObject({ targetCampus: "dod", body: expect.stringContaining("场地已预约") })
  await expect(page.getByText("私聊群已建立 · 等搭子接住（1/5）")).toBeVisible()
  await button(page, "✓ 已发布 · 进入私聊群 →").click()
  await expect(page).toHaveURL(new RegExp(`/pod/${(await answer.json()).podId}$`))
})

test("a recruit that is opened again on a slow line is on its way, and founds one group", async ({
  openApp,
  service,
}) => {
  const page = await openApp({ as: LIN, path: "boardgame-spots?campus=DOD" })
  await button(page, "选择推荐场地：新太阳学生中心 B104").click()
  const invite = button(page, "带着场地继续邀约 →")
  await invite.click()
  // The post stays unanswered until endFaults, which leaves time to go back and open the form
  // again.
  await service.fail({ method: "POST", path: "/api/shouts", isHeld: true })
  await button(page, "建立私聊群并发布招募 →").click()
  // The request must have reached the service before the page goes back, or there might be nothing
  // on its way to return to.
  await expect.poll(() => service.requests("/api/shouts", "POST")).toHaveLength(1)
  await page.goBack()
  await invite.click()
  // The reopened form knows of the earlier send, and its disabled button keeps a second group from
  // being founded.
  await expect(button(page, "正在发布…")).toBeDisabled()
  await service.endFaults()
  await button(page, "✓ 已发布 · 进入私聊群 →").click()
  await expect(page).toHaveURL(/\/pod\//)
})

test("an invitation whose answers are lost is kept, never queued, and arrives once", async ({
  openApp,
  service,
}) => {
  // This inbox is open before anything is sent and is not reloaded, so the invitation has to turn
  // up in it by itself.
  const xu = await openApp({ as: XU, path: "inbox" })
  const lin = await openApp({ as: LIN, path: "partner-invite?scene=walk&campus=ZUR&place=荷塘" })
  await lin.getByPlaceholder("按姓名 / 方向筛选").fill("许念安")
  await lin.getByRole("radio", { name: "选择 许念安" }).click()
  await lin.getByPlaceholder(/^补充一句/).fill("带上相机")
  // The service takes the post but its answer is lost. Three such losses use up the first click's
  // tries and bring the notice.
  await service.fail({ path: "/api/meetup", drop: "after", times: 3 })
  await button(lin, "发给 许念安 →").click()
  await expect(lin.getByText(/^邀请没有送达，请检查网络后重试。 可直接点按钮重试/)).toBeVisible({
    timeout: 15_000,
  })
  // The whole storage is searched as one text, so a post put aside for later under whatever key
  // would be found.
  expect(await lin.evaluate(() => JSON.stringify(localStorage))).not.toContain("/api/meetup")

  await button(lin, "发给 许念安 →").click()
  await button(lin, "查看我发出的邀请 →").click()
  await expect(lin).toHaveURL(/\/inbox/)
  const sent = await service.requests("/api/meetup", "POST")
  // Three lost tries and the second click's post make four. Their bodies must be identical, and
  // the receiver still sees one invitation.
  expect(sent.map(({ body }) => body)).toEqual(Array(4).fill(sent[0]?.body))
  await expect(xu.getByText(/带上相机。/)).toHaveCount(1)
})

test("an invitation from Los Angeles names a time that is ahead on campus, by its clocks", async ({
  openApp,
  service,
}) => {
  // This moment is 21:00 on 27 December in Los Angeles. On campus the noon of the 28th passed an
  // hour ago, so the invitation names noon on the 29th, a Tuesday there.
  await service.resetAt("2026-12-28T13:00:00+08:00", "quiet")
  const lin = await openApp({
    as: LIN,
    timezoneId: "America/Los_Angeles",
    path: "partner-invite?scene=food&campus=ZUR&place=荷塘",
  })
  await lin.getByPlaceholder("按姓名 / 方向筛选").fill("许念安")
  await lin.getByRole("radio", { name: "选择 许念安" }).click()
  await button(lin, "发给 许念安 →").click()
  await expect(lin.getByText("✓ 邀请已送达 许念安")).toBeVisible()

  const xu = await openApp({ as: XU, path: "inbox" })
  await expect(xu.getByText(/《荷塘》，12月29日 周二 12:00。/)).toBeVisible()
})

test("a venue lasts until the place is edited or the campus changes, which a reload and the next guide keep", async ({
  openApp,
}) => {
  const page = await openApp({ path: "music-spots?campus=zur" })
  const place = page.getByLabel("输入准确集合地点")
  await page.getByRole("radio", { name: "选择一起看演出" }).click()
  await button(page, /^选择推荐场地/)
    .first()
    .click()
  await expect(place).toHaveValue("新学堂音乐厅演出")
  await expect(page.getByText(/^✓ 已关联推荐场地/)).toBeVisible()
  // Editing the name cuts its tie to the venue. One character between spaces is not accepted as a
  // place either, although the field is not empty.
  await place.fill(" 厅 ")
  await expect(page.getByText(/^✓ 已关联推荐场地/)).toBeHidden()
  await expect(button(page, "先填写准确地点")).toBeDisabled()

  await page.getByTestId("school-DOD").click()
  await page.getByTestId("campus-DOD_DAXING").click()
  // The place belonged to the former campus, so changing campus empties it.
  await expect(place).toHaveValue("")
  await expect(page).toHaveURL(/campus=DOD_DAXING/)
  await page.reload()
  await page.getByTestId("partner-scene-links-top").getByTestId("scene-link-boardgame").click()
  // This venue is on the Daxing campus, so seeing it shows that the campus came through the reload
  // and the link to the other guide.
  await expect(button(page, "选择推荐场地：大兴校区学生休息区")).toBeVisible()
})
