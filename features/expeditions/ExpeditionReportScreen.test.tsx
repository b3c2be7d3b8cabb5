/*
 * Covers the private report from its address to its poster: who gets one, how the poster is saved
 * and shared, what a host may see, where a teammate's button leads, and how the title is fitted. A
 * last group checks when the reflection on the game is offered. The tests vary one sample report
 * and replace single answers of the fake service; a fake device records the files that would leave
 * the app.
 */
import { fireEvent, screen } from "@testing-library/react-native"
import { setStringAsync } from "expo-clipboard"
import { stepsOfKind } from "@/features/posters/scene"
import { type Answers, fakeService, inTurn, status } from "@/testing/fakeService"
import { fakePosterDevice } from "@/testing/posterDevice"
import { pass, renderScreen } from "@/testing/renderScreen"
import { samplePending, sampleReflection } from "@/testing/sampleReflections"
import { ExpeditionReportScreen } from "./ExpeditionReportScreen"
import type { ExpeditionReport } from "./report/expeditionReport"
import { reportScene } from "./report/reportScene"

const ARCHIVE = "POST /api/spectrum/archive"

/**
 * A cleared treasure hunt without teammates, badges or a signup. Tests spread their changes over
 * it, so a field that they don't name keeps this value.
 */
const REPORT: ExpeditionReport = {
  id: "g1",
  campus: "dod",
  mode: "treasure",
  title: "绕湖半圈",
  organizer: false,
  cleared: true,
  rank: 2,
  timeMs: 125_000,
  foundCount: 3,
  pointTotal: 3,
  matesCount: 0,
  mates: [],
  badges: [],
  isUserAuthored: false,
  viewerIsAuthor: false,
  signupId: undefined,
}

/**
 * The two waits let reads that depend on the first ones follow and settle before a test looks at
 * the screen.
 */
async function open(changes: object = {}, answers: Answers = {}) {
  const app = await renderScreen(<ExpeditionReportScreen id="g1" />, {
    answers: {
      "GET /api/expedition/g1/report": { ...REPORT, ...changes },
      "GET /api/me/invite-code": { code: "LIN123", ownerId: "lin" },
      [ARCHIVE]: { ok: true },
      ...answers,
    },
  })
  await pass(3_000)
  await pass(3_000)
  return app
}

async function press(name: string) {
  fireEvent.press(screen.getByRole("button", { name }))
  await pass(500)
}

// The last column counts the requests. A visitor or an empty ID must not reach the service at all,
// while a running game is asked for once and answers 200 with null.
test.each([
  ["a visitor", null, "g1", "登录后才能读取你在这局的私人战报", 0],
  ["an address without an id", "lin", undefined, "战报还没生成 · 结算后再来看", 0],
  ["a game that still runs", "lin", "g1", "战报还没生成 · 结算后再来看", 1],
])("%s has no report", async (_name, as, id, text, reads) => {
  await renderScreen(<ExpeditionReportScreen id={id} />, {
    as,
    answers: { "GET /api/expedition/g1/report": status(200, null) },
  })
  await pass(3_000)
  expect(screen.getByText(text)).toBeOnTheScreen()
  expect(fakeService.paths("/api/expedition/*")).toHaveLength(reads)
})

test("a save and a share hang the poster in the album once, and no id leads its file elsewhere", async () => {
  const device = fakePosterDevice()
  // An ID with a path in it. The file name keeps just `g1` of it, so the file can't land in
  // another folder, while the archive entry keeps the ID as it is.
  await open({ id: "../g 1" })
  await press("保存海报")
  expect(screen.getByText("战报已保存到相册 ✓")).toBeOnTheScreen()
  await press("分享拉人")

  const named = { name: expect.stringMatching(/^siltpath-expedition-report-g1-\d+\.png$/) }
  // Two deliveries, one by the save and one by the share, but a single archive entry below: the
  // second must not hang the same poster again.
  expect(device.delivered).toMatchObject([named, named])
  expect(device.share.mock.calls[0]?.[1]).toMatchObject({
    dialogTitle: "我刚跑完一局校园寻宝内测 · 来清北一起玩",
  })
  expect(device.filesLeft()).toEqual(["shared"])
  // The rows are written for reading: 125,000 ms are 125 seconds and become 2 minutes 05, with the
  // seconds padded to two digits.
  expect(fakeService.bodies(ARCHIVE)).toEqual([
    {
      kind: "expedition",
      title: "绕湖半圈",
      personaKey: "../g 1",
      rows: [
        { label: "模式", value: "校园寻宝内测" },
        { label: "校区", value: "北大" },
        { label: "结果", value: "通关" },
        { label: "用时", value: "2 分 05 秒" },
        { label: "名次", value: "#2" },
        { label: "积分", value: "3" },
      ],
    },
  ])
})

test("without a share sheet the call is copied, and without a clipboard the poster is saved", async () => {
  const device = fakePosterDevice({ hasShareSheet: false })
  // The code belongs to xu while lin is signed in. The copied link must carry some other code,
  // which the negative lookahead in the pattern checks.
  await open({}, { "GET /api/me/invite-code": { code: "XU456", ownerId: "xu" } })
  expect(screen.getByText(/改用官方活动码/)).toBeOnTheScreen()
  await press("分享拉人")
  expect(setStringAsync).toHaveBeenLastCalledWith(
    expect.stringMatching(/一起玩 → \S+\?invite=(?!XU456)[\w-]+$/),
  )
  expect(screen.getByText("系统分享不可用 · 召集文案已复制")).toBeOnTheScreen()
  expect(device.delivered).toEqual([])

  // A clipboard that resolves to false has copied nothing, so the share falls through to its last
  // resort, the saved poster.
  jest.mocked(setStringAsync).mockResolvedValueOnce(false)
  await press("分享拉人")
  expect(device.delivered).toHaveLength(1)
})

test("a host sees neither a result nor a name, whatever the answer holds", async () => {
  // The answer holds a revealed name and a conversation on purpose: the screen itself has to
  // withhold them from an organizer, and show just the reference.
  await open({
    organizer: true,
    signupId: "s1",
    mates: [{ ref: "01 号", revealed: true, name: "许念安", convId: "c" }],
  })
  expect(screen.getByText("01 号")).toBeOnTheScreen()
  expect(screen.queryByText(/许念安|名次|用时|次席登顶|进私聊|回声/)).toBeNull()
})

// The order of preference for a teammate: a conversation, then the profile, then the inbox. The
// last row has a name and a conversation but isn't revealed, so neither may show, and the match ID
// leads to the place for revealing. The first name is also trimmed.
test.each([
  [{ revealed: true, name: " 念安 ", convId: "c1", userId: "xu" }, "念安 · 进私聊", "/dm/c1"],
  [{ revealed: true, userId: "xu" }, "同学 · 认识 TA", "/profile/xu"],
  [{ revealed: true, name: "念安" }, "念安 · 去揭面台", "/inbox?tab=match"],
  [{ name: "念安", convId: "c1", matchId: "m1" }, "双盲队友 · 去亮身份", "/inbox?tab=match&matchId=m1"],
])("the teammate %j is offered as %s", async (mate, name, address) => {
  const app = await open({ mates: [{ ref: "飞鱼30", ...mate }] })
  await press(name)
  expect(app.address()).toBe(address)
})

// A Chinese character is about as wide as its font size, so 7 at 72 take 504, while 8 would take
// 576 and are set at 70 to take 560. Longer titles are cut to 14 characters and an ellipsis. The
// row of Ws gets a smaller size than those 15 signs, so the fit goes by width and not by count
// alone.
test.each([
  ["七个字正好放下", 72],
  ["第八个字就过线了", 70],
  ["二十个字的局名只有前十四个字能上海报的呀", 37, "二十个字的局名只有前十四个字…"],
  ["W".repeat(14), 35],
])("the title %s keeps within the poster's margins at size %i", (title, size, text = title) => {
  // Rows without a third value expect the title uncut, by way of the default.
  const texts = stepsOfKind(reportScene({ ...REPORT, title }, "link").steps, "text")
  expect(texts).toContainEqual(expect.objectContaining({ text, size }))
})

describe("the reflection", () => {
  const SOURCE = { sourceType: "expedition", sourceId: "s1" }
  // The source is the signup `s1` in both cases; just the `expeditionId` in the summary tells
  // whether the pending entry belongs to the game on the screen.
  const pendingFor = (expeditionId: string) => ({
    ok: true,
    pending: [
      samplePending({
        ...SOURCE,
        summary: { expeditionId, theme: null, campus: null, mode: null, startAt: null },
      }),
    ],
  })
  const UNWRITTEN = { ok: true, revision: 3, reflections: [] }
  const SAVED = { ...UNWRITTEN, reflections: [sampleReflection(SOURCE)] }
  const openWith = (pending: Answers[string], source: Answers[string]) =>
    open(
      { signupId: "s1" },
      {
        "GET /api/capabilities": {
          explorationReflectionV1: { enabled: true, contractVersion: "exploration_reflection_v1" },
        },
        "GET /api/exploration-reflection/pending": pending,
        "GET /api/exploration-reflection": source,
      },
    )

  // A new reflection needs both a pending entry for this game and a successful read of the source.
  // A saved one can be edited on the strength of the source alone, so a failing pending list
  // doesn't hide it.
  test.each([
    ["pending for another game", pendingFor("g2"), UNWRITTEN, []],
    ["pending but unconfirmed", pendingFor("g1"), status(403), []],
    ["saved while the pending list fails", status(403), SAVED, ["编辑经历回声"]],
  ])("%s", async (_name, pending, source, shown) => {
    await openWith(pending, source)
    expect(screen.queryAllByText(/经历回声/).map(({ props }) => props.children)).toEqual(shown)
  })

  test("is offered once a failed pending list has been read again", async () => {
    // The successful answer comes third, after two failures, and names this game, so the offer can
    // come only from the list that was read again.
    await openWith(inTurn(status(403), status(403), pendingFor("g1")), UNWRITTEN)
    await press("重试读取实景局回声资格")
    await press("为这次实景局写经历回声")
    expect(screen.getByText("这次实景局")).toBeOnTheScreen()
  })
})
