import { fireEvent, screen, waitFor } from "@testing-library/react-native"
import { fakeService } from "@/testing/fakeService"
import { renderScreen } from "@/testing/renderScreen"
import { ThreadComposer } from "./ThreadComposer"

test("on the phone the return key begins a line, and the button sends what was written", async () => {
  const message = { id: "m1", content: "周三见\n带灯", createdAt: "2026-07-05T06:30:00.000Z", fromMe: true }
  await renderScreen(
    <ThreadComposer
      conversationId="a/b"
      draft="周三见"
      offersOpener={false}
      onSent={() => {}}
      onTyping={() => {}}
    />,
    { answers: { "POST /api/dm/a%2Fb/messages": { message } } },
  )
  const field = screen.getByLabelText("写一条消息…")
  expect(field.props).toMatchObject({ value: "周三见", multiline: true })
  expect(field.props.onKeyPress).toBeUndefined()
  fireEvent.changeText(field, "周三见\n带灯 ")
  fireEvent.press(screen.getByRole("button", { name: "发送" }))
  await waitFor(() => expect(field.props.value).toBe(""))
  expect(fakeService.bodies("POST /api/dm/*")).toMatchObject([{ content: "周三见\n带灯" }])
})
