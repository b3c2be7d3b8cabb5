import type { QueryKey } from "@tanstack/react-query"
import { isRecord } from "@/core/json"

/** What an event makes out of date: lists, and the records of the conversation that it names. */
const REFRESHED_BY = new Map<string, { lists?: string[]; ofConversation?: string }>([
  ["dm-message", { lists: ["dm-list"], ofConversation: "dm-msgs" }],
  ["dm-retract", { lists: ["dm-list"], ofConversation: "dm-msgs" }],
  ["dm-plan", { ofConversation: "dm-meta" }],
  ["dm-review", { ofConversation: "dm-meta" }],
  // A notice of a whisper leads to the card that lists them.
  ["inbox-new", { lists: ["inbox", "secretary", "whispers"] }],
  ["meetup-resp", { lists: ["inbox"] }],
  ["probe-connected", { lists: ["probe-same-side"] }],
])

/** All that a conversation's page shows, and its line in the list of talks. */
export const keysOfConversation = (id: string): QueryKey[] => [["dm-list"], ["dm-msgs", id], ["dm-meta", id]]

/** Everything that some event may refresh. */
export const REALTIME_KEYS: readonly QueryKey[] = [
  ["inbox"],
  ["secretary"],
  ["whispers"],
  ["dm-list"],
  ["dm-msgs"],
  ["dm-meta"],
  ["probe-same-side"],
]

/** The beginnings of the cache keys that an event of the member's channel makes out of date. */
export function keysRefreshedBy(event: string, data: unknown): QueryKey[] {
  const { lists = [], ofConversation } = REFRESHED_BY.get(event) ?? {}
  const convId = isRecord(data) ? data.convId : undefined
  const keys: QueryKey[] = lists.map((list) => [list])
  if (ofConversation && typeof convId === "string" && convId) keys.push([ofConversation, convId])
  return keys
}
