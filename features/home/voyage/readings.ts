/*
 * Turns raw progress numbers into the words and figures of the voyage panel, in the language asked
 * for. The functions keep no state, and each starts with the unknown case: an undefined number
 * gives the syncing texts, which have no `value` and so leave the tile waiting. Known numbers go
 * through the stage, invitation and cast rules before they are put into words.
 */
import { currentPortraitStage } from "@/core/progression/stages"
import { type Language, textsIn } from "@/ui/texts/pairs"
import { CAST_COUNT, castsUnlockedAt } from "../standing/useCompleteness"
import { inviteProgress } from "./inviteProgress"
import type { MetricReading } from "./VoyageMetric"

/** The last stage's target: from there on nothing more is opened by a fuller profile. */
const ROUTE_DONE_PCT = 80

/**
 * Pairs are Chinese first, then English. Where a sentence needs a figure both sides are functions
 * with the same parameters, even if one language ignores them; the underscore marks those.
 */
const TEXTS = {
  course: {
    syncing: ["当前航程 · 航图同步中", "CURRENT VOYAGE · Syncing voyage"],
    stage: [(label = "圈子全视野") => label, (_label?: string) => "Circle visibility"],
    gap: [(gap: number) => `还差 ${gap}%`, (gap: number) => `${gap}% to next stage`],
    steady: ["继续当前航段", "Stay on course"],
  },
  portrait: {
    syncing: {
      label: ["画像同步中", "SYNCING"],
      description: ["画像完整度正在同步", "Profile completeness is syncing"],
    },
    label: ["画像完整度", "PROFILE"],
    view: ["查看画像航线", "VIEW PROFILE ROUTE"],
    complete: ["继续完善画像", "COMPLETE PROFILE"],
    description: [
      (pct: number) => `画像完整度 ${pct}%，查看出航地图`,
      (pct: number) => `Profile completeness ${pct}%, view voyage map`,
    ],
  },
  invites: {
    syncing: {
      label: ["航阶同步中", "SYNCING"],
      description: ["邀请航阶正在同步", "Invite progress is syncing"],
    },
    label: [(count: string) => `${count} 邀请航阶`, (_count: string) => "INVITE PROGRESS"],
    advance: ["去邀请升级", "INVITE TO ADVANCE"],
    view: ["查看邀请名片", "VIEW INVITE CARD"],
    description: [
      (count: string, rank: string) => `邀请航阶 ${rank}，${count}，去邀请`,
      (count: string, _rank: string) => `Invite progress ${count}, open invite card`,
    ],
  },
  casts: {
    syncing: {
      label: ["解锁同步中", "SYNCING"],
      description: ["撒网解锁状态正在同步", "Cast unlock status is syncing"],
    },
    label: ["已解锁撒网", "CASTS UNLOCKED"],
    cue: ["去使用撒网", "USE CASTS"],
    description: [
      (count: string) => `已解锁撒网 ${count}，前往撒网方式`,
      (count: string) => `${count} casts unlocked, go to cast methods`,
    ],
  },
} as const

/** The stage that the member is on, and how far its end is. */
export function courseText(pct: number | undefined, isDiscoverable: boolean, language: Language): string {
  const t = textsIn(TEXTS.course, language)
  if (pct === undefined) return t.syncing
  const stage = currentPortraitStage(isDiscoverable, pct)
  // The gap is counted from the stage's own target: with a `pctNeeded` of 60, a `pct` of 45 gives
  // 15. Without a stage, or with one that has no target, the text says to stay on course.
  return `${t.stage(stage?.label)} · ${stage?.pctNeeded ? t.gap(stage.pctNeeded - pct) : t.steady}`
}

export function portraitReading(pct: number | undefined, language: Language): MetricReading {
  const t = textsIn(TEXTS.portrait, language)
  if (pct === undefined) return t.syncing
  // The limit itself counts as done: 79 still asks to complete the profile, 80 offers the route.
  const cue = pct >= ROUTE_DONE_PCT ? t.view : t.complete
  return { value: String(pct), unit: "%", label: t.label, cue, description: t.description(pct) }
}

/**
 * The two languages split the reading differently. Chinese shows the rank as the figure and puts
 * the count in the label; English shows the count and a fixed label. With 3 invitations and the
 * next threshold at 5, the count is "3/5"; past the top there is nothing to advance to, and the
 * cue offers the card instead.
 */
export function invitesReading(invited: number | undefined, language: Language): MetricReading {
  const t = textsIn(TEXTS.invites, language)
  if (invited === undefined) return t.syncing
  const { rank, count, canAdvance } = inviteProgress(invited)
  return {
    value: language === "zh" ? rank : count,
    label: t.label(count),
    cue: canAdvance ? t.advance : t.view,
    description: t.description(count, rank),
  }
}

export function castsReading(pct: number | undefined, language: Language): MetricReading {
  const t = textsIn(TEXTS.casts, language)
  if (pct === undefined) return t.syncing
  // Below both gates this reads "2/4", and with both reached "4/4". A `pct` equal to a gate has
  // reached it.
  const value = `${castsUnlockedAt(pct)}/${CAST_COUNT}`
  return { value, label: t.label, cue: t.cue, description: t.description(value) }
}
