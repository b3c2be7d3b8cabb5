import { NEWCOMER_UP_TO_PCT } from "@/core/progression/gates"
import type { PortraitPct, UserKind } from "@/core/queries/portraitPct"
import type { TextKey } from "@/ui/texts/locale"

type Audience = UserKind | "newMember" | "anybody"

const CHIPS: Record<Audience, readonly TextKey[]> = {
  newMember: [
    "tabs.chat.sugg_new_who_in_circle",
    "tabs.chat.sugg_new_meet_investor",
    "tabs.chat.sugg_new_taste_quiz",
    "tabs.chat.sugg_new_find_3",
    "tabs.chat.sugg_new_coffee_invite",
  ],
  anybody: [
    "tabs.chat.sugg_meet_ai_agent",
    "tabs.chat.sugg_give_objection",
    "tabs.chat.sugg_who_pretending",
    "tabs.chat.sugg_rehearse_tomorrow",
    "tabs.chat.sugg_time_capsule",
  ],
  builder: [
    "tabs.chat.sugg_builder_1",
    "tabs.chat.sugg_builder_2",
    "tabs.chat.sugg_builder_3",
    "tabs.chat.sugg_builder_4",
    "tabs.chat.sugg_builder_5",
  ],
  scout: [
    "tabs.chat.sugg_scout_1",
    "tabs.chat.sugg_scout_2",
    "tabs.chat.sugg_scout_3",
    "tabs.chat.sugg_scout_4",
    "tabs.chat.sugg_scout_5",
  ],
  mover: [
    "tabs.chat.sugg_mover_1",
    "tabs.chat.sugg_mover_2",
    "tabs.chat.sugg_mover_3",
    "tabs.chat.sugg_mover_4",
    "tabs.chat.sugg_mover_5",
  ],
  thinker: [
    "tabs.chat.sugg_thinker_1",
    "tabs.chat.sugg_thinker_2",
    "tabs.chat.sugg_thinker_3",
    "tabs.chat.sugg_thinker_4",
    "tabs.chat.sugg_thinker_5",
  ],
  curator: [
    "tabs.chat.sugg_curator_1",
    "tabs.chat.sugg_curator_2",
    "tabs.chat.sugg_curator_3",
    "tabs.chat.sugg_curator_4",
    "tabs.chat.sugg_curator_5",
  ],
  lurker: [
    "tabs.chat.sugg_lurker_1",
    "tabs.chat.sugg_lurker_2",
    "tabs.chat.sugg_lurker_3",
    "tabs.chat.sugg_lurker_4",
    "tabs.chat.sugg_lurker_5",
  ],
}

const EMPTY_LINES: Record<Audience, readonly TextKey[]> = {
  newMember: ["tabs.chat.empty_new_1", "tabs.chat.empty_new_2", "tabs.chat.empty_new_3"],
  anybody: [
    "tabs.chat.empty_1",
    "tabs.chat.empty_2",
    "tabs.chat.empty_3",
    "tabs.chat.empty_4",
    "tabs.chat.empty_5",
  ],
  builder: ["tabs.chat.empty_builder_1", "tabs.chat.empty_builder_2", "tabs.chat.empty_builder_3"],
  scout: ["tabs.chat.empty_scout_1", "tabs.chat.empty_scout_2", "tabs.chat.empty_scout_3"],
  mover: ["tabs.chat.empty_mover_1", "tabs.chat.empty_mover_2", "tabs.chat.empty_mover_3"],
  thinker: ["tabs.chat.empty_thinker_1", "tabs.chat.empty_thinker_2", "tabs.chat.empty_thinker_3"],
  curator: ["tabs.chat.empty_curator_1", "tabs.chat.empty_curator_2", "tabs.chat.empty_curator_3"],
  lurker: ["tabs.chat.empty_lurker_1", "tabs.chat.empty_lurker_2"],
}

/** Whose suggestions apply; anybody's while the profile's completeness isn't known. */
function audienceOf(portrait: PortraitPct | undefined): Audience {
  const isNew = typeof portrait?.pct === "number" && portrait.pct <= NEWCOMER_UP_TO_PCT
  return isNew ? "newMember" : (portrait?.kind ?? "anybody")
}

export const suggestionKeys = (portrait: PortraitPct | undefined) => CHIPS[audienceOf(portrait)]

export const emptyLineKeys = (portrait: PortraitPct | undefined) => EMPTY_LINES[audienceOf(portrait)]
