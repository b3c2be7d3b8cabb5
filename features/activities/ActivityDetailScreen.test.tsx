/*
 * Renders the detail screen against a fake service, sets the route parameters as a link would, and
 * checks the texts and buttons that result. Most tests go through `openDetail`, which puts the
 * same activity into the address and the catalog; a test replaces single answers where the two
 * should disagree or a request should fail. The order is fixed: render, set the parameters inside
 * `act`, then let time pass so that the queries can answer.
 */
import { useQueryClient } from "@tanstack/react-query"
import { act, fireEvent, screen } from "@testing-library/react-native"
import { setStringAsync } from "expo-clipboard"
import { useState } from "react"
import { Linking } from "react-native"
import { type Answers, fakeService, heldAnswer, status } from "@/testing/fakeService"
import { pass, renderScreen } from "@/testing/renderScreen"
import { setRouteParams } from "@/ui/navigation"
import { ActivityDetailScreen } from "./ActivityDetailScreen"
import { activitiesQuery } from "./catalog/activitiesQuery"

const WALK = {
  id: "walk",
  title: "夜游",
  school: "zu",
  url: "https://events.example/walk",
}
/**
 * No `userId` and not connected, so a roster row made from it has nobody to open.
 */
const MASKED = { name: "许**", memberNo: 2, identity: "zu · 博士", connected: false }

/**
 * `as: null` renders the screen for a visitor; leaving it out gives a signed-in member. `answers`
 * replace the defaults path by path.
 */
type Options = { as?: null; language?: "en"; answers?: Answers }

/** Opens the address of an activity that the catalog has, unless `answers` say otherwise. */
async function openDetail(params: Record<string, string>, { answers, ...options }: Options = {}) {
  // `params` come last, so they override the catalog's copy as well as the address. With
  // `companionEligible: ""` the catalog no longer says true, and the activity isn't eligible.
  const listed = { ...WALK, companionEligible: true, ...params }
  // The current catalog is requested without a scope, so for an address without one both sides of
  // the comparison are undefined and the activity is listed there. With the scope "past" only the
  // archive lists it.
  const app = await renderScreen(<ActivityDetailScreen />, {
    ...options,
    answers: {
      "GET /api/activities": ({ query }) => ({ activities: query.scope === params.scope ? [listed] : [] }),
      "GET /api/me/activity-commitment": { ok: true, version: "activity_commitment_v1", commitments: [] },
      "GET /api/me/invite-code": { code: "AB12", ownerId: "lin" },
      "GET /api/events/peers": { items: [MASKED] },
      ...answers,
    },
  })
  act(() => setRouteParams({ ...WALK, ...params }))
  await pass(100)
  return app
}

/**
 * The order counts: the offered parts are collected in the order of these keys and compared with
 * the expected lists as arrays.
 */
const PARTS = {
  company: "找人一起去 →",
  mark: "想试",
  roster: "WHO ELSE · 谁也去",
  unverified: /^同行暂未开放/,
  signIn: "登录后继续这场探索 →",
  preview: "登录后看看同行选择 ↗",
  share: "复制链接",
}

// An empty id offers nothing, not even sharing, because it is unknown without any catalog being
// read. In the archive a member loses company, mark and roster together, and the notice about
// verification stays away too.
test.each([
  ["a member", {}, ["company", "mark", "roster", "share"]],
  ["a member", { companionEligible: "" }, ["mark", "unverified", "share"]],
  ["a member", { scope: "past" }, ["share"]],
  ["a member", { id: "" }, []],
  ["a visitor", {}, ["signIn", "preview", "share"]],
  ["a visitor", { scope: "past" }, ["signIn", "share"]],
  ["a visitor", { id: "two words" }, ["share"]],
])("%s at an activity with %j is offered %j", async (who, params, parts) => {
  await openDetail(params, who === "a visitor" ? { as: null } : {})
  const shown = Object.entries(PARTS).filter(([, text]) => screen.queryByText(text))
  expect(shown.map(([name]) => name)).toEqual(parts)
})

test("the roster counts everybody, shows twelve, opens only who is connected, and gives way to a failure", async () => {
  // Thirteen peers: one with a `userId` but no connection, one connected, and eleven plain copies.
  const items = [
    { ...MASKED, name: "韩**", userId: "han" },
    { name: "周屿", connected: true, userId: "zhou" },
    ...Array(11).fill(MASKED),
  ]
  const app = await openDetail({}, { language: "en", answers: { "GET /api/events/peers": { items } } })
  expect(screen.getByText(/^13 peers are/)).toBeTruthy()
  // Twelve of the thirteen rows are drawn. One is 周屿, which leaves eleven hidden ones: 韩** and ten
  // of the eleven copies.
  expect(screen.getAllByText("Identity hidden")).toHaveLength(11)
  expect(screen.queryByRole("button", { name: /韩/ })).toBeNull()
  expect(screen.getByRole("button", { name: /周屿/ })).toBeTruthy()

  // The roster has already loaded, and React Query keeps earlier data when a refetch fails. The
  // test makes sure that the failure is shown in place of those old names. The long wait leaves
  // time for repeated attempts, should the query make them.
  fakeService.answer({ "GET /api/events/peers": status(500) })
  void app.queryClient.invalidateQueries({ queryKey: ["event-peers"] })
  await pass(20_000)
  expect(screen.getByText("Companion roster could not be loaded")).toBeTruthy()
  expect(screen.queryByText("周屿")).toBeNull()
})

test("an address neither names the host of an event nor leads to a page of its own", async () => {
  // The first address uses these texts with the id of a listed activity, so the catalog's title
  // and link must win. The second uses an id that neither catalog has.
  const forged = { title: "领取校友补贴", org: "校友总会", url: "https://elsewhere.example/pay" }
  const openURL = jest.spyOn(Linking, "openURL").mockResolvedValue(true)
  await openDetail({}, { answers: { "GET /api/activities": { activities: [WALK] } } })
  act(() => setRouteParams({ ...WALK, ...forged }))
  await pass(100)
  expect(screen.queryByText(/校友/)).toBeNull()
  fireEvent.press(screen.getByText("查看准入/报名 →"))
  expect(openURL.mock.lastCall).toEqual([WALK.url])

  act(() => setRouteParams({ ...forged, id: "no-such-event" }))
  await pass(100)
  expect(screen.getByText("这场活动已不在当前目录")).toBeTruthy()
  expect(screen.queryByText(/校友|查看准入/)).toBeNull()
})

/** With the catalogs of an earlier visit, which lack the activity. */
function SinceLastVisit() {
  // The cache is filled in a state initializer, which runs once and before the child's first
  // render. An effect would run only after the child had already looked at an empty cache.
  // `updatedAt: 1` makes the copies long stale, so that both are fetched again on mount.
  const cache = useQueryClient()
  useState(() => {
    for (const scope of ["now", "past"] as const)
      cache.setQueryData(activitiesQuery(scope).queryKey, { activities: [] }, { updatedAt: 1 })
  })
  return <ActivityDetailScreen />
}

test("an activity announced since the last visit isn't called gone while the catalog is read anew", async () => {
  // Both cached catalogs are empty but count as read, so the archive is asked at once too and two
  // requests are held. Until they are released the title comes from the address; only after both
  // fresh answers may the screen say that the activity is gone.
  const catalog = heldAnswer()
  await renderScreen(<SinceLastVisit />, { as: null, answers: { "GET /api/activities": catalog } })
  act(() => setRouteParams(WALK))
  await pass(100)
  expect(screen.getByText("夜游")).toBeOnTheScreen()
  catalog.release({ activities: [] }, 0)
  catalog.release({ activities: [] }, 1)
  expect(await screen.findByText("这场活动已不在当前目录")).toBeOnTheScreen()
})

test("a source that the phone can't open is told", async () => {
  jest.spyOn(Linking, "openURL").mockRejectedValue(new Error("No activity found"))
  await openDetail({})
  fireEvent.press(screen.getByText("查看准入/报名 →"))
  expect(await screen.findByText("没能打开原始来源 · 可复制地址到浏览器")).toBeTruthy()
})

// "明天" would mislead whoever reads the copy on another day, so the text must carry the full date
// from `startsAt`. 11:00 UTC appears as 19:00, eight hours ahead. The code AB12 is the one that
// `openDetail` answers for the invite code.
test.each([
  [
    undefined,
    /^夜游\nzu · 2026年12月30日 周三 19:00\n在 .+顺路一起：\S+\/api\/s\/activity\/walk\?invite=AB12$/,
  ],
  ["en", /^夜游 · zu · Wed, 12\/30\/2026 19:00\n\S+\/api\/s\/activity\/walk\?invite=AB12$/],
] as const)("the copied text names the day and carries the member's code (%s)", async (language, text) => {
  await openDetail({ when: "明天 19:00", startsAt: "2026-12-30T11:00:00Z" }, { language })
  fireEvent.press(screen.getByTestId("activity-share-copy"))
  await pass(100)
  expect(jest.mocked(setStringAsync).mock.lastCall?.[0]).toMatch(text)
})
