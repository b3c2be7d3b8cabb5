import { pickBySeed } from "@/core/hashes"
import { MARITIME, SCHOOL_TONE } from "@/ui/palette"
import { initialOf } from "@/ui/person"
import type { ExpeditionMate } from "../records/detail"

const CODE_TONES = ["#5b6b73", "#6b5b73", "#73685b", "#5b735f", "#735b5b"] as const

/** A colour that stays with a teammate's code, and tells nothing about who they are. */
const toneFromRef = (ref: string): string => pickBySeed(CODE_TONES, ref)

/** Name, school and id count only once the teammate is revealed, whatever the record holds. */
export function mateLook({ me, revealed, ref, name, school, userId }: ExpeditionMate) {
  if (me) return { color: MARITIME.success, letter: "我", caption: "你", profileId: "" }
  if (!revealed) return { color: toneFromRef(ref), letter: "●", caption: ref, profileId: "" }
  const color = school ? (SCHOOL_TONE.get(school) ?? MARITIME.ink) : toneFromRef(ref)
  return { color, letter: initialOf(name), caption: name.trim() || "同学", profileId: userId }
}
