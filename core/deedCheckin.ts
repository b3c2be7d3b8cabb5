import * as v from "valibot"
import { chinesePastDayOf } from "./localTime"
import { looseText, optionalText, orUndefined } from "./queries/recordFields"

const ON_CARD = 2

export const DEED_NOTE_LIMIT = 280

export const DEED_VISIBILITIES = ["private", "anon", "named"] as const
export type DeedVisibility = (typeof DEED_VISIBILITIES)[number]

export const DeedCheckinSchema = v.object({
  deedId: v.string(),
  title: looseText,
  school: looseText,
  category: looseText,
  completedAt: looseText,
  note: looseText,
  /** Early records have only `showOnCard`: `deedCheckinVisibility` reads both. */
  visibility: optionalText,
  showOnCard: orUndefined(v.boolean()),
})

/** The member's own receipt for a deed; there is one at most for each. */
export type DeedCheckin = v.InferOutput<typeof DeedCheckinSchema>

export const deedCheckinVisibility = ({
  visibility,
  showOnCard,
}: Pick<DeedCheckin, "visibility" | "showOnCard">): DeedVisibility =>
  DEED_VISIBILITIES.find((known) => known === visibility) ?? (showOnCard ? "named" : "private")

export const deedCheckinsForCard = (checkins: readonly DeedCheckin[] = [], limit = ON_CARD): DeedCheckin[] =>
  checkins.filter((checkin) => deedCheckinVisibility(checkin) === "named").slice(0, limit)

/** "4月3日" in the device's time zone; empty for what is no time. */
export const deedCheckinDateLabel = chinesePastDayOf

const timeOf = ({ completedAt }: DeedCheckin) => Date.parse(completedAt) || 0

/** The list with this check-in in place of the deed's former one, and ahead of any that is as old. */
export const upsertDeedCheckin = (
  checkins: readonly DeedCheckin[] | undefined,
  checkin: DeedCheckin,
): DeedCheckin[] =>
  [checkin, ...(checkins ?? []).filter(({ deedId }) => deedId !== checkin.deedId)].sort(
    (one, other) => timeOf(other) - timeOf(one),
  )
