/*
 * Drives the entrance to the expeditions against a fake service: the peek at the realtime lobbies,
 * the scheduled list, reporting a game, the landmark count and what a visitor gets. A test hands
 * its own answers to the shared opener, which renders the screen and lets time pass until the
 * first reads are in. It then presses by role and name, and checks the words on the screen, the
 * address or the requests that went out.
 */
import { fireEvent, screen } from "@testing-library/react-native"
import { nativeUserActivity } from "@/core/activity/userActivity"
import { type Answers, fakeService, inTurn, status } from "@/testing/fakeService"
import { pass, renderScreen } from "@/testing/renderScreen"
import { Visits } from "@/testing/Visits"
import { ExpeditionDiscoverScreen } from "./ExpeditionDiscoverScreen"

const LIST = "GET /api/expedition/list"
const LOBBY = "GET /api/expedition/lobby"

/**
 * The start in 2099 keeps the game ahead of the clock. `changes` is spread last, so a test can
 * override a default field.
 */
const game = (changes: object) => ({
  id: "g1",
  campus: "zur",
  mode: "treasure",
  title: "红砖与圆顶",
  startAt: "2099-01-01T06:00:00.000Z",
  maxPlayers: 4,
  ...changes,
})
const lobby = (need: number, changes = {}) => ({ mode: "treasure", remainSec: 30, need, ...changes })

/**
 * The test's answers are spread after the defaults and replace them path by path. A null `as` is a
 * visitor, whereas leaving it out signs lin in.
 */
async function open(answers: Answers, as: string | null = "lin", screens = <ExpeditionDiscoverScreen />) {
  const app = await renderScreen(screens, {
    as,
    answers: {
      [LIST]: { items: [] },
      [LOBBY]: {},
      "GET /api/expedition/me": {},
      "GET /api/*": {},
      ...answers,
    },
  })
  await pass(3_000)
  return app
}

async function press(name: string, role = "button") {
  fireEvent.press(screen.getByRole(role, { name }))
  await pass(1_000)
}

test("the peek counts the open treasure hunts of both campuses, and a failed poll takes their place", async () => {
  nativeUserActivity.setAppState("active")
  // The two campuses take the first two answers. Of their four lobbies two count, those needing 3
  // and 2; the one with no seconds left and the chase game don't. Both of those need 1, so the
  // line "差 2 人" also proves that they are kept out of the minimum. The 403 is left for the next
  // poll.
  await open({
    [LOBBY]: inTurn(
      { lobbies: [lobby(3), lobby(1, { remainSec: 0 })] },
      { lobbies: [lobby(2), lobby(1, { mode: "hideseek" })] },
      status(403),
    ),
  })
  expect(screen.getByText("2 局正在凑人")).toBeOnTheScreen()
  expect(screen.getByText(/^差 2 人就开一局/)).toBeOnTheScreen()
  await pass(22_000)
  expect(screen.getByText(/实时大厅状态未读到/)).toBeOnTheScreen()
  expect(screen.queryByText(/局正在凑人/)).toBeNull()
})

test("chase games are not listed, and the chosen campus goes to the list and the host's form", async () => {
  const app = await open({ [LIST]: { items: [game({ mode: "hideseek" })] } })
  await press("北大", "radio")
  // Under "all" the query carries no campus; the choice of 北大 sends a second request with `dod`.
  expect(fakeService.requests(LIST).map(({ query }) => query)).toEqual([{}, { campus: "dod" }])
  await press("我来办第一场 →")
  expect(app.address()).toBe("/expedition/host?campus=dod")
})

test("a reported game leaves at once, though the service still lists it", async () => {
  // The second game is the viewer's own and has 4 of 4 places taken. It offers no report, so the
  // button's name below matches one element, and it must outlast the removal of the first.
  const items = [
    game({ isUserAuthored: true, viewerIsAuthor: false }),
    game({ id: "g2", title: "满了", signupCount: 4, isUserAuthored: true, viewerIsAuthor: true }),
  ]
  await open({ [LIST]: { items }, "POST /api/*": { ok: true } })
  await press("举报这条内容")
  await press("确认举报")
  expect(screen.queryByText("红砖与圆顶")).toBeNull()
  expect(screen.getByText("看看这局")).toBeOnTheScreen()
})

test("a reported game is there again at the next visit only for who has joined it", async () => {
  const foreign = { isUserAuthored: true, viewerIsAuthor: false }
  const items = [game({ ...foreign, joined: true }), game({ ...foreign, id: "g2", title: "绕湖半圈" })]
  // `Visits` lets the test leave the screen and come back within one app, so what is remembered of
  // the reports outlives the first visit.
  await open(
    { [LIST]: { items }, "POST /api/*": { ok: true } },
    "lin",
    <Visits to={ExpeditionDiscoverScreen} />,
  )
  for (const { id } of items) {
    // Two cards carry a report button of the same name, so the test ID tells them apart.
    fireEvent.press(screen.getByTestId(`expedition-list-${id}-report`))
    await pass(1_000)
    await press("确认举报")
  }
  // Both games are hidden during the visit in which they were reported, the joined one too. After
  // "再来" the joined one is back, since its member still needs the way in.
  expect(screen.getByText("这周还没人办局")).toBeOnTheScreen()
  await press("再来")
  expect(screen.getByRole("button", { name: "进入我的局" })).toBeOnTheScreen()
  expect(screen.queryByText("绕湖半圈")).toBeNull()
})

test("the second campus keeps its games and landmarks under its other name", async () => {
  // The totals add up over both campuses: 1 + 2 lit of 12 + 12 gives 3/24. Were `pku` not taken
  // for the second campus, the line would say less than 3.
  const lit = (collected: number) => ({ collected, total: 12, landmarks: [] })
  await open({
    [LIST]: { items: [game({ campus: "pku" })] },
    "GET /api/expedition/me": { pokedex: { zur: lit(1), pku: lit(2) } },
  })
  expect(screen.getByText("红砖与圆顶")).toBeOnTheScreen()
  expect(screen.getByText(/已点亮 3\/24/)).toBeOnTheScreen()
})

test("a visitor's way to the archive leads through signing in, and no report is offered that would fail", async () => {
  const app = await open({ [LIST]: { items: [game({ isUserAuthored: true, viewerIsAuthor: false })] } }, null)
  expect(screen.getByText("红砖与圆顶")).toBeOnTheScreen()
  expect(screen.queryByRole("button", { name: "举报这条内容" })).toBeNull()
  await press("登录后查看航海档案")
  // The return address is percent-encoded within the query, hence the decoding before the
  // comparison.
  expect(decodeURIComponent(app.address())).toBe("/sign-in?returnTo=/expedition/pokedex")
  expect(fakeService.paths("/api/expedition/me")).toEqual([])
})
