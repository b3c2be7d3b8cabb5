/*
 * Tests the expedition rules against a fixed clock, mostly as rows of one table. A row holds a
 * name, a computed value and the expected one, and the helpers above the table fill in what the
 * rows have in common. The computed values are worked out while the table is built, so a helper
 * that throws stops the whole file and not just its row. Two further tests cover reading the list
 * and the layout's numbers.
 */
import { ApiError, WordedError } from "@/core/api/errors"
import { currentExpeditionPointId } from "../records/detail"
import { activePresenceTeammates } from "../records/presence"
import { normalizeExpeditionListResponse } from "./expeditionList"
import { expeditionCheckinFailureMessage, expeditionErrorMessage } from "./failures"
import {
  expeditionCheckinRangeMessage,
  validateExpeditionCheckinPosition,
  validateExpeditionRealtimeEntryPosition,
} from "./gates"
import { expeditionOperationalLayoutForViewport } from "./layout"
import { expeditionLobbyPath } from "./lobbyPath"
import { fillRatio } from "./numbers"
import { expeditionReportMateEntry, expeditionReportPresentation, rankMedal } from "./report"
import { fmtDuration, fmtRemain, parseExpeditionStartAt, startLabel, whenLabel } from "./times"

/**
 * Noon on 1 February 2027 in local time, as months count from 0. The typed starts in the table,
 * such as 2027-02-01 12:01, are meant in the same local time.
 */
const NOW = new Date(2027, 1, 1, 12, 0).getTime()
const HOUR = 3_600_000
/**
 * A negative value lies ahead: ago(-5_000) is five seconds after NOW.
 */
const ago = (ms: number) => new Date(NOW - ms).toISOString()
/**
 * Matches one telling phrase, so the rest of a message can be reworded without breaking its row.
 */
const saying = (words: string) => expect.stringContaining(words)

/**
 * Age in milliseconds, accuracy in metres. NOW has to be passed, since the rule would otherwise
 * take the real clock.
 */
const checkin = (age: number, acc: number | null) =>
  validateExpeditionCheckinPosition({ acc, capturedAt: ago(age) }, NOW)
const entry = (age: number, accuracy: number) =>
  validateExpeditionRealtimeEntryPosition({ accuracy, capturedAt: ago(age) }, NOW)
/**
 * Puts the fix so many metres north of the point. On the sphere that haversineMeters uses, a
 * degree of latitude is π × 12,742,000 / 360, about 111,195 m. A radius of 0 isn't usable, so the
 * default of 60 applies, and the accuracy of 12 raises the limit to 72: 71.9 passes and 80 does
 * not.
 */
const north = (meters: number, point: object = { lat: 40, lng: 116, radiusM: 0 }) =>
  expeditionCheckinRangeMessage({ lat: 40 + meters / 111_195, lng: 116, acc: 12 }, point)
/**
 * Gives one teammate the stamps of the row and returns the time of whoever still counts as
 * present. An empty list means dropped, and the time itself shows which stamp was used.
 */
const live = (stamps: object, ttlSec?: unknown) =>
  activePresenceTeammates({ ttlSec, teammates: [{ ref: "A", lat: 40, lng: 116, ...stamps }] }, NOW).map(
    ({ capturedAt }) => capturedAt,
  )
/**
 * Null stands for an accepted start.
 */
const start = (text: string, now = NOW) => parseExpeditionStartAt(text, now).error
/**
 * A 409 whose body is the given object. The message matters too: it is what remains when the body
 * has no words fit to show, as in the row of the leak.
 */
const refusal = (body: object, message = "状态已经变化") =>
  new ApiError(message, 409, false, JSON.stringify(body))
/**
 * The plain word "fallback" shows that no other source supplied the text.
 */
const words = (error: unknown) => expeditionErrorMessage(error, "fallback")
/**
 * Flags are spread last, so a row can lock a point that is open by default.
 */
const point = (id: string, seq: number, flags = {}) => ({ id, seq, checked: false, locked: false, ...flags })

// Many rows stand in pairs at a limit: a check-in fix of 20,000 ms passes and one of 20,001 fails.
// The row with 20,001 ms and 99 m breaks two rules at once and so pins down which is reported. The
// latest start is 90 days ahead, 2 May at noon, so 3 May is refused. The medal row ends with the
// text "1", which must not win gold.
test.each<[rule: string, actual: unknown, expected: unknown]>([
  ["check-in: 5 s ahead, 50 m", checkin(-5_000, 50), null],
  ["check-in: 20 s old", checkin(20_000, 0), null],
  ["check-in: further ahead", checkin(-5_001, 10), saying("已超过 20 秒")],
  ["check-in: age goes before accuracy", checkin(20_001, 99), saying("已超过 20 秒")],
  ["check-in: 50.2 m", checkin(0, 50.2), saying("误差约 51 米")],
  ["check-in: no accuracy", checkin(0, null), saying("精度数据无效")],
  ["check-in: negative accuracy", checkin(0, -1), saying("精度数据无效")],
  ["entry: 60 s old, 150 m", entry(60_000, 150), null],
  ["entry: 30 s ahead", entry(-30_000, 0), null],
  ["entry: older", entry(60_001, 10), saying("最近 60 秒")],
  ["entry: 151 m", entry(0, 151), saying("150 米以内")],
  ["range: radius plus accuracy", north(71.9), null],
  ["range: beyond", north(80), "距当前地标约 80 米 · 请进入 60 米打卡范围后再试"],
  ["range: a point without position", north(900, {}), null],
  ["presence: the second stamp", live({ capturedAt: "", lastSeenAt: ago(120_000) }), [ago(120_000)]],
  ["presence: lapsed", live({ capturedAt: ago(120_001) }), []],
  ["presence: 6 s ahead", live({ capturedAt: ago(-6_000) }), []],
  ["presence: lifetime of at least 1 s", live({ capturedAt: ago(1_000) }, 0), [ago(1_000)]],
  ["presence: lifetime as text", live({ capturedAt: ago(91_000) }, "90"), []],
  [
    "lobby: coarse",
    expeditionLobbyPath("dod", { lat: 39.99, lng: 116.30549 }),
    saying("dod&lat=39.990&lng=116.305"),
  ],
  ["lobby: no position", expeditionLobbyPath("dod"), "/api/expedition/lobby?campus=dod"],
  ["start: in a minute", start(" 2027-02-01T12:01 "), null],
  ["start: in 59 s", start("2027-02-01 12:01", NOW + 1_000), saying("晚 1 分钟")],
  ["start: too late", start("2027-05-03 12:00"), saying("90 天")],
  ["start: no such day", start("2027-02-29 10:00"), saying("不是有效日期")],
  ["start: as a Chinese keyboard writes it", start("2027/2/1 　12：5"), null],
  ["start: with seconds", start("2027-02-02 10:00:00"), saying("YYYY-MM-DD")],
  [
    "when",
    [-30_000, -HOUR, -24 * HOUR, 1].map((ms) => whenLabel(ago(ms), NOW)),
    ["0 分钟后", "1 小时后", "1 天后", "已开局"],
  ],
  ["when: unknown", whenLabel("soon", NOW), "待定"],
  [
    "start: with its day and hour while it is ahead",
    [-26 * HOUR, HOUR].map((ms) => startLabel(ago(ms), NOW)),
    ["1 天后 · 2月2日 周二 14:00", "已开局"],
  ],
  ["duration", [125_400, 400, 0].map(fmtDuration), ["2 分 05 秒", "0 秒", "—"]],
  [
    "remaining time carries the minute",
    [65, 119.6, 59.6, -1].map(fmtRemain),
    ["1:05", "2:00", "1:00", "0 秒"],
  ],
  ["fill", [fillRatio(0, 0), fillRatio(10, 8), fillRatio(2, 8)], [1, 1, 0.25]],
  [
    "current point",
    currentExpeditionPointId([point("c", 2), point("a", 0, { locked: true }), point("b", 1)]),
    "b",
  ],
  ["medals", [3, 4, 0, "1"].map((rank) => rankMedal(rank)?.tier), ["铜", undefined, undefined, undefined]],
  ["organizer as text", expeditionReportPresentation({ organizer: "true", cleared: true }).stamp, "通 关"],
  [
    "hidden mate",
    expeditionReportMateEntry({ convId: "c", matchId: "m" }),
    { target: "reveal", matchId: "m" },
  ],
  [
    "revealed mate",
    expeditionReportMateEntry({ revealed: true, convId: "c", userId: "u" }),
    { target: "dm", id: "c" },
  ],
  [
    "words: code before msg",
    words(refusal({ code: "age_confirmation_required", msg: "不行" })),
    saying("18 周岁"),
  ],
  ["words: msg", words(refusal({ error: "full", msg: " 已满员 " }, "full")), "已满员"],
  ["words: a leak", words(refusal({ msg: "postgres is down" })), "状态已经变化"],
  ["words: a bare code", words(refusal({ error: "full" }, "full")), "fallback"],
  ["words: a status line", words(new WordedError("502 Bad Gateway")), "fallback"],
  ["words: a program's error", words(new TypeError("x is undefined")), "fallback"],
  [
    "check-in: reason",
    expeditionCheckinFailureMessage(refusal({ reason: "out_of_order", code: "x" })),
    saying("按顺序"),
  ],
  [
    "check-in: unknown reason",
    expeditionCheckinFailureMessage(refusal({ reason: "constructor" }, "")),
    saying("没有完成"),
  ],
])("%s", (_rule, actual, expected) => expect(actual).toEqual(expected))

// The good game comes after four bad ones, which also shows that a bad entry doesn't spoil those
// behind it.
test("the list keeps readable scheduled games only, and an answer that is no list fails", () => {
  // Holds awkward but readable values: the blank title without a theme has to become the mode's
  // label, and the null maxPlayers has to give way to the capacity sent as text.
  const game = {
    id: "a",
    campus: "dod",
    mode: "treasure",
    startAt: ago(0),
    title: " ",
    maxPlayers: null,
    capacity: "24",
  }
  // Each of the three altered games breaks one rule only, so a rule that stops working lets
  // exactly its own game through.
  const dropped = [
    null,
    { ...game, timeMode: "realtime" },
    { ...game, campus: "moon" },
    { ...game, startAt: "soon" },
  ]
  // toMatchObject also compares the length of arrays, so a game that should have been dropped
  // fails the test, while fields not named here are free.
  expect(normalizeExpeditionListResponse({ items: [...dropped, game] }).items).toMatchObject([
    { title: "校园寻宝内测", capacity: 24, status: "open", pointCount: null, joined: false },
  ])
  // An object in place of the array must throw and not pass for an empty list.
  expect(() => normalizeExpeditionListResponse({ items: {} })).toThrow("invalid")
})

// The widths sit at the breakpoints: 519 and 520, then 980 and 1,200. A window of 0 by 0 counts as
// 390 by 844, which gives 844 - 500 = 344, 844 × 0.46 rounded to 388, and 390 - 28 - 26 = 336. In
// the row of 320 by 640 the lower bounds take over: 140 becomes 220, 294 becomes 340 and 266
// becomes 280.
test.each([
  [0, 0, [false, 14, 344, undefined, 388, 336]],
  [320, 640, [false, 14, 220, undefined, 340, 280]],
  [519, 1_000, [false, 14, 420, undefined, 430, 465]],
  [520, 900, [false, 20, 400, undefined, 540, 454]],
  [980, 700, [true, 20, 310, 588, 420, 914]],
  [1_200, 1_200, [true, 28, 620, 1_088, 760, 1_118]],
])("the layout of a window of %i by %i", (width, height, expected) => {
  const layout = expeditionOperationalLayoutForViewport(width, height)
  // The order here is the order of the numbers in the rows above, so both have to change together.
  expect([
    layout.wide,
    layout.contentPadding,
    layout.emptyStateMinHeight,
    layout.lobbyMinHeight,
    layout.gameMapViewportHeight,
    layout.gameMapViewportWidth,
  ]).toEqual(expected)
})
