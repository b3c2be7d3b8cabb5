/*
 * Renders the card over a cache that already holds a portrait, and checks when a lock stands in
 * its place, how full the lock's bar is and when people found by the reply lift it. The bar's test
 * id serves as the sign of a lock. Which kinds of member a card is meant for is asked of
 * `isMeantFor` directly.
 */
import { QueryClient, QueryClientProvider } from "@tanstack/react-query"
import { render, screen } from "@testing-library/react-native"
import { StyleSheet } from "react-native"
import type { IntentKind } from "@/core/chat/intentKinds"
import type { ChatMatches } from "@/core/chat/messages"
import { type PortraitPct, portraitPctQuery } from "@/core/queries/portraitPct"
import { isMeantFor } from "./cardKinds"
import { IntentCard } from "./IntentCard"
import type { TurnOfCard } from "./kit/turnOfCard"

beforeEach(() => jest.useFakeTimers())

/**
 * Seeding the cache before the render lets the assertions follow at once, without waiting for a
 * request. The infinite `gcTime` keeps the client from setting a collection timer, and a new
 * client for each call keeps portraits apart.
 */
function show(kind: IntentKind, portrait: PortraitPct, turn: TurnOfCard = {}): void {
  const client = new QueryClient({ defaultOptions: { queries: { gcTime: Number.POSITIVE_INFINITY } } })
  client.setQueryData(portraitPctQuery().queryKey, portrait)
  render(
    <QueryClientProvider client={client}>
      <IntentCard kind={kind} {...turn} />
    </QueryClientProvider>,
  )
}

test.each([
  ["opener", { pct: 25, kind: null }, "63%"],
  ["opener", { pct: 39.8, kind: "builder" }, "99%"],
  ["opener", { pct: 25, kind: "mover" }, undefined],
  ["briefing", { pct: 60, kind: "builder" }, "75%"],
  ["briefing", { pct: 60, kind: "scout" }, undefined],
] as const)("%s waits for a fuller profile: %j", (kind, portrait, filled) => {
  show(kind, portrait)
  const bar = screen.queryByTestId("unlocked", { includeHiddenElements: true })
  expect(bar ? StyleSheet.flatten(bar.props.style).width : undefined).toBe(filled)
  screen.unmount() // Before an unlocked card has loaded.
})

test("a lock gives way to the people whom the reply has found, but not to a namesake", () => {
  const matches = { demandLabel: null, weak: false, items: [{ id: "zhou", name: "周屿" }] } as ChatMatches
  const newcomer = { pct: 14, kind: null }
  const isLocked = () => screen.queryByTestId("unlocked", { includeHiddenElements: true }) !== null
  show("opener", newcomer, { matches, query: "帮我找人约，并写一条开场白" })
  expect(isLocked()).toBe(false)
  screen.unmount()
  // The same match no longer counts: the question names the person, while `personId` points to
  // someone else.
  show("opener", newcomer, { matches, query: "帮我给周屿写一条开场白", personId: "other" })
  expect(isLocked()).toBe(true)
})

test("some cards are not for every kind of member; an unknown kind is refused none", () => {
  const cases = [
    ["fake_asleep", "lurker"],
    ["silent_answer", "lurker"],
    ["curator", "thinker"],
    ["curator", "curator"],
    ["curator", null],
    ["silent_answer", null],
    ["match", "lurker"],
  ] as const
  // In the order of the cases above. A null kind passes even for `curator`, which refuses a
  // thinker.
  expect(cases.map(([intent, kind]) => isMeantFor(intent, kind))).toEqual([
    false,
    false,
    false,
    true,
    true,
    true,
    true,
  ])
})
