/*
 * Puts a small note form through lost answers, closing, reopening and changes of session, and
 * checks what its field shows afterwards and whether the next send carries the first one's request
 * id. `Notebook` mounts and unmounts `Note`, so whatever a reopened form shows has been kept
 * outside the component. The last test reads the record in the tab's storage as well, with the
 * page's visibility played by a mock.
 */
import { act, fireEvent, screen } from "@testing-library/react-native"
import { useState } from "react"
import { postAction } from "@/core/api/actions"
import { session } from "@/core/session/session"
import { followView } from "@/platform/page"
import { webStorage } from "@/platform/webStorage"
import { type Answer, fakeService, heldAnswer, lostConnection, signInAs, status } from "@/testing/fakeService"
import { pass, renderScreen } from "@/testing/renderScreen"
import { Button } from "./Button"
import { goBack, openPage } from "./navigation"
import { TextInput } from "./TextInput"
import { useUnsent } from "./useUnsent"
import { useWrite } from "./useWrite"

// As in a browser.
jest.mock("@/platform/page", () => ({ ...jest.requireActual("@/platform/page"), followView: jest.fn() }))
/**
 * The mock never reports by itself, so this calls the callbacks that were handed to it.
 */
const setInView = (isInView: boolean) =>
  act(() => jest.mocked(followView).mock.calls.forEach(([onChange]) => void onChange(isInView)))
afterEach(() => setInView(true))

/**
 * Shared by the tests that let the answer go through `release`; the last one never does, and makes
 * its own.
 */
const held = heldAnswer()
const POST = "POST /api/note"

const BLANK = { words: "", isSigned: false, number: "" }

function Note() {
  const [note, form] = useUnsent("note", BLANK, {
    // Decides what may outlive the form. `number` goes back to its blank value and so stays out of
    // the kept copy; without words nothing is kept, not even the choice of `isSigned`.
    keeps: ({ words, isSigned }) => (words ? { ...BLANK, words, isSigned } : undefined),
  })
  const write = useWrite({
    form,
    // The id is asked for by what the request says, so the same words and number can get the same
    // id when they are sent again.
    send: ({ words, number }: typeof BLANK, { requestId }) =>
      postAction("/api/note", { words, clientRequestId: requestId([words, number]) }),
    failed: "没发出",
    onDoneHere: () => form.clearSent(),
  })
  return (
    <>
      <TextInput aria-label="话" value={note.words} onChangeText={(words) => form.change({ words })} />
      <TextInput aria-label="号码" value={note.number} onChangeText={(number) => form.change({ number })} />
      <Button
        label={note.isSigned ? "实名" : "匿名"}
        onPress={() => form.change({ isSigned: !note.isSigned })}
      />
      <Button
        label={write.isRunning ? "发送中…" : "发送"}
        busy={write.isRunning}
        onPress={() => write.run(note)}
      />
    </>
  )
}

function Notebook() {
  const [isOpen, setIsOpen] = useState(true)
  return (
    <>
      <Button label="开合" onPress={() => setIsOpen(!isOpen)} />
      {isOpen && <Note />}
    </>
  )
}

const field = () => screen.getByLabelText("话")
const words = () => field().props.value
const type = (text: string) => fireEvent.changeText(field(), text)

async function press(label: string): Promise<void> {
  fireEvent.press(screen.getByRole("button", { name: label }))
  await pass(5_000)
}
const release = (answer: Answer) => act(async () => held.release(answer))
const reopen = async () => {
  await press("开合")
  await press("开合")
}
/** The service ends the session, and somebody signs in. */
async function returnAs(userId: string): Promise<void> {
  // Ends lin's session by its token, so it serves only where lin is the one signed in.
  await act(() => session.signOutIfCurrent("token of lin"))
  await act(() => signInAs(userId))
  await pass(100)
}

// Each row gives the first answer, what happens next, the words then left in the field, and
// whether sending them again counts as the same write. After a lost answer the service may have
// the note already, so the id must stay; after an arrival the same words are a new note. An answer
// that comes once the session has ended settles nothing, even a good one: words and id both stay.
// A conflict keeps the words but needs a new id.
test.each<[string, Answer, () => unknown, string, boolean]>([
  ["the answer was lost", lostConnection, () => {}, "好的", true],
  ["the session has ended", status(401), () => act(() => signInAs("lin")), "好的", true],
  [
    "the session ended before it arrived",
    held,
    () => returnAs("lin").then(() => release({ ok: true })),
    "好的",
    true,
  ],
  [
    "the form was closed before it failed",
    held,
    () => reopen().then(() => release(status(429))),
    "好的",
    true,
  ],
  ["the form was closed after it failed", lostConnection, reopen, "好的", true],
  ["it has arrived", { ok: true }, () => {}, "", false],
  ["it has arrived from a closed form", held, () => reopen().then(() => release({ ok: true })), "", false],
  ["the field was emptied", lostConnection, () => type(""), "", false],
  ["somebody else has signed in", lostConnection, () => returnAs("xu"), "", false],
  ["its id had other words", status(409, { error: "idempotency_conflict" }), () => {}, "好的", false],
])("sent again after %s", async (_case, answer, step, left, isSameWrite) => {
  await renderScreen(<Notebook />, { answers: { [POST]: answer } })
  type("好的")
  await press("发送")
  await step()
  await pass(5_000)
  expect(words()).toBe(left)

  // The same words in every row, so a new id can't come from a change of text.
  type("好的")
  fakeService.answer({ [POST]: { ok: true } })
  await press("发送")
  const ids = fakeService.bodies(POST).map(({ clientRequestId }) => clientRequestId)
  expect(ids.at(-1) === ids[0]).toBe(isSameWrite)
})

test("a choice goes with the words that it was made for", async () => {
  await renderScreen(<Notebook />, { answers: { [POST]: lostConnection } })
  type("好的")
  await press("匿名")
  await press("发送")
  await reopen()
  expect(screen.getByText("实名")).toBeOnTheScreen()
  // Emptying the field lets go of the choice too. The words typed next are never sent, so
  // reopening brings back neither them nor the signed state.
  type("")
  type("算了")
  await reopen()
  expect(words()).toBe("")
  expect(screen.getByText("匿名")).toBeOnTheScreen()
})

test("a form that is opened again tells that it is on its way, and lets go of it once it has arrived", async () => {
  await renderScreen(<Notebook />, { answers: { [POST]: held } })
  type("好的")
  await press("发送")
  await reopen()
  expect(words()).toBe("好的")
  // This button belongs to a newly mounted form, which didn't start the send itself.
  expect(screen.getByRole("button", { name: "发送中…" })).toBeBusy()
  await release({ ok: true })
  expect(words()).toBe("")
  expect(screen.getByRole("button", { name: "发送" })).not.toBeBusy()
})

test("a form that was closed unsent begins anew", async () => {
  await renderScreen(<Notebook />)
  type("好的")
  await reopen()
  expect(words()).toBe("")
})

test("words given back below another page still wait if their form closes unseen", async () => {
  await renderScreen(<Notebook />)
  type("好的")
  // The other page covers the form, so the words come back after the sign-in where nobody sees
  // them. Closing the form then must not count as giving them up, as it does for unsent words in
  // the test above.
  act(() => openPage("/blocklist"))
  await returnAs("lin")
  // `press` would look only among visible elements, and the covered page is hidden.
  const toggle = screen.getByText("开合", { includeHiddenElements: true })
  for (const _ of ["closed", "opened"]) {
    fireEvent.press(toggle)
    await pass(100)
  }
  act(() => goBack())
  await pass(100)
  expect(words()).toBe("好的")
})

const kept = () => webStorage.perTab.getItem("kq_unsent_v1")

test("what a reload brings back is the member's own, while the page is out of view", async () => {
  await renderScreen(<Notebook />, { answers: { [POST]: heldAnswer() } })
  // Sent with the note but left out by `keeps`; the raw record is searched for its first digits
  // below.
  fireEvent.changeText(screen.getByLabelText("号码"), "110108200001011234")
  type("好的")
  expect(kept()).toBeNull()
  await press("发送")
  setInView(false)
  const { clientRequestId } = fakeService.bodies(POST)[0]
  const record = JSON.parse(kept() ?? "")
  expect(record).toMatchObject({ ownerUserId: "lin", values: { note: { words: "好的" } } })
  // The id is stored with the words, so that a send after a reload can still be known as the same
  // write.
  expect(record.requests.note).toMatchObject([{ id: clientRequestId }])
  expect(kept()).not.toContain("110108")

  // Also while nobody is signed in, since the service has ended the session.
  await act(() => session.signOutIfCurrent("token of lin"))
  expect(JSON.parse(kept() ?? "")).toMatchObject({ ownerUserId: "lin", values: { note: { words: "好的" } } })
  await act(() => signInAs("xu"))
  // Lin's words leave the tab's storage as soon as somebody else signs in, yet return with lin:
  // they are held elsewhere meanwhile.
  expect(kept()).toBeNull()
  await act(() => signInAs("lin"))
  expect(JSON.parse(kept() ?? "")).toMatchObject({ values: { note: { words: "好的" } } })
  // Who signs out leaves nothing to whoever uses the browser next.
  await act(() => session.signOut())
  expect(kept()).toBeNull()
})
