import { randomUUID } from "node:crypto"
import type { RelaySource } from "@/core/relaySources"
import { RELAY_CONTRACTS, type RelayGoal } from "@/features/relay/protocol/contracts"
import { type Community, defineState } from "../../community"
import { DAY_MS, isoTime } from "../../time"
import { GALA_RELAY_ITEM } from "../gala/relayItem"

/** A member's wish to meet somebody around an item. A preview leaves none. */
export type RelayIntent = {
  id: string
  memberId: string
  source: RelaySource
  itemId: string
  title: string
  goal: RelayGoal
  isPaused: boolean
  activatedAt: number
  expiresAt: number
  /** The page of the course planner that it began on. */
  handoff?: { id: string; returnUrl: string }
}

/** By id; one for each member, item and goal. */
export const relayIntents = defineState(() => new Map<string, RelayIntent>())

export const isActive = ({ clock }: Community, { isPaused, expiresAt }: RelayIntent) =>
  !isPaused && expiresAt > clock.now()

export const intentsOf = (community: Community, memberId: string) =>
  [...relayIntents(community).values()].filter((intent) => intent.memberId === memberId)

export const findIntent = (community: Community, memberId: string, itemId: string, goal: RelayGoal) =>
  intentsOf(community, memberId).find((intent) => intent.itemId === itemId && intent.goal === goal)

/** The others who are searching around an item now, the latest first, also those whom the viewer may only count. */
export const activeIntentsOfOthers = (community: Community, itemId: string, viewerId: string) =>
  [...relayIntents(community).values()]
    .filter(
      (intent) => intent.itemId === itemId && intent.memberId !== viewerId && isActive(community, intent),
    )
    .sort((one, other) => other.activatedAt - one.activatedAt)

export type Activation = Pick<
  RelayIntent,
  "memberId" | "source" | "itemId" | "title" | "goal" | "handoff"
> & {
  /** Nobody looks for company for an event that is over. */
  endsAt?: number
}

/** Publishes the intent for its source's number of days. One that was there keeps its id. */
export function activateIntent(
  community: Community,
  { endsAt = Number.POSITIVE_INFINITY, ...given }: Activation,
  activatedAt = community.clock.now(),
): RelayIntent {
  const id = findIntent(community, given.memberId, given.itemId, given.goal)?.id ?? randomUUID()
  const expiresAt = Math.min(endsAt, activatedAt + RELAY_CONTRACTS[given.source].durationDays * DAY_MS)
  const intent = { id, ...given, isPaused: false, activatedAt, expiresAt }
  relayIntents(community).set(id, intent)
  return intent
}

/** Whether an invitation may name this intent as where it comes from. */
export const isActiveIntentOf = (community: Community, memberId: string, intentId: string, itemId?: string) =>
  intentsOf(community, memberId).some(
    (intent) => intent.id === intentId && intent.itemId === itemId && isActive(community, intent),
  )

/** What the search was for that led to an invitation, if one did. */
export const searchedItemOf = (community: Community, { relayIntentId }: { relayIntentId?: string }) =>
  relayIntentId && (relayIntents(community).get(relayIntentId)?.itemId ?? relayIntentId)

export const relayRecord = (community: Community, intent: RelayIntent) => ({
  id: intent.id,
  status: isActive(community, intent) ? "active" : "paused",
  expiresAt: isoTime(intent.expiresAt),
})

/** The member's search for company at the gala, as its page is told of it. */
export function galaRelayOf(community: Community, memberId: string) {
  const intent = findIntent(community, memberId, GALA_RELAY_ITEM.itemId, "go_together")
  return intent ? { ...relayRecord(community, intent), visibleToPeers: isActive(community, intent) } : null
}

/** Opens the relay's sheet again. */
export function sheetHrefOf({ source, itemId, goal }: RelayIntent) {
  return source === "vexo"
    ? `/courses?${new URLSearchParams({ from: source, c: "relay", item: itemId, relayGoal: goal })}`
    : `/activities?${new URLSearchParams({ relaySource: source, relayItem: itemId, relayGoal: goal })}`
}
