/*
 * Decides what a recall notice says and which answers it offers. The payload is first reduced to a
 * stage, and the stage then selects the badge, the body and the buttons. Chinese texts name the
 * role being confirmed and so demand a known one, while the English ones do without. The boundary,
 * a reminder of what past activity does not prove, depends on the source alone.
 */
import type { RecallAction, RecallPayload } from "./recallAnswer"

/**
 * The keys are typed as unknown so that a raw payload value can be looked up without a check or a
 * cast.
 */
const RECALL_GOAL_ROLES = new Map<unknown, { source: string; role: string }>([
  ["study_together", { source: "vexo", role: "现在确实想找这门课的学习搭子" }],
  ["ask_course_experience", { source: "vexo", role: "现在确实在考虑这门课并想请教修课经验" }],
  ["offer_course_experience", { source: "vexo", role: "确实修过这门课且现在愿意分享" }],
  ["need_community_intro", { source: "brinn", role: "现在确实需要这个社群的引荐" }],
  ["ask_community_fit", { source: "brinn", role: "现在确实想判断这个社群是否适合自己" }],
  ["offer_community_intro", { source: "brinn", role: "确实了解这个社群且现在愿意提供引荐" }],
])

/** What a member's history does not prove. */
const RECALL_SOURCE_BOUNDARIES = new Map<unknown, string>([
  ["vexo", "个人计划/浏览不等于教务选课；请只按你现在的真实经历确认。"],
  ["brinn", "历史相关不等于已入群/能引荐；请只按你现在的真实角色确认。"],
  ["tolva", "活动浏览不等于报名或到场；请只按你现在的真实计划确认。"],
  ["", "历史相关只用于匿名询问，不能证明你的真实经历。"],
])

const ENGLISH_BOUNDARIES = new Map<unknown, string>([
  [
    "vexo",
    "Browsing or personal plans do not prove course enrollment. Confirm only your current, real experience.",
  ],
  [
    "brinn",
    "Past relevance does not prove membership or referral ability. Confirm only your current, real role.",
  ],
])
/**
 * Used for a source without an English entry, so the English boundary is never missing, unlike the
 * Chinese one.
 */
const USUAL_ENGLISH_BOUNDARY = "Past relevance is only a clue and does not prove real experience."

/**
 * A payload is in exactly one stage at a time. The Chinese side adds "noRole", which can take the
 * place of some of them.
 */
type Stage = "unsupported" | "closed" | "confirmed" | "declined" | "confirming" | "asking" | "handled"
type Words = readonly [badgeLabel: string, body: string]

/**
 * A function, since two of the texts quote the role. They would print "undefined" without one,
 * which is why the caller moves to `noRole` first.
 */
const chineseWords = (role: string | undefined): Record<Stage | "noRole", Words> => ({
  unsupported: ["不可确认", "Tolva 历史暂不能作为匿名召回依据。"],
  closed: ["已关闭", "这次匿名询问没有可确认的接力绑定，不会创建寻找计划；看过后会正常清除未读。"],
  noRole: ["不可确认", "这次匿名询问缺少可验证的互补角色，不能据此创建寻找计划。"],
  confirmed: ["已开启", `已确认「${role}」。已开启 · 等待互选。只有双方都明确愿意后，身份才会出现。`],
  declined: ["已停止", "已停止提醒。这次不会为你创建连接意向。"],
  confirming: ["确认中", `正在确认「${role}」。确认仍在处理中，尚未开启；可以稍后再次确认。`],
  asking: [
    "待确认",
    `请确认：「${role}」。确认只会开启你自己的互补寻找，等待另一位用户也明确愿意；不会直接联系任何发起人。`,
  ],
  handled: ["已处理", "这次匿名询问现在不可操作。"],
})

const ENGLISH_WORDS: Record<Stage, Words> = {
  unsupported: ["UNAVAILABLE", "Tolva history cannot currently support an anonymous recall."],
  closed: ["CLOSED", "This anonymous request has no verifiable relay role and will not create a search."],
  confirmed: [
    "ACTIVE",
    "Confirmed. Your complementary search is active and waiting for mutual interest; identity appears only after both sides opt in.",
  ],
  declined: ["STOPPED", "Reminder stopped. No connection intent will be created for you."],
  confirming: ["CONFIRMING", "Confirmation is still processing and the search has not opened yet."],
  asking: [
    "CONFIRM",
    "Confirm your current role. This opens only your own complementary search and never contacts a requester directly.",
  ],
  handled: ["HANDLED", "This anonymous request cannot be acted on now."],
}

const CHINESE_LABELS = { confirm: "确认，开启我的互补寻找", decline: "不符合，别再提醒" }
const ENGLISH_LABELS = { confirm: "Confirm and open my search", decline: "Not accurate · stop reminders" }

/**
 * Stages that are not listed offer no buttons. While confirming, only a repeated confirmation is
 * possible.
 */
const ACTIONS: Partial<Record<Stage | "noRole", RecallAction[]>> = {
  asking: ["confirm", "decline"],
  confirming: ["confirm"],
}

/**
 * An undefined boundary means there is no such line to show.
 */
type RecallPresentation = {
  boundary: string | undefined
  badgeLabel: string
  body: string
  actions: { label: string; action: RecallAction }[]
}

/** Undefined until the member has answered. */
export const recallDecisionOf = ({ recallDecision }: RecallPayload) =>
  (["confirmed", "declined", "confirming"] as const).find((known) => known === recallDecision)

function stageOf(payload: RecallPayload): Stage {
  const { source, actionable, recallDecision } = payload
  // Goes before the other checks, so this source stays unsupported even with a decision or an open
  // flag.
  if (source === "tolva") return "unsupported"
  // Any recorded decision, also an unknown one, keeps a notice from counting as closed.
  if (!actionable && !recallDecision) return "closed"
  // A known decision comes before the flag. With the unknown decision "expired", a notice that is
  // not actionable is handled, and an actionable one is asked again.
  return recallDecisionOf(payload) ?? (actionable ? "asking" : "handled")
}

const actionsAt = (
  stage: Stage | "noRole",
  { actionable }: RecallPayload,
  labels: Record<RecallAction, string>,
) => ((actionable ? ACTIONS[stage] : undefined) ?? []).map((action) => ({ label: labels[action], action }))

/** A goal counts only for its own source. */
function exactRecallRole(source: unknown, goal: unknown): string | undefined {
  // "study_together" has a role with "vexo", but gives undefined with "brinn", so a mismatched
  // pair is treated like an unknown goal.
  const known = RECALL_GOAL_ROLES.get(goal)
  return known && known.source === source ? known.role : undefined
}

export function contextRelayRecallPresentation(payload: RecallPayload): RecallPresentation {
  const role = exactRecallRole(payload.source, payload.suggestedGoal)
  const reached = stageOf(payload)
  // Unsupported and closed keep their own words, since these explain more than a missing role
  // does. The remaining stages become `noRole` without a role, which also takes their buttons
  // away, even for a recall that was already confirmed.
  const stage = role || reached === "unsupported" || reached === "closed" ? reached : "noRole"
  const [badgeLabel, body] = chineseWords(role)[stage]
  // A missing, null or empty source gets the general text under the empty key. An unknown source
  // finds nothing and has no boundary.
  const boundary = RECALL_SOURCE_BOUNDARIES.get(payload.source || "")
  return { boundary, badgeLabel, body, actions: actionsAt(stage, payload, CHINESE_LABELS) }
}

/** Its texts name no role, so it asks for none. */
export function contextRelayRecallPresentationEn(payload: RecallPayload): RecallPresentation {
  // The same payload can therefore be answerable in English and not in Chinese, as when its goal
  // belongs to another source.
  const stage = stageOf(payload)
  const [badgeLabel, body] = ENGLISH_WORDS[stage]
  const boundary = ENGLISH_BOUNDARIES.get(payload.source) ?? USUAL_ENGLISH_BOUNDARY
  return { boundary, badgeLabel, body, actions: actionsAt(stage, payload, ENGLISH_LABELS) }
}
