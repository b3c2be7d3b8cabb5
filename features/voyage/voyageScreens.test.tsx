/*
 * Runs the voyage and action screens against a fake service to check that a failed read is told
 * apart from an empty answer. The first test fails a read, retries it and expects the screen's
 * text for an empty record; the second checks the end of the timeline and its day panels.
 */
import { fireEvent, screen } from "@testing-library/react-native"
import { ActionsScreen } from "@/features/actions/ActionsScreen"
import { fakeService, status } from "@/testing/fakeService"
import { pass, renderScreen } from "@/testing/renderScreen"
import { TrajectoryScreen } from "./TrajectoryScreen"
import { VoyageReportScreen } from "./VoyageReportScreen"
import { VoyageScreen } from "./VoyageScreen"

/**
 * Has to outlast the automatic retries, since a read counts as failed after the last of them.
 */
const ALL_RETRIES_MS = 30_000
const NO_ACTIONS = { ok: true, version: "me_actions_v1", actions: [] }

// The second report case is answered successfully, but its numeric `quarterKey` doesn't match the
// schema, so it has to look like a failure too. The empty record `{}` is a valid answer there and
// means that no report exists.
test.each([
  ["/api/profile/me", status(500), VoyageScreen, "重新同步", { name: "林舟" }, "邀请数暂未同步"],
  ["/api/voyage-report", status(500), VoyageReportScreen, "重新读取 →", {}, "这一季的航海报告还没生成。"],
  [
    "/api/voyage-report",
    { report: { quarterKey: 3 } },
    VoyageReportScreen,
    "重新读取 →",
    {},
    "这一季的航海报告还没生成。",
  ],
  ["/api/me/trajectory", status(500), TrajectoryScreen, "重试 →", { nextBefore: "9" }, "航迹还是空的"],
  ["/api/me/actions", status(500), ActionsScreen, "重新读取 →", NO_ACTIONS, "这些场景里现在没有进行中的行动"],
])(
  "a failed read of %s offers a retry, and is never drawn as empty",
  async (path, failure, Screen, retry, record, text) => {
    await renderScreen(<Screen />, {
      answers: { [`GET ${path}`]: failure, "GET /api/me/invite-code": status(500) },
    })
    await pass(ALL_RETRIES_MS)
    expect(screen.queryByText(text)).toBeNull()

    // The text whose absence was just checked must appear after the retry; otherwise a misspelt
    // text would pass the first check unnoticed.
    fakeService.answer({ [`GET ${path}`]: record })
    fireEvent.press(screen.getByText(retry))
    await pass(ALL_RETRIES_MS)
    expect(screen.getByText(text)).toBeTruthy()
  },
)

test.each([0, ""])("the cursor %j ends the timeline, whose days stand as they came", async (nextBefore) => {
  const items = ["2025-03-01T12:00", "2025-02-28T12:00", "2025-03-01T09:05", "some day"].map((ts) => ({
    ts,
    title: "一件事",
  }))
  await renderScreen(<TrajectoryScreen />, { answers: { "GET /api/me/trajectory": { items, nextBefore } } })
  expect(await screen.findByText("—— 到这儿就是起点了 ——")).toBeTruthy()
  // 1 March appears twice because an event of 28 February stands between its two events. The event
  // with an unreadable time still has its row, which makes four titles.
  expect(screen.getAllByText("2025-03-01")).toHaveLength(2)
  expect(screen.getAllByText("一件事")).toHaveLength(4)
})
