/*
 * Tests the channel mark of the top bar against a faked service, with the time last seen put in
 * storage before each test. `open` waits for the avatar's initial, which shows that the bar stands
 * and the member's name is there.
 */
import { act, screen, testRouter, waitFor } from "expo-router/testing-library"
import { storage } from "@/core/stores/storage"
import { fakeService } from "@/testing/fakeService"
import { renderScreen } from "@/testing/renderScreen"
import { touch } from "@/testing/touch"
import { TopBar } from "./TopBar"

const SEEN_AT = Date.parse("2026-03-01T08:00:00Z")

beforeEach(() => storage.set("channelSeenAt", SEEN_AT))

async function open(latestAt: unknown, as: string | null = "lin") {
  const answers = { "GET /api/channel/pulse": { latestAt }, "GET /api/me": { name: "周舟", school: "zu" } }
  const app = await renderScreen(<TopBar />, { as, answers })
  expect(await screen.findByText("周", { includeHiddenElements: true })).toBeOnTheScreen()
  return app
}

const channel = () => screen.getByRole("button", { name: "同船频道" })

// An equal time is not new, one millisecond more is. A time may also come as ISO text; text that
// is no time, or null, leaves the button unmarked.
test.each([
  [SEEN_AT, undefined],
  [SEEN_AT + 1, "有新广播"],
  ["2026-03-01T08:00:01Z", "有新广播"],
  ["tomorrow", undefined],
  [null, undefined],
])("a newest broadcast of %j is marked: %s", async (time, hint) => {
  await open(time)
  await waitFor(() => expect(fakeService.paths()).toContain("/api/channel/pulse"))
  // Lets the answer reach the screen. Without it, the rows that expect no mark could pass before
  // the pulse had arrived.
  await act(async () => {})
  expect(channel().props.accessibilityHint).toBe(hint)
})

test("a hurried double tap opens the channel once, and the mark is gone for good", async () => {
  const app = await open(SEEN_AT + 1)
  await waitFor(() => expect(channel().props.accessibilityHint).toBe("有新广播"))
  // Looked up once, so both touches hit the same button even though the first opens a page.
  const button = channel()
  touch(button)
  touch(button)
  expect(app.address()).toBe("/channel")
  // A single step back reaches "/", so the channel was opened only once.
  testRouter.back("/")
  expect(channel().props.accessibilityHint).toBeUndefined()
})

test("signed out, nothing is marked and the pulse isn't asked for", async () => {
  await open(SEEN_AT + 1, null)
  expect(fakeService.paths()).not.toContain("/api/channel/pulse")
  expect(channel().props.accessibilityHint).toBeUndefined()
})
