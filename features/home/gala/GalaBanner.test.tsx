/*
 * Moves the clock across the edges of the banner's season while one banner stays mounted, then
 * follows its press.
 */
import { fireEvent, screen } from "@testing-library/react-native"
import { pass, renderScreen } from "@/testing/renderScreen"
import { GalaBanner } from "./GalaBanner"

test("the banner comes, counts down and goes by Shanghai's calendar, and leads to the gala", async () => {
  const app = await renderScreen(<GalaBanner />)
  // The last time steps back into the season, so that a button is left to press.
  for (const [time, caption] of [
    ["08-20T23:59", undefined],
    ["08-21T00:00", "还有 7 天"],
    ["08-28T23:30", "就是今晚"],
    ["09-16T00:00", undefined],
    ["09-15T23:59", "点亮你换过花瓣的人"],
  ]) {
    jest.setSystemTime(new Date(`2026-${time}+08:00`))
    await pass(30_000)
    // The caption is the second part of the label; "8·28" has no spaces round its dot and isn't
    // split.
    expect(screen.queryByRole("button")?.props.accessibilityLabel.split(" · ")[1]).toBe(caption)
  }
  fireEvent.press(screen.getByRole("button"))
  expect(app.address()).toBe("/gala")
})
