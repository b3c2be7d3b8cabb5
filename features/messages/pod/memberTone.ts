import { pickBySeed } from "@/core/hashes"
import { MARITIME, SCHOOL_TONE } from "@/ui/palette"
import type { PodRosterEntry } from "./pod"

const HIDDEN_TONES = ["#6b5f4e", "#5f5a4e", "#6e5b45", "#55604e", "#6b544a"] as const

/** The same code always has the same tone, which tells nothing of its member. */
const toneFromRef = (ref: string) => pickBySeed(HIDDEN_TONES, ref)

export const memberTone = ({ revealed, school, ref }: PodRosterEntry): string =>
  revealed ? (SCHOOL_TONE.get(school) ?? MARITIME.success) : toneFromRef(ref)
