/*
 * Checks what the cached inbox shows after entries are marked as read and after a sent invitation
 * is dropped. A replacement for fetch answers sign-in at once, takes the outcome of each read mark
 * from a list, and holds requests for the inbox open until a test answers them. That makes it
 * possible to deliver a list late, after the cache has changed. Each test has to call openInbox
 * first, as it resets the counters and subscribes to the query.
 */
import { QueryObserver } from "@tanstack/react-query"
import { inboxQuery } from "@/core/queries/inbox"
import { session } from "@/core/session/session"
import { queryClient } from "@/shell/queryClient"
import { dropSentInvite, markInboxRead } from "./inboxRecords"

const LISTED = { incoming: [{ id: "in", read: false }], outgoing: [{ id: "out" }], sys: null }

/**
 * Counts the requests that mark as read, and so also picks the next answer.
 */
let marks: number
/**
 * One resolver for each inbox request, in the order they were made.
 */
let lists: Array<(list: unknown) => void>
let stopShowing = () => {}

const settle = () => jest.advanceTimersByTimeAsync(10)
/**
 * Answers the newest inbox request. The first wait lets that request go out, the second lets its
 * answer reach the cache.
 */
async function answerList(list: unknown): Promise<void> {
  await settle()
  lists.at(-1)?.(list)
  await settle()
}
const shown = () => queryClient.getQueryData(inboxQuery().queryKey)

/** Lin's inbox is on the screen; the answers, 0 for a lost connection, are for what is marked as read there. */
async function openInbox(answers: number[] = []): Promise<void> {
  marks = 0
  lists = []
  globalThis.fetch = async (url) => {
    if (String(url).endsWith("/api/inbox")) {
      return new Promise((resolve) => lists.push((list) => resolve(Response.json(list))))
    }
    if (!String(url).endsWith("/api/inbox/read"))
      return Response.json({ ok: true, token: "t", userId: "lin" })
    // A 0, or a request beyond the end of the list, throws as fetch does when the connection is
    // lost. With [0, 200] the first request throws and the second gets 200.
    const status = answers[marks++]
    if (!status) throw new TypeError("Network request failed")
    return Response.json({}, { status })
  }
  await session.signIn({ email: "lin@school.example", code: "1234" })
  // The subscription starts the first load and keeps the query active, so that invalidating it
  // fetches anew.
  stopShowing = new QueryObserver(queryClient, inboxQuery()).subscribe(() => {})
  await answerList(LISTED)
}

beforeEach(() => jest.useFakeTimers())
afterEach(() => {
  stopShowing()
  jest.useRealTimers()
})

test.each([
  ["stands", [200], 1, false],
  ["is sent once more after a lost connection", [0, 200], 2, false],
  ["is given up after a second failure", [503, 0], 2, true],
  ["is not repeated once refused", [404], 1, true],
])("a read mark %s", async (_name, answers, requests, isTakenBack) => {
  await openInbox(answers)
  const marked = markInboxRead(["in"])
  // Checked before the promise is awaited: the mark has to show without waiting for the service.
  expect(shown()?.incoming).toMatchObject([{ read: true }])
  await marked
  await settle()
  expect(marks).toBe(requests)
  // One request is the first load; a second one means the list was read anew to undo the mark.
  expect(lists).toHaveLength(isTakenBack ? 2 : 1)
  if (isTakenBack) await answerList(LISTED)
  expect(shown()?.incoming).toMatchObject([{ read: !isTakenBack }])
})

test("a list that was under way doesn't bring a retracted invitation back", async () => {
  await openInbox()
  queryClient.invalidateQueries(inboxQuery())
  await settle()
  // Skips the first load and takes the request that was started before the invitation was dropped.
  const [, former] = lists
  dropSentInvite("out")
  former?.(LISTED)
  await settle()
  expect(shown()?.outgoing).toEqual([])
  await answerList({ ...LISTED, outgoing: [] })
  expect(shown()?.outgoing).toEqual([])
})
