/*
 * Follows a daily question from one member's poster to a visitor's answer, through sign-in, and
 * back to the member who shared it. Two pages stand for the two people, and the link read from the
 * saved poster is what joins them. The second test makes loading and answering fail once and
 * recovers from both. Order matters in the first: the sharer must have answered before the poster
 * is made, and the visitor before signing in.
 */
import type { Page } from "@playwright/test"
import { expectAccessible } from "../support/accessibility"
import { expect, LIN, test, XU } from "../support/app"
import { savePoster } from "../support/posterFile"

const press = (page: Page, name: string) => page.getByRole("button", { name }).click()

test("a poster leads a visitor to the question, and their answer back to the sharer", {
  tag: "@road",
}, async ({ openApp, service }) => {
  await service.reset("daily-questions")
  const headers = { Authorization: `Bearer ${(await service.token(LIN)).token}` }
  // The question is asked of the service directly, so the option texts needn't be written into the
  // test.
  const { probe } = await (await fetch(`${service.url}/api/probe`, { headers })).json()
  // The sharer takes the first option and the visitor the second. They must differ, or the page
  // wouldn't say "两岸".
  const [first, second] = probe.opts.map(({ t }: { t: string }) => t)

  const sharer = await openApp({ as: LIN, path: "chat" })
  await press(sharer, first)
  const poster = await savePoster(sharer.getByRole("button", { name: "生成今日一题分享图" }))
  expect(poster).toMatchObject({ name: "今日一题-第48期.png", width: 688, height: 1096 })

  // The poster's link is a full address, while openApp is given the path below /web/, so the front
  // is cut off.
  const visitor = await openApp({ path: poster.link?.replace(`${service.url}/web/`, "") })
  await expect(visitor.getByText(`发你这张的人选了「${first}」`)).toBeVisible()
  await expectAccessible(visitor, "the shared question")
  await press(visitor, second)
  await expect(visitor.getByText("两岸", { exact: true })).toBeVisible()
  await press(visitor, "看看漾里和你同岸的清北人")
  await expect(visitor.getByText("你不是一个人")).toBeVisible()
  await press(visitor, "这是你今天的立场")
  await press(visitor, "生成我的立场卡")
  await expect(visitor.getByText("你的立场卡 · 已免费生成")).toBeVisible()
  await expectAccessible(visitor, "the wall")

  await visitor.getByRole("link", { name: "以新生 考生号身份进入" }).click()
  // Sign-in asks for a name and the last four digits, and both must belong to the same member.
  const xu = (await service.members()).find(({ id }) => id === XU)!
  await visitor.getByPlaceholder("1234").fill(xu.last4)
  await visitor.getByPlaceholder("沈知远").fill(xu.name)
  await visitor.getByRole("checkbox").click()
  await press(visitor, "验证身份")
  // The answer given before sign-in is claimed afterwards, in one request.
  await expect.poll(() => service.requests("/api/probe/claim")).toHaveLength(1)
  await press(visitor, "去今日一问 · 连接同岸的清北人")
  await expect(visitor.getByTestId("today-wake-card-dailyProbe")).toBeInViewport()
  await expect(visitor.getByRole("button", { name: "亮身份，让同题的人看见我" })).toBeVisible()

  await Promise.all([sharer.close(), visitor.close()])
  const sharerLater = await openApp({ as: LIN, path: "chat" })
  await sharerLater.getByText(`有人选了${second}`).click()
  // The line goes, and the question doesn't move out of sight with it.
  await expect(sharerLater.getByTestId("today-wake-card-echo")).toBeHidden()
  await expect(sharerLater.getByRole("button", { name: "收起" })).toBeInViewport()
})

test("a question that does not load and an answer that is lost each say so, and can be tried again", async ({
  openApp,
  service,
}) => {
  await service.reset("daily-questions")
  await service.fail({ path: "/api/probe/resolve", status: 503 })
  await service.fail({ path: "/api/probe/answer", status: 500 })
  // The parameter c holds the sharer's choice. The visitor picks the same one below, so the two
  // are told that they agree.
  const page = await openApp({ path: "probe-answer?probeId=probe:41&c=出门乱走" })
  await expect(page.getByRole("alert")).toContainText("这道题没能展开")
  await press(page, "重试")
  await press(page, "出门乱走")
  // The relation is shown even though the vote was refused, and the alert beside it tells of the
  // loss.
  await expect(page.getByText("你俩想到一块了")).toBeVisible()
  await expect(page.getByRole("alert")).toContainText("你的一票还没记上")
  await expectAccessible(page, "the relation")
  await press(page, "再发一次")
  await expect(page.getByRole("alert")).toBeHidden()
  // Two requests: the one that failed and the one sent again.
  await expect.poll(() => service.requests("/api/probe/answer")).toHaveLength(2)
})
