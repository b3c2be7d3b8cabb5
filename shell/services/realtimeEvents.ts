import type { QueryKey } from "@tanstack/react-query"
import { isRecord } from "@/core/json"

/** What an event makes out of date: a list, and the records of the conversation that it names. */
const REFRESHED_BY = new Map<string, { list?: string; ofConversation?: string }>([
  ["dm-message", { list: "dm-list", ofConversation: "dm-msgs" }],
  ["dm-retract", { list: "dm-list", ofConversation: "dm-msgs" }],
  ["dm-plan", { ofConversation: "dm-meta" }],
  ["dm-review", { ofConversation: "dm-meta" }],
  ["inbox-new", { list: "inbox" }],
  ["meetup-resp", { list: "inbox" }],
])

/** Everything that some event may refresh. */
export const REALTIME_KEYS: readonly QueryKey[] = [["inbox"], ["dm-list"], ["dm-msgs"], ["dm-meta"]]

/** The beginnings of the cache keys that an event of the member's channel makes out of date. */
export function keysRefreshedBy(event: string, data: unknown): QueryKey[] {
  const { list, ofConversation } = REFRESHED_BY.get(event) ?? {}
  const convId = isRecord(data) ? data.convId : undefined
  const keys: QueryKey[] = list ? [[list]] : []
  if (ofConversation && typeof convId === "string" && convId) keys.push([ofConversation, convId])
  return keys
}
