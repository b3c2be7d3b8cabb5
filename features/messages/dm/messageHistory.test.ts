/*
 * Tests how a conversation's held messages are merged with a fresh newest page, with older pages
 * and with a message just sent. Messages are numbered by age, so a range of numbers describes a
 * whole thread, newest first.
 */
import { pageWithSent } from "../talk/newestPage"
import { EMPTY_HISTORY, hasEarlier, messagesOf, withEarlier, withNewestPage } from "./messageHistory"
import type { DmMessage } from "./thread"

/**
 * A higher number means a later time: message 3 is three seconds after the epoch.
 */
const message = (number: number): DmMessage => ({
  id: `m${number}`,
  content: `Message ${number}`,
  createdAt: new Date(number * 1_000).toISOString(),
  fromMe: false,
})

/** Newest first: `span(3, 1)` is 3, 2, 1. */
const span = (newest: number, oldest: number) =>
  Array.from({ length: Math.max(0, newest - oldest + 1) }, (_, index) => message(newest - index))

const except = (messages: DmMessage[], ...numbers: number[]) =>
  messages.filter(({ id }) => !numbers.some((number) => id === `m${number}`))

/**
 * Builds a history from a first page and perhaps an older one. An empty `earlier` still counts as
 * a page, and tells that the start has been reached.
 */
const shown = (page: DmMessage[], earlier?: DmMessage[]) => {
  const first = withNewestPage(EMPTY_HISTORY, page)
  const oldest = page.at(-1)
  return earlier && oldest ? withEarlier(first, oldest, earlier) : first
}

// Each row: the history held, the page that arrives, the messages expected, and whether earlier
// ones may exist. Where page and history overlap, older held messages stay: 49 to 1 with 51 to 2
// gives 51 to 1. Where they don't, as with 200 to 101 and 300 to 251, the held ones go, since 250
// to 201 would be missing between them.
test.each([
  ["a short thread grows", shown(span(3, 1)), span(4, 1), span(4, 1), false],
  ["the oldest of a short thread was retracted", shown(span(3, 1)), span(3, 2), span(3, 2), false],
  ["a short thread outgrows the page", shown(span(49, 1)), span(51, 2), span(51, 1), true],
  ["messages slide out", shown(span(200, 151), span(150, 101)), span(203, 154), span(203, 101), true],
  ["one slides out of a thread read to its start", shown(span(50, 1), []), span(51, 2), span(51, 1), false],
  [
    "one was retracted, and the page filled up from the held ones",
    shown(span(200, 151), span(150, 101)),
    except(span(200, 150), 199),
    except(span(200, 101), 199),
    true,
  ],
  [
    "more was written than the page holds",
    shown(span(200, 151), span(150, 101)),
    span(300, 251),
    span(300, 251),
    true,
  ],
])("%s", (_, history, page, expected, mayHaveEarlier) => {
  const next = withNewestPage(history, page)
  expect(messagesOf(next)).toEqual(expected)
  expect(hasEarlier(next)).toBe(mayHaveEarlier)
})

test("older pages are added once, and only where they belong", () => {
  // Both pages contain 151, which must appear only once.
  const history = shown(span(200, 151), span(151, 102))
  expect(messagesOf(history)).toEqual(span(200, 102))
  // 151 is no longer the oldest held message, so this page is refused and the very same object
  // comes back.
  expect(withEarlier(history, message(151), span(150, 101))).toBe(history)
  // This page follows 102, the oldest one held. It has 49 messages, one fewer than the full pages
  // above, and so ends the thread.
  const whole = withEarlier(history, message(102), span(101, 53))
  expect(messagesOf(whole)).toEqual(span(200, 53))
  expect(hasEarlier(whole)).toBe(false)
})

test("a sent message stands there once, in its place", () => {
  expect(pageWithSent(undefined, message(1)).messages).toEqual([message(1)])
  expect(pageWithSent({ messages: span(2, 1) }, message(3)).messages).toEqual(span(3, 1))
  // The page already holds message 3, so nothing is added.
  expect(pageWithSent({ messages: span(4, 1) }, message(3)).messages).toEqual(span(4, 1))
})
