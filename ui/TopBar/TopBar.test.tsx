import { QueryClient, QueryClientProvider } from "@tanstack/react-query"
import { act, fireEvent, renderRouter, screen, testRouter, waitFor } from "expo-router/testing-library"
import type { ReactNode } from "react"
import { View } from "react-native"
import { InviteAuthProvider } from "@/core/session/InviteAuthProvider"
import { session } from "@/core/session/session"
import { storage } from "@/core/stores/storage"
import { TopBar } from "./TopBar"

const SEEN_AT = Date.parse("2026-03-01T08:00:00Z")
const answer = (value: unknown) =>
  new Response(JSON.stringify(value), { headers: { "Content-Type": "application/json" } })

const requests: string[] = []
let latestAt: unknown

beforeEach(async () => {
  requests.length = 0
  client.clear()
  storage.set("channelSeenAt", SEEN_AT)
  jest.spyOn(globalThis, "fetch").mockImplementation(async (url) => {
    const path = new URL(String(url)).pathname
    requests.push(path)
    if (path === "/api/channel/pulse") return answer({ latestAt })
    if (path === "/api/me") return answer({ name: "周舟", school: "zu" })
    return answer({ ok: true, token: "token", userId: "lin", name: "林一" })
  })
  await session.signIn({ email: "lin@a.example", code: "1" })
})

const client = new QueryClient({ defaultOptions: { queries: { gcTime: Number.POSITIVE_INFINITY } } })

const Providers = ({ children }: { children: ReactNode }) => (
  <InviteAuthProvider>
    <QueryClientProvider client={client}>{children}</QueryClientProvider>
  </InviteAuthProvider>
)

async function open() {
  const router = renderRouter({ index: () => <TopBar />, channel: () => <View /> }, { wrapper: Providers })
  expect(await screen.findByText("周", { includeHiddenElements: true })).toBeOnTheScreen()
  return router
}

const channel = () => screen.getByRole("button", { name: "同船频道" })

test.each([
  [SEEN_AT, undefined],
  [SEEN_AT + 1, "有新广播"],
  ["2026-03-01T08:00:01Z", "有新广播"],
  ["tomorrow", undefined],
  [null, undefined],
])("a newest broadcast of %j is marked: %s", async (time, hint) => {
  latestAt = time
  await open()
  await waitFor(() => expect(requests).toContain("/api/channel/pulse"))
  await act(async () => {})
  expect(channel().props.accessibilityHint).toBe(hint)
})

test("a hurried double tap opens the channel once, and the mark is gone for good", async () => {
  latestAt = SEEN_AT + 1
  const router = await open()
  await waitFor(() => expect(channel().props.accessibilityHint).toBe("有新广播"))
  const button = channel()
  fireEvent.press(button)
  fireEvent.press(button)
  expect(router.getPathname()).toBe("/channel")
  testRouter.back("/")
  expect(channel().props.accessibilityHint).toBeUndefined()
})

test("signed out, nothing is marked and the pulse isn't asked for", async () => {
  latestAt = SEEN_AT + 1
  await session.signOut()
  await open()
  expect(requests).not.toContain("/api/channel/pulse")
  expect(channel().props.accessibilityHint).toBeUndefined()
})
