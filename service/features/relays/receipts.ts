import { createHash } from "node:crypto"
import { RELAY_CONTRACTS } from "@/features/relay/protocol/contracts"
import type { Community } from "../../community"
import { intentsOf, type RelayIntent, relayIntents } from "./intents"

/** Tells the course planner what became of its hand-off. A real service signs it; here it has a checksum. */
export function receiptToken(handoffId: string | undefined, state: string): string {
  const payload = Buffer.from(JSON.stringify({ handoff: handoffId, state })).toString("base64url")
  return `mr1.${payload}.${createHash("sha256").update(payload).digest("base64url")}`
}

/** The app reads a bare path as one of the planner's. */
export function receiptUrl(handoff: RelayIntent["handoff"], state: string): string {
  const address = handoff?.returnUrl ?? RELAY_CONTRACTS.vexo.sourcePath
  return `${address}#relayReceipt=${receiptToken(handoff?.id, state)}`
}

/** For a thread that a course relay began. Each member goes back to their own page, which may hold their timetable. */
export function threadReturnUrl(community: Community, relayIntentId: string | undefined, viewerId: string) {
  const relay = relayIntents(community).get(relayIntentId ?? "")
  if (relay?.source !== "vexo") return undefined
  const own = [relay, ...intentsOf(community, viewerId)].find(
    ({ memberId, itemId }) => memberId === viewerId && itemId === relay.itemId,
  )
  return receiptUrl(own?.handoff, "accepted")
}
