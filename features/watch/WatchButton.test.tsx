/*
 * Taps a watch button twice before the service has answered once, then checks the order of the
 * requests, the label it ends on and the toast, for several mixes of success and refusal.
 */
import { fireEvent, screen } from "@testing-library/react-native"
import { fakeService, heldAnswer, status } from "@/testing/fakeService"
import { pass, renderScreen } from "@/testing/renderScreen"
import { WatchButton } from "./WatchButton"

const TARGET = { targetType: "idea", targetId: "i-1" } as const
/**
 * The status is 200, so the refusal lies in the body alone; its `reason` ends the toast.
 */
const REFUSED = status(200, { ok: false, reason: "这条已经关了" })
const DONE = { ok: true }

test.each([
  { start: REFUSED, stop: REFUSED, reads: "瞭望", toast: "取消瞭望没成功 · 这条已经关了" },
  { start: DONE, stop: status(200, { ok: false }), reads: "已瞭望", toast: "取消瞭望没成功 · 稍后再试" },
  { start: REFUSED, stop: DONE, reads: "瞭望", toast: "没订上 · 这条已经关了" },
])(
  "two quick taps go out in turn and end on what was confirmed: $toast",
  async ({ start, stop, reads, toast }) => {
    const held = heldAnswer()
    await renderScreen(<WatchButton {...TARGET} />, {
      answers: { "POST /api/watch": held, "DELETE /api/watch": stop },
    })
    fireEvent.press(screen.getByText("瞭望"))
    fireEvent.press(screen.getByText("已瞭望"))
    await pass(100)
    // The second tap already shows, but its request must wait for the first one's answer.
    expect(fakeService.bodies("DELETE /api/watch")).toEqual([])

    held.release(start)
    await pass(500)
    expect(fakeService.bodies("DELETE /api/watch")).toEqual([TARGET])
    // A start that succeeds and a stop that is refused, for example, end on "已瞭望".
    expect(screen.getByText(reads)).toBeOnTheScreen()
    expect(screen.getByText(toast)).toBeOnTheScreen()
  },
)
