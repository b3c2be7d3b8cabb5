/*
 * Fixes the campuses and modes that expeditions know, and turns words from the wire into labels
 * and an accent colour. The lookups accept words outside those sets, as well as null, and fall
 * back to something general, so a screen always has text and a colour to show.
 */
import { SCHOOL_LABEL } from "@/core/campuses"
import { ownValue } from "@/core/ownValue"
import { MARITIME } from "@/ui/palette"
import { CAMPUS_TONE } from "@/ui/schoolColor"

/**
 * The tuple is both the runtime list and the source of the type, so a campus added here makes the
 * compiler ask for its label in `CAMPUS_LABEL`.
 */
export const EXPEDITION_CAMPUSES = ["zur", "dod"] as const
export type ExpeditionCampus = (typeof EXPEDITION_CAMPUSES)[number]

export const EXPEDITION_MODES = ["treasure", "hideseek"] as const
export type ExpeditionMode = (typeof EXPEDITION_MODES)[number]

export type ExpeditionTimeMode = "scheduled" | "realtime"

export const CAMPUS_LABEL: Record<ExpeditionCampus, string> = { zur: SCHOOL_LABEL.ZUR, dod: SCHOOL_LABEL.DOD }

export const MODE_LABEL: Record<ExpeditionMode, string> = {
  treasure: "校园寻宝内测",
  hideseek: "追踪战暂未开放",
}

export const MODE_SHORT: Record<ExpeditionMode, string> = { treasure: "寻宝内测", hideseek: "未开放" }

const STATUS_LABEL = {
  draft: "筹备中",
  open: "报名中",
  filling: "正在凑人",
  full: "已满员",
  opening: "正在开局",
  running: "进行中",
  settled: "已结算",
  expired: "未成团",
  cancelled: "已取消",
} as const

type WireWord = string | null | undefined

export const campusLabel = (campus: WireWord): string => ownValue(CAMPUS_LABEL, campus ?? "") ?? "清北"

/** The accent colour of an expedition on every screen. */
export const campusTone = (campus: WireWord): string => ownValue(CAMPUS_TONE, campus ?? "") ?? MARITIME.ink

export const modeLabel = (mode: WireWord): string => ownValue(MODE_LABEL, mode ?? "") ?? "校园定向赛"

export const modeShort = (mode: WireWord): string => ownValue(MODE_SHORT, mode ?? "") ?? "定向"

/**
 * Unlike the other lookups, an unknown status is shown as it came, which keeps it distinguishable
 * on screen.
 */
export const statusLabel = (status: string): string => ownValue(STATUS_LABEL, status) ?? status

/** Nothing about the game changes any more. */
export const hasEnded = (status: WireWord): boolean =>
  status === "settled" || status === "expired" || status === "cancelled"
