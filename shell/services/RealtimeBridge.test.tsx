/*
 * Checks when RealtimeBridge connects, and which cached queries an event marks as out of date. A
 * recording class takes the place of the Pusher client, and the answer to the config request is
 * held back until a test releases it. So a test first calls openAsLin, then answerConfig, and only
 * then looks at the connections or sends events through them.
 */
import { onlineManager } from "@tanstack/react-query"
import { act, cleanup, render } from "@testing-library/react-native"
import type { Options } from "pusher-js"
import { session } from "@/core/session/session"
import { type Answer, fakeService, heldAnswer, lostConnection, signInAs, status } from "@/testing/fakeService"
import { IdentityGuard } from "../IdentityGuard"
import { queryClient } from "../queryClient"
import { RealtimeBridge } from "./RealtimeBridge"

type Handler = (data?: unknown) => void

class MockConnection {
  /**
   * Collects the connections made since openAsLin last emptied it, so an empty list proves that
   * none was tried.
   */
  static all: MockConnection[] = []
  channel = ""
  isOpen = true
  tell: (event: string, data?: unknown) => void = () => {}
  subscribed: Handler = () => {}

  constructor(
    readonly key: string,
    readonly options: Options,
  ) {
    MockConnection.all.push(this)
  }

  subscribe(channel: string) {
    this.channel = channel
    // Returns the connection itself, since the bridge chains subscribe, bind_global and bind.
    return this
  }
  bind_global(handler: (event: string, data?: unknown) => void) {
    this.tell = handler
    return this
  }
  /**
   * The event's name can be ignored, because the bridge binds a single one by name: the successful
   * subscription.
   */
  bind(_event: string, handler: Handler) {
    this.subscribed = handler
    return this
  }
  disconnect() {
    this.isOpen = false
  }
}

// A getter, because jest lifts this call above the class: MockConnection is read when the bridge
// asks for it, not while the mock is set up.
jest.mock("pusher-js/react-native", () => ({
  get Pusher() {
    return MockConnection
  },
}))

const config = { enabled: true, key: "key" }
let configAnswer: ReturnType<typeof heldAnswer>

async function openAsLin(): Promise<void> {
  // Some tests call this repeatedly, so the bridge of the former round has to go before its
  // connections are forgotten.
  cleanup()
  MockConnection.all = []
  configAnswer = heldAnswer()
  fakeService.answer({ "GET /api/realtime-config": configAnswer })
  await signInAs("lin")
  render(
    <IdentityGuard>
      <RealtimeBridge />
    </IdentityGuard>,
  )
  // As long as the bridge's start delay, so the config request is out and waiting when this
  // returns.
  await act(() => jest.advanceTimersByTimeAsync(1_000))
}

const answerConfig = (answer: Answer) =>
  act(async () => {
    configAnswer.release(answer)
    await jest.advanceTimersByTimeAsync(10)
  })

beforeEach(() => jest.useFakeTimers())
afterEach(() => {
  cleanup()
  jest.useRealTimers()
})

test("a member listens to one private channel, until they leave", async () => {
  await openAsLin()
  await answerConfig(config)
  expect(MockConnection.all).toMatchObject([
    {
      key: "key",
      channel: "private-user-lin",
      options: {
        cluster: "ap1",
        channelAuthorization: { headers: { Authorization: "Bearer token of lin" } },
      },
    },
  ])
  await act(() => session.signOut())
  expect(MockConnection.all).toMatchObject([{ isOpen: false }])
})

test("nobody listens for a member who has left meanwhile, nor where the service offers nothing", async () => {
  await openAsLin()
  // The sign-out comes while the config is still on its way; its late answer must not open a
  // connection.
  await act(() => session.signOut())
  await answerConfig(config)
  expect(MockConnection.all).toEqual([])

  for (const answer of [
    status(500, config),
    { ...config, enabled: false },
    { enabled: true, key: "" },
    new Response("<html>"),
  ]) {
    await openAsLin()
    await answerConfig(answer)
    expect(MockConnection.all).toEqual([])
  }
})

test("an app that started without a network listens once there is one", async () => {
  await openAsLin()
  await answerConfig(lostConnection)
  // Offline first, since onlineManager tells its listeners of changes only.
  act(() => onlineManager.setOnline(false))
  act(() => onlineManager.setOnline(true))
  await answerConfig(config)
  expect(fakeService.requests("/api/realtime-config")).toHaveLength(2)
  expect(MockConnection.all).toHaveLength(1)
})

describe("what an event makes out of date", () => {
  // The second conversation, "c", shows that an event about "a/b" leaves others alone. The slash
  // checks that an id is compared whole.
  const KEYS = [
    ["inbox"],
    ["whispers"],
    ["dm-list"],
    ["dm-msgs", "a/b"],
    ["dm-msgs", "c"],
    ["dm-meta", "a/b", "active"],
  ]

  async function listen() {
    await openAsLin()
    await answerConfig(config)
    const [connection] = MockConnection.all
    // Freshly written data is not invalidated, so whatever is reported later was caused by the
    // event.
    for (const key of KEYS) queryClient.setQueryData(key, {})
    // Names come out in the order of KEYS, with their parts joined by commas: ["dm-msgs", "a/b"]
    // becomes "dm-msgs,a/b". The expected lists must follow that order.
    const outdated = () => KEYS.filter((key) => queryClient.getQueryState(key)?.isInvalidated).map(String)
    return { connection: connection!, outdated }
  }

  // Without a convId, a message event still refreshes the list of conversations, while a plan
  // event has nothing to refresh.
  test.each<[event: string, data: unknown, outdated: string[]]>([
    ["dm-message", { convId: "a/b" }, ["dm-list", "dm-msgs,a/b"]],
    ["dm-retract", {}, ["dm-list"]],
    ["dm-plan", { convId: "a/b" }, ["dm-meta,a/b,active"]],
    ["dm-review", { convId: "a/b" }, ["dm-meta,a/b,active"]],
    ["dm-plan", undefined, []],
    ["inbox-new", { convId: "c" }, ["inbox", "whispers"]],
    ["meetup-resp", {}, ["inbox"]],
    ["something-else", { convId: "c" }, []],
  ])("%s %j", async (event, data, expected) => {
    const { connection, outdated } = await listen()
    connection.tell(event, data)
    expect(outdated()).toEqual(expected)
  })

  test("everything, after a time without a connection", async () => {
    const { connection, outdated } = await listen()
    // Stands for a finished subscription, after which events missed in the meantime can't be
    // known, so all keys are refreshed.
    connection.subscribed()
    expect(outdated()).toEqual(KEYS.map(String))
  })
})
