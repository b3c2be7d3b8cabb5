/*
 * Checks the recall rules as plain functions, without drawing anything: what a payload shows in
 * both languages, what an answer changes in it, and which notices are reported as viewed. Most
 * cases start from one open recall and change a few of its fields.
 */
import { applyContextRelayRecallDecision, shouldReportContextRelayRecallViewed } from "./recallAnswer"
import { contextRelayRecallPresentation, contextRelayRecallPresentationEn } from "./recallPresentation"

/**
 * Source and goal belong together here, so this recall has a known role and can be answered.
 */
const OPEN = { source: "vexo", itemId: "econ", suggestedGoal: "study_together", actionable: true }

/**
 * Joins the badge and the offered actions into one string, so "待确认 confirm decline" stands for a
 * badge with two buttons.
 */
const summaryOf = ({ badgeLabel, actions }: ReturnType<typeof contextRelayRecallPresentation>) =>
  [badgeLabel, ...actions.map(({ action }) => action)].join(" ")

test.each([
  [{}, "待确认 confirm decline", "CONFIRM confirm decline"],
  [{ source: "tolva" }, "不可确认", "UNAVAILABLE"],
  [{ actionable: false, suggestedGoal: undefined }, "已关闭", "CLOSED"],
  [{ suggestedGoal: "ask_community_fit" }, "不可确认", "CONFIRM confirm decline"],
  [{ source: undefined, suggestedGoal: undefined }, "不可确认", "CONFIRM confirm decline"],
  [{ recallDecision: "confirmed" }, "已开启", "ACTIVE"],
  [{ recallDecision: "declined" }, "已停止", "STOPPED"],
  [{ recallDecision: "confirming" }, "确认中 confirm", "CONFIRMING confirm"],
  [{ recallDecision: "confirming", actionable: false }, "确认中", "CONFIRMING"],
  [{ recallDecision: "expired", actionable: false }, "已处理", "HANDLED"],
])("a recall with %j shows as %s, in English as %s", (change, chinese, english) => {
  // The change is spread last, so an explicit `undefined` in a case removes the field's value from
  // the open recall.
  expect(summaryOf(contextRelayRecallPresentation({ ...OPEN, ...change }))).toBe(chinese)
  expect(summaryOf(contextRelayRecallPresentationEn({ ...OPEN, ...change }))).toBe(english)
})

test("a missing source has the general boundary, an unknown one none", () => {
  expect(contextRelayRecallPresentation({}).boundary).toMatch(/^历史相关只用于匿名询问/)
  // "constructor" is a property name that plain objects inherit. A lookup in an object literal
  // would find something for it, a `Map` does not.
  expect(contextRelayRecallPresentation({ source: "constructor" }).boundary).toBeUndefined()
})

test.each([
  ["decline", { decision: "confirmed", status: "waiting" }, "declined", false],
  ["confirm", { decision: "confirmed", status: "waiting" }, "confirmed", false],
  ["confirm", { decision: "declined" }, "declined", false],
  ["confirm", { decision: "confirmed", status: "queued" }, "confirming", true],
] as const)("%s answered %j leaves it %s", (action, answer, recallDecision, actionable) => {
  // In the first case the member declines while the answer says confirmed, and declined still
  // wins. In the last one the status is not yet "waiting", so the recall stays open for another
  // confirmation.
  const patch = applyContextRelayRecallDecision(OPEN, action, answer)
  expect(patch).toEqual({ ...OPEN, recallDecision, actionable })
})

test.each([
  ["context_relay_recall", true, true],
  ["context_relay_recall", "true", false],
  ["context_relay_match", true, false],
])("%s with actionable %j is reported as viewed: %s", (kind, actionable, isReported) => {
  // The text "true" is not enough, the flag has to be the boolean.
  expect(shouldReportContextRelayRecallViewed({ kind, payload: { actionable } })).toBe(isReported)
})
