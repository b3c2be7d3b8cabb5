/*
 * Tests the composer of a direct conversation against a faked service: what is posted, and what
 * the field holds afterwards. Most cases hold an answer back, change the field while the message
 * is on its way, and then release the answer. What was sent has to go and what was added has to
 * stay, also across a new visit or a new sign-in.
 */
import { act, fireEvent, screen, waitFor } from "@testing-library/react-native"
import { useState } from "react"
import { fakeService, heldAnswer, signInAs, status } from "@/testing/fakeService"
import { pass, renderScreen } from "@/testing/renderScreen"
import { Visits } from "@/testing/Visits"
import { ThreadComposer } from "./ThreadComposer"

const Composer = ({ id = "c", draft }: { id?: string; draft: string }) => (
  <ThreadComposer
    conversationId={id}
    draft={draft}
    offersOpener={false}
    onSent={() => {}}
    onTyping={() => {}}
  />
)

test("on the phone the return key begins a line, and the button sends what was written", async () => {
  const message = { id: "m1", content: "周三见\n带灯", createdAt: "2026-07-05T06:30:00.000Z", fromMe: true }
  // The id contains a slash to show that it is encoded: the request has to go to `a%2Fb`, not to a
  // deeper path.
  await renderScreen(<Composer id="a/b" draft="周三见" />, {
    answers: { "POST /api/dm/a%2Fb/messages": { message } },
  })
  const field = screen.getByLabelText("写一条消息…")
  expect(field.props).toMatchObject({ value: "周三见", multiline: true })
  expect(field.props.onKeyPress).toBeUndefined()
  fireEvent.changeText(field, "周三见\n带灯 ")
  fireEvent.press(screen.getByRole("button", { name: "发送" }))
  await waitFor(() => expect(field.props.value).toBe(""))
  // The trailing space is gone from the body, while the line break inside is kept.
  expect(fakeService.bodies("POST /api/dm/*")).toMatchObject([{ content: "周三见\n带灯" }])
})

// Each row gives the texts typed in turn, what the field holds once the first message has arrived,
// and what the next press sends. In the second row the two differ: the field keeps "周三见dai", but
// only "dai" is posted. In the third the field was emptied first, so the new text stays whole
// although it begins with the sent words.
test.each([
  ["behind it", ["周三见 带灯"], "带灯", "带灯"],
  // Letters that an input method may be turning into words stay as they are.
  ["behind it in letters", ["周三见dai"], "周三见dai", "dai"],
  ["anew", ["", "周三见面聊"], "周三见面聊", "周三见面聊"],
])("what is written %s while a message is on its way stays", async (_where, steps, left, next) => {
  // The answer stays open until `release`, which leaves time to type while the message is on its
  // way.
  const sending = heldAnswer()
  await renderScreen(<Composer draft="周三见" />, { answers: { "POST /api/dm/c/messages": sending } })
  const field = screen.getByLabelText("写一条消息…")
  const send = () => fireEvent.press(screen.getByRole("button", { name: "发送" }))
  send()
  await pass(100)
  for (const step of steps) fireEvent.changeText(field, step)
  await act(async () => sending.release({ message: { id: "m1" } }))
  await pass(100)
  expect(field.props.value).toBe(left)

  fakeService.answer({ "POST /api/dm/c/messages": { message: { id: "m2" } } })
  send()
  await pass(100)
  // Index 1 is the second request; the first carried the draft.
  expect(fakeService.bodies("POST /api/dm/c/messages")[1]).toMatchObject({ content: next })
  expect(field.props.value).toBe("")
})

test("letters behind a message that has arrived are rid of its words once the field loses the focus", async () => {
  const sending = heldAnswer()
  await renderScreen(<Composer draft="On my way" />, { answers: { "POST /api/dm/c/messages": sending } })
  const field = screen.getByLabelText("写一条消息…")
  fireEvent(field, "focus")
  fireEvent.press(screen.getByRole("button", { name: "发送" }))
  await pass(100)
  fireEvent.changeText(field, "On my waythanks")
  await act(async () => sending.release({ message: { id: "m1" } }))
  await pass(100)
  // Still whole, because the field has the focus and its letters may belong to an unfinished word.
  // The blur below ends that, and the sent "On my way" is cut off.
  expect(field.props.value).toBe("On my waythanks")
  fireEvent(field, "blur")
  expect(field.props.value).toBe("thanks")
})

const Thread = () => <Composer id="e" draft="" />

// Nothing blurs the field here, so the sent words may still be in it when the visit ends. The next
// visit must open with "thanks" alone.
test("the next visit finds what was written behind a message that has arrived, and not that message", async () => {
  const sending = heldAnswer()
  await renderScreen(<Visits to={Thread} />, { answers: { "POST /api/dm/e/messages": sending } })
  const field = () => screen.getByLabelText("写一条消息…")
  fireEvent.changeText(field(), "On my way")
  fireEvent.press(screen.getByRole("button", { name: "发送" }))
  await pass(100)
  fireEvent.changeText(field(), "On my waythanks")
  await act(async () => sending.release({ message: { id: "m1" } }))
  await pass(1_000)
  fireEvent.press(screen.getByRole("button", { name: "再来" }))
  await pass(100)
  expect(field().props.value).toBe("thanks")
})

const drafts = ["周三见"]

/** The address gives its draft once. */
function OpenedWithDraft() {
  // `shift` empties the list, so a second mount gets undefined and thus an empty draft. Text that
  // shows up later can't have come from the address.
  const [draft = ""] = useState(() => drafts.shift())
  return <Composer id="d" draft={draft} />
}

// The 401 ends the session with the message unsent. Signing in as the same member brings the text
// back; after it has been sent, another sign-in must find the field empty.
test("a draft that met the end of the session waits for the same member, once", async () => {
  await renderScreen(<OpenedWithDraft />, { answers: { "POST /api/dm/d/messages": status(401) } })
  fireEvent.press(screen.getByRole("button", { name: "发送" }))
  await pass(5_000)
  expect(screen.getByLabelText("写一条消息…").props.value).toBe("")
  await act(() => signInAs("lin"))
  await pass(100)
  expect(screen.getByLabelText("写一条消息…").props.value).toBe("周三见")

  fakeService.answer({ "POST /api/dm/d/messages": { message: { id: "m1" } } })
  fireEvent.press(screen.getByRole("button", { name: "发送" }))
  await pass(100)
  await act(() => signInAs("lin"))
  await pass(100)
  expect(screen.getByLabelText("写一条消息…").props.value).toBe("")
})
