/*
 * Runs the app's background services one at a time against a fake service and checks what they
 * send, show or empty. A test opens one component through `open`, then moves clock, focus and
 * network by hand and reads the request paths or the screen. Writes are queued before the
 * component opens where the first drain is to find them. Focus, network and queue are shared
 * between tests, so each test brings them back or has them cleared.
 */
import { focusManager, onlineManager } from "@tanstack/react-query"
import { act, cleanup, screen } from "@testing-library/react-native"
import type { ComponentType } from "react"
import { purgeDeletedAccountLocalData } from "@/core/deletion/purgeDeletedAccountLocalData"
import { session } from "@/core/session/session"
import { offlineQueue } from "@/core/writes/offlineQueue"
import { type Answer, fakeService, inTurn, lostConnection, status } from "@/testing/fakeService"
import { pass, renderScreen } from "@/testing/renderScreen"
import { IdentityChangeReport, reportIdentityChange } from "@/ui/IdentityChangeReport"
import { OfflineDrain } from "./OfflineDrain"
import { OnlinePing } from "./OnlinePing"
import { WebViewPurge } from "./WebViewPurge"

const OK = { ok: true }

/** Lin's app runs the service; the answers are for what it sends, and the rest is accepted. */
async function open(Service: ComponentType, answers: Answer[] = []): Promise<void> {
  await renderScreen(<Service />, { answers: { "*": inTurn(...answers, OK) } })
  await pass(0)
}

/**
 * The focus manager tells its listeners only of a change, so the app has to leave before it can
 * return. The last `pass(0)` lets the requests that the return sets off be answered.
 */
async function comeBackAfter(ms: number): Promise<void> {
  focusManager.setFocused(false)
  await pass(ms)
  act(() => focusManager.setFocused(true))
  await pass(0)
}

// Set before anything is opened, since a timer started on the real clock would not move with the
// fake one.
beforeEach(() => jest.useFakeTimers({ now: 1_000_000 }))
afterEach(() => {
  cleanup()
  // Chance held still would give every queued write of the next test the same id.
  jest.restoreAllMocks()
  jest.useRealTimers()
})

describe("writes that waited for the network", () => {
  const queue = (text: string) =>
    offlineQueue.enqueue({
      ownerUserId: "lin",
      queueKey: "idea",
      label: text,
      path: "/api/idea",
      body: { text },
    })

  // Some tests leave a refused write behind, which the next would find in Lin's queue.
  afterEach(() => offlineQueue.clear("lin"))

  // A refusal (404) outweighs the two writes that went out, and the toast names only the 1
  // refused. A lost connection is no refusal: the 3 sent are counted and the fourth waits for
  // another try.
  test.each<[Answer[], string]>([
    [[OK, status(404), OK], "1 条没能补发出去 · 看原因"],
    [[OK, OK, OK, lostConnection], "3 条离线消息已补发 · 还有失败的,稍后重试"],
    [[OK], "1 条离线消息已补发"],
  ])("are told of, case %#", async (answers, toast) => {
    // One write for each answer, so that the answers meet the writes in the order of the queue.
    for (const [index] of answers.entries()) queue(`idea ${index}`)
    await open(OfflineDrain, answers)
    expect(screen.getByRole("button", { name: toast })).toBeOnTheScreen()
  })

  test("go out when network or app come back, and never once refused", async () => {
    const refused = queue("refused")
    offlineQueue.markDead("lin", refused.id, new Error("no"))
    await open(OfflineDrain)
    expect(fakeService.paths()).toEqual([])

    queue("one")
    // Going offline first makes the next line a change, without which no listener would hear of
    // it.
    act(() => onlineManager.setOnline(false))
    act(() => onlineManager.setOnline(true))
    await pass(0)
    expect(fakeService.paths()).toEqual(["/api/idea"])
    queue("two")
    await comeBackAfter(0)
    expect(fakeService.paths()).toEqual(["/api/idea", "/api/idea"])
    // The one left is the refused write, which neither return has sent.
    expect(offlineQueue.list("lin")).toHaveLength(1)
  })

  test("are left to their member when they are invitations of the day before, also without a network", async () => {
    const meetup = { queueKey: "meetup", path: "/api/meetup" } as const
    offlineQueue.enqueue({ ...meetup, ownerUserId: "lin", label: "", body: { message: "今晚七点？" } })
    await open(OfflineDrain, [lostConnection])
    act(() => onlineManager.setOnline(false))
    // One millisecond more than 24 hours. The first try was lost when the service opened, and the
    // write now expires without a second request.
    await comeBackAfter(86_400_001)
    expect(screen.getByRole("button", { name: "1 条没能补发出去 · 看原因" })).toBeOnTheScreen()
    expect(offlineQueue.dead("lin")).toHaveLength(1)

    act(() => onlineManager.setOnline(true))
    // The count stays at that first try: an expired invitation is not sent even when the network
    // is back.
    await pass(0)
    expect(fakeService.paths()).toEqual(["/api/meetup"])
  })

  test("outlast five returns without a network", async () => {
    queue("promised")
    await open(OfflineDrain, Array(5).fill(lostConnection))
    // One try on opening and four on returns use up the five lost connections.
    for (let visit = 0; visit < 4; visit++) await comeBackAfter(60_000)
    expect(fakeService.paths()).toHaveLength(5)
    act(() => onlineManager.setOnline(false))
    await comeBackAfter(60_000)
    // A return while offline makes no sixth try, and the write is still there to go out
    // afterwards.
    expect(fakeService.paths()).toHaveLength(5)

    act(() => onlineManager.setOnline(true))
    await pass(0)
    expect(screen.getByRole("button", { name: "1 条离线消息已补发" })).toBeOnTheScreen()
  })
})

test("the service hears every five to six minutes that the app is open, and on a return after one", async () => {
  // Fixes the chance part of the interval halfway between five and six minutes, at 330,000 ms.
  jest.spyOn(Math, "random").mockReturnValue(0.5)
  await open(OnlinePing)
  expect(fakeService.paths()).toEqual(["/api/online"])
  await comeBackAfter(30_000)
  expect(fakeService.paths()).toHaveLength(1)
  // Now 61 seconds have gone by since the first ping, so this return counts, unlike the one after
  // 30.
  await comeBackAfter(31_000)
  expect(fakeService.paths()).toHaveLength(2)
  // The ping on return does not put off the regular one, which still falls due 330 seconds after
  // opening. This stops one millisecond short of it.
  await pass(330_000 - 61_000 - 1)
  expect(fakeService.paths()).toHaveLength(2)
  await pass(1)
  expect(fakeService.paths()).toHaveLength(3)

  await act(() => session.signOut())
  fakeService.forgetRequests()
  // Ten minutes are longer than the longest interval, so a timer left running would show.
  await pass(600_000)
  expect(fakeService.paths()).toEqual([])
})

test("the outcome of a sign-out shows on the screens after it", async () => {
  await open(IdentityChangeReport)
  await act(async () => {
    await session.signOut()
    reportIdentityChange("signed out")
  })
  expect(screen.getByText("signed out")).toBeOnTheScreen()
})

test("what a deleted member did in the phone's web views is emptied, once", async () => {
  // The view is hidden from screen readers, and a plain query would pass over it.
  const view = () => screen.queryByTestId("web-view-purge", { includeHiddenElements: true })
  await open(WebViewPurge)
  expect(view()).toBeNull()
  // A purge that fails in some other step is let pass; what counts here is that the web view has
  // become due.
  await act(() => purgeDeletedAccountLocalData("lin", "exclusive-installation").catch(() => {}))
  expect(view()?.props.injectedJavaScript).toContain("localStorage.clear()")
  // The injected script posts an empty message once the storage is cleared, and that message ends
  // the purge.
  const message = { nativeEvent: { data: "" }, persist() {} }
  await act(async () => view()?.props.onMessage(message))
  expect(view()).toBeNull()
})
