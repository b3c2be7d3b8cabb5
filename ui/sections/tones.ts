import { ownValue } from "@/core/ownValue"
import { MARITIME } from "../palette"

const TONES = {
  bottle: { stamp: MARITIME.purple, timeline: MARITIME.purple },
  match: { stamp: MARITIME.brassDeep, timeline: MARITIME.vermilion },
  meet: { stamp: MARITIME.red, timeline: MARITIME.red },
  bounty: { stamp: MARITIME.ink, timeline: MARITIME.ink },
  event: { stamp: MARITIME.brassDeep, timeline: MARITIME.ink },
}

export type SectionTone = keyof typeof TONES

/** A tone's colour on a `StampRow` and on a `ToneRow`; one that isn't known is drawn as an event. */
export const toneColors = (tone = "event") => ownValue(TONES, tone) ?? TONES.event
