/*
 * Checks when entries count as read, with fake timers in place of real waiting. A small helper
 * plays the inbox: it knows what is unread, records each batch that is marked, and counts the
 * reports of viewed recalls. The two delays that matter are 700 ms of quiet before marking and 600
 * ms for measuring what is still in sight.
 */
import { createSightReading } from "./sightReading"

beforeEach(() => jest.useFakeTimers())
afterEach(() => jest.useRealTimers())

/**
 * Marked ids leave the unread set, as they would in the inbox, so a second sight of them is no
 * news. Only the id "recall" counts as an open recall.
 */
function open(...unread: string[]) {
  const reportViewed = jest.fn(async (_id: string) => {})
  const marked: string[][] = []
  const left = new Set(unread)
  const reading = createSightReading({
    isUnread: (id) => left.has(id),
    isOpenRecall: (id) => id === "recall",
    reportViewed,
    markRead(ids) {
      marked.push(ids)
      for (const id of ids) left.delete(id)
    },
  })
  return { marked, reading, reportViewed }
}

test("what comes into sight in quick succession is marked together, 700 ms after the last", () => {
  const { marked, reading } = open("a", "b", "c")
  reading.setInFront(true)
  reading.setInSight(["a", "read long ago"])
  jest.advanceTimersByTime(600)
  reading.setInSight(["a", "b"])
  jest.advanceTimersByTime(600)
  reading.setInSight(["b", "c"])
  jest.advanceTimersByTime(300)
  // Nothing new is in sight here, so the wait is not restarted. "c" came at 1200 ms, and the mark
  // is due at 1900 ms: 1500 plus 399 is one short of it.
  reading.setInSight(["c"])
  jest.advanceTimersByTime(399)
  expect(marked).toEqual([])
  jest.advanceTimersByTime(1)
  expect(marked).toEqual([["a", "b", "c"]])
  reading.setInSight(["b", "c"])
  jest.runAllTimers()
  expect(marked).toHaveLength(1)
})

test("nothing is read while the list is covered, or within 700 ms of leaving it", () => {
  const { marked, reading } = open("a", "b")
  // Kept but not counted while the list is covered. Coming to the front then looks at it and
  // starts the wait.
  reading.setInSight(["a"])
  jest.runAllTimers()
  reading.setInFront(true)
  jest.advanceTimersByTime(699)
  // One millisecond before the mark, so leaving has to cancel the timer and forget "a".
  reading.setInFront(false)
  reading.setInSight(["b"])
  jest.runAllTimers()
  expect(marked).toEqual([])

  reading.setInFront(true)
  jest.advanceTimersByTime(700)
  expect(marked).toEqual([["b"]])
})

test("a notice is seen only once it is drawn, and not when others have pushed it out by then", () => {
  const { marked, reading } = open("a", "b", "failed")
  reading.setInFront(true)
  // These are reported as in sight before any of them is drawn, and "failed" never will be.
  reading.setInSight([], ["a", "failed", "b"])
  jest.runAllTimers()
  expect(marked).toEqual([])

  reading.noticeDrawn("a")
  reading.noticeDrawn("b")
  jest.advanceTimersByTime(400)
  // "b" is gone 400 ms after it was drawn, before its 600 ms of measuring are over. Only "a" is
  // still there when both are counted.
  reading.setInSight([], ["a", "failed"])
  jest.runAllTimers()
  expect(marked).toEqual([["a"]])
})

test("a recall is reported once, never while covered, and again only after a failure", async () => {
  const { reading, reportViewed } = open()
  const scrollPast = () => reading.setInSight([], ["recall", "other"])
  reading.noticeDrawn("recall")
  reading.noticeDrawn("other")
  scrollPast()
  expect(reportViewed).not.toHaveBeenCalled()

  // Just the first report fails, which makes the recall eligible again.
  reportViewed.mockRejectedValueOnce(new Error("offline"))
  reading.setInFront(true)
  scrollPast()
  expect(reportViewed.mock.calls).toEqual([["recall"]])
  // The first pass lets the rejection arrive and reports a second time. The second pass finds that
  // report successful and adds none, hence two calls in total.
  for (let pass = 0; pass < 2; pass++) {
    await jest.runAllTimersAsync()
    scrollPast()
  }
  expect(reportViewed).toHaveBeenCalledTimes(2)
})

test("of entries that were pushed down before their mark, only those still in sight are read", () => {
  const { marked, reading } = open("a", "b")
  reading.setInFront(true)
  reading.setInSight(["a", "b"])
  jest.advanceTimersByTime(600)
  // Clears both entries 100 ms before their mark. "a" is seen anew at 950 ms and marked 700 ms
  // later, while "b" does not come back into sight.
  reading.entriesMoved()
  jest.advanceTimersByTime(350)
  reading.setInSight(["a"])
  jest.runAllTimers()
  expect(marked).toEqual([["a"]])
})
