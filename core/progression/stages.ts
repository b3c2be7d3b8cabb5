import type { InviteRank } from "./inviteLadder"

/** What a stage opens. A "floor" comes whole with it, a "soft" one works partly before it, a "hard" one not at all. */
export type StageFeat = { label: string; kind: "floor" | "soft" | "hard"; backendReady: boolean }
export type StageStatus = "done" | "current" | "locked"
export type FeatAvailability = "on" | "partial" | "off"

type Stage = { label: string; feats: readonly StageFeat[]; actionLabel: string }

export type PortraitStage = Stage & {
  id: "visible" | "advocate" | "campus" | "briefing"
  /** The condition, as the member reads it. */
  gate: string
  /** The first stage has none: being discoverable completes it. */
  pctNeeded?: number
  /** What the stage's button asks the assistant. */
  actionSeed: string
}

export type SocialStage = Stage & {
  id: "crew" | "squad" | "match" | "broker"
  rank: InviteRank
  /** The members invited that complete it. */
  threshold: number
}

const feat = (kind: StageFeat["kind"], label: string): StageFeat => ({ label, kind, backendReady: true })

export const PORTRAIT_STAGES: readonly PortraitStage[] = [
  {
    id: "visible",
    label: "进入圈子视野",
    gate: "真名 + 公司/职位/标签任一项",
    feats: [feat("floor", "被同学搜到"), feat("floor", "进入 AI 推荐池"), feat("floor", "可主动发漂流瓶")],
    actionLabel: "一分钟填好名片",
    actionSeed:
      "我想进入圈子视野、让大家能搜到我。告诉我名片还缺哪几项（真名/公司/职位/标签），一项项问我补上",
  },
  {
    id: "advocate",
    label: "AI 替你开口",
    gate: "画像 ≥ 40%",
    pctNeeded: 40,
    feats: [
      feat("soft", "一键生成开场白（越完善越精准）"),
      feat("hard", "晚宴同桌盲盒"),
      feat("hard", "引荐留存计入信用分"),
    ],
    actionLabel: "和漾多聊几句",
    actionSeed: "我想把画像补到 40%、解锁 AI 一键开场白。告诉我现在还缺哪几项，一项项问我补上",
  },
  {
    id: "campus",
    label: "调动在校资源",
    gate: "画像 ≥ 60%",
    pctNeeded: 60,
    feats: [
      feat("hard", "约进校 · 约蹭饭 · 约局"),
      feat("hard", "发悬赏"),
      feat("hard", "晚宴后续 · AI 帮你备忘再约"),
    ],
    actionLabel: "和漾聊两句 · 补充画像",
    actionSeed: "我想把画像补到 60%、解锁约进校/约蹭饭/约局。告诉我现在还缺哪几项，一项项问我补上",
  },
  {
    id: "briefing",
    label: "圈子全视野",
    gate: "画像 ≥ 80%",
    pctNeeded: 80,
    feats: [
      feat("soft", "每日个性化简报（越完善越全）"),
      feat("soft", "久未联系强匹配引荐"),
      feat("soft", "同城聚集提醒"),
    ],
    actionLabel: "和漾聊两句 · 补全画像",
    actionSeed: "我想把画像补到 80%、解锁每日圈子简报。告诉我现在还缺哪几项，一项项问我补上",
  },
]

export const SOCIAL_STAGES: readonly SocialStage[] = [
  {
    id: "crew",
    label: "入列同船",
    rank: "候补水手",
    threshold: 1,
    feats: [feat("soft", "圈子里有人认识你了"), feat("soft", "解锁候补水手徽章")],
    actionLabel: "发邀请链接",
  },
  {
    id: "squad",
    label: "小队成形",
    rank: "三副",
    threshold: 4,
    feats: [feat("soft", "三副徽章 · 船队初具规模"), feat("soft", "被邀请人留存计入你的信用分")],
    actionLabel: "再邀几位",
  },
  {
    id: "match",
    label: "圈内资深",
    rank: "大副",
    threshold: 8,
    feats: [feat("soft", "大副徽章 · 圈内资深"), feat("soft", "信用分累积 · 引荐权在望")],
    actionLabel: "继续带人",
  },
  {
    id: "broker",
    label: "引荐权开放",
    rank: "船务长",
    threshold: 14,
    feats: [feat("hard", "成为摆渡者 · 上线被找到"), feat("hard", "替别人穿针引线 · 代引荐")],
    actionLabel: "扩大船队",
  },
]

const stageBefore = <One>(stages: readonly One[], stage: One): One | undefined =>
  stages[stages.indexOf(stage) - 1]

const progressBetween = (start: number, end: number, reached: number) =>
  Math.min(100, Math.round(((reached - start) * 100) / (end - start)))

/** Several stages can be current at once: the percentage goes on growing for a member who can't be found yet. */
export function portraitStatus(stage: PortraitStage, discoverable: boolean, pct: number): StageStatus {
  const isComplete = ({ pctNeeded }: PortraitStage) =>
    pctNeeded === undefined ? discoverable : pct >= pctNeeded
  if (isComplete(stage)) return "done"
  const before = stageBefore(PORTRAIT_STAGES, stage)
  return !before || isComplete(before) ? "current" : "locked"
}

export const currentPortraitStage = (discoverable: boolean, pct: number) =>
  PORTRAIT_STAGES.find((stage) => portraitStatus(stage, discoverable, pct) === "current")

export const portraitAllDone = (discoverable: boolean, pct: number) =>
  !currentPortraitStage(discoverable, pct)

/** In percent of the way from the mark of the stage before; meant for the current stage. */
export const portraitProgress = (stage: PortraitStage, pct: number): number =>
  stage.pctNeeded === undefined
    ? 0
    : progressBetween(stageBefore(PORTRAIT_STAGES, stage)?.pctNeeded ?? 0, stage.pctNeeded, pct)

export function socialStatus(stage: SocialStage, invited: number): StageStatus {
  if (invited >= stage.threshold) return "done"
  const before = stageBefore(SOCIAL_STAGES, stage)
  return !before || invited >= before.threshold ? "current" : "locked"
}

export const currentSocialStage = (invited: number) =>
  SOCIAL_STAGES.find((stage) => socialStatus(stage, invited) === "current")

export const socialAllDone = (invited: number) => !currentSocialStage(invited)

export const socialProgress = (stage: SocialStage, invited: number): number =>
  progressBetween(stageBefore(SOCIAL_STAGES, stage)?.threshold ?? 0, stage.threshold, invited)

export function featAvail({ kind }: StageFeat, stageDone: boolean): FeatAvailability {
  if (stageDone) return "on"
  return kind === "soft" ? "partial" : "off"
}

/** An invitation has no seed for the chat. */
export type NextAction = { label: string; seed: string; isInvite: boolean }

/** The one step to recommend: the portrait comes before inviting. */
export function bestNextAction(discoverable: boolean, pct: number, invited: number): NextAction {
  const stage = currentPortraitStage(discoverable, pct)
  if (stage) return { label: stage.actionLabel, seed: stage.actionSeed, isInvite: false }
  return { label: currentSocialStage(invited)?.actionLabel ?? "带更多同学进来", seed: "", isInvite: true }
}
