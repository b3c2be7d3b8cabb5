/*
 * Holds the rules about guests to worked examples: affinity of titles, openers, the codex with its
 * filters and groups, the day's matches and the hash behind their order. Tickets come from the
 * `aTicket` fixture, and a case names just the fields that matter to it. The expected sentences
 * are the Chinese ones, so a change of those texts shows up here too.
 */
import { testById } from "@/features/persona/personaTests"
import { aTicket } from "../records/fixtures"
import type { GalaTicket } from "../records/wall"
import { GALA_FAMILY_BY_ARCHETYPE, galaAffinity } from "./archetypes"
import {
  type CodexFilter,
  galaCodexColumns,
  galaCodexFilters,
  galaCommonGround,
  galaTopicClusters,
  splitCodexTiers,
} from "./codex"
import { galaDailyMatch, galaDailyMatchPool } from "./dailyMatch"
import { galaCodexHash, galaDateKey } from "./dailyOrder"
import { galaConnectionDraft, galaSparkOpener } from "./openers"

const idsOf = (tickets: readonly GalaTicket[]) => tickets.map(({ id }) => id).join(" ")

// The lists are compared in order, so the families must also keep the sequence of the test's
// results.
test("the families hold exactly the titles of the social persona test", () => {
  expect(Object.keys(GALA_FAMILY_BY_ARCHETYPE)).toEqual(testById("social")?.resultKeys)
})

// Padding is ignored, and two blank titles are no match rather than the same one. The
// "constructor" row guards the lookup against names that every plain object inherits.
test.each([
  ["织网者", " 观星者 ", "complement"],
  ["老将", "拓荒者", "complement"],
  ["织网者", "共鸣者", null],
  ["守夜人", "守夜人 ", "same"],
  ["守夜人", "constructor", null],
  ["", " ", null],
])("the affinity of %j and %j is %s", (mine, theirs, affinity) => {
  expect(galaAffinity(mine, theirs)).toBe(affinity)
})

// An ask-me label with nothing behind it falls through to the motto. The last draft passes the
// motto's text instead of its key, and so gets the fallback.
test("an opening takes the card's own question first, then the motto's by its key", () => {
  expect(galaSparkOpener({ bio: "问我：半马", motto: "deeds" })).toBe("TA 说了随便问：『半马』")
  expect(galaSparkOpener({ bio: "问我：", motto: "renew" })).toBe("「常学常新 —— 你最近学的新东西是什么？」")
  expect(galaConnectionDraft("问我：半马", "", "live")).toBe(
    "现场先交换一问：你在名片里说可以问「半马」——我想从这里开始：半马",
  )
  expect(galaConnectionDraft("", "行胜于言", "before")).toMatch(/^会前先交换一问：还没挑自己那句/)
})

// One roster serves the cases below: a and b share a motto, once by key and once by its text, c is
// not lit, and b has a blank bio.
describe("the codex", () => {
  const roster = [
    aTicket("a", { classLabel: "2班", motto: "deeds", bio: "可聊：机器学习、SaaS" }),
    aTicket("b", { classLabel: "其他", motto: "行胜于言", bio: " " }),
    aTicket("c", { classLabel: "2班", lit: false }),
    aTicket("d", { classLabel: "1班", bio: "在做：SaaS\n可聊：机器学习" }),
    aTicket("e", { classLabel: "1班", motto: "renew" }),
    aTicket("f", { classLabel: "3班", bio: "可聊：机器学习" }),
    aTicket("g", { classLabel: "3班", bio: "可聊：机器" }),
  ]

  // The class filter keeps c although it is unlit. The topic "saas" finds a, who can talk about
  // it, but not d, who names it under 在做. A topic filter without a value leaves the roster whole.
  test.each<[CodexFilter, string]>([
    [{ kind: "lit" }, "a b d e f g"],
    [{ kind: "carded" }, "a d f g"],
    [{ kind: "class", value: " 2班 " }, "a c"],
    [{ kind: "motto", value: "deeds" }, "a b"],
    [{ kind: "motto", value: "无问西东" }, "a b c d e f g"],
    [{ kind: "topic", value: "saas" }, "a"],
    [{ kind: "topic" }, "a b c d e f g"],
  ])("filters by %j", (filter, ids) => {
    expect(idsOf(galaCodexFilters(roster, filter).tickets)).toBe(ids)
  })

  // 机器学习 is shared by a, d and f. Its slice 机器 stays because g adds to it, while 器学 has the same
  // three people and goes. SaaS stands in one 可聊 line only, so it is not shared.
  test("names a shared topic once, without the fragments that nobody else adds to", () => {
    expect(galaTopicClusters(roster)).toEqual([
      { topic: "机器", ids: ["a", "d", "f", "g"], count: 4 },
      { topic: "机器学习", ids: ["a", "d", "f"], count: 3 },
    ])
  })

  // 其他 is not among the given classes and comes after them. 3班 is absent because both of its
  // guests have written a card, so nobody there is waiting.
  test("groups those without a card in the order of the classes", () => {
    const { groups } = splitCodexTiers(roster, ["1班", "2班", "3班"])
    expect(
      groups.map(({ classLabel, waiting, written, total }) => [classLabel, idsOf(waiting), written, total]),
    ).toEqual([
      ["1班", "e", 1, 2],
      ["2班", "c", 1, 2],
      ["其他", "b", 0, 1],
    ])
  })

  // The count is rounded down, and cards are dealt in turn: 2.7 gives two columns, 0 2 4 and 1 3.
  // Zero and NaN fall back to a single column.
  test.each([
    [2.7, "024 13"],
    [0, "01234"],
    [Number.NaN, "01234"],
  ])("deals five cards into %d columns", (count, dealt) => {
    expect(
      galaCodexColumns([0, 1, 2, 3, 4], count)
        .map((column) => column.join(""))
        .join(" "),
    ).toBe(dealt)
  })

  test("finds common ground with others, not with oneself", () => {
    const me = aTicket("me", { motto: "deeds", archetype: "织网者", bio: "在做：出海" })
    const other = aTicket("other", { motto: "行胜于言", archetype: "隐士", bio: "想找：懂出海的人" })
    expect(galaCommonGround(me, other)).toEqual([
      "你们都选了「行胜于言」",
      "TA 是隐士 —— 和你互补",
      "TA 想找的「出海」正是你在做的",
    ])
    expect(galaCommonGround(me, me)).toEqual([])
  })
})

// The thirty of the crowd share the member's motto, so each has a reason and only order and limits
// decide. Their bio 茶 gives them a card but no topic, since a Chinese word needs two characters to
// be compared.
describe("the day's matches", () => {
  const DAY = "2026-08-25"
  const me = aTicket("me", {
    classLabel: "1班",
    motto: "deeds",
    archetype: "织网者",
    bio: "在做：增长\n想找：帆船",
  })
  const crowd = Array.from({ length: 30 }, (_, n) =>
    aTicket(`t${n}`, { classLabel: "2班", motto: "deeds", bio: "茶" }),
  )

  // The last three rows share the motto, so they would match but for the one field that rules them
  // out. An undefined result stands for a null match, because the optional chain below ends there.
  test.each<[string, Partial<GalaTicket>, string | undefined]>([
    [
      "four reasons keep three",
      { archetype: "隐士", motto: "deeds", bio: "想找：增长\n在做：帆船" },
      "complement fit motto",
    ],
    ["the word that fits is no topic too", { bio: "想找：增长" }, "fit"],
    ["prose is compared whole", { bio: "周末玩帆船" }, "topic"],
    ["nobody comes without a reason", { bio: "茶" }, undefined],
    ["nor unlit", { motto: "deeds", bio: "茶", lit: false }, undefined],
    ["nor without a card", { motto: "deeds", bio: " " }, undefined],
    ["nor from the own class", { motto: "deeds", bio: "茶", classLabel: "1班 " }, undefined],
  ])("%s", (_, fields, kinds) => {
    // The fields are spread after the class, which lets the last row put the guest into the
    // member's own class.
    const match = galaDailyMatch([me, aTicket("other", { classLabel: "2班", ...fields })], me, DAY)
    expect(match?.details.map(({ kind }) => kind).join(" ")).toBe(kinds)
  })

  test("a reason is told from the member's side", () => {
    const other = aTicket("other", { archetype: "解谜者", bio: "茶" })
    expect(galaDailyMatch([other], me, DAY)?.reasons).toEqual([
      "你是织网者，TA 是解谜者。深思型的人 —— 你带场子，他给你深度",
    ])
  })

  // The pools are compared as ordered lists of ids, so another sequence of the same five would
  // count as different too.
  test("five stay for the day, whatever the roster's order, and differ by day and by member", () => {
    const pool = (roster: GalaTicket[], member = me, day = DAY) =>
      galaDailyMatchPool(roster, member, day).map(({ ticket }) => ticket.id)
    expect(pool(crowd)).toHaveLength(5)
    expect(pool([...crowd].reverse())).toEqual(pool(crowd))
    expect(pool(crowd, me, "2026-08-26")).not.toEqual(pool(crowd))
    expect(pool(crowd, { ...me, id: "you" })).not.toEqual(pool(crowd))
  })

  // A `max` of 30 is beyond the scan limit, so the length of 20 comes from that limit alone.
  test("only the first twenty of the day's order are looked at", () => {
    const first = galaDailyMatchPool(crowd, me, DAY, { max: 30 }).map(({ ticket }) => ticket)
    expect(first).toHaveLength(20)
    // The pool hands back the roster's own objects, which is why `includes` finds them. Without a
    // motto the first twenty have no reason left; the ten behind them still do, and must not be
    // reached.
    const withReasonsBehind = crowd.map((ticket) =>
      first.includes(ticket) ? { ...ticket, motto: "" } : ticket,
    )
    expect(galaDailyMatch(withReasonsBehind, me, DAY)).toBeNull()
  })

  // An empty text gives the hash's starting value, and 班 goes in as one code unit, not as its
  // UTF-8 bytes. Month 7 is August; half past midnight and half past eleven at night must fall on
  // the same local day, which a day taken in UTC would miss in most time zones.
  test("the order's hash runs over code units, and its day is the device's", () => {
    expect(["", "abc", "班"].map(galaCodexHash)).toEqual([2166136261, 0x1a47e90b, 0x688ae8f8])
    expect([0, 23].map((hour) => galaDateKey(new Date(2026, 7, 5, hour, 30)))).toEqual([
      "2026-08-05",
      "2026-08-05",
    ])
  })
})
