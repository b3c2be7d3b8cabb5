/*
 * Follows a course page from a chosen goal to the people found and on to an invitation. A goal
 * button sends a request to /api/chat, and the invitation goes to /api/meetup. The tests cut in
 * between these steps with a lost connection, a broken stream or an ended session, and count
 * requests to show that nothing is sent twice or unasked.
 */
import type { Page } from "@playwright/test"
import { expectAccessible } from "../support/accessibility"
import { expect, LIN, test, XU } from "../support/app"
import { signInByPhone } from "../support/signInByPhone"

const PATH = "course-detail?id=econ"
const FOUND = { id: XU, name: "许念安", school: "北大", score: 88 }
const SPOKEN = { spokenNames: /原页返回真实人选$|课程邀请$|的档案$|^(查看|返回|换一个|看选课参考|取消想试)/ }

const goal = (page: Page, label: string) => page.getByRole("button", { name: `${label}，原页返回真实人选` })
const invite = (page: Page) => page.getByRole("button", { name: "向许念安发出课程邀请" })

test("one member marks a course; another finds them through it, and invites them while offline", {
  tag: "@road",
}, async ({ openApp, service }) => {
  // XU has to mark the course first, as this is what LIN's search finds.
  const xu = await openApp({ as: XU, path: PATH })
  await xu.getByRole("button", { name: "想试 · 管理经济学" }).click()
  await expect(xu.getByText("你是第一个 · 之后想试的人会看见你")).toBeVisible()

  const page = await openApp({ as: LIN, path: PATH })
  await goal(page, "找一起上课的人").click()
  await expect(page.getByText("也想试《管理经济学》")).toBeVisible()
  await expectAccessible(page, "course", SPOKEN)

  // Offline from here on, the invitation can only wait in the page; it reaches the service after
  // the connection is back, and exactly once.
  await page.context().setOffline(true)
  await invite(page).click()
  await expect(page.getByText("QUEUED · 尚未送达")).toBeVisible({ timeout: 15_000 })
  await page.context().setOffline(false)
  const sent = async () => (await service.requests("/api/meetup", "POST")).map(({ body }) => JSON.parse(body))
  await expect.poll(sent, { timeout: 15_000 }).toMatchObject([{ toUserId: XU, kind: "喝咖啡" }])
  await page.getByRole("button", { name: "查看邀请进度" }).click()
  await expect(page.getByText(/我也在关注《管理经济学》/)).toHaveCount(1)
  expect(await sent()).toHaveLength(1)
  await page.goBack()
  await expect(page.getByText("暂时离线 · 看进度")).toBeVisible()
})

test("people that came before a broken stream are not shown, and a retry finds them", async ({
  openApp,
  service,
}) => {
  await service.reset("classmates")
  const page = await openApp({ as: LIN, path: "schedule" })
  await page.getByTestId("schedule-course").first().click()
  await expect(page.getByText(/^3 位说自己上过这门课，另有 1 位在找同课人。/)).toBeVisible()
  await expectAccessible(page, "timetable's course", SPOKEN)

  // One person arrives before the cut. The invite button must stay hidden, because the list isn't
  // known to be complete.
  await service.script({ people: [FOUND] }, { cut: true })
  await goal(page, "找修过这门课的人").click()
  await expect(page.getByText("任务还没有完成")).toBeVisible()
  await expect(invite(page)).toBeHidden()
  await page.getByRole("button", { name: "再试一次" }).click()
  await expect(page.getByText("找到 3 位可以马上行动的人")).toBeVisible()
})

test("the goal waits through a sign-in, for a visitor and after an ended token, and never starts by itself", async ({
  openApp,
  service,
}) => {
  const page = await openApp({ path: PATH })
  async function signInAndFind(label: string, questions: number) {
    await signInByPhone(page, service, LIN)
    await expect(goal(page, label)).toHaveAttribute("aria-current", "true")
    // The goal is selected again but not run: the visitor's tap made no request, the refused one
    // counts as 1, and the scripted one makes 2.
    expect(await service.requests("/api/chat")).toHaveLength(questions)
  }

  await goal(page, "找一起上课的人").click()
  await signInAndFind("找一起上课的人", 0)

  await service.fail({ path: "/api/chat", status: 401 })
  await goal(page, "找修过这门课的人").click()
  await signInAndFind("找修过这门课的人", 1)

  await service.script({ people: [FOUND] })
  await goal(page, "找一起上课的人").click()
  // This time the refusal comes from the invitation, after the people have been found, and the
  // goal must still be kept.
  await service.fail({ path: "/api/meetup", status: 401 })
  await invite(page).click()
  await expect(page.getByText("登录已失效 · 登录后回到这门课继续")).toBeVisible()
  await signInAndFind("找一起上课的人", 2)
})
