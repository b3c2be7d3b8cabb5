import { ownValue } from "@/core/ownValue"
import { type GalaLookUp, galaText } from "../texts/galaText"

export type GalaFamily = "connect" | "deep" | "explore" | "drive"
export type GalaAffinity = "same" | "complement"

/** The titles of the social persona test; those of other tests have no family. */
export const GALA_FAMILY_BY_ARCHETYPE: Readonly<Record<string, GalaFamily>> = {
  织网者: "connect",
  共鸣者: "connect",
  操盘手: "connect",
  老江湖: "connect",
  解谜者: "deep",
  观星者: "deep",
  冷读者: "deep",
  隐士: "deep",
  拓荒者: "explore",
  漫游者: "explore",
  猎手: "explore",
  老船长: "explore",
  攻坚者: "drive",
  修行者: "drive",
  指挥官: "drive",
  老将: "drive",
}

/** @public No screen calls this yet. */
export const GALA_FAMILY_WORD: Record<GalaFamily, string> = {
  connect: "连接型",
  deep: "深思型",
  explore: "探索型",
  drive: "目标型",
}

const GALA_COMPLEMENT_FAMILY: Record<GalaFamily, GalaFamily> = {
  connect: "deep",
  deep: "connect",
  explore: "drive",
  drive: "explore",
}

const galaFamilyOf = (archetype = ""): GalaFamily | null =>
  ownValue(GALA_FAMILY_BY_ARCHETYPE, archetype.trim()) ?? null

/** Two different archetypes of one family have none. */
export function galaAffinity(mine = "", theirs = ""): GalaAffinity | null {
  if (!mine.trim()) return null
  if (mine.trim() === theirs.trim()) return "same"
  const family = galaFamilyOf(mine)
  return family && GALA_COMPLEMENT_FAMILY[family] === galaFamilyOf(theirs) ? "complement" : null
}

export const galaAffinityLabel = (affinity: GalaAffinity | null, t: GalaLookUp = galaText): string | null =>
  affinity && t(`gala.affinity.${affinity}`)

/** Describes the partner who complements this archetype. */
export function galaComplementNote(archetype?: string, t: GalaLookUp = galaText): string | null {
  const family = galaFamilyOf(archetype)
  return family && t(`gala.matchWith.${family}`)
}
