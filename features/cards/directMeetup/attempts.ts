import * as v from "valibot"
import { readRecord } from "@/core/json"
import { MemberCardSchema } from "@/core/queries/members"
import { KEYS } from "@/core/stores/keys"
import type { OwnerUserId } from "@/core/stores/owner"
import { storage } from "@/core/stores/storage"

/** More than a kept conversation has turns. */
const MAX_KEPT = 40

const AttemptSchema = v.object({
  to: MemberCardSchema,
  message: v.string(),
  requestId: v.string(),
  /** Absent until the service or the offline queue has taken it. */
  outcome: v.optional(v.picklist(["queued", "replayed", "delivered"])),
  endedAt: v.optional(v.number()),
  /** The request of an earlier wording, which was given up in the offline queue and may be sent from there. */
  inQueue: v.optional(v.string()),
})

/** A card's last try at its invitation. It is kept on the device, so that no restart sends it a second time. */
export type InvitationAttempt = v.InferOutput<typeof AttemptSchema>

export function loadAttempt(owner: OwnerUserId, turnId: string | undefined): InvitationAttempt | undefined {
  const row = storage.getOwnedList(KEYS.directInvitations, owner).find((kept) => kept.turnId === turnId)
  return readRecord(AttemptSchema, row)
}

/** What the card below a turn has sent, or is sending. */
export const sentFrom = (
  owner: OwnerUserId,
  turnId: string | undefined,
): { toName: string; message: string }[] =>
  storage.getOwnedList(KEYS.directInvitations, owner).flatMap((kept) => {
    const isBelow = turnId && String(kept.turnId).split(" ")[0] === turnId
    const attempt = isBelow ? readRecord(AttemptSchema, kept) : undefined
    return attempt ? [{ toName: attempt.to.name, message: attempt.message }] : []
  })

export function saveAttempt(
  owner: OwnerUserId,
  turnId: string | undefined,
  attempt: InvitationAttempt,
): void {
  if (!owner || !turnId) return
  const others = storage.getOwnedList(KEYS.directInvitations, owner).filter((kept) => kept.turnId !== turnId)
  // A picture may be a whole data URL.
  const row = { ...attempt, to: { ...attempt.to, avatarUrl: "" }, turnId }
  storage.setOwnedList(KEYS.directInvitations, owner, [...others, row].slice(-MAX_KEPT))
}
