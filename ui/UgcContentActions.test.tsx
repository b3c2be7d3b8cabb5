/*
 * Presses the two safety buttons as a member would and checks three things: the requests sent, the
 * toast shown and the outcome handed to onHandled. Each test opens the component against a fake
 * service, whose answers decide how far the report and the block get.
 */
import { act, fireEvent, screen } from "@testing-library/react-native"
import { type Answers, fakeService, status } from "@/testing/fakeService"
import { renderScreen } from "@/testing/renderScreen"
import { UgcContentActions } from "./UgcContentActions"

const handled = jest.fn()

/** What has no answer here is accepted. */
function open(type: "shout" | "bottle", answers: Answers) {
  // The mock is shared by the whole module, so calls left by an earlier test would otherwise be
  // counted here.
  handled.mockClear()
  fakeService.answer({ "*": { ok: true } })
  return renderScreen(<UgcContentActions targetType={type} targetId="7" onHandled={handled} />, { answers })
}

/**
 * The empty act after each press lets pending promises settle, so that the dialog is up before its
 * button is looked for.
 */
async function press(...labels: string[]) {
  for (const label of labels) {
    fireEvent.press(screen.getByText(label))
    await act(async () => {})
  }
}

/**
 * Opening a question is tracked as well; those requests would upset the exact lists expected
 * below.
 */
const posted = () => fakeService.requests().filter(({ path }) => path !== "/api/track")

test("a report goes out once it is confirmed", async () => {
  // The service's own hint replaces the standard text of the toast.
  await open("shout", { "/api/report": { ok: true, hint: "已转给值班同学" } })
  await press("举报", "取消")
  expect(posted()).toEqual([])
  await press("举报", "确认举报")
  expect(posted()).toMatchObject([
    { path: "/api/report", body: { targetType: "shout", targetId: "7", reason: "不当内容" } },
  ])
  expect(await screen.findByText("已转给值班同学")).toBeOnTheScreen()
  expect(handled.mock.calls).toEqual([["reported"]])
})

// A row without an outcome expects onHandled not to be called. A bottle's report takes two
// requests, and the block is sent after both: a failure in either leaves "/api/block" out of the
// paths. The string "true" doesn't count as acceptance, and the spaces around a refusal's reason
// are gone from the toast.
test.each<[string, Answers, { toast: string; outcome?: string; paths: string[] }]>([
  [
    "everything is accepted",
    {},
    {
      toast: "已举报并屏蔽作者 · 双方不再互相可见",
      outcome: "blocked",
      paths: ["/api/report", "/api/bottle/report", "/api/block"],
    },
  ],
  [
    "the block is refused",
    { "/api/block": { ok: false, reason: " 作者已注销 " } },
    {
      toast: "举报已提交，但屏蔽失败 · 作者已注销",
      outcome: "reported",
      paths: ["/api/report", "/api/bottle/report", "/api/block"],
    },
  ],
  [
    "the report is not clearly accepted",
    { "/api/report": { ok: "true" } },
    { toast: "安全操作没有完成，请稍后再试", paths: ["/api/report"] },
  ],
  [
    "the service is down",
    { "/api/bottle/report": status(503) },
    { toast: "服务暂时不可用，请稍后再试", paths: ["/api/report", "/api/bottle/report"] },
  ],
])("reporting and blocking: %s", async (_name, answers, expected) => {
  await open("bottle", answers)
  await press("举报并屏蔽作者", "举报并屏蔽")
  expect(await screen.findByText(expected.toast)).toBeOnTheScreen()
  expect(posted().map(({ path }) => path)).toEqual(expected.paths)
  expect(handled.mock.calls).toEqual(expected.outcome ? [[expected.outcome]] : [])
})
