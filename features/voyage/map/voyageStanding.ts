import { clampPortraitPct } from "@/core/progression/merit"
import {
  PORTRAIT_STAGES,
  type PortraitStage,
  portraitProgress,
  portraitStatus,
  SOCIAL_STAGES,
  type StageFeat,
  type StageStatus,
  socialProgress,
  socialStatus,
} from "@/core/progression/stages"
import type { ProfileView } from "@/core/queries/ownProfile"
import { isFoundBySearch, isSelfDiscoverable } from "@/ui/selfDiscoverable"
import { inviteTier, nextInviteTier } from "../ladder/voyageTiers"

/** The first stage has no percentage to measure. */
const FIRST_STAGE_PROGRESS = 12

const PORTRAIT_LABELS = [
  [80, "全视野"],
  [60, "有分量"],
  [40, "AI 开口"],
] as const

/** A stage as its card shows it. `gap` and `progress` mean something only while it is current. */
export type Leg = {
  label: string
  gate: string
  status: StageStatus
  gap: string
  progress: number
  feats: readonly StageFeat[]
  actionLabel: string
  /** What its action asks the assistant; without one, the action is to invite somebody. */
  actionSeed?: string
}

export type Meter = { kicker: string; value: string; unit?: string; filled: number; caption: string }

function portraitLeg(stage: PortraitStage, discoverable: boolean, pct: number): Leg {
  const status = portraitStatus(stage, discoverable, pct)
  if (stage.pctNeeded === undefined)
    return { ...stage, status, gap: "一步即达", progress: FIRST_STAGE_PROGRESS }
  return { ...stage, status, gap: `还差 ${stage.pctNeeded - pct}%`, progress: portraitProgress(stage, pct) }
}

type Portrait = Pick<
  ProfileView,
  "name" | "role" | "company" | "tags" | "probeTags" | "shadow" | "portraitPct"
>

/** Shadow hides the member, but undoes no stage: what the first one asks for is on the card. */
export function portraitRoute(profile: Portrait): { meter: Meter; legs: Leg[] } {
  const pct = clampPortraitPct(profile.portraitPct)
  const discoverable = isSelfDiscoverable(profile)
  const label = PORTRAIT_LABELS.find(([from]) => pct >= from)?.[1] ?? "可见"
  return {
    meter: {
      kicker: "自身画像",
      value: `${pct}%`,
      filled: pct,
      caption: isFoundBySearch(profile) ? label : "隐身",
    },
    legs: PORTRAIT_STAGES.map((stage) => portraitLeg(stage, discoverable, pct)),
  }
}

export function socialRoute(count: number): { meter: Meter; legs: Leg[] } {
  const next = nextInviteTier(count)
  return {
    meter: {
      kicker: "带人入圈",
      value: String(count),
      unit: " 人",
      filled: next ? clampPortraitPct((count / next.threshold) * 100) : 100,
      caption: next
        ? `距${next.rank}还差 ${next.threshold - count} 人`
        : `${inviteTier(count).rank} · 已达顶阶`,
    },
    legs: SOCIAL_STAGES.map((stage) => ({
      ...stage,
      label: `${stage.label} · ${stage.rank}`,
      gate: `邀请达 ${stage.threshold} 位`,
      status: socialStatus(stage, count),
      gap: `还差 ${stage.threshold - count} 人`,
      progress: socialProgress(stage, count),
    })),
  }
}
