/*
 * Drives the card and its invitation sheet through visible labels, against a fake service. The
 * tests cover how long an edited draft survives, when a repeated send is the same request, and
 * whether a late answer stays out of another person's sheet. Each starts with the helper that
 * renders the card, and time passes after each tap so that answers can land before the next check.
 */
import { act, fireEvent, screen } from "@testing-library/react-native"
import { type Answers, fakeService, heldAnswer, inTurn, status } from "@/testing/fakeService"
import { pass, renderScreen } from "@/testing/renderScreen"
import { BerthCard } from "./BerthCard"

const SEND = "POST /api/meetup"
/**
 * The first reason can be quoted in a draft. The second is only the app's opinion, so its draft
 * comes without a reason.
 */
const BERTH = {
  berth: [
    { id: "su", name: "苏晚晴", reason: "都在关注「古琴」" },
    { id: "gu", name: "顾思源", reason: "漾觉得合适" },
  ],
}

/**
 * The test's own answers are spread last and so replace the default picks.
 */
async function open(answers: Answers) {
  const app = await renderScreen(<BerthCard />, { answers: { "GET /api/berth": BERTH, ...answers } })
  await pass(50)
  return app
}

/**
 * Both rows carry the same button label, so index 1 means the second person.
 */
async function tap(text: string, index = 0) {
  fireEvent.press(screen.getAllByText(text)[index] as never)
  await pass(50)
}

const field = () => screen.getByLabelText("将要发出的原文（可改）")

test("an edited draft outlives a change of kind and a failed refetch, until it is drafted anew", async () => {
  // The second read fails while the sheet is open. The card has to stay until the sheet closes, or
  // the edited text would be lost with it.
  const { queryClient } = await open({ "GET /api/berth": inTurn(BERTH, status(403)) })
  await tap("代拟邀约 →", 1)
  expect(screen.getByText(/宁可不写，也不编/)).toBeVisible()
  fireEvent.changeText(field(), "周四有空吗")
  await tap("吃饭")
  await act(() => queryClient.invalidateQueries())
  await pass(50)
  expect(field()).toHaveDisplayValue("周四有空吗")
  expect(screen.getByText(/你已手动改过正文/)).toBeVisible()

  await tap("重新代拟")
  expect(field()).toHaveDisplayValue("顾思源你好，我们还没打过招呼。想约你吃顿饭聊聊，时间你定。")
  await tap("取消")
  // With the sheet closed the failed read takes effect, and the card disappears.
  expect(screen.queryByText("代拟邀约 →")).toBeNull()
})

test("a retry of the same words is the same request; another kind is a new one", async () => {
  await open({ [SEND]: inTurn(status(409), status(409), { ok: true, replayed: true }) })
  await tap("代拟邀约 →")
  fireEvent.changeText(field(), "周四有空吗")
  await tap("确认发出")
  expect(screen.getByText("✕ 没有发出 · 这条邀约的内容变过了 · 请重新发一次")).toBeVisible()
  // Only the spaces at the ends differ from the first attempt. They are removed before sending, so
  // both bodies must be equal, request id included.
  fireEvent.changeText(field(), " 周四有空吗 ")
  await tap("确认发出")
  expect(screen.getByText("重试发出")).toBeVisible()
  // Changing the kind clears the failure, which is why the button reads 确认发出 again in the next
  // step.
  await tap("吃饭")
  await tap("确认发出")

  expect(screen.getByText("↺ 这条邀约刚才已经发给 苏晚晴 了 · 没有重复打扰 TA")).toBeVisible()
  expect(screen.queryByText("确认发出")).toBeNull()
  const [first, second, third] = fakeService.bodies(SEND) as { clientRequestId: string }[]
  expect(second).toEqual(first)
  expect(third?.clientRequestId).not.toBe(first?.clientRequestId)
})

test.each([
  [{ ok: true, id: "m1" }, "已送达 苏晚晴 · 60s 内可在收件箱撤回"],
  [status(404), "给 苏晚晴 的邀约没有发出 · 对方还没在圈子里 · 请换一位船员"],
])("a slow send ends in a toast and leaves the next pick's sheet untouched", async (answer, toast) => {
  // The answer is held back until the second person's sheet is open, so it arrives for a sheet
  // that is already closed.
  const slow = heldAnswer()
  await open({ [SEND]: slow })
  await tap("代拟邀约 →")
  await tap("确认发出")
  await tap("关闭")
  await tap("代拟邀约 →", 1)
  slow.release(answer)
  await pass(50)
  expect(screen.getAllByText(toast)).not.toHaveLength(0)
  expect(screen.queryByText(/^[✓✕] /)).toBeNull()
  expect(screen.getByRole("button", { name: "确认发出" })).toBeEnabled()
})
