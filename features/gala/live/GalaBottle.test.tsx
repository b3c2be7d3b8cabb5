/*
 * Drives the bottle panel through its visible buttons and field against a fake service, and checks
 * what a guest still sees after lost, refused or late answers. Most tests go through openInbox,
 * which renders a guest with a ticket and waits until two bottles are listed. The last one passes
 * a sample inbox instead and names no service answers.
 */
import { fireEvent, screen, waitFor } from "@testing-library/react-native"
import * as v from "valibot"
import { BottleInboxSchema } from "@/features/letters/bottleLetters"
import { type Answers, fakeService, heldAnswer, lostConnection } from "@/testing/fakeService"
import { pass, renderScreen } from "@/testing/renderScreen"
import { GalaBottle } from "./GalaBottle"

const letter = (id: string, more = {}) => ({ id, content: `问题${id}`, status: "delivered", ...more })
const INBOX = {
  received: [letter("a"), letter("b")],
  sent: [letter("c", { status: "replied", revealed: true, replyContent: "在的" })],
}

/**
 * Both received bottles carry buttons of the same name, and the first match is taken, which at the
 * start is letter a's. getAllByRole throws when nothing matches, so the root is not reached as a
 * fallback.
 */
const press = (name: string) => fireEvent.press(screen.getAllByRole("button", { name })[0] ?? screen.root)
const answerField = () => screen.getByLabelText("写回信")

async function openInbox(answers: Answers) {
  // The test's own answers are spread last, so they can also replace the inbox.
  await renderScreen(<GalaBottle authed hasTicket />, {
    answers: { "GET /api/bottle/inbox": INBOX, ...answers },
  })
  press("捞瓶 / 看回信")
  await screen.findByText("待我接住 2")
}

test("an answer being written outlasts another bottle's drifting on, and a lost connection", async () => {
  await openInbox({ "POST /api/bottle/return": { ok: true }, "POST /api/bottle/reply": lostConnection })
  press("接住，回一句")
  fireEvent.changeText(answerField(), "我也是")
  press("让它继续漂")
  await screen.findByText("待我接住 1")
  press("回信并揭面")
  await screen.findByText("网络没接上 · 回信还在输入框里")
  expect(answerField()).toHaveDisplayValue("我也是")

  // It got through this time, and only the confirmation was lost.
  const answered = letter("a", { status: "replied", replyContent: "我也是", revealed: true })
  // The reply still meets a lost connection here, so the inbox, which now holds the same text as
  // replied, is what can show that it arrived.
  fakeService.answer({ "GET /api/bottle/inbox": { received: [answered] } })
  press("回信并揭面")
  await screen.findByText("待我接住 0")
  await waitFor(() => expect(screen.queryByText("网络没接上 · 回信还在输入框里")).toBeNull())
  expect(screen.queryByLabelText("写回信")).toBeNull()
})

test("a keep that is refused with status 200 has kept nothing", async () => {
  await openInbox({ "POST /api/bottle/adopt": { ok: false } })
  press("收进同行记录")
  await screen.findByText("暂时没收进去 · 稍后再试")
  // Letter c is already replied and revealed, yet the count is 0, so it is the keep that must not
  // be counted.
  expect(screen.getByText("已闭环 0")).toBeOnTheScreen()
})

test("a question needs four characters, and the next one, begun during the send, stays", async () => {
  const sending = heldAnswer()
  await openInbox({ "POST /api/bottle/send": sending })
  const field = () => screen.getByLabelText("漂流瓶里的问题，可选修改")
  // Five characters with the spaces but three without them, so the button would be enabled if the
  // spaces counted.
  fireEvent.changeText(field(), " 三个字 ")
  expect(screen.getByRole("button", { name: "让它漂走" })).toBeDisabled()
  fireEvent.changeText(field(), "有人在听吗")
  press("让它漂走")
  fireEvent.changeText(field(), "下一句")
  await pass(100)
  // The next question is in the field before the send succeeds, so a plain clearing on success
  // would lose it.
  sending.release({ ok: true })
  await screen.findByText("已投出 · 有人回信会通知你，也会回到这里")
  expect(field()).toHaveDisplayValue("下一句")
})

test("a sample is answered without the service, and a refresh puts it back", async () => {
  await renderScreen(<GalaBottle authed hasTicket previewInbox={v.parse(BottleInboxSchema, INBOX)} />)
  press("接住，回一句")
  fireEvent.changeText(answerField(), "我也是")
  press("回信并揭面")
  await screen.findByText("示例同船同学")
  press("刷新状态")
  // One of the two sample bottles was answered, so a count of 2 means that the sample was put back
  // whole.
  await screen.findByText("待我接住 2")
})
