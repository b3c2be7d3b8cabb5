import { act, fireEvent, screen } from "@testing-library/react-native"
import { fakeService, heldAnswer } from "@/testing/fakeService"
import { pass, renderScreen } from "@/testing/renderScreen"
import { DmThreadScreen } from "./DmThreadScreen"

const THREAD = "/api/dm/lin-xu"

const openThread = () =>
  renderScreen(<DmThreadScreen id="lin-xu" draft="周三见" />, {
    answers: {
      [`GET ${THREAD}`]: { peer: { id: "xu", name: "许念安" } },
      [`GET ${THREAD}/messages*`]: { messages: [] },
      [`POST ${THREAD}/read`]: { ok: true },
    },
  })

test("an id that no request can name is a failed read, not a crash", async () => {
  await renderScreen(<DmThreadScreen id=".." />)
  await pass(30_000)
  expect(screen.getByTestId("dm-msgs-load-failed")).toBeOnTheScreen()
  expect(fakeService.requests("GET /api/*")).toEqual([])
})

test("a message on its way is sent once, and holds up no other conversation", async () => {
  await openThread()
  await pass(100)
  const sending = heldAnswer()
  fakeService.answer({ [`POST ${THREAD}/messages`]: sending })
  const send = screen.getByRole("button", { name: "发送" })
  await act(async () => {
    fireEvent.press(send)
    fireEvent.press(send)
  })
  expect(fakeService.bodies(`POST ${THREAD}/messages`)).toHaveLength(1)

  await renderScreen(<DmThreadScreen id="lin-he" draft="在吗" />, {
    answers: { "GET /api/dm/lin-he*": {}, "POST /api/dm/lin-he/read": { ok: true } },
  })
  await pass(100)
  expect(screen.getByRole("button", { name: "发送" })).toBeEnabled()
  await act(async () => sending.release({ message: { id: "m1" } }))
  await pass(100)
})
