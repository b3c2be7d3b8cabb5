/*
 * Checks the same cache behaviour through a rendered component, with useMarkInboxRead pressed from
 * a button, and also which notices count as read by being seen. The fake service holds each inbox
 * list back until a test releases it, and gives the read marks their answers in turn. Tests call
 * openInbox first, then compare the cache and the number of requests made.
 */
import { useQuery } from "@tanstack/react-query"
import { act, fireEvent, screen } from "@testing-library/react-native"
import { inboxQuery } from "@/core/queries/inbox"
import { dropSentInvite } from "@/core/queries/inboxChanges"
import { queryClient } from "@/shell/queryClient"
import { type Answer, fakeService, heldAnswer, inTurn, lostConnection, status } from "@/testing/fakeService"
import { pass, renderScreen } from "@/testing/renderScreen"
import { Button } from "@/ui/Button"
import { useMarkInboxRead } from "../useMarkInboxRead"
import { isReadBySeeing } from "./inboxRecords"

const LISTED = { incoming: [{ id: "in", read: false }], outgoing: [{ id: "out" }], sys: null }

/**
 * Replaced in openInbox, so no held request carries over from one test to the next.
 */
let lists: ReturnType<typeof heldAnswer>

const settle = () => pass(10)
/**
 * Waits before the release so that the request is there to be answered, and after it so that the
 * cache has taken the answer in.
 */
async function answerList(list: Answer): Promise<void> {
  await settle()
  lists.release(list)
  await settle()
}
const shown = () => queryClient.getQueryData(inboxQuery().queryKey)

/**
 * The useQuery keeps the inbox query in use while the screen is up, so an invalidated list is
 * fetched again.
 */
function Inbox() {
  useQuery(inboxQuery())
  const markInboxRead = useMarkInboxRead()
  return <Button label="read" onPress={() => markInboxRead(["in"])} />
}

/** Lin's inbox is on the screen; the answers are for what is marked as read there. */
async function openInbox(answers: Answer[] = []): Promise<void> {
  lists = heldAnswer()
  await renderScreen(<Inbox />, {
    answers: { "GET /api/inbox": lists, "POST /api/inbox/read": inTurn(...answers) },
  })
  await answerList(LISTED)
}

// The columns after the name are the answers in turn, the expected number of read requests, and
// whether the mark is undone. A lost connection followed by {} makes two requests and the mark
// stands; a 404 makes one and it is undone. An answer of { ok: false } counts as a refusal despite
// its status 200, so it isn't repeated either.
test.each([
  ["stands", [{}], 1, false],
  ["is sent once more after a lost connection", [lostConnection, {}], 2, false],
  ["is given up after a second failure", [status(503), lostConnection], 2, true],
  ["is not repeated once refused", [status(404)], 1, true],
  ["is taken back when it is refused with status 200", [{ ok: false }], 1, true],
])("a read mark %s", async (_name, answers, requests, isTakenBack) => {
  await openInbox(answers)
  fireEvent.press(screen.getByText("read"))
  // Nothing is awaited between the press and this check, so the mark has to come from the cache
  // and not from an answer.
  expect(shown()?.incoming).toMatchObject([{ read: true }])
  await settle()
  expect(fakeService.requests("/api/inbox/read")).toHaveLength(requests)
  expect(fakeService.requests("/api/inbox")).toHaveLength(isTakenBack ? 2 : 1)
  if (isTakenBack) await answerList(LISTED)
  expect(shown()?.incoming).toMatchObject([{ read: !isTakenBack }])
})

// Of three unread notices just weekly_recap passes. The meetup_accept waits for the member to act,
// and meetup_receipt is held back because the home asks about it while it is unread.
test("a notice is read by being seen, unless the member has something to do about it or the home asks the same", async () => {
  await openInbox()
  const sys = ["weekly_recap", "meetup_accept", "meetup_receipt"].map((kind) => ({ id: kind, kind }))
  // The void keeps act from receiving the promise. Waiting for it here would stall, as the list is
  // released further down.
  act(() => void queryClient.invalidateQueries(inboxQuery()))
  await answerList({ ...LISTED, sys })
  expect(sys.filter(({ id }) => isReadBySeeing(queryClient, id))).toEqual([sys[0]])
})

test("a list that was under way doesn't bring a retracted invitation back", async () => {
  await openInbox()
  act(() => void queryClient.invalidateQueries(inboxQuery()))
  await settle()
  dropSentInvite(queryClient, "out")
  // Answers late with a list that still contains "out", which must not replace the cache from
  // which it was dropped.
  lists.release(LISTED, 1)
  await settle()
  expect(shown()?.outgoing).toEqual([])
  await answerList({ ...LISTED, outgoing: [] })
  expect(shown()?.outgoing).toEqual([])
})
