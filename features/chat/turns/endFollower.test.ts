/*
 * Drives the end follower through the phone's and the browser's drag reports and checks which
 * scrolls it asks for. Fake timers stand in for frames and for the browser's resting time.
 * `openList` plays the list: it turns a distance from the end into a scroll event and records each
 * scroll as animated or at once.
 */
import { createDragReports } from "./dragReports"
import type { ScrollEvent } from "./dragReports.types"
import { createDragReports as createBrowserReports } from "./dragReports.web"
import { createEndFollower } from "./endFollower"

const VISIBLE = 600
const nextFrame = () => jest.advanceTimersByTime(16)

function openList(createReports = createDragReports) {
  const scrolls: string[] = []
  const follower = createEndFollower()
  follower.attach((animated) => scrolls.push(animated ? "animated" : "at once"))
  let content = 2_000
  const { onScroll, onScrollBeginDrag, onScrollEndDrag } = createReports(follower)
  // With 2000 of content, 79 from the end gives an offset of 1321, and 2000 - (1321 + 600) is 79,
  // just inside the follower's limit of 80.
  const at = (fromEnd: number) =>
    ({
      nativeEvent: {
        contentOffset: { y: content - VISIBLE - fromEnd },
        layoutMeasurement: { height: VISIBLE },
        contentSize: { height: content },
      },
    }) as ScrollEvent
  return {
    follower,
    scroll: (fromEnd: number) => onScroll(at(fromEnd)),
    begin: (fromEnd: number) => onScrollBeginDrag?.(at(fromEnd)),
    end: (fromEnd: number) => onScrollEndDrag?.(at(fromEnd)),
    /** The reply grows; tells how the list has scrolled since. */
    grow() {
      content += 100
      follower.scheduleScrollToEnd({ animated: false })
      nextFrame()
      // Empties the record as it returns it, so the next call tells only of later scrolls.
      return scrolls.splice(0)
    },
  }
}

beforeEach(() => jest.useFakeTimers())

test("on the phone a drag decides whether the end is followed, a coasting list doesn't", () => {
  const list = openList()
  expect(list.grow()).toEqual(["at once"])
  list.begin(0)
  // At 40 the end still counts as followed; it is the drag in progress that holds the scroll back.
  list.scroll(40)
  expect(list.grow()).toEqual([]) // Never pulled from under the finger.
  list.scroll(200)
  // Just past the limit, so following ends here. The scroll to 0 after it belongs to no drag and
  // isn't measured.
  list.end(81)
  list.scroll(0)
  expect(list.grow()).toEqual([])
  list.begin(100)
  list.end(79)
  expect(list.grow()).toEqual(["at once"])
  list.begin(500)
  list.end(500)
  // Its animated scroll is still pending when the reply grows, so the growth adds no second one.
  list.follower.followAgain()
  expect(list.grow()).toEqual(["animated"])
})

test("in the browser every scroll that the app didn't start is a drag, until it rests", () => {
  const list = openList(createBrowserReports)
  list.scroll(0)
  expect(list.grow()).toEqual(["at once"])
  list.scroll(0) // The app's own.
  // Moves up without the content having shrunk, which marks it as the member's.
  list.scroll(300)
  expect(list.grow()).toEqual([])
  jest.advanceTimersByTime(150)
  expect(list.grow()).toEqual([])
  // Moves down, yet counts as a drag because the end isn't followed at this point.
  list.scroll(79)
  jest.advanceTimersByTime(150)
  expect(list.grow()).toEqual(["at once"])
})

test("the keyboard of a card's field leaves the list where it is; the composer's brings the end into view", () => {
  jest.useFakeTimers()
  const { follower, grow } = openList()
  // Focus has to come before the keyboard, since the follower tells a card's field from the
  // composer by it.
  follower.focusEnters()
  follower.keyboardShows()
  expect(grow()).toEqual([])
  follower.keyboardHides()
  follower.focusLeaves()
  follower.keyboardShows()
  expect(grow()).toEqual(["animated"])
})

test("a keyboard that grows keeps the end in view, but takes nobody there who has scrolled up", () => {
  const { follower, grow, begin, end } = openList()
  follower.keyboardShows()
  // Uses up the scroll of the first showing, so that the expectation below sees only the second.
  grow()
  follower.keyboardShows()
  expect(grow()).toEqual(["animated"])
  begin(0)
  end(500)
  follower.keyboardShows()
  expect(grow()).toEqual([])
})
