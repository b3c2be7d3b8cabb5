/*
 * Runs the whole card against a faked service and checks both the requests it sends and the texts
 * it shows. The cases cover who is asked, when a proposal counts as a repeat, how the topic is
 * worded, and what a refusal looks like.
 */
import { fireEvent, screen } from "@testing-library/react-native"
import { fakeService, status } from "@/testing/fakeService"
import { pass, renderScreen } from "@/testing/renderScreen"
import { SecretaryCardImpl } from "./SecretaryCard"

const SEND = "AI 拟 3 个时间 · 发出"
/**
 * The ids follow the order, so 周屿 is m4.
 */
const MEMBERS = ["苏晚晴", "顾思源", "叶知秋", "陆一帆", "周屿"].map((name, index) => ({
  id: `m${index}`,
  name,
}))
/**
 * Has neither direction nor peer, so the card shows it as received from a nameless person.
 */
const PENDING = { id: "p", status: "pending", topic: "聊聊", slots: [{ label: "周二" }] }

/**
 * The question names 周屿 and the reply 苏晚晴, which shows that the question decides. Answers given by
 * a test replace the usual ones for the same request.
 */
const open = (proposal: object, answers = {}) =>
  renderScreen(<SecretaryCardImpl query="约周屿" aiContent="我替你问问，苏晚晴也认识 TA。" />, {
    answers: {
      "GET /api/portrait-pct": { pct: 80 },
      "GET /api/members": { items: MEMBERS },
      "GET /api/secretary": { items: [proposal] },
      ...answers,
    },
  })

async function press(text: string) {
  fireEvent.press(await screen.findByText(text))
  await pass(100)
}

test("the question's person is asked, and a second press repeats the proposal unless it was withdrawn", async () => {
  await open(
    { ...PENDING, direction: "out" },
    { "POST /api/secretary": { id: "p" }, "DELETE /api/secretary": {} },
  )
  // Three of the four presses send. The first two bodies have to be equal; the third comes after
  // the withdrawal of "p", the id that the service gave the sent proposal, and has to differ.
  for (const button of [SEND, SEND, "撤回", SEND]) await press(button)
  const [first, repeated, anew] = fakeService.bodies("POST /api/secretary")
  expect(first).toMatchObject({ toUserId: "m4", topic: "想约 周屿 聊 30 分钟" })
  expect(repeated).toEqual(first)
  expect(anew).not.toEqual(first)

  // Without a topic the send button changes its label to ask for one and can't be pressed.
  fireEvent.changeText(screen.getByDisplayValue("想约 周屿 聊 30 分钟"), "")
  expect(screen.getByRole("button", { name: "写一句想聊什么" })).toBeDisabled()
})

test("what the member asked for is the topic, with the date of a day that is soon misread", async () => {
  await renderScreen(<SecretaryCardImpl query="帮我约周屿，明天下午三点聊聊" />, {
    answers: {
      "GET /api/portrait-pct": {},
      "GET /api/members": { items: MEMBERS },
      "GET /api/secretary": {},
    },
  })
  // The date depends on the day of the run, so only its form is checked.
  expect(await screen.findByDisplayValue(/^明天（\d+月\d+日）下午三点聊聊$/)).toBeTruthy()
})

// The first refusal carries no message, so the card's own text is expected; the second brings one,
// which is shown as it is.
test.each([
  ["1. 周二", "PUT", { ok: false }, "时间没有选上 · 稍后再试"],
  ["都不行", "DELETE", status(409, { msg: "这条排期已经结束了" }), "这条排期已经结束了"],
])("a refused %s says so, also on a proposal without a peer", async (button, method, refusal, toast) => {
  await open(PENDING, { [`${method} /api/secretary`]: refusal })
  await press(button)
  expect(screen.getByText(toast)).toBeTruthy()
  expect(screen.getByText("同学 想约你 · pending")).toBeTruthy()
})
