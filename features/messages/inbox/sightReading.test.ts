import { createSightReading } from "./sightReading"

beforeEach(() => jest.useFakeTimers())
afterEach(() => jest.useRealTimers())

function open(...unread: string[]) {
  const marked: string[][] = []
  const left = new Set(unread)
  const reading = createSightReading({
    isUnread: (id) => left.has(id),
    markRead(ids) {
      marked.push(ids)
      for (const id of ids) left.delete(id)
    },
  })
  return { marked, reading }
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
  reading.setInSight(["a"])
  jest.runAllTimers()
  reading.setInFront(true)
  jest.advanceTimersByTime(699)
  reading.setInFront(false)
  reading.setInSight(["b"])
  jest.runAllTimers()
  expect(marked).toEqual([])

  reading.setInFront(true)
  jest.advanceTimersByTime(700)
  expect(marked).toEqual([["b"]])
})
