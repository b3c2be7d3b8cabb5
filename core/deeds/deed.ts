import type { SchoolCode } from "../campuses"

export type DeedSchool = SchoolCode | "BOTH"
/** Alone, with one companion, or a group that begins with one co-initiator. */
export type DeedCrew = 1 | 2 | 6
export type DeedCategory = "season" | "ritual" | "cross" | "daily" | "sport" | "nearby"
export type DeedAudience = "undergrad" | "grad" | "mba" | "alumni" | "visitor"
export type DeedMode = "solo" | "companion" | "either"
export type DeedRadius = "campus" | "campus_edge" | "city_half_day"

export const NO_FIXED_COST = "无固定费用"

/** The source of every deed that no official page stands behind. */
export const COMMUNITY_SOURCE = "SilTPath 共创提案"

/** What a member needs to know to decide on a deed and begin it. */
export type DeedDecision = {
  mode: DeedMode
  radius: DeedRadius
  time: string
  cost: string
  firstStep: string
  /** The caution on safety, access or consent. */
  notice: string
}

export type DeedSceneReference = { label: string; source: string; sourceUrl: string }

/** One small thing to do on or around the campuses. Its texts are Chinese only. */
export type Deed = {
  /** Check-ins, commitments and shared links hold it, so it never changes. */
  id: string
  title: string
  /** Whose members it is for. */
  school: DeedSchool
  crew: DeedCrew
  category: DeedCategory
  blurb: string
  /** The invitation with which the shout composer opens. */
  shoutSeed: string
  /** When it can or should be done. */
  window?: string
  spotRef?: string
  audience?: readonly DeedAudience[]
  source: string
  sourceUrl?: string
  /** Whether it rests on the official page in `sourceUrl`. */
  verified: boolean
  decision?: DeedDecision
  sceneReferences?: readonly DeedSceneReference[]
}
