/*
 * Chooses which first questions and which captain's lines suit a member. Both exported functions
 * turn the portrait into an audience through `audienceOf` and look that up in their own table, so
 * that chips and line address the same audience. The tables hold text keys, which the components
 * translate when they render.
 */
import type { IntentKind } from "@/core/chat/intentKinds"
import { NEWCOMER_UP_TO_PCT } from "@/core/progression/gates"
import type { PortraitPct, UserKind } from "@/core/queries/portraitPct"
import type { TextKey } from "@/ui/texts/locale"

/**
 * Because both tables are records over this type, a kind added to `UserKind` doesn't compile until
 * it has questions and lines of its own.
 */
type Audience = UserKind | "newMember" | "anybody"

/** `card` is the one that the question promises; most are answered in words or with people, which is "match". */
type FirstQuestion = { key: TextKey; card: IntentKind }

/**
 * The strip shows a list in the order given here and uses `key` as the React key, so a key may
 * stand just once within a list.
 */
const FIRST_QUESTIONS: Record<Audience, readonly FirstQuestion[]> = {
  newMember: [
    { key: "tabs.chat.sugg_new_who_in_circle", card: "match" },
    { key: "tabs.chat.sugg_new_meet_investor", card: "match" },
    { key: "tabs.chat.sugg_new_taste_quiz", card: "pop_quiz" },
    { key: "tabs.chat.sugg_new_find_3", card: "match" },
    { key: "tabs.chat.sugg_new_coffee_invite", card: "match" },
  ],
  anybody: [
    { key: "tabs.chat.sugg_meet_ai_agent", card: "match" },
    { key: "tabs.chat.sugg_give_objection", card: "disagree" },
    { key: "tabs.chat.sugg_who_pretending", card: "fake_asleep" },
    { key: "tabs.chat.sugg_rehearse_tomorrow", card: "rehearsal" },
    { key: "tabs.chat.sugg_time_capsule", card: "time_capsule" },
  ],
  builder: [
    { key: "tabs.chat.sugg_builder_1", card: "rehearsal" },
    { key: "tabs.chat.sugg_builder_2", card: "memo" },
    { key: "tabs.chat.sugg_builder_3", card: "match" },
    { key: "tabs.chat.sugg_builder_4", card: "match" },
    { key: "tabs.chat.sugg_builder_5", card: "opener" },
  ],
  scout: [
    { key: "tabs.chat.sugg_scout_1", card: "briefing" },
    { key: "tabs.chat.sugg_scout_2", card: "match" },
    { key: "tabs.chat.sugg_scout_3", card: "match" },
    { key: "tabs.chat.sugg_scout_4", card: "match" },
    { key: "tabs.chat.sugg_scout_5", card: "events_related" },
  ],
  mover: [
    { key: "tabs.chat.sugg_mover_1", card: "match" },
    { key: "tabs.chat.sugg_mover_2", card: "match" },
    { key: "tabs.chat.sugg_mover_3", card: "opener" },
    { key: "tabs.chat.sugg_mover_4", card: "rehearsal" },
    { key: "tabs.chat.sugg_mover_5", card: "match" },
  ],
  thinker: [
    { key: "tabs.chat.sugg_thinker_1", card: "disagree" },
    { key: "tabs.chat.sugg_thinker_2", card: "pop_quiz" },
    { key: "tabs.chat.sugg_thinker_3", card: "match" },
    { key: "tabs.chat.sugg_thinker_4", card: "idea" },
    { key: "tabs.chat.sugg_thinker_5", card: "match" },
  ],
  curator: [
    { key: "tabs.chat.sugg_curator_1", card: "meetup" },
    { key: "tabs.chat.sugg_curator_2", card: "match" },
    { key: "tabs.chat.sugg_curator_3", card: "meetup" },
    { key: "tabs.chat.sugg_curator_4", card: "match" },
    { key: "tabs.chat.sugg_curator_5", card: "match" },
  ],
  lurker: [
    { key: "tabs.chat.sugg_lurker_1", card: "match" },
    { key: "tabs.chat.sugg_lurker_2", card: "pop_quiz" },
    { key: "tabs.chat.sugg_lurker_3", card: "match" },
    { key: "tabs.chat.sugg_lurker_4", card: "match" },
    { key: "tabs.chat.sugg_lurker_5", card: "match" },
  ],
}

/**
 * Lists may differ in length, because `EmptyConversation` scales its draw by the length: 0.7 takes
 * index 1 of the lurker's two lines and index 3 of anybody's five.
 */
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
  // Being new goes before the kind, and the limit itself still counts as new: a builder at exactly
  // `NEWCOMER_UP_TO_PCT` gets the newcomer's list, and the builder's from just above it. The type
  // check lets 0 count as a known value. Without a number the kind decides if there is one, and
  // otherwise the list is anybody's.
  const isNew = typeof portrait?.pct === "number" && portrait.pct <= NEWCOMER_UP_TO_PCT
  return isNew ? "newMember" : (portrait?.kind ?? "anybody")
}

/**
 * Returns the table's own array, not a copy. It is readonly, so callers have to copy it before
 * sorting or changing it.
 */
export const firstQuestions = (portrait: PortraitPct | undefined) => FIRST_QUESTIONS[audienceOf(portrait)]

/**
 * No list is empty, so an index below the length finds a key.
 */
export const emptyLineKeys = (portrait: PortraitPct | undefined) => EMPTY_LINES[audienceOf(portrait)]
