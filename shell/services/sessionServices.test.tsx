import { focusManager, onlineManager } from "@tanstack/react-query"
import { act, cleanup, renderRouter, screen } from "expo-router/testing-library"
import type { ComponentType } from "react"
import { InviteAuthProvider } from "@/core/session/InviteAuthProvider"
import { session } from "@/core/session/session"
import { offlineQueue } from "@/core/writes/offlineQueue"
import { ToastProvider } from "@/ui/ToastProvider"
import { IdentityGuard } from "../IdentityGuard"
import { IdentityChangeReport, reportIdentityChange } from "./IdentityChangeReport"
import { OfflineDrain } from "./OfflineDrain"
import { OnlinePing } from "./OnlinePing"

type Answer = number | "lost"

let sent: string[]

function serve(answers: Answer[] = []): void {
  sent = []
  globalThis.fetch = async (url) => {
    const answer = answers[sent.length] ?? 200
    sent.push(String(url).replace(/^.*(?=\/api\/)/, ""))
    if (answer === "lost") throw new TypeError("Network request failed")
    return Response.json({ ok: true, token: "token", userId: "lin" }, { status: answer })
  }
}

/** Lin signs in; the answers are for what the service sends. */
async function open(Service: ComponentType, answers?: Answer[]): Promise<void> {
  serve()
  await session.signIn({ email: "lin@school.example", code: "1234" })
  serve(answers)
  renderRouter({
    index: () => (
      <InviteAuthProvider>
        <IdentityGuard>
          <ToastProvider>
            <Service />
          </ToastProvider>
        </IdentityGuard>
      </InviteAuthProvider>
    ),
  })
  await pass(0)
}

const pass = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms))

async function comeBackAfter(ms: number): Promise<void> {
  focusManager.setFocused(false)
  await pass(ms)
  focusManager.setFocused(true)
  await pass(0)
}

beforeEach(() => jest.useFakeTimers({ now: 1_000_000 }))
afterEach(() => {
  cleanup()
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

  afterEach(() => offlineQueue.clear("lin"))

  test.each<[Answer[], string]>([
    [[200, 404, 200], "1 条没能补发出去 · 看原因"],
    [[200, 200, 200, "lost"], "3 条离线消息已补发 · 还有失败的,稍后重试"],
    [[200], "1 条离线消息已补发"],
  ])("answered %j: %s", async (answers, toast) => {
    for (const [index] of answers.entries()) queue(`idea ${index}`)
    await open(OfflineDrain, answers)
    expect(screen.getByRole("button", { name: toast })).toBeOnTheScreen()
  })

  test("go out when network or app come back, and never once refused", async () => {
    const refused = queue("refused")
    offlineQueue.markDead("lin", refused.id, new Error("no"))
    await open(OfflineDrain)
    expect(sent).toEqual([])

    queue("one")
    act(() => onlineManager.setOnline(false))
    act(() => onlineManager.setOnline(true))
    await pass(0)
    expect(sent).toEqual(["/api/idea"])
    queue("two")
    await comeBackAfter(0)
    expect(sent).toEqual(["/api/idea", "/api/idea"])
    expect(offlineQueue.list("lin")).toHaveLength(1)
  })
})

test("the service hears every five to six minutes that the app is open, and on a return after one", async () => {
  jest.spyOn(Math, "random").mockReturnValue(0.5)
  await open(OnlinePing)
  expect(sent).toEqual(["/api/online"])
  await comeBackAfter(30_000)
  expect(sent).toHaveLength(1)
  await comeBackAfter(31_000)
  expect(sent).toHaveLength(2)
  await pass(330_000 - 61_000 - 1)
  expect(sent).toHaveLength(2)
  await pass(1)
  expect(sent).toHaveLength(3)

  await act(() => session.signOut())
  sent = []
  await pass(600_000)
  expect(sent).toEqual([])
})

test("the outcome of a sign-out shows on the screens after it", async () => {
  await open(IdentityChangeReport)
  await act(async () => {
    await session.signOut()
    reportIdentityChange("signed out")
  })
  expect(screen.getByText("signed out")).toBeOnTheScreen()
})
