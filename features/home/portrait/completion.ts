/*
 * Takes the completeness of a profile apart into points for fields and points for tests, and
 * derives from that what to do next. The result of the first function is the input of the second,
 * which cuts it down to a few steps. The milestone hints stand apart and need only a percentage
 * and a kind. Nothing here reads or changes any state.
 */
import type { ProfileView } from "@/core/queries/ownProfile"
import type { UserKind } from "@/core/queries/portraitPct"
import type { Href } from "@/ui/navigation"
import type { TextKey, TextValues } from "@/ui/texts/locale"

/**
 * Five fields at 14 make 70, and the 30 for the tests bring the whole to 100; a sixth field would
 * break that sum.
 */
export const FIELD_POINTS = 14
const DIMS_POINTS = 30
const COUNTED_DIMS = 8
/**
 * Compared with the trimmed bio: 7 characters are missing, 8 will do.
 */
const SHORTEST_BIO = 8
const MOST_TODOS = 2

export type Todo = { label: TextKey; values?: TextValues; goto: Href }

type Card = Pick<ProfileView, "company" | "role" | "bio" | "city" | "tags">

const BASICS = "/card-edit?section=basics"

/** The service fills an empty bio with a sentence that begins like this. */
const isBioMissing = (bio: string) => bio.length < SHORTEST_BIO || bio.startsWith("还没填")

/**
 * The order matters, since the steps are cut after the first two: a card that lacks everything
 * asks for company and role. Text made only of blanks counts as missing.
 */
const FIELDS: ReadonlyArray<Todo & { isMissing: (card: Card) => boolean }> = [
  { label: "tabs.chat.todo_company", goto: BASICS, isMissing: ({ company }) => !company.trim() },
  { label: "tabs.chat.todo_role", goto: BASICS, isMissing: ({ role }) => !role.trim() },
  { label: "tabs.chat.todo_write_bio", goto: "/bio-edit", isMissing: ({ bio }) => isBioMissing(bio.trim()) },
  { label: "tabs.chat.todo_city", goto: BASICS, isMissing: ({ city }) => !city.trim() },
  {
    label: "tabs.chat.todo_tags",
    values: { count: 0 },
    goto: "/card-edit?section=tags",
    // One tag is enough for the full points. The count in the label can be a fixed 0, because the
    // entry shows only when there are no tags.
    isMissing: ({ tags }) => tags.length === 0,
  },
]

export type Completion = {
  missingFields: readonly Todo[]
  /**
   * The number as given, which may exceed the eight that count.
   */
  dimsDone: number
  dimsTodo: number
  fieldsScore: number
  dimsScore: number
}

/** What the completeness is made of: five fields of the card, and up to eight persona tests. */
export function completionOf(card: Card, dimsDone: number): Completion {
  const missingFields = FIELDS.filter(({ isMissing }) => isMissing(card))
  // Keeps extra tests from overshooting: 9 done count as 8, which leaves 0 to do and a score of
  // 30, not 34.
  const counted = Math.min(dimsDone, COUNTED_DIMS)
  // With three fields filled and two tests done, this gives 42 and 7.5 rounded to 8.
  return {
    missingFields,
    dimsDone,
    dimsTodo: COUNTED_DIMS - counted,
    fieldsScore: (FIELDS.length - missingFields.length) * FIELD_POINTS,
    dimsScore: Math.round((counted / COUNTED_DIMS) * DIMS_POINTS),
  }
}

/** The next steps; a field is worth more than a test, so the fields come first. */
export function todosOf({ missingFields, dimsDone, dimsTodo }: Completion): Todo[] {
  const tests: Todo = {
    label: "tabs.chat.todo_dims",
    values: { done: dimsDone },
    goto: "/(auth)/profile-burst",
  }
  // The tests take a place only while some are left and fewer than two fields are missing.
  return [...missingFields, ...(dimsTodo > 0 ? [tests] : [])].slice(0, MOST_TODOS)
}

type Milestones = ReadonlyArray<readonly [below: number, hint: TextKey]>

/**
 * Each list must rise by its bounds, because the first bound above the percentage wins.
 */
const MILESTONES: Record<UserKind | "anybody", Milestones> = {
  lurker: [],
  mover: [
    [20, "tabs.chat.milestone_mover_20"],
    [40, "tabs.chat.milestone_mover_40"],
  ],
  scout: [
    [40, "tabs.chat.milestone_scout_40"],
    [50, "tabs.chat.milestone_scout_50"],
  ],
  builder: [
    [40, "tabs.chat.milestone_builder_40"],
    [60, "tabs.chat.milestone_builder_60"],
  ],
  thinker: [
    [40, "tabs.chat.milestone_thinker_40"],
    [60, "tabs.chat.milestone_thinker_60"],
  ],
  curator: [
    [40, "tabs.chat.milestone_curator_40"],
    [80, "tabs.chat.milestone_curator_80"],
  ],
  anybody: [
    [40, "tabs.chat.milestone_default_40"],
    [60, "tabs.chat.milestone_default_60"],
    [80, "tabs.chat.milestone_default_80"],
  ],
}

/**
 * A mover at 19 gets the hint for 20, at 20 the one for 40, and at 40 none. Lurkers have an empty
 * list and so never get one.
 */
export const getMilestoneKey = (pct: number, kind: UserKind | null): TextKey | undefined =>
  MILESTONES[kind ?? "anybody"].find(([below]) => pct < below)?.[1]
