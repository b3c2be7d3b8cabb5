/*
 * Drives the whole channel screen against a fake service and checks what a member reads, which
 * address comes up and which requests went out. `open` renders the screen and `tap` presses by
 * visible text; both let time pass afterwards, so that the assertions see the answers that have
 * arrived. Answers queued with `inTurn` depend on the order of reads: one read more or less shifts
 * those that follow.
 */
import { fireEvent, screen } from "@testing-library/react-native"
import type { ComponentProps } from "react"
import {
  type Answer,
  type Answers,
  fakeService,
  heldAnswer,
  inTurn,
  lostConnection,
  status,
} from "@/testing/fakeService"
import { pass, renderScreen } from "@/testing/renderScreen"
import { ChannelScreen } from "./ChannelScreen"

const SHOUT = { id: "s1", type: "coffee", status: "open", body: "想聊聊实习" }
/**
 * The second idea leaves `viewerIsAuthor` out on purpose of the count below: just one of the two
 * offers a report.
 */
const IDEAS = {
  items: [
    { id: "i1", body: "夜里开一间茶室", viewerIsAuthor: false },
    { id: "i2", body: "修伞铺" },
  ],
}
/**
 * The screen's top bar asks for these too. A test's own answers are spread after them and so take
 * precedence.
 */
const TOP_BAR = { "GET /api/me": {}, "GET /api/profile/me": {}, "GET /api/channel/pulse": {} }

async function open(answers: Answers, props: ComponentProps<typeof ChannelScreen> = {}) {
  const app = await renderScreen(<ChannelScreen {...props} />, { answers: { ...TOP_BAR, ...answers } })
  await pass(100)
  return app
}

async function tap(name: string) {
  // `getAllByText` throws when nothing matches, so a missing label fails the test here. Of several
  // matches the first is pressed.
  const [first] = screen.getAllByText(name)
  if (first) fireEvent.press(first)
  await pass(100)
}

/**
 * Lists the scopes in the order of the requests, which shows both what was read and what was not.
 */
const scopesAsked = () => fakeService.requests("GET /api/shouts").map(({ query }) => query.scope)

test("a link names segment and tab, and one to the groups leads to the inbox", async () => {
  await open({ "GET /api/bounty": {}, "GET /api/shouts": {} }, { seg: "bounty", tab: "mine" })
  expect(screen.getByText("还没人在 ☕ 求解 · 第一个来？")).toBeTruthy()
  await tap("喊一声")
  expect(screen.getByText("你还没喊过。")).toBeTruthy()
  // The tab from the link was kept while the bounties were shown, and the open shouts were never
  // asked for.
  expect(scopesAsked()).toEqual(["mine"])

  expect((await open({}, { seg: "pods" })).address()).toBe("/inbox?tab=pod")
})

test("a reported shout stays away though it is still listed, and only then are the settled ones asked for", async () => {
  const settled = { ...SHOUT, id: "s2", status: "done", body: "借到伞了" }
  // The service goes on listing the reported shout as open, so its absence further down must be
  // the screen's own doing.
  await open({
    "GET /api/shouts": ({ query }) => ({ items: [query.scope === "open" ? SHOUT : settled] }),
    "POST /api/report": { ok: true },
  })
  expect(scopesAsked()).toEqual(["open"])
  await tap("举报")
  await tap("确认举报")
  // Time for the settled shouts, which are requested after the open list has become empty.
  await pass(100)
  expect(screen.queryByText(SHOUT.body)).toBeNull()
  expect(screen.getByText("现在没人在喊。")).toBeTruthy()
  expect(screen.getByText("借到伞了")).toBeTruthy()
  expect(screen.getByText("已办成")).toBeTruthy()
})

test("a failed read is no empty list, and tells of its retry", async () => {
  const again = heldAnswer()
  // The second answer is held back, which leaves a moment in which the retry's own text can be
  // seen.
  await open({ "GET /api/shouts": inTurn(status(403), again) })
  await tap("加载失败 · 点此重试")
  expect(screen.getByText("重新加载中…")).toBeTruthy()
  again.release({ items: [SHOUT] })
  await pass(100)
  expect(screen.getByText(SHOUT.body)).toBeTruthy()
})

// The third answer counts as a catch but names no place to go, so the screen stays and turns to
// the caught shouts. In the fourth, `ok: false` outweighs the `dmId` beside it.
test.each<[answer: Answer, toast: string, address: string, lastScope: string]>([
  [{ dmId: "d1" }, "已接住 · 进入私聊", "/dm/d1", "open"],
  [
    { groupMode: true, podId: "p1", memberCount: 2, maxMembers: 5 },
    "已加入私聊群 · 2/5 人",
    "/pod/p1",
    "open",
  ],
  [{ groupMode: true }, "已接住 · 进入私聊", "/", "claimed-by-me"],
  [{ ok: false, dmId: "d1" }, "接不上，可能已经被人抢先了", "/", "open"],
])("a catch answered with %j", async (answer, toast, address, lastScope) => {
  const app = await open({ "GET /api/shouts": { items: [SHOUT] }, "POST /api/shouts/s1/claim": answer })
  // With the first read forgotten, the last scope below must come from a read made after the
  // catch.
  fakeService.forgetRequests()
  await tap("接住 →")
  expect(screen.getByText(toast)).toBeTruthy()
  expect([app.address(), scopesAsked().at(-1)]).toEqual([address, lastScope])
})

// With the answer lost, the member's caught shouts decide: if the shout is among them with its
// `dmId`, the catch counts, and if the list is empty it is reported as a connection problem.
test.each([
  [[{ ...SHOUT, status: "claimed", dmId: "d1" }], "已接住 · 进入私聊", "/dm/d1"],
  [[], "网络连接不稳定，请稍后再试", "/"],
])("a catch whose answer is lost counts when the caught ones are %j", async (items, toast, address) => {
  const app = await open({
    "GET /api/shouts": ({ query }) => ({ items: query.scope === "open" ? [SHOUT] : items }),
    "POST /api/shouts/s1/claim": lostConnection,
  })
  await tap("接住 →")
  expect(screen.getByText(toast)).toBeTruthy()
  expect(app.address()).toBe(address)
})

test("a restore without its thread fails, and a list whose reload fails gives way to the retry", async () => {
  const caught = { ...SHOUT, status: "claimed", contextType: "deed", contextId: "both-midnight-walk" }
  // The repair answers `ok` without naming a thread, and the second read of the list is refused.
  const app = await open(
    {
      "GET /api/shouts": inTurn({ items: [caught] }, status(403)),
      "POST /api/shouts/s1/conversation/repair": { ok: true },
    },
    { tab: "mine" },
  )
  await tap("恢复私聊 →")
  expect(screen.getByText("私聊暂时无法恢复，请稍后重试")).toBeTruthy()
  expect(app.address()).toBe("/")
  // The shout from the first read must not stay on show beside the retry.
  expect(screen.queryByText(SHOUT.body)).toBeNull()
  expect(screen.getByText("加载失败 · 点此重试")).toBeTruthy()
})

test("one idea is answered at a time, and an answer without its thread is a failure", async () => {
  const answer = heldAnswer()
  const app = await open({ "GET /api/idea": IDEAS, "POST /api/idea/*": answer }, { seg: "idea" })
  expect(screen.getAllByText("举报")).toHaveLength(1)
  await tap("回应 →")
  expect(screen.getByText("回应中…")).toBeTruthy()
  // The first idea's answer is still held at this point, so this press falls into the wait.
  await tap("回应 →")
  answer.release({ ok: true })
  await pass(100)
  // The pattern covers both ideas, so a single path proves that the second press sent nothing.
  expect(fakeService.paths("POST /api/idea/*")).toEqual(["/api/idea/i1/respond"])
  expect(screen.getByText("回应失败 · 稍后再试")).toBeTruthy()
  expect(app.address()).toBe("/")
})

test("a member's own bounty in the open sea tells whom it reached, and can't be taken", async () => {
  // Two `peerIds` on the member's own bounty make the "2 人" below. The other bounty is the one
  // that offers the button.
  const items = [
    { id: "b1", body: "谁会修伞", viewerIsAuthor: true, payload: { peerIds: ["xu", "su"] } },
    { id: "b2", body: "谁懂合同", viewerIsAuthor: false },
  ]
  await open({ "GET /api/bounty": { items } }, { seg: "bounty" })
  expect(screen.getAllByText("我能答 →")).toHaveLength(1)
  expect(screen.getByText("已发给 2 人 · 有人接会进收件箱")).toBeTruthy()
})

test("a bounty that somebody else has answered leaves the open sea, and no longer waits among its author's own", async () => {
  const bounty = { id: "b1", body: "谁会修伞", viewerIsAuthor: false }
  // It still has a `peerIds` entry, so the missing "waiting" line at the end is due to
  // `isSettled`.
  const own = { id: "b2", body: "谁懂合同", isSettled: true, payload: { peerIds: ["xu"] } }
  // Three reads in order: the open sea, the open sea again after the 409, and the member's own
  // bounties.
  await open(
    {
      "GET /api/bounty": inTurn({ items: [bounty] }, { items: [] }, { posted: [own] }),
      "POST /api/bounty/b1/respond": status(409, { msg: "这条悬赏已经有人答上了" }),
    },
    { seg: "bounty" },
  )
  await tap("我能答 →")
  // The words come from the service's `msg`.
  expect(screen.getByText("这条悬赏已经有人答上了")).toBeTruthy()
  expect(screen.queryByText("谁会修伞")).toBeNull()
  await tap("我发的")
  expect(screen.getByText("已完成")).toBeTruthy()
  expect(screen.queryByText(/有人接会进收件箱/)).toBeNull()
})

test("an idea for a single reader is said to be in the pool to neither side", async () => {
  // The same idea is served as received and as sent, so both sides are checked with one object.
  const idea = { id: "i1", body: "想悄悄换个方向", isForOne: true }
  await open({ "GET /api/idea": { items: [idea], sent: [idea] } }, { seg: "idea" })
  expect(screen.getByText(/有人丢给你/)).toBeTruthy()
  await tap("我发的")
  expect(screen.getByText(/只投给 1 人/)).toBeTruthy()
  expect(screen.queryByText(/丢进池子/)).toBeNull()
})
