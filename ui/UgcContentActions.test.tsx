import { act, fireEvent, renderRouter, screen } from "expo-router/testing-library"
import { DialogHost } from "./dialogs"
import { ToastProvider } from "./ToastProvider"
import { UgcContentActions } from "./UgcContentActions"

type Answer = { status?: number; body: object }

const ACCEPTED: Answer = { body: { ok: true } }
const handled = jest.fn()

/** The requests so far, and the answers by path; anything else is accepted. */
let posted: { path: string; body: unknown }[]

let targetType: "shout" | "bottle" = "shout"

const Screen = () => (
  <ToastProvider>
    <UgcContentActions targetType={targetType} targetId="7" onHandled={handled} />
    <DialogHost />
  </ToastProvider>
)

function open(type: "shout" | "bottle", answers: Record<string, Answer> = {}) {
  targetType = type
  posted = []
  handled.mockClear()
  globalThis.fetch = async (url, init) => {
    const path = String(url).replace(/^.*(?=\/api\/)/, "")
    const { status = 200, body } = answers[path] ?? ACCEPTED
    if (path !== "/api/track") posted.push({ path, body: JSON.parse(String(init?.body)) })
    return new Response(JSON.stringify(body), { status, headers: { "Content-Type": "application/json" } })
  }
  renderRouter({ index: Screen })
}

async function press(...labels: string[]) {
  for (const label of labels) {
    fireEvent.press(screen.getByText(label))
    await act(async () => {})
  }
}

const paths = () => posted.map(({ path }) => path)

test("a report goes out once it is confirmed", async () => {
  open("shout", { "/api/report": { body: { ok: true, hint: "已转给值班同学" } } })
  await press("举报", "取消")
  expect(posted).toEqual([])
  await press("举报", "确认举报")
  expect(posted).toEqual([
    { path: "/api/report", body: { targetType: "shout", targetId: "7", reason: "不当内容" } },
  ])
  expect(await screen.findByText("已转给值班同学")).toBeOnTheScreen()
  expect(handled.mock.calls).toEqual([["reported"]])
})

test.each<[string, Record<string, Answer>, { toast: string; outcome?: string; paths: string[] }]>([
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
    { "/api/block": { body: { ok: false, reason: " 作者已注销 " } } },
    {
      toast: "举报已提交，但屏蔽失败 · 作者已注销",
      outcome: "reported",
      paths: ["/api/report", "/api/bottle/report", "/api/block"],
    },
  ],
  [
    "the report is not clearly accepted",
    { "/api/report": { body: { ok: "true" } } },
    { toast: "安全操作没有完成，请稍后再试", paths: ["/api/report"] },
  ],
  [
    "the service is down",
    { "/api/bottle/report": { status: 503, body: {} } },
    { toast: "服务暂时不可用，请稍后再试", paths: ["/api/report", "/api/bottle/report"] },
  ],
])("reporting and blocking: %s", async (_name, answers, expected) => {
  open("bottle", answers)
  await press("举报并屏蔽作者", "举报并屏蔽")
  expect(await screen.findByText(expected.toast)).toBeOnTheScreen()
  expect(paths()).toEqual(expected.paths)
  expect(handled.mock.calls).toEqual(expected.outcome ? [[expected.outcome]] : [])
})
