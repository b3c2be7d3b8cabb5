/*
 * Checks how a served list of current actions becomes what the member sees. The first two tables
 * call the link check directly, with the family and the item that the link must agree with. The
 * later tests send whole answers through the normaliser and look at the cleaned fields, the
 * degraded shape, the limit, the order and the refusal of a wrong answer.
 */
import { currentActionsVisibleOnPlatform } from "../actions/currentAction"
import { safeCurrentActionHref } from "../actions/safeCurrentActionHref"
import { DEFAULT_VEXO_RETURN_URL } from "../vexoReturn"
import { normalizeCurrentActionsResponse } from "./currentActions"

const UUID = "0b9f3c1e-7a41-4d7e-9c55-1f2a3b4c5d6e"
const WALK = "tolva:activity:walk-7"
const DEED = "/deeds?chain=eight-page-zine&deed=both-zine-print"
const COURSE = "/courses?from=vexo&item=vexo%3Acourse%3A9&c=relay&relayGoal=study_together"

const ACTION = {
  id: "a",
  family: "relay_case",
  state: "scheduled",
  title: "喝咖啡",
  occurredAt: "2026-03-01T10:00:00Z",
}
const ACTIVITY = {
  family: "activity_commitment",
  state: "want_to_try",
  role: "self",
  source: "tolva",
  itemId: WALK,
}
const FOLLOWUP = {
  family: "event_followup",
  state: "needs_followup",
  role: "self",
  source: "siltpath",
  itemId: "f",
}
/**
 * What is left of an action whose family, state, role, source, goal or item do not fit together:
 * it is still shown, but as unknown and leading to the inbox.
 */
const DEGRADED = { family: "unknown", state: "unknown", role: "participant", href: "/inbox" }

/**
 * Lays each change over a valid action inside a valid answer, so a test names only the fields that
 * matter to it.
 */
const read = (...changes: object[]) =>
  normalizeCurrentActionsResponse({
    ok: true,
    version: "me_actions_v1",
    actions: changes.map((change) => ({ ...ACTION, ...change })),
  }).actions

// A link that is let through is rebuilt, not passed on: the parameters come in a fixed order,
// values are encoded, and extras go. The expedition loses both `autoSend` and its fragment, and
// `deed` before `chain` comes back as `chain` before `deed`.
test.each([
  ["relay_case", `/dm/${UUID}`, `/dm/${UUID}`],
  ["relay_case", `/dm/${UUID}?relayCaseId=${UUID}`, `/dm/${UUID}?relayCaseId=${UUID}`],
  ["expedition", `/expedition/${UUID}?autoSend=1#top`, `/expedition/${UUID}`],
  ["deed_commitment", "/deeds?deed=both-zine-print&chain=eight-page-zine", DEED],
  ["deed_shout", "/channel?tab=mine&seg=shouts", "/channel?seg=shouts&tab=mine"],
  ["relay_search", `${COURSE}&q=a b#top`, `${COURSE}&q=a+b`],
  [
    "relay_search",
    `/activities?relaySource=tolva&relayItem=${WALK}&relayGoal=go_together`,
    "/activities?relaySource=tolva&relayItem=tolva%3Aactivity%3Awalk-7&relayGoal=go_together",
  ],
  ["event_followup", "/gala?focus=followups", "/gala?focus=followups"],
  ["activity_commitment", `/activities?activity=${WALK}`, "/activities?activity=tolva%3Aactivity%3Awalk-7"],
] as const)("a %s may open %s", (family, href, opened) => {
  expect(safeCurrentActionHref(href, family, WALK)).toBe(opened)
})

// The first rows all begin like a path, yet URL parsing reads a backslash as a slash and drops a
// tab, so each would name another host. Further down, a link that is right for one family is
// refused for another, as are a repeated parameter, an extra one, and an item other than the
// action's own.
test.each([
  ["relay_case", `//elsewhere.example/dm/${UUID}`],
  ["relay_case", `/\\elsewhere.example/dm/${UUID}`],
  ["relay_case", `/\t/elsewhere.example/dm/${UUID}`],
  ["relay_case", "javascript:alert(1)"],
  ["relay_case", `dm/${UUID}`],
  ["relay_case", `/dm/${UUID}/../../settings`],
  ["relay_case", `/dm/${UUID}#x`],
  ["relay_case", `/dm/${UUID}?relayCaseId=${UUID}&relayCaseId=${UUID}`],
  ["relay_case", "/chat?seed=hello&autoSend=1"],
  ["relay_case", "/gala?focus=followups"],
  ["relay_search", `${COURSE}&q=`.padEnd(601, "a")],
  ["deed_commitment", "/deeds?chain=voice-archive&deed=both-zine-print"],
  ["deed_commitment", `${DEED}&invite=AB12`],
  ["deed_shout", "/channel?seg=shouts&tab=all"],
  ["event_followup", "/gala?focus=followups&more=1"],
  ["event_followup", `/dm/${UUID}`],
  ["activity_commitment", "/activities?activity=tolva:activity:other"],
  ["activity_commitment", `/activities?activity=${WALK}#x`],
] as const)("a %s that names %j opens the inbox", (family, href) => {
  expect(safeCurrentActionHref(href, family, WALK)).toBe("/inbox")
})

const RETURN_URL = `${DEFAULT_VEXO_RETURN_URL}#relayReceipt=mr1.a.b`

// The emoji takes two UTF-16 units, so the second title is 121 long; a cut at 120 would split the
// emoji, and 119 characters remain. The state "new" costs an action its link though the link is
// good, and the space before "relay_case" is enough to make the family unknown.
test.each([
  [{ title: "  两个\n人\t的   午饭 " }, { title: "两个 人 的 午饭", source: "unknown", itemId: null }],
  [
    { title: `${"字".repeat(119)}🙂`, dueAt: "soon" },
    { title: "字".repeat(119), dueAt: null },
  ],
  [
    { state: "new", href: `/dm/${UUID}` },
    { family: "relay_case", state: "unknown", href: "/inbox" },
  ],
  [{ family: " relay_case", role: "host" }, DEGRADED],
  [ACTIVITY, ACTIVITY],
  [{ ...ACTIVITY, goal: "go_together" }, DEGRADED],
  [{ ...ACTIVITY, itemId: "vexo:course:9" }, DEGRADED],
  [FOLLOWUP, FOLLOWUP],
  [{ ...FOLLOWUP, itemId: "f".repeat(65) }, DEGRADED],
  [{ meta: { returnUrl: RETURN_URL } }, { meta: { returnUrl: RETURN_URL } }],
])("an action served with %j is read as %j", (served, shown) => {
  expect(read(served)).toMatchObject([shown])
})

test("a way back to another site is left out", () => {
  const [action] = read({
    meta: { chainId: "c", returnUrl: "https://elsewhere.example/#relayReceipt=mr1.a.b" },
  })
  // Strict equality also fails on a `returnUrl` key that is present but undefined.
  expect(action?.meta).toStrictEqual({ chainId: "c" })
})

test("only the first twenty are read, and a bad one makes no room for the next", () => {
  const later = Array.from({ length: 23 }, (_, index) => ({ id: `later-${index}` }))
  // The first twenty are the two bad ones and `later-0` to `later-17`, which leaves 18.
  expect(read({ title: " " }, { occurredAt: "lately" }, ...later)).toHaveLength(18)
})

// "tomorrow" is due at 02:00 UTC, an hour before the next, though its text reads later. A due time
// at the epoch counts as none, so "recent" follows both and leads "Z" only by having occurred
// later. "Z" before "a" shows that ids compare by character code.
test("actions stand by urgency, due time, recency and id", () => {
  const inOrder = [
    { id: "urgent", state: "needs_response" },
    { id: "tomorrow", dueAt: "2026-03-02T10:00:00+08:00" },
    { id: "an hour later", dueAt: "2026-03-02T03:00:00Z" },
    { id: "recent", occurredAt: "2026-03-01T11:00:00Z", dueAt: "1970-01-01T00:00:00Z" },
    { id: "Z" },
    { id: "a" },
    { id: "wish", ...ACTIVITY },
  ]
  // Served in reverse, so the expected order cannot come from the answer itself.
  const actions = read(...[...inOrder].reverse())
  expect(actions.map(({ id }) => id)).toEqual(inOrder.map(({ id }) => id))
  expect(currentActionsVisibleOnPlatform(actions, "windows")).toEqual(actions.slice(0, -1))
})

test.each([
  null,
  { ok: true, version: "me_actions_v2", actions: [] },
  { version: "me_actions_v1", actions: [] },
])("the answer %j is a failure, not an empty list", (answer) =>
  expect(() => normalizeCurrentActionsResponse(answer)).toThrow("invalid_me_actions_response"),
)
