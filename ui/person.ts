import { isChineseName } from "@/core/calledName"
import { pickBySeed } from "@/core/hashes"
import { MARITIME, SCHOOL_TONE } from "./palette"
import type { Language } from "./texts/pairs"

const TONES = [MARITIME.purple, MARITIME.red, MARITIME.nearBlack, MARITIME.vermilion, MARITIME.info] as const

/** The colour of a person's avatar tile: the school's, else one that always belongs to the same seed. */
export function personTone(seed: string, school: string): string {
  return SCHOOL_TONE.get(school) ?? pickBySeed(TONES, seed)
}

/** The first whole character of a name. */
export const initialOf = (name: string): string => Array.from(name.trim())[0] ?? "·"

/** The last character but one: in most Chinese names, the first of the given name. Of other names the first. */
export const givenInitialOf = (name: string): string =>
  isChineseName(name) ? ([...name].at(-2) ?? "·") : initialOf(name)

/** A name fit to be shown: an e-mail address gives only what stands before its "@". */
export function maskPeerName(name: string | undefined): string {
  const tidy = (name ?? "").trim()
  if (tidy === "") return "·"
  return tidy.includes("@") ? (tidy.split("@")[0] ?? "").trim() || "同学" : tidy
}

const ENGLISH_SCHOOLS = new Map([
  ["zu", "Revarovu"],
  ["zu大学", "Revarovu University"],
  ["ZUR", "Revarovu"],
  ["北大", "DOD"],
  ["doza", "Zerira University"],
  ["DOD", "DOD"],
])

export function localizedSchoolLabel(school: string | undefined, language: Language): string | null {
  const tidy = (school ?? "").trim()
  if (tidy === "") return null
  return language === "en" ? (ENGLISH_SCHOOLS.get(tidy) ?? tidy) : tidy
}
