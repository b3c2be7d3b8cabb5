/*
 * Gives a school's colour by its key, and near black for a key without an entry.
 */
import { MARITIME } from "@/ui/palette"

const SCHOOL_TONES = new Map([
  ["zur", "#5b2a86"],
  ["dod", "#94070a"],
])

export const scheduleSchoolTone = (schoolKey: string): string =>
  SCHOOL_TONES.get(schoolKey) ?? MARITIME.nearBlack
