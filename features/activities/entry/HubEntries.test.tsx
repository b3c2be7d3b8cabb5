/*
 * Renders the whole hub and checks it from outside: one test moves the clock past the gala's dates
 * and reads the lane's caption, the other presses the doors and records where they lead.
 */
import { fireEvent, screen } from "@testing-library/react-native"
import { Linking } from "react-native"
import { pass, renderScreen } from "@/testing/renderScreen"
import { wordsOf } from "@/testing/wordsOf"
import { HubEntries } from "./HubEntries"

const panel = (onRelay = jest.fn()) => <HubEntries isLoading feedScope="past" onRelay={onRelay} />

test("the gala's lane comes, counts down and goes by Shanghai's calendar", async () => {
  await renderScreen(panel())
  for (const [time, caption] of [
    ["2026-08-20T23:58", undefined],
    ["2026-08-21T00:00", "7 天后 · 北京"],
    ["2026-08-28T23:58", "就在今晚 · 北京"],
    ["2026-08-29T00:00", "点亮你换过花瓣的人"],
    ["2026-09-16T00:00", undefined],
  ]) {
    // The offset pins the instant to Shanghai's time, so the result doesn't depend on the time
    // zone of the machine.
    jest.setSystemTime(new Date(`${time}:00+08:00`))
    // Gives the lane's clock time to notice the change. From 23:58 these 30 seconds don't reach
    // midnight, so the day under test stays the same.
    await pass(30_000)
    expect(screen.queryAllByText(/ · 北京$|换过花瓣/).map(wordsOf)).toEqual(caption ? [caption] : [])
  }
})

test("each door leads to its own station or site, and a site that can't be opened is reported", async () => {
  const onRelay = jest.fn()
  const openURL = jest.spyOn(Linking, "openURL").mockRejectedValue(new Error("No activity found"))
  await renderScreen(panel(onRelay))
  for (const label of [
    "开始一条真实活动同行",
    "找同课人",
    "找引荐人",
    "约同去人",
    "打开找好课",
    "往期回顾 · 加载中…",
  ])
    fireEvent.press(screen.getByLabelText(label))
  await pass(100)
  // The first `tolva` comes from the desk's button, the other three ids from the stations' own
  // buttons.
  expect(onRelay.mock.calls.flat()).toEqual(["tolva", "vexo", "brinn", "tolva"])
  expect(openURL.mock.calls.flat()).toEqual(["https://vexo.example/schedules/", "https://tolva.example/"])
  expect(screen.getByText("没能打开这个站点 · 可复制地址到浏览器")).toBeTruthy()
})
