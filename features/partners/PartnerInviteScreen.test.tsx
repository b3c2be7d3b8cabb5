/*
 * Runs the invitation screen against a fake service and checks what is offered, what is sent and
 * what stays locked. The helpers find elements by role and label, so the Chinese wording is part
 * of what is tested. `open` lets the first answers arrive before a test acts.
 */
import { fireEvent, screen } from "@testing-library/react-native"
import { type Answers, fakeService, heldAnswer, inTurn, status } from "@/testing/fakeService"
import { pass, renderScreen } from "@/testing/renderScreen"
import { PartnerInviteScreen } from "./PartnerInviteScreen"

const MEAL = { scene: "food", campus: "DOD", place: "家园食堂" }

const DIRECTORY = {
  items: [
    { id: "a", name: "安", school: "zu", rankScore: 99, tags: ["Rust"] },
    { id: "b", name: "白", school: "北大" },
    { id: "c", name: "陈", school: "北大", rankScore: 5 },
    { id: "d", name: "丁", school: "zu" },
    { id: "e", name: "鄂", school: "北大" },
  ],
}

async function open(answers: Answers = {}, params = MEAL) {
  const app = await renderScreen(<PartnerInviteScreen params={params} />, {
    answers: { "GET /api/members": DIRECTORY, "GET /api/*": {}, ...answers },
  })
  await pass(50)
  return app
}

const press = (name: string | RegExp) => fireEvent.press(screen.getByRole("button", { name }))
const choose = (name: string) =>
  fireEvent.press(screen.getByRole("radio", { name: new RegExp(`^选择 ${name}( · |$)`) }))
const note = () => screen.getByPlaceholderText(/^补充一句/)
const shown = () =>
  screen.getAllByRole("radio", { name: /^选择/ }).map(({ props }) => props.accessibilityLabel.split(" ")[1])

test("the campus's own school comes first, batches go round, and a filter keeps the choice", async () => {
  await open()
  // Rank counts only within a school: 陈 with 5 leads the 北大 members, while 安 with 99 comes after
  // all of them. Four fit in a batch, which leaves 丁 for the next.
  expect(shown()).toEqual(["陈", "白", "鄂", "安"])
  choose("陈")
  press("换一批")
  expect(shown()).toEqual(["丁"])
  // Going to another batch has dropped the choice of 陈.
  expect(screen.getByRole("button", { name: "先选一个人" })).toBeDisabled()
  press("换一批")
  choose("白")

  fireEvent.changeText(screen.getByPlaceholderText("按姓名 / 方向筛选"), " rust")
  expect(shown()).toEqual(["安"])
  // 白 is filtered out of sight and yet stays chosen.
  expect(screen.getByRole("button", { name: "发给 白 →" })).toBeEnabled()
})

test("nothing can be changed while an invitation is under way, and only other words get another id", async () => {
  const slow = heldAnswer()
  await open({ "POST /api/meetup": inTurn(slow, status(429, {}), { ok: true, id: "m1" }) })
  choose("陈")
  press("发给 陈 →")
  await pass(50)
  fireEvent.changeText(note(), "再加一句")
  // This press must do nothing. Had the batch moved on to 丁, the next line would find no 白 to
  // choose.
  press("换一批")
  choose("白")
  press("正在送达…")
  slow.release(status(404, {}))
  await screen.findByText(/^这位同学暂时不能接收邀请，换一位试试。 可直接点按钮重试/)

  press("发给 陈 →")
  await screen.findByText(/^邀请发得有点快，稍后再试。 可直接/)
  fireEvent.changeText(note(), "再加一句")
  expect(screen.queryByText(/可直接点按钮重试/)).toBeNull()
  press("发给 陈 →")
  await screen.findByText("✓ 邀请已送达 陈")
  expect(screen.getByText("已发出一对一邀请")).toBeVisible()

  const [first, again, reworded] = fakeService.bodies("POST /api/meetup") as Array<{
    clientRequestId: string
  }>
  // The retry repeats the first body, id included, so the words typed during the sending were not
  // taken over.
  expect(again).toEqual(first)
  expect(reworded).toMatchObject({
    toUserId: "c",
    kind: "饭搭子",
    message: expect.stringContaining("再加一句。"),
  })
  expect(reworded?.clientRequestId).not.toBe(first?.clientRequestId)
})

test("an invitation that was left open overnight asks for its time anew", async () => {
  await open()
  choose("陈")
  expect(screen.getByRole("button", { name: "发给 陈 →" })).toBeEnabled()
  // A day passes at once, then 31 seconds of timers run, after which the chosen time no longer
  // counts.
  jest.setSystemTime(Date.now() + 24 * 3_600_000)
  await pass(31_000)
  expect(screen.getByRole("button", { name: "先选一个时间" })).toBeDisabled()
  expect(screen.getByRole("button", { name: /^发布 48 小时/ })).toBeDisabled()

  const [earliest] = screen.getAllByRole("radio", { name: /^\d+月/ })
  if (earliest) fireEvent.press(earliest)
  // A new time is enough, since 陈 is still chosen.
  expect(screen.getByRole("button", { name: "发给 陈 →" })).toBeEnabled()
})

test("without the directory a recruit still goes out, and one without a group leads to the channel", async () => {
  const app = await open(
    { "GET /api/members": status(403, {}), "POST /api/shouts": { groupMode: true } },
    { ...MEAL, scene: "music", place: "长".repeat(120) },
  )
  await screen.findByText("名单暂时没加载出来")
  press("建立私聊群并发布招募 →")
  await screen.findByText("已发布 48 小时校区招募 · 有人接住后进入私信")
  // The title is cut to 80 characters: 7 for "音乐搭子 · " and 73 of the 120 in the place. The array
  // also has to match in length, so just one recruit was posted.
  expect(fakeService.bodies("POST /api/shouts")).toMatchObject([
    { groupTitle: `音乐搭子 · ${"长".repeat(73)}` },
  ])
  expect(screen.getByRole("button", { name: "校区招募已发布" })).toBeDisabled()

  press("✓ 已发布 · 进入私聊群 →")
  expect(app.address()).toBe("/channel?seg=shouts&tab=mine")
})

test("a link without a known campus invites nobody", async () => {
  // Campus codes are matched by case, so "dod" is not "DOD".
  await open({}, { ...MEAL, campus: "dod" })
  expect(screen.getByText("这次邀约缺少地点")).toBeVisible()
})
