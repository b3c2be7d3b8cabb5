/*
 * Takes two members, LIN and XU, through several meetups that share one conversation, and checks
 * that plans, reviews and reflections stay with the meetup they were made for. What a test isn't
 * about is posted straight to the service through `as`; what it is about is done in browser pages
 * with `acceptInvitation`, `plan` and `review`. Both ways change the same service, so a post for
 * one member can turn the thread that the other has open. Where a page must notice such a post,
 * the test first waits until that member is listening, and three of the four tests end by reading
 * the export.
 */
import type { Locator, Page } from "@playwright/test"
import { GALA_GREETING_ANCHOR } from "@/features/gala/records/markers"
import { galaCoffeeInvitation, galaTenMinuteInvitation } from "@/features/gala/rules/invitationTexts"
import { GALA_PASS } from "../../service/features/gala/pass"
import { waitUntilSettled } from "../everyScreen/goToScreen"
import { passGate } from "../gala/guests"
import { expect, LIN, test, XU } from "../support/app"
import type { ServiceControls } from "../support/controls"
import { followToast } from "../support/followToast"

const DAY_MS = 86_400_000
const COURSE = "vexo:course:econ"

/**
 * A string matches any part of the button's name, and the click fails if two buttons fit, so names
 * here are long enough to fit one.
 */
const press = (page: Page, name: string | RegExp) => page.getByRole("button", { name }).click()

/** A member's own requests, for what the test isn't about. */
async function as(service: ServiceControls, memberId: string) {
  const { token } = await service.token(memberId)
  // A header can't carry characters beyond Latin-1, so the pass is encoded whatever it holds.
  const headers = { Authorization: `Bearer ${token}`, "x-gala-pass": encodeURIComponent(GALA_PASS) }
  return async (path: string, body?: object) => {
    // A body decides the method: `asLin("me/export")` reads, while an empty `{}` still posts, as
    // the claim of a shout does below.
    const request = body ? { method: "POST", headers, body: JSON.stringify(body) } : { headers }
    const answer = await fetch(`${service.url}/api/${path}`, request)
    // The path is the assertion's message, so a failure tells which request was refused. Success
    // means exactly 200.
    expect(answer.status, path).toBe(200)
    return answer.json()
  }
}

/** An invitation with a relay, for a member who is looking for company in a course. */
async function studyInvitation(request: Awaited<ReturnType<typeof as>>) {
  // The relay has to exist before the invitation, which carries its id. Callers add `toUserId`
  // themselves.
  const { relay } = await request("context-relay", {
    mode: "activate",
    source: "vexo",
    kind: "course",
    intent: "find_peer",
    itemId: COURSE,
    goal: "study_together",
    handoff: { id: "h", entity: COURSE, intent: "study_together", returnUrl: "/schedules/" },
  })
  return { kind: "课程互助", message: "一起过一遍习题？", relayIntentId: relay.id, itemId: COURSE }
}

async function acceptInvitation(page: Page, url: string) {
  await page.goto(`${url}/web/inbox`)
  await press(page, "接受")
  // Following the toast ends in the thread, which is why a caller can go on to `plan` at once.
  await followToast(page, "已接受 · 开始私聊 →")
}

async function plan(page: Page, time: string, place: string) {
  await page.getByRole("radio", { name: time }).click()
  await page.getByPlaceholder(/^地点/).fill(place)
  // The button has one name where a plan stands at once and another where the other member must
  // confirm it. The helper takes either, so a caller has to know whether a confirmation is still
  // due.
  await press(page, /^(约定 · 让对方也看到|发出提议 · 等对方确认)$/)
}

async function review(page: Page, place: string, notes: string) {
  // Waits until the thread shows the plan for this place. With two reviews in a row the thread
  // turns from one meetup to the next, and notes written too early would go to the wrong one.
  await expect(page.getByText(new RegExp(`^约定 .* · ${place} · `))).toBeVisible()
  await page.getByRole("radio", { name: "🙌 很棒" }).click()
  await page.getByPlaceholder(/^沟通要点/).fill(notes)
  await press(page, "存这一笔")
}

test("a note about one meetup outlasts the plan of the next, and isn't asked for again when only its answer is lost", async ({
  openApp,
  service,
}) => {
  const [asLin, asXu] = [await as(service, LIN), await as(service, XU)]
  const meet = async (message: string) => {
    const { id } = await asLin("meetup", { toUserId: XU, kind: "喝咖啡", message })
    const { convId } = await asXu(`inbox/${id}/respond`, { action: "accept" })
    // The conversation is the same for both meetups, so `relayCaseId` tells which one is planned.
    // Negative days lie in the past: -2 makes a meetup that can be reviewed now, 1 one that is
    // still ahead.
    const planFor = (days: number, agreedLocation: string) => {
      const agreedAt = new Date(Date.now() + days * DAY_MS).toISOString()
      return asXu(`dm/${convId}/plan?relayCaseId=${id}`, { agreedAt, agreedLocation })
    }
    return { convId, planFor }
  }
  // The awaits run one after the other, so 第一次 exists before 第二次, the order in which the export is
  // expected below.
  const [first, second] = [await meet("第一次"), await meet("第二次")]
  await first.planFor(-2, "东门")

  const lin = await openApp({ as: LIN, path: `dm/${first.convId}` })
  await service.untilListening(LIN)
  const notes = lin.getByPlaceholder(/^沟通要点/)
  await notes.fill("第一次的话")
  // Planning the second meetup turns the open thread while the note about the first is typed but
  // not saved.
  await second.planFor(1, "西门")
  await expect(lin.getByText("因「喝咖啡」开始 · 第二次")).toBeVisible()
  await expect(notes).toHaveValue("第一次的话")

  // The review reaches the service and only the answer is lost. The app has to find out that the
  // note was kept instead of asking for it again.
  await service.fail({ path: `/api/dm/${first.convId}/review`, drop: "after" })
  await review(lin, "东门", "第一次的话")
  await expect(lin.getByText("已记下 · 沟通要点已存")).toBeVisible()
  await expect(lin.getByText(/ · 西门$/)).toBeVisible()
  const { meetups } = await asLin("me/export")
  // Matching an array also checks its length. The null shows that the note didn't slip over to the
  // second meetup.
  expect(meetups).toMatchObject([{ review: { notes: "第一次的话" } }, { place: "西门", review: null }])
})

test("of four meetups open at once, each is planned and noted where it is spoken of, and found there again", async ({
  openApp,
  service,
}) => {
  test.setTimeout(240_000)
  await service.reset("gala-live")
  const [asLin, asXu] = [await as(service, LIN), await as(service, XU)]
  const meet = async (invitation: object) => {
    const { id } = await asLin("meetup", { toUserId: XU, ...invitation })
    await asXu(`inbox/${id}/respond`, { action: "accept" })
  }
  await asLin("touch", { to: XU, kind: "poke", anchor: GALA_GREETING_ANCHOR })
  await asXu("touch", { to: LIN, kind: "poke", anchor: GALA_GREETING_ANCHOR })
  await asLin("gala/exchange", { peerTicketId: "ticket-062" })
  await asXu("gala/exchange", { peerTicketId: "ticket-007" })
  await meet(galaTenMinuteInvitation("许念安", "live"))
  // The service's clock moves between the two gala invitations, so they are sent at different
  // times.
  await service.setClock("2026-08-29T10:00:00+08:00")
  await meet(galaCoffeeInvitation("许念安"))
  // This meetup begins with no invitation: Xu claims what Lin has shouted.
  const shout = await asLin("shouts", { type: "custom", body: "谁陪我把船抬到荷塘" })
  await asXu(`shouts/${shout.id}/claim`, {})
  await meet({ kind: "吃饭", message: "明天食堂见" })

  const lin = await openApp({ as: LIN, path: "gala" })
  await passGate(lin)
  const petal = lin.locator("#gala-edges").getByRole("listitem").filter({ hasText: "许念安" })
  // Loads the page anew for each visit, so that the way into the thread starts from what the
  // service tells and not from what an earlier visit left behind.
  const follow = async (path: string, link: Locator) => {
    await lin.goto(`${service.url}/web/${path}`)
    await waitUntilSettled(lin)
    await link.click()
  }
  // Each `open` is a function, so nothing is loaded until a loop calls it. Two of the times are
  // 19:00, so the checks tell the meetups apart by place.
  const MEETUPS = [
    {
      time: "下周三 19:00",
      place: "校友楼",
      open: () =>
        follow("gala", lin.getByTestId("gala-greeting-ledger").getByText("去私聊", { exact: true })),
    },
    {
      time: "本周末 10:00",
      place: "咖啡馆",
      open: () => follow("gala", petal.getByText("去私聊", { exact: true })),
    },
    {
      time: "今晚 19:00",
      place: "荷塘",
      open: () => follow("channel?seg=shouts&tab=mine", lin.getByRole("button", { name: "去私聊 →" })),
    },
    {
      time: "明天 14:30",
      place: "食堂",
      open: () => follow("inbox?tab=out", lin.getByText("明天食堂见")),
    },
  ]
  for (const { time, place, open } of MEETUPS) {
    await open()
    await plan(lin, time, place)
    await expect(lin.getByText(new RegExp(` · ${place}$`))).toBeVisible()
  }
  // Opened from the list, where no meetup is named, the thread shows tonight's 荷塘, though 食堂 was
  // planned last.
  const xu = await openApp({ as: XU, path: "dm" })
  await press(xu, /林舟/)
  await expect(xu.getByText(/19:00 · 荷塘$/)).toBeVisible()

  // Jumps 22 days ahead, past all four planned times, so that each can be reviewed.
  await service.setClock("2026-09-20T10:00:00+08:00")
  for (const { place, open } of MEETUPS) {
    await open()
    await review(lin, place, `在${place}见的`)
    await expect(lin.getByText(`要点: 在${place}见的`)).toBeVisible()
  }
  // Goes round once more after the last note is saved: a thread that merely showed its latest note
  // would have passed the loop before.
  for (const { place, open } of MEETUPS) {
    await open()
    await expect(lin.getByText(`要点: 在${place}见的`)).toBeVisible()
  }
  await lin.goto(`${service.url}/web/gala`)
  await expect(petal).toContainText("已见面 · 回执完成")
})

test("two who have met meet again, and a third time: each meetup keeps its plan, its review and its way there", async ({
  openApp,
  service,
}) => {
  test.setTimeout(180_000)
  const [asLin, asXu] = [await as(service, LIN), await as(service, XU)]
  await asLin("meetup", { ...(await studyInvitation(asLin)), toUserId: XU })

  const xu = await openApp({ as: XU })
  await acceptInvitation(xu, service.url)
  await plan(xu, "明天 14:30", "东门")
  const lin = await openApp({ as: LIN, path: "inbox?tab=sys" })
  await press(lin, "进私聊 →")
  // The course meetup was only proposed, so it needs Lin's confirmation. The two later ones stand
  // as soon as one member plans them.
  await press(lin, "确认 · 到时见")
  for (const page of [lin, xu]) await expect(page.getByText(/14:30 · 东门$/)).toBeVisible()

  // Later jumps count from this one moment. Tomorrow 14:30 is at most 38.5 hours away, so two days
  // are enough to pass it.
  const start = Date.now()
  await service.setClock(start + 2 * DAY_MS)
  await lin.goto(`${service.url}/web/actions`)
  await press(lin, /许念安 · 课程互助/)
  // The fault covers nine posts, so repeats by the app fail too, and `endFaults` clears what is
  // left.
  await service.fail({ method: "POST", path: "/api/dm/*", status: 500, times: 9 })
  await review(lin, "东门", "第一次的话")
  await expect(lin.getByText("提交失败 · 稍后再试")).toBeVisible()
  await service.endFaults()
  // Nothing is filled in again, so this passes only if the feeling and the notes have outlasted
  // the failure.
  await press(lin, "存这一笔")
  await expect(lin.getByText("要点: 第一次的话")).toBeVisible()
  await press(lin, "写或编辑这次见面的自我回声")
  await lin.getByRole("radio", { name: /比预想更喜欢$/ }).click()
  await lin.getByRole("radio", { name: /再来一次$/ }).click()
  await press(lin, "保存经历回声")
  await expect(lin.getByText("回声已保存")).toBeVisible()
  await xu.reload()
  await review(xu, "东门", "她讲得快")
  await expect(xu.getByText("✓ 你已记 · 🙌 很棒 · 对方也记了")).toBeVisible()

  // Xu's thread is open while Lin accepts elsewhere, and has the next meetup to plan at once.
  await service.untilListening(XU)
  await asXu("meetup", { toUserId: LIN, kind: "吃饭", message: "这次我请" })
  await acceptInvitation(lin, service.url)
  await expect(xu.getByText("📅 先约个时间地点")).toBeVisible()
  await plan(xu, "明天 14:30", "西门")
  await expect(lin.getByText(/14:30 · 西门$/)).toBeVisible()

  await asLin("meetup", { toUserId: XU, kind: "喝咖啡", message: "再加一杯咖啡" })
  await acceptInvitation(xu, service.url)
  await plan(xu, "下周三 19:00", "南门")
  await expect(xu.getByText(/19:00 · 南门$/)).toBeVisible()

  // Both entries lead into the same conversation, so the place shows whether the link has picked
  // its own meetup.
  for (const [kind, place] of [
    ["吃饭", "西门"],
    ["喝咖啡", "南门"],
  ]) {
    await lin.goto(`${service.url}/web/actions`)
    await press(lin, new RegExp(`许念安 · ${kind}`))
    await expect(lin.getByText(new RegExp(` · ${place}$`))).toBeVisible()
  }

  // The last two were planned on day 2, for the next day and for a Wednesday less than two weeks
  // off, so day 20 is past both.
  await service.setClock(start + 20 * DAY_MS)
  await lin.goto(`${service.url}/web/dm`)
  await press(lin, /许念安/)
  // The thread offers the older meetup first and turns to 南门 once 西门 is reviewed.
  await review(lin, "西门", "第二次的话")
  await review(lin, "南门", "第三次的话")
  await expect(lin.getByText("要点: 第三次的话")).toBeVisible()

  const { meetups, reflections } = await asLin("me/export")
  expect(meetups).toMatchObject([
    { place: "东门", review: { notes: "第一次的话" } },
    { place: "西门", review: { notes: "第二次的话" } },
    { place: "南门", review: { notes: "第三次的话" } },
  ])
  expect(reflections).toHaveLength(1)
})

test("a reflection, and then a time and place, outlast the thread's turn to another meetup", async ({
  openApp,
  service,
}) => {
  const [asLin, asXu] = [await as(service, LIN), await as(service, XU)]
  const meet = async (invitation: object) => {
    const { id } = await asLin("meetup", { ...invitation, toUserId: XU })
    return { id, ...(await asXu(`inbox/${id}/respond`, { action: "accept" })) }
  }
  const inDays = (days: number, agreedLocation: string) => ({
    agreedAt: new Date(Date.now() + days * DAY_MS).toISOString(),
    agreedLocation,
  })
  const { id: relayCaseId, convId } = await meet(await studyInvitation(asLin))
  // A course meetup needs a proposal and then a confirmation that names its version. It is set for
  // yesterday, so that the review can follow at once.
  await asXu(`dm/${convId}/plan`, { action: "propose", relayCaseId, ...inDays(-1, "东门") })
  await asLin(`dm/${convId}/plan`, { action: "confirm", relayCaseId, planVersion: 1 })
  await asLin(`dm/${convId}/review`, { relayCaseId, sentiment: "great" })

  const lin = await openApp({ as: LIN, path: `dm/${convId}` })
  await service.untilListening(LIN)
  await press(lin, "写或编辑这次见面的自我回声")
  // Half of the reflection is chosen now and the other half after the thread has turned to 吃饭;
  // both must be saved together.
  await lin.getByRole("radio", { name: /比预想更喜欢$/ }).click()
  await meet({ kind: "吃饭", message: "这次我请" })
  await expect(lin.getByText(/^因「吃饭」开始/)).toBeVisible()
  await lin.getByRole("radio", { name: /再来一次$/ }).click()
  await press(lin, "保存经历回声")
  await expect(lin.getByText("回声已保存")).toBeVisible()
  await press(lin, "关闭经历回声")

  await lin.getByRole("radio", { name: "明天 14:30" }).click()
  await lin.getByPlaceholder(/^地点/).fill("西门")
  const coffee = await meet({ kind: "喝咖啡", message: "再加一杯咖啡" })
  // 0.1 days are 2 hours and 24 minutes, so the coffee comes before the 西门 meetup that Lin is
  // still filling in.
  await asXu(`dm/${convId}/plan?relayCaseId=${coffee.id}`, inDays(0.1, "南门"))
  await expect(lin.getByText(/^因「喝咖啡」开始/)).toBeVisible()
  await press(lin, "约定 · 让对方也看到")
  await expect(lin.getByText("约定已记下 · 对方也能看到了")).toBeVisible()
  const { meetups } = await asLin("me/export")
  // The thread spoke of the coffee when Lin pressed the button, yet 西门 belongs to the second
  // meetup. The order is that of the invitations, not of the planned times.
  expect(meetups).toMatchObject([{ place: "东门" }, { place: "西门" }, { place: "南门" }])
})
