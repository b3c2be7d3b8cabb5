import { act, fireEvent, screen } from "@testing-library/react-native"
import { useState } from "react"
import { holdIdentity } from "@/core/session/session"
import { KEYS } from "@/core/stores/keys"
import { kv } from "@/core/stores/kv"
import { drainOfflineQueue, offlineQueue } from "@/core/writes/offlineQueue"
import { fakeService, heldAnswer, lostConnection, status } from "@/testing/fakeService"
import { pass, renderScreen } from "@/testing/renderScreen"
import { CardMemoryContext, createCardMemory } from "../cardMemory"
import { DirectMeetupCardImpl } from "./DirectMeetupCard"

const MEMBERS = { items: [{ id: "su", name: "苏晚晴" }] }

let setInSight: (isInSight: boolean) => void

function TypedTurn({ id }: { id: string }) {
  const [memory] = useState(() => {
    const made = createCardMemory(id)
    made.setJustTyped(true)
    return made
  })
  const [isInSight, set] = useState(true)
  setInSight = set
  return (
    <CardMemoryContext value={memory}>
      {isInSight && <DirectMeetupCardImpl query="约苏晚晴吃饭" />}
    </CardMemoryContext>
  )
}

function scrollAwayAndBack(): void {
  act(() => setInSight(false))
  act(() => setInSight(true))
}

test("a card that scrolls away during its send shows the outcome, and sends no more", async () => {
  const answer = heldAnswer()
  fakeService.answer({ "/api/members": MEMBERS, "/api/portrait-pct": {}, "/api/meetup": answer })
  await renderScreen(<TypedTurn id="1" />)
  await pass(100)
  scrollAwayAndBack()
  expect(screen.getByText("✦ SENDING")).toBeTruthy()
  answer.release({ id: "made" })
  await pass(100)
  scrollAwayAndBack()
  expect(screen.getByTestId("retract-line")).toBeTruthy()
  expect(screen.getByText("60s 内可撤回 →")).toBeTruthy()
  await pass(61_000)
  expect(screen.queryByTestId("retract-line")).toBeNull()
  expect(screen.queryByText("60s 内可撤回 →")).toBeNull()
  expect(fakeService.requests("/api/meetup")).toHaveLength(1)
})

test.each([
  ["before the invitation leaves", "the card says that it didn't", 0, "! FAIL"],
  ["after it has left", "the card says that it did", 1, "✓ SENT"],
])("where the device is full %s, %s", async (when, _then, sent, shown) => {
  fakeService.answer({ "/api/members": MEMBERS, "/api/portrait-pct": {}, "/api/meetup": { id: "made" } })
  const write = kv.set
  const full = jest.spyOn(kv, "set").mockImplementation((key, value) => {
    if (key === KEYS.directInvitations && fakeService.requests("/api/meetup").length === sent)
      throw new Error("full")
    write(key, value)
  })
  await renderScreen(<TypedTurn id={when} />)
  await pass(100)
  full.mockRestore()
  expect(fakeService.requests("/api/meetup")).toHaveLength(sent)
  expect(screen.getByText(shown)).toBeTruthy()
})

test("a card that scrolled away before it knew whom to invite waits for a press", async () => {
  const lookup = heldAnswer()
  fakeService.answer({ "/api/members": lookup, "/api/portrait-pct": {} })
  await renderScreen(<TypedTurn id="2" />)
  await pass(100)
  scrollAwayAndBack()
  for (const request of [0, 1]) lookup.release(MEMBERS, request)
  await pass(100)
  expect(screen.getByText("发出邀请")).toBeTruthy()
})

test("with the directory unread a typed invitation offers a retry, and then waits for a press", async () => {
  fakeService.answer({
    "/api/members": (request) => (request.query.exact ? { items: [] } : { ok: false }),
    "/api/portrait-pct": {},
  })
  await renderScreen(<TypedTurn id="3" />)
  await pass(100)
  fakeService.answer({ "/api/members": MEMBERS })
  fireEvent.press(screen.getByText("名单加载失败 · 点这里重试"))
  await pass(100)
  expect(screen.getByText("发出邀请")).toBeTruthy()
})

test.each([
  ["sent", { id: "made" }, "✓ SENT"],
  ["refused", status(403), "重试"],
  ["discarded", undefined, "重试"],
])("a queued invitation that is %s says so", async (fate, laterAnswer, shown) => {
  fakeService.answer({ "/api/members": MEMBERS, "/api/portrait-pct": {}, "/api/meetup": lostConnection })
  await renderScreen(<TypedTurn id={fate} />)
  await pass(100)
  await pass(10_000)
  expect(screen.getByText("⏳ QUEUED")).toBeTruthy()

  const { userId } = holdIdentity()
  if (laterAnswer) fakeService.answer({ "/api/meetup": laterAnswer })
  await act(async () => (laterAnswer ? drainOfflineQueue(userId) : offlineQueue.clear(userId)))
  expect(screen.getByText(shown)).toBeTruthy()
})
