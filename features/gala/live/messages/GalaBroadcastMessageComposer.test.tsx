/*
 * Checks that a message still being sent when its composer is closed and opened again ends up in
 * the new composer: the draft is cleared, the notice shown and the message listed.
 */
import { act, fireEvent, screen } from "@testing-library/react-native"
import { heldAnswer } from "@/testing/fakeService"
import { pass, renderScreen } from "@/testing/renderScreen"
import { Visits } from "@/testing/Visits"
import { GalaBroadcastMessageComposer } from "./GalaBroadcastMessageComposer"

const PATH = "/api/gala/broadcast-message"

const Composer = () => (
  <GalaBroadcastMessageComposer
    pass="同舟共济"
    preview={false}
    authed
    hasTicket
    onSignIn={() => {}}
    onFindName={() => {}}
  />
)

test("a message that arrives in a composer opened again meanwhile is told and listed there", async () => {
  // Holds back the answer to the POST, so that the composer can be reopened while the request is
  // still under way.
  const sending = heldAnswer()
  await renderScreen(<Visits to={Composer} />, {
    answers: { [`GET ${PATH}`]: { ok: true, messages: [] }, [`POST ${PATH}`]: sending },
  })
  await pass(100)
  // A function, because reopening puts a new field on the screen and an element found earlier
  // would be out of date.
  const field = () => screen.getByLabelText("要提交给现场大屏的话")
  fireEvent.changeText(field(), "下次还来")
  fireEvent.press(screen.getByRole("checkbox"))
  fireEvent.press(screen.getByRole("button", { name: "提交现场话语审核" }))
  await pass(100)
  fireEvent.press(screen.getByText("再来"))
  await pass(100)
  // Until the answer comes the draft must survive the reopening, or a failed send would lose the
  // guest's words.
  expect(field()).toHaveDisplayValue("下次还来")

  await act(async () =>
    sending.release({ ok: true, messages: [{ id: "a", content: "下次还来", status: "pending" }] }),
  )
  await pass(100)
  expect(field()).toHaveDisplayValue("")
  expect(screen.getByText(/^已交给主持人审核/)).toBeOnTheScreen()
  expect(screen.getByText("下次还来")).toBeOnTheScreen()
})
