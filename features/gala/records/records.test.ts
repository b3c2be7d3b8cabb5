/*
 * Checks how records from outside are taken in, and how much one bad value costs. A follow-up is
 * refused whole for a single flaw, while the member's record gives up only the damaged field. A
 * wall is parsed first and then cleaned of placeholder slots, which decides whose counts it shows.
 */
import * as v from "valibot"
import { GalaMeSchema } from "./me"
import { galaFollowUpDueAt, galaOutcomeOfAction, normalizeGalaPetalFollowUp } from "./petalFollowUp"
import { GalaWallSchema, sanitizeGalaRosterWall } from "./wall"

/**
 * Must stay valid, since the cases below spread one flaw over it. It sits on the edge of what
 * passes: a note of exactly 280 UTF-16 units, an upper-case id and a bare date.
 */
const FOLLOW_UP = {
  id: "3F2B8C1E-9A4D-4C7B-B1E2-0D5A6F7C8E90",
  kind: "meet_again",
  note: "字".repeat(280),
  dueAt: "2026-08-29",
  status: "open",
  outcome: null,
  revision: 1,
  completedAt: null,
  createdAt: "2026-08-28T12:00:00.000Z",
  updatedAt: "2026-08-28T12:00:00.000Z",
}

describe("a follow-up", () => {
  test("keeps its own fields and no others", () => {
    expect(normalizeGalaPetalFollowUp({ ...FOLLOW_UP, authorId: "lin" })).toEqual(FOLLOW_UP)
  })

  // 141 blossoms take two UTF-16 units each, so 282 is over the limit of 280. An undefined outcome
  // fails because only null may stand for none. The two ids differ from a good one in the first
  // digit of the third or the fourth group.
  test.each([
    { note: "🌸".repeat(141) },
    { revision: 0 },
    { revision: 2.5 },
    { revision: "1" },
    { outcome: undefined },
    { completedAt: undefined },
    { id: "3f2b8c1e-9a4d-7c7b-b1e2-0d5a6f7c8e90" },
    { id: "3f2b8c1e-9a4d-4c7b-c1e2-0d5a6f7c8e90" },
    { dueAt: "soon" },
    { kind: "lunch" },
  ])("counts as none with %p", (flaw) => {
    expect(normalizeGalaPetalFollowUp({ ...FOLLOW_UP, ...flaw })).toBeNull()
  })

  // Days are counted on the calendar, not in blocks of 24 hours: 30 August 23:30 plus three days
  // is 2 September 10:00, only 58.5 hours later. Dates built from local parts keep this true in
  // any time zone.
  test.each([
    ["tomorrow", new Date(2026, 7, 29, 0, 5), new Date(2026, 7, 30, 10)],
    ["three_days", new Date(2026, 7, 30, 23, 30), new Date(2026, 8, 2, 10)],
    ["next_week", new Date(2026, 11, 28, 9), new Date(2027, 0, 4, 10)],
  ] as const)("is due at ten on the device's day for %s", (preset, now, due) => {
    expect(galaFollowUpDueAt(preset, now)).toBe(due.toISOString())
  })

  test.each([
    ["done", "meet_again", "scheduled"],
    ["done", "other", "continued"],
    ["done", "make_intro", "fulfilled"],
    ["dismiss", "meet_again", "not_needed"],
    ["reopen", "meet_again", null],
  ] as const)("%s on %s records %s", (action, kind, outcome) => {
    expect(galaOutcomeOfAction(action, kind)).toBe(outcome)
  })
})

test("a damaged field of the member's record costs that field alone", () => {
  const me = v.parse(GalaMeSchema, {
    greetedMe: "many",
    mutualGreets: "2",
    referrals: { count: "2", peers: 5 },
    edges: [{ edgeId: "e1", peer: { id: "t1" }, petalFollowUp: { ...FOLLOW_UP, revision: 0 } }],
  })
  // The text "2" is read as a number under referrals but becomes 0 for mutualGreets. The edge
  // outlives its unreadable follow-up.
  expect(me).toMatchObject({
    ticket: null,
    greetedMe: [],
    mutualGreets: 0,
    referrals: { count: 2, peers: [], by: null },
    edges: [{ edgeId: "e1", petalFollowUp: null }],
  })
})

describe("the wall", () => {
  // The counts of 9 deliberately disagree with the few tickets, so a recount shows.
  const wallOf = (...tickets: [name: unknown, classLabel: string, lit: boolean][]) =>
    v.parse(GalaWallSchema, {
      lit: 9,
      total: 9,
      tickets: tickets.map(([name, classLabel, lit], id) => ({ id: `t${id}`, name, classLabel, lit })),
      classes: ["1班", "3班"].map((classLabel) => ({ classLabel, total: 9, lit: 9 })),
    })

  // A name that merely contains the placeholder is a person. `toBe` demands the same object back,
  // not a copy.
  test("keeps the service's counts where every slot is a person", () => {
    const wall = wallOf(["等待区主任", "1班", true], [7, "3班", false])
    expect(sanitizeGalaRosterWall(wall)).toBe(wall)
  })

  // The guest of 6班 counts towards the wall's 3 but has no class entry, so the classes add up to
  // 2.
  test("loses its waiting slots, and every class is counted anew", () => {
    const wall = wallOf(
      [" 等待区 ", "3班", true],
      ["林舟", "1班", true],
      ["许念安", "1班", false],
      ["客人", "6班", true],
    )
    expect(sanitizeGalaRosterWall(wall)).toMatchObject({
      total: 3,
      lit: 2,
      classes: [
        { total: 2, lit: 1 },
        { total: 0, lit: 0 },
      ],
    })
  })

  test("without a list of tickets is no empty wall", () => {
    expect(v.is(GalaWallSchema, { live: true, classes: [] })).toBe(false)
  })
})
