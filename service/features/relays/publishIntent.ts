import type { Community } from "../../community"
import { noticesOf, sendNotice } from "../notices/notices"
import { isInShadow } from "../safety/shadow"
import { type Activation, activateIntent, type RelayIntent, sheetHrefOf } from "./intents"
import { matchingIntents } from "./matching"

const MATCH = "context_relay_match"

/** Activates an intent, and tells those who were waiting for one like it; pausing and resuming tells nobody twice. */
export function publishIntent(community: Community, activation: Activation): RelayIntent {
  const intent = activateIntent(community, activation)
  const { memberId: actorId, itemId, goal, title } = intent
  // They would look in vain for a member in hiding.
  if (isInShadow(community, actorId)) return intent
  for (const waiting of matchingIntents(community, actorId, itemId, goal)) {
    const href = sheetHrefOf(waiting)
    const known = noticesOf(community, waiting.memberId).filter(({ kind }) => kind === MATCH)
    if (known.some((notice) => notice.actorId === actorId && notice.payload.href === href)) continue
    sendNotice(community, {
      toUserId: waiting.memberId,
      actorId,
      kind: MATCH,
      title: "你的接力有了新的人选",
      body: `「${title}」有一位同学也明确愿意。看看是谁，再决定要不要约。`,
      payload: { href },
    })
  }
  return intent
}
