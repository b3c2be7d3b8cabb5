/*
 * Connects relay searches to the rest of the service: their endpoints, the member's list of
 * current actions, the export and the removal. The actions show only searches that are neither
 * paused nor expired, whereas the export and the removal cover all of the member's intents.
 */
import { type Community, deleteWhere } from "../../community"
import type { Feature } from "../../feature"
import type { OpenAction } from "../../featureHooks"
import type { Member } from "../../members/member"
import { isoTime } from "../../time"
import { intentsOf, isActive, relayIntents, sheetHrefOf } from "./intents"
import { recallEndpoints } from "./recalls"
import { receiptUrl } from "./receipts"
import { relayEndpoints } from "./relayEndpoints"

/**
 * Activity is judged at the time of the call, so a search leaves the list once `expiresAt` is
 * reached, without any write. `meta` stays undefined for a search that has no handoff.
 */
const activeSearches = (community: Community, member: Member): OpenAction[] =>
  intentsOf(community, member.id)
    .filter((intent) => isActive(community, intent))
    .map((intent) => ({
      id: `relay_search:${intent.id}`,
      family: "relay_search",
      state: "searching",
      role: "searcher",
      source: intent.source,
      itemId: intent.itemId,
      goal: intent.goal,
      title: intent.title,
      href: sheetHrefOf(intent),
      at: intent.activatedAt,
      dueAt: isoTime(intent.expiresAt),
      meta: intent.handoff && { returnUrl: receiptUrl(intent.handoff, "active") },
    }))

export const relays: Feature = {
  endpoints: [relayEndpoints, recallEndpoints],
  cookieRequests: [/^POST \/api\/context-relay$/],
  currentActions: activeSearches,
  exportMember: (community, { id }) => ({ relayIntents: intentsOf(community, id) }),
  forgetMember: (community, { id }) =>
    deleteWhere(relayIntents(community), ({ memberId }) => memberId === id),
}
