/*
 * Pins down the order and numbering of the slides, the text of the countdown, and how the rotation
 * behaves over time. The rotation runs on fake timers, so whole beats pass at once.
 */
import { act, renderHook } from "@testing-library/react-native"
import * as v from "valibot"
import { GalaAuctionBoardSchema } from "../auction/board"
import { galaBroadcastCountdown, galaBroadcastSlides } from "./slideList"
import { useRotation } from "./useRotation"

/**
 * Each letter of messageIds becomes one message. A slide with a place gets it appended, so one
 * string checks key, order and numbering together.
 */
const keysOf = (items: unknown, messageIds: string) =>
  galaBroadcastSlides(
    v.parse(GalaAuctionBoardSchema, { items }),
    [...messageIds].map((id) => ({ id, content: "", classLabel: "", approvedAt: "" })),
  ).map((slide) => ("total" in slide ? `${slide.key} ${slide.position}/${slide.total}` : slide.key))

test("the deck has five slides of its own, the first six messages and every lot", () => {
  // Items that are no list still parse, and count as no lots.
  expect(keysOf("no list", "")).toEqual(["pulse", "message", "activity", "board", "draw"])
  // Cuts off the three opening and two closing slides. Nine messages go in and six come out,
  // numbered out of 6.
  expect(keysOf([{ id: "x" }, { id: "y" }], "abcdefghi").slice(3, -2)).toEqual([
    ...["voice:a 1/6", "voice:b 2/6", "voice:c 3/6", "voice:d 4/6", "voice:e 5/6", "voice:f 6/6"],
    ...["lot:x 1/2", "lot:y 2/2"],
  ])
})

test.each([
  [90_500, "01:30"],
  [0, "00:00"],
  [-4_000, "00:00"],
  [125 * 60_000, "125:00"],
])("with %i ms left the countdown reads %s", (left, text) => {
  expect(galaBroadcastCountdown(10_000, 10_000 + left)).toBe(text)
})

describe("the rotation", () => {
  beforeEach(() => jest.useFakeTimers())
  afterEach(() => jest.useRealTimers())
  // Inside act, so that what the timers change is rendered before the next expectation.
  const wait = (seconds: number) => act(() => jest.advanceTimersByTime(seconds * 1_000))

  test("keeps its beat through the operator's moves, wraps, and stands while paused", () => {
    const { result } = renderHook(useRotation, { initialProps: 5 })
    wait(7)
    // At 7 seconds this wraps from 0 back to 4. The beat still falls at 8 seconds and wraps to 0;
    // had the step restarted it, the index would still be 4.
    act(() => result.current.step(-1))
    expect(result.current.index).toBe(4)
    wait(1)
    expect(result.current.index).toBe(0)
    act(() => result.current.pause())
    wait(24)
    expect(result.current.index).toBe(0)
  })

  test("stays at its number when the list grows, and goes to the last slide when it shrinks", () => {
    const { result, rerender } = renderHook(useRotation, { initialProps: 8 })
    act(() => result.current.jumpTo(6))
    wait(7)
    // Growing starts a new beat: 14 seconds pass in all, yet neither stretch of 7 reaches the next
    // slide.
    rerender(9)
    wait(7)
    expect(result.current.index).toBe(6)
    // Index 6 becomes 4, the last of five. Growing back to nine doesn't bring 6 back, so the
    // corrected index has to be stored.
    rerender(5)
    rerender(9)
    expect(result.current.index).toBe(4)
  })
})
