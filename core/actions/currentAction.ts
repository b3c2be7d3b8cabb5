export const CURRENT_ACTION_FAMILIES = [
  "relay_case",
  "relay_search",
  "expedition",
  "deed_shout",
  "deed_commitment",
  "activity_commitment",
  "event_followup",
] as const

export const CURRENT_ACTION_ROLES = [
  "requester",
  "target",
  "searcher",
  "host",
  "participant",
  "author",
  "claimer",
  "self",
] as const

/** The most urgent first: their order is their priority. */
export const CURRENT_ACTION_STATES = [
  "needs_response",
  "needs_plan_confirmation",
  "needs_outcome",
  "needs_followup",
  "shout_claimed",
  "in_progress",
  "opening",
  "scheduled",
  "needs_plan",
  "waiting_plan_confirmation",
  "waiting_response",
  "waiting_outcome",
  "forming",
  "shout_open",
  "searching",
  "want_to_try",
  "unknown",
] as const

/** How many of the served actions are read. */
export const CURRENT_ACTIONS_LIMIT = 20

export type CurrentActionFamily = (typeof CURRENT_ACTION_FAMILIES)[number] | "unknown"
export type CurrentActionState = (typeof CURRENT_ACTION_STATES)[number]

/** Something that the member began or was drawn into, and that is still open. */
export type CurrentAction = {
  id: string
  family: CurrentActionFamily
  state: CurrentActionState
  title: string
  source: string
  itemId: string | null
  goal: string | null
  role: (typeof CURRENT_ACTION_ROLES)[number]
  /** Where it goes on: always a page of the app. */
  href: string
  occurredAt: string
  dueAt: string | null
  meta: { shoutStatus?: string; chainId?: string; followupKind?: string; returnUrl?: string }
}

type Ordered = Pick<CurrentAction, "id" | "state" | "occurredAt"> & { dueAt?: string | null }

const priorityOf = ({ state }: Ordered) => CURRENT_ACTION_STATES.indexOf(state)
const dueTimeOf = ({ dueAt }: Ordered) => Date.parse(dueAt ?? "") || Number.MAX_SAFE_INTEGER

/** Sorts the list in place: by urgency, then the earlier due, then the more recent. */
export const sortCurrentActions = <Action extends Ordered>(actions: Action[]): Action[] =>
  actions.sort(
    (one, other) =>
      priorityOf(one) - priorityOf(other) ||
      dueTimeOf(one) - dueTimeOf(other) ||
      Date.parse(other.occurredAt) - Date.parse(one.occurredAt) ||
      Number(one.id > other.id) - Number(one.id < other.id),
  )

const PLATFORMS_WITH_ACTIVITIES = ["web", "ios", "android"]

export const currentActionsVisibleOnPlatform = (actions: CurrentAction[], platform: string) =>
  PLATFORMS_WITH_ACTIVITIES.includes(platform)
    ? actions
    : actions.filter(({ family }) => family !== "activity_commitment")
