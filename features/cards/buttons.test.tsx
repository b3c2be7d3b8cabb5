/*
 * Checks that a button's question reaches the card its button means, even though its words could
 * call up another. Each row renders one card for one kind of member against faked answers, presses
 * a button and looks at what was left in questionAbout. A last test covers the opposite direction:
 * a question that opened the idea card must not end up in its field.
 */
import { fireEvent, screen } from "@testing-library/react-native"
import type { ComponentType } from "react"
import type { UserKind } from "@/core/queries/portraitPct"
import { questionAbout } from "@/shell/handOffs"
import type { Answers } from "@/testing/fakeService"
import { pass, renderScreen } from "@/testing/renderScreen"
import { BriefingCardImpl } from "./briefing/BriefingCard"
import { CuratorCardImpl } from "./curator/CuratorCard"
import { AnnualDinnerCardImpl } from "./dinner/AnnualDinnerCard"
import { IdeaBrowseCardImpl } from "./pool/IdeaBrowseCard"
import { IdeaCardImpl } from "./pool/IdeaCard"
import { ProximityCardImpl } from "./proximity/ProximityCard"
import { AnnualSnapshotCardImpl } from "./snapshot/AnnualSnapshotCard"
import { WeeklyRecapCardImpl } from "./weeklyRecap/WeeklyRecapCard"

/**
 * The card for plain talk about people, which the briefing's buttons also fall back on.
 */
const TALK = "match"
/**
 * Shared by all rows. Each row lays its portrait answer on top, so two rows with the same card
 * differ in the member's kind alone.
 */
const ANSWERS: Answers = {
  "GET /api/members": { items: [{ id: "zhou", name: "周屿", tags: ["储能"] }] },
  "GET /api/briefing": { items: [{ tone: "red", html: "一件事", actions: [] }] },
  "GET /api/recap/weekly": { weekNo: 9, counts: { total: 1 }, pastWeek: [] },
  "GET /api/snapshot*": { year: 2026, counts: {} },
  "GET /api/curator": { current: { name: "林舟", mine: true, theme: "悄悄测试" } },
  "GET /api/dinner*": { mine: { status: "yes" } },
  "GET /api/proximity": { here: null },
  "GET /api/idea": { received: [{ id: "a", body: "悄悄悬赏一个饭局" }], sent: [] },
}

// The annual dinner is still to come.
beforeEach(() => jest.useFakeTimers({ now: new Date("2026-11-14T12:00:00+08:00") }))

/** What each button asks holds a word that belongs to another card. */
test.each<[UserKind, string, string, ComponentType]>([
  ["thinker", "+ 投一个", "idea", IdeaBrowseCardImpl],
  ["curator", "+ 投一个", "idea", IdeaBrowseCardImpl],
  ["lurker", "聊聊 →", TALK, IdeaBrowseCardImpl],
  ["scout", "看更多", TALK, WeeklyRecapCardImpl],
  ["curator", "看更多", TALK, WeeklyRecapCardImpl],
  ["scout", "展开分析 →", TALK, AnnualSnapshotCardImpl],
  ["curator", "展开分析 →", TALK, AnnualSnapshotCardImpl],
  ["curator", "发起本月局 →", "meetup", CuratorCardImpl],
  ["curator", "准备这桌话题", TALK, AnnualDinnerCardImpl],
  ["curator", "帮我组一桌", "meetup", BriefingCardImpl],
  ["lurker", "去开启 →", "near_miss", ProximityCardImpl],
])("a %s who presses 「%s」 gets the card %s", async (kind, button, card, Card) => {
  await renderScreen(<Card />, { answers: { ...ANSWERS, "GET /api/portrait-pct": { pct: 90, kind } } })
  // The clock is faked, so whatever waits on a timer needs it moved on.
  await pass(200)
  // Waits for the button, since a card may draw it only after its answers are in; a button that
  // never comes fails the test here.
  fireEvent.press(await screen.findByText(button))
  // Compares the card and leaves the wording free, so a seed can be rephrased without touching the
  // table. A press that hands over nothing fails as well.
  expect(questionAbout.take()).toMatchObject({ card })
})

// The query is an instruction to the captain, so the field has to start empty with its example as
// placeholder.
test("what a button asks the captain is not offered as the member's idea", async () => {
  await renderScreen(<IdeaCardImpl query="帮我想一个有意思的问题扔进想法池" />, { answers: ANSWERS })
  expect(screen.getByPlaceholderText(/^例：/)).toHaveDisplayValue("")
})
