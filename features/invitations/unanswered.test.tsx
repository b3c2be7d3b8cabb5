/*
 * Renders two small components over the real hooks, notes and offline queue, with a fake service
 * answering the requests. Pressing a button runs a write, which leaves a note on the device. Each
 * inbox list that is read then passes through `followList`, which settles that note. The tests
 * change the service's answers between these steps and read the outcome from one line of text, so
 * the order of answers, presses and reads is what they check.
 */
import { act, fireEvent, screen } from "@testing-library/react-native"
import { inboxQuery } from "@/core/queries/inbox"
import { DAY_MS } from "@/core/shanghaiTime"
import { drainOfflineQueue, offlineQueue } from "@/core/writes/offlineQueue"
import { queryClient } from "@/shell/queryClient"
import { fakeService, inTurn, lostConnection } from "@/testing/fakeService"
import { pass, renderScreen } from "@/testing/renderScreen"
import { Button } from "@/ui/Button"
import { Text } from "@/ui/Text"
import { useWrite } from "@/ui/useWrite"
import { invitationWrite } from "./invitationWrite"
import { TakeBackButton } from "./TakeBackButton"
import { isForCoffee, useUnansweredTo } from "./unanswered"

const SU = { id: "su", name: "苏晚晴" }

function Su() {
  const { sent } = useUnansweredTo("su")
  const invite = useWrite(invitationWrite)
  // Recipient, kind and message agree with `made`: a queued note has no id yet, so `isSame`
  // compares these instead.
  const invitation = { to: SU, kind: "喝咖啡", message: "有空吗？" } as const
  return (
    <>
      <Text>
        {sent ? (sent.queuedAs ? "waits for the network" : "waits for an answer") : "may be invited"}
      </Text>
      <Button label="invite" onPress={() => invite.run(invitation)} />
      {sent && <TakeBackButton invitations={[sent]} />}
    </>
  )
}

/**
 * The id is the one that the POST answers give, so a note that has arrived matches by id alone.
 */
const made = (status: string) => [
  {
    id: "made",
    toUserId: "su",
    kind: "喝咖啡",
    message: "有空吗？",
    status,
    createdAt: new Date().toJSON(),
  },
]

/**
 * The refetch isn't awaited here; the short pass lets the new list arrive and `followList` run.
 */
async function readInbox(outgoing: object[]): Promise<void> {
  fakeService.answer({ "GET /api/inbox": { outgoing } })
  void queryClient.invalidateQueries(inboxQuery())
  await pass(10)
}

const press = async (label: string | RegExp) => {
  fireEvent.press(screen.getByText(label))
  await pass(100)
}

const [WAITS, OPEN] = ["waits for an answer", "may be invited"]

test("whoever was invited waits until the service tells otherwise, also while its list lags", async () => {
  await renderScreen(<Su />, { answers: { "POST /api/meetup": { id: "made" } } })
  await press("invite")
  expect(screen.getByText(WAITS)).toBeTruthy()
  // The order matters. The first empty list is read within the minute of `standsUntil`, so the
  // note holds. Being listed then lowers `standsUntil` to that reading, and so the same empty list
  // afterwards means "recalled".
  for (const [outgoing, shown] of [
    [[], WAITS],
    [made("pending"), WAITS],
    // Another device has taken it back.
    [[], OPEN],
    [made("decline"), OPEN],
    [made("accept"), OPEN],
  ] as const) {
    await readInbox([...outgoing])
    expect(screen.getByText(shown)).toBeTruthy()
  }
})

test("an invitation that never comes to be listed holds nobody back for longer than a minute", async () => {
  await renderScreen(<Su />, { answers: { "POST /api/meetup": { id: "made" } } })
  await press("invite")
  // Longer than the minute for which a note outlasts lists that lack it. The time of the list's
  // reading counts, so a fresh list must follow.
  await pass(61_000)
  await readInbox([])
  expect(screen.getByText(OPEN)).toBeTruthy()
})

test("one that waits for the network is taken back there, or sent", async () => {
  await renderScreen(<Su />, { answers: { "POST /api/meetup": lostConnection } })
  // The first round empties the queue again; the second leaves its invitation there for the drain
  // below.
  for (const end of ["taken back", "sent"]) {
    await press("invite")
    await pass(10_000)
    expect(screen.getByText("waits for the network")).toBeTruthy()
    if (end === "taken back") {
      // A queued one has no countdown, so its label is this exact word; one that was sent shows
      // seconds after it.
      await press("撤回")
      expect(offlineQueue.list("lin")).toEqual([])
      expect(screen.getByText(OPEN)).toBeTruthy()
    }
  }
  fakeService.answer({ "POST /api/meetup": { id: "made" } })
  await act(async () => void (await drainOfflineQueue("lin")))
  expect(screen.getByText(WAITS)).toBeTruthy()
})

describe("one that has arrived without the device's knowing", () => {
  const LOST = { "POST /api/meetup": lostConnection, "GET /api/inbox": { outgoing: [] } }

  test("is known by the service's list, and doesn't go out again", async () => {
    await renderScreen(<Su />, { answers: LOST })
    await press("invite")
    await pass(10_000)
    // The device knows no id, so recipient, kind, message, pending status and time identify it.
    // `followList` then gives the note its id and drops the queued request.
    await readInbox(made("pending"))
    expect(screen.getByText(WAITS)).toBeTruthy()
    expect(offlineQueue.list("lin")).toEqual([])
  })

  test("is taken back at the service, once its list can be read", async () => {
    await renderScreen(<Su />, { answers: { ...LOST, "DELETE /api/meetup/made/retract": {} } })
    await press("invite")
    await pass(10_000)
    fakeService.answer({ "GET /api/inbox": lostConnection })
    await press("撤回")
    await pass(10_000)
    // It has left the queue, but without a list nobody knows whether it had arrived, so the
    // withdrawn note still bars another invitation.
    expect(screen.queryByText(OPEN)).toBeNull()
    expect(offlineQueue.list("lin")).toEqual([])

    // The first list gives `withdraw` the id to retract; later reading finds it gone.
    fakeService.answer({ "GET /api/inbox": inTurn({ outgoing: made("pending") }, { outgoing: [] }) })
    await press("撤回")
    expect(fakeService.requests("DELETE /api/meetup/made/retract")).toHaveLength(1)
    expect(screen.getByText(OPEN)).toBeTruthy()
  })
})

test("taken back without an answer, the service's next list decides", async () => {
  await renderScreen(<Su />, { answers: { "POST /api/meetup": { id: "made" } } })
  await press("invite")
  // The inbox fails too, or the refetch after the failure would settle the note before the first
  // check.
  fakeService.answer({ "DELETE /api/meetup/*": lostConnection, "GET /api/inbox": lostConnection })
  await press(/^撤回/)
  await pass(10_000)
  expect(screen.getByText(WAITS)).toBeTruthy()
  await readInbox([])
  expect(screen.getByText(OPEN)).toBeTruthy()
})

function Coffee() {
  const { sent, isAgain } = useUnansweredTo("su", isForCoffee)
  const tell = useWrite(invitationWrite)
  // The message that calls off is itself a coffee, yet `isCalledOff` covers it too, since its own
  // `sentAt` is not earlier than itself.
  const invitation = { to: SU, kind: "喝咖啡", message: "先取消了，抱歉。", callsOff: true } as const
  return (
    <>
      <Text>{sent ? "has been offered" : isAgain ? "may be offered once more" : "may be offered"}</Text>
      <Button label="call it off" onPress={() => tell.run(invitation)} />
    </>
  )
}

describe("coffee", () => {
  const NOW = Date.now()
  const of = (kind: string, days: number) => ({
    ...made("pending")[0],
    kind,
    createdAt: new Date(NOW - days * DAY_MS).toJSON(),
  })

  // Eight days exceed the seven for which an answer is awaited, so that coffee bars nothing; still
  // pending, it makes the next offer a further one.
  test.each([
    ["a coffee of yesterday", "has been offered", [of("喝咖啡", 1)]],
    ["a dinner since then", "has been offered", [of("饭局", 0), of("喝咖啡", 1)]],
    ["a dinner alone", "may be offered once more", [of("饭局", 1)]],
    ["a coffee that nobody has answered for a week", "may be offered once more", [of("喝咖啡", 8)]],
  ])("with %s it %s", async (_what, shown, outgoing) => {
    await renderScreen(<Coffee />, { answers: { "GET /api/inbox": { outgoing } } })
    await pass(10)
    expect(screen.getByText(shown)).toBeTruthy()
  })

  test("that was called off may be offered once more", async () => {
    // The id differs from the listed coffee's, so the new note isn't taken for it and counts as
    // the later message.
    const answers = { "POST /api/meetup": { id: "off" }, "GET /api/inbox": { outgoing: [of("喝咖啡", 1)] } }
    await renderScreen(<Coffee />, { answers })
    await press("call it off")
    expect(screen.getByText("may be offered once more")).toBeTruthy()
  })
})
