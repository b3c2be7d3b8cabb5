/*
 * Turns a portrait percentage and a number of invited people into what the voyage cards show: a
 * stage name, the gap to the goal, a progress and whether all is done. The stages come from the
 * core's progression rules, and the wording is chosen here by language. Everything is a pure
 * function of its arguments, so the cards can call it on each render.
 */
import { clamp } from "@/core/numbers"
import { INVITE_LADDER, inviteBadgeTier } from "@/core/progression/inviteLadder"
import { bestNextAction, currentPortraitStage, currentSocialStage } from "@/core/progression/stages"
import { type Language, textsIn } from "@/ui/texts/pairs"

/**
 * Stands in for a stage without a percentage to reach, where no share can be computed.
 */
const FIRST_STAGE_PROGRESS = 35
const STUB_PCT = 5

/**
 * Looked up by a stage's `id`, so each id that `currentPortraitStage` can return needs an entry
 * here; the Chinese names come with the stages themselves.
 */
const PORTRAIT_IN_ENGLISH = {
  visible: { name: "Visible to the circle", action: "Complete your card in one minute" },
  advocate: { name: "AI speaks for you", action: "Tell SilTPath a little more" },
  campus: { name: "Mobilize campus resources", action: "Add more to your profile" },
  briefing: { name: "Full circle view", action: "Complete your profile" },
}

const SOCIAL_IN_ENGLISH = {
  crew: "Join the crew",
  squad: "Squad formed",
  match: "Circle veteran",
  broker: "Referral access",
}

const TEXTS = {
  oneStep: ["一步即达", "One step away"],
  pctLeft: [(pct: number) => `还差 ${pct}%`, (pct: number) => `${pct}% left`],
  portraitDone: ["圈子全视野", "Full circle view"],
  portraitAt: [(pct: number) => `画像 ${pct}%`, (pct: number) => `Profile ${pct}%`],
  peopleLeft: [(n: number) => `还差 ${n} 人`, (n: number) => `${n} left`],
  socialDone: ["引荐权", "Referral access"],
  toRank: [(n: number, rank: string) => `距${rank} ${n}人`, (n: number, rank: string) => `${n} to ${rank}`],
  invited: [(n: number) => `邀请 ${n}人`, (n: number) => `${n} invited`],
  invite: ["邀请同学进圈", "Invite classmates to the circle"],
} as const

/** Where the member stands on one of the two ways; `progress` is in percent. */
export type Axis = { stageName: string; gap: string; progress: number; done: boolean }

/** The length of a bar: even an empty one shows a stub. */
export const clampPct = (progress: number) => clamp(Math.round(progress), STUB_PCT, 100)

/**
 * Measures towards the current stage's own goal, not towards 100: at 40 with 80 needed, the gap is
 * 40% and the progress 50. Without a stage left, the axis is done and `progress` is the percentage
 * itself.
 */
export function portraitAxis(discoverable: boolean, pct: number, language: Language): Axis {
  const t = textsIn(TEXTS, language)
  const stage = currentPortraitStage(discoverable, pct)
  if (!stage) {
    return {
      stageName: t.portraitDone,
      gap: t.portraitAt(Math.min(100, Math.round(pct))),
      progress: pct,
      done: true,
    }
  }
  // A missing or zero `pctNeeded` takes the other branch, which also keeps the division from a
  // zero.
  const { id, label, pctNeeded } = stage
  return {
    stageName: language === "en" ? PORTRAIT_IN_ENGLISH[id].name : label,
    gap: pctNeeded ? t.pctLeft(pctNeeded - pct) : t.oneStep,
    progress: pctNeeded ? (pct * 100) / pctNeeded : FIRST_STAGE_PROGRESS,
    done: false,
  }
}

/**
 * Goes through the named stages first, then up the rest of the invite ladder. With 2 invited and a
 * threshold of 5, the gap is 3 people and the progress 40.
 */
export function socialAxis(invited: number, language: Language): Axis {
  const t = textsIn(TEXTS, language)
  const rankAt = (count: number) => inviteBadgeTier(count)[language === "en" ? "rankEn" : "rank"]
  // The share is counted from zero and not from the last rung: 6 of 8 gives 75, so the bar falls
  // back whenever a new goal begins.
  const towards = (threshold: number) => ({ progress: (invited * 100) / threshold, done: false })
  const stage = currentSocialStage(invited)
  if (stage) {
    const { id, label, threshold } = stage
    const stageName = `${language === "en" ? SOCIAL_IN_ENGLISH[id] : label} · ${rankAt(threshold)}`
    return { stageName, gap: t.peopleLeft(threshold - invited), ...towards(threshold) }
  }
  const stageName = `${t.socialDone} · ${rankAt(invited)}`
  // Takes the first rung above the count, which is the nearest one as long as the ladder is in
  // ascending order. Having exactly reached a threshold moves on to the next. Past the last rung,
  // `next` is undefined and the axis is done.
  const next = INVITE_LADDER.find(({ threshold }) => threshold > invited)?.threshold
  return next
    ? { stageName, gap: t.toRank(next - invited, rankAt(next)), ...towards(next) }
    : { stageName, gap: t.invited(invited), progress: 100, done: true }
}

export function nextActionText(
  discoverable: boolean,
  pct: number,
  invited: number,
  language: Language,
): string {
  // The core decides whether inviting or the portrait comes next; only the wording is chosen
  // below. `stage` is false outside English, and the core's own `label` is then used.
  const { isInvite, label } = bestNextAction(discoverable, pct, invited)
  if (isInvite) return textsIn(TEXTS, language).invite
  const stage = language === "en" && currentPortraitStage(discoverable, pct)
  return stage ? PORTRAIT_IN_ENGLISH[stage.id].action : label
}
