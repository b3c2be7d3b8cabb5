/*
 * Renders the bottle screen against a fake service and follows letters through writing, answering,
 * reporting and adopting. Each test calls open with the answers its requests will get, acts
 * through labels and placeholders, then checks the screen and in places the requests that were
 * made. A held answer keeps a request under way while the test goes on typing. Answers given in
 * turn make a later read of the inbox differ from the first.
 */
import { fireEvent, screen, waitFor, within } from "@testing-library/react-native"
import { GALA_EVENT_ID } from "@/core/gala/eventId"
import { type Answers, fakeService, heldAnswer, inTurn, status } from "@/testing/fakeService"
import { pass, renderScreen } from "@/testing/renderScreen"
import { Visits } from "@/testing/Visits"
import { BottleScreen } from "./BottleScreen"

const INBOX = "GET /api/bottle/inbox"
const GALA = { type: "gala", id: GALA_EVENT_ID }
const ANSWERED = { status: "replied", replyContent: "收到了", dmId: "lin-xu" }
const REPLY_CTA = "回应 TA · 回应后互相可见 →"

const letter = (id: string, more = {}) => ({ id, content: `信${id}`, status: "delivered", ...more })
const button = (name: string) => screen.getByRole("button", { name })
const press = (name: string) => fireEvent.press(button(name))
const draft = () => screen.getByLabelText("写一封漾信")
const replyField = () => screen.getByPlaceholderText(/^回应后你俩/)
/**
 * Cards are counted down the whole screen, received letters before sent ones. Where no card has
 * that index, the search covers the whole screen instead.
 */
const card = (index: number) => within(screen.getAllByTestId("bottle-letter")[index] ?? screen.root)
/**
 * Index 0 counts the received letters and index 1 the sent ones.
 */
const counters = () => screen.getAllByTestId("bottle-counter")

/**
 * The test's own answers are spread last, so an inbox given there replaces the empty one.
 */
async function open(answers: Answers, screens = <BottleScreen />) {
  const app = await renderScreen(screens, {
    answers: { [INBOX]: {}, "GET /api/portrait-pct": status(404), ...answers },
  })
  await pass(100)
  return app
}

test("a letter needs four characters, goes out cut to 500, and what is typed meanwhile stays", async () => {
  const sending = heldAnswer()
  await open({ [INBOX]: { received: [letter("a")] }, "POST /api/bottle/send": sending })
  expect(screen.getByLabelText(/^有瓶子靠岸/)).toBeOnTheScreen()
  // Without the spaces this is three characters, one short of the least a letter needs.
  fireEvent.changeText(draft(), " 三个字  ")
  expect(button("投出漾信 →")).toBeDisabled()

  // Of 600 characters the field keeps 520, the counter shows the overrun in red, and 500 are
  // posted.
  fireEvent.changeText(draft(), "海".repeat(600))
  expect(screen.getByText("520 / 500")).toHaveStyle({ color: "#d63a2f" })
  press("投出漾信 →")
  // The request is still held here, so clearing the sent letter must not take these words with it.
  fireEvent.changeText(draft(), "下一封")
  await pass(100)
  sending.release({ ok: true })
  await screen.findByLabelText(/^这一瓶已经漂走/)
  expect(fakeService.bodies("POST /api/bottle/send")).toMatchObject([{ content: "海".repeat(500) }])
  expect(draft()).toHaveDisplayValue("下一封")
})

// A refusal has its own toast, and a technical reason from the service is not shown in it. A 403
// and an answer without ok both read as network trouble.
test.each([
  [{ ok: false }, "没能投出去 · 换个说法，或圈子还小先攒攒人"],
  [{ ok: false, reason: "at send (/var/app/bottle.js:3)" }, "没能投出去 · 换个说法，或圈子还小先攒攒人"],
  [status(403), "网络不太好 · 再试一次"],
  [{}, "网络不太好 · 再试一次"],
])("a letter that is turned down (%#) stays in its field", async (answer, toast) => {
  await open({ "POST /api/bottle/send": answer })
  fireEvent.changeText(draft(), "有人在听吗")
  press("投出漾信 →")
  await screen.findByText(toast)
  expect(draft()).toHaveDisplayValue("有人在听吗")
  // The scene has not moved on to the sent moment either.
  expect(screen.getByLabelText(/^海面暂时安静/)).toBeOnTheScreen()
})

test("an answer that arrives late leaves the box of the next letter open", async () => {
  const replying = heldAnswer()
  await open({
    [INBOX]: inTurn(
      { received: [letter("a"), letter("b")] },
      { received: [letter("a", ANSWERED), letter("b")] },
    ),
    "POST /api/bottle/reply": replying,
  })
  fireEvent.press(card(0).getByText(REPLY_CTA))
  fireEvent.changeText(replyField(), " 收到了 ")
  press("发送回应")
  // This closes the box of letter a while its answer is under way. The late success must not close
  // the box that is open by then.
  fireEvent.press(card(1).getByText(REPLY_CTA))
  // Drafts are kept per letter, so nothing typed for a shows up under b.
  expect(replyField()).toHaveDisplayValue("")
  fireEvent.changeText(replyField(), "写到一半")
  await pass(100)
  replying.release({ ok: true })
  await screen.findByText("你回应了")
  await waitFor(() => expect(button("发送回应")).toBeEnabled())
  expect(replyField()).toHaveDisplayValue("写到一半")
  expect(fakeService.bodies("POST /api/bottle/reply")).toEqual([{ bottleId: "a", content: "收到了" }])
})

test("an inbox that was not read is neither empty nor 0", async () => {
  await open({ [INBOX]: status(403) })
  await pass(10_000)
  await screen.findByText("信箱没加载出来")
  // A missing count is drawn as dashes; 0 would claim that the inbox had been read.
  expect(counters()[0]).toHaveTextContent(/^--/)
  expect(screen.queryByText("还没有漾信")).toBeNull()
  fakeService.answer({ [INBOX]: {} })
  press("重试")
  await screen.findByText("还没有漾信")
  expect(counters()[0]).toHaveTextContent(/^0/)
})

test("a reported letter stays away, though the service still lists it", async () => {
  await open({
    [INBOX]: { received: [letter("a")] },
    "POST /api/report": { ok: true },
    "POST /api/bottle/report": { ok: true },
  })
  press("举报这条内容")
  fireEvent.press(await screen.findByText("确认举报"))
  await screen.findByText("还没有漾信")
  // One read on opening and one after the report. The second still lists the letter, so it is
  // hidden on the device.
  expect(fakeService.requests(INBOX)).toHaveLength(2)
  expect(counters()[0]).toHaveTextContent(/^0/)
})

test("who reports an answer finds their own letter again at the next visit, without that answer", async () => {
  await open(
    { [INBOX]: { sent: [letter("a", ANSWERED)] }, "POST /api/report": { ok: true } },
    <Visits to={BottleScreen} />,
  )
  press("举报这条内容")
  fireEvent.press(await screen.findByText("确认举报"))
  await screen.findByText("还没有漾信")
  press("再来")
  // The service still sends the answer along with the letter; the screen has to leave it out.
  await screen.findByText("信a")
  expect(screen.queryByText("收到了")).toBeNull()
  expect(counters()[1]).toHaveTextContent(/^1/)
})

test("only the sender of an answered gala letter adopts it, and a refusal is no success", async () => {
  const mine = letter("d", { ...ANSWERED, context: GALA })
  const inbox = {
    received: [letter("a", { ...ANSWERED, context: GALA })],
    sent: [
      letter("b", { ...ANSWERED, context: { ...GALA, id: "other" } }),
      letter("c", { context: GALA, dmId: "x" }),
      mine,
    ],
  }
  // The refused adoption reads the inbox again and gets a 403. The query keeps the data of its
  // first read, so the cards stay and adoption can be tried once more.
  const app = await open({
    [INBOX]: inTurn(inbox, status(403)),
    "POST /api/bottle/adopt": inTurn({ ok: false }, { ok: true }),
  })
  const offers = (index: number) => card(index).queryAllByText(/专场 →|私聊 \/|^收进/).length
  // Received a offers the way back and the conversation, 2. Letter b was cast at another event, 0.
  // Letter c is unanswered, so its dmId opens nothing, 1. Letter d adds adoption, 3.
  expect([0, 1, 2, 3].map(offers)).toEqual([2, 0, 1, 3])

  press("收进同行记录")
  await screen.findByText("暂时没收进去 · 稍后再试")
  press("收进同行记录")
  await screen.findByText("已收进同行记录 · 这次相遇可以找回。")
  fireEvent.press(card(3).getByText("私聊 / 约咖啡 →"))
  expect(app.address()).toBe("/dm/lin-xu")
})
