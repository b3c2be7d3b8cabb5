import { QueryClientProvider } from "@tanstack/react-query"
import { fireEvent, render, screen, waitFor } from "@testing-library/react-native"
import { queryClient } from "@/shell/queryClient"
import { ThreadComposer } from "./ThreadComposer"

const requests = jest.fn<Promise<Response>, [url: string, init: RequestInit]>()

afterEach(() => queryClient.clear())

test("on the phone the return key begins a line, and the button sends what was written", async () => {
  globalThis.fetch = requests as unknown as typeof fetch
  const message = { id: "m1", content: "周三见\n带灯", createdAt: "2026-07-05T06:30:00.000Z", fromMe: true }
  requests.mockImplementation(async () => Response.json({ message }))
  render(
    <QueryClientProvider client={queryClient}>
      <ThreadComposer
        conversationId="a/b"
        draft="周三见"
        offersOpener={false}
        onSent={() => {}}
        onTyping={() => {}}
      />
    </QueryClientProvider>,
  )
  const field = screen.getByLabelText("写一条消息…")
  expect(field.props).toMatchObject({ value: "周三见", multiline: true })
  expect(field.props.onKeyPress).toBeUndefined()
  fireEvent.changeText(field, "周三见\n带灯 ")
  fireEvent.press(screen.getByRole("button", { name: "发送" }))
  await waitFor(() => expect(field.props.value).toBe(""))
  const [[url, { body }]] = requests.mock.calls as [[string, RequestInit]]
  expect(url).toMatch(/\/api\/dm\/a%2Fb\/messages$/)
  expect(JSON.parse(String(body))).toMatchObject({ content: "周三见\n带灯" })
})
