/*
 * Supplies what an account deletion needs: a receipt, a status report for a given stage, and the
 * removal of the member's records. The report is made from the stage and the present time alone
 * and looks up nothing. Removal works directly on the community's maps.
 */
import { randomBytes } from "node:crypto"
import type { AccountDeletionStatus } from "@/core/deletion/accountDeletion"
import type { Community } from "./community"
import { conversationsOf } from "./conversations"
import { invitationsOf } from "./invitations"

const WEEK_MS = 7 * 86_400_000

export const DELETION_STAGES = ["pending", "delayed", "action_required", "completed"] as const
export type DeletionStage = (typeof DELETION_STAGES)[number]

/**
 * After the prefix come 32 hex digits from 16 bytes, a dot, and 43 base64url characters from 32
 * bytes. Both parts are drawn anew at each call.
 */
export const newReceipt = () =>
  `idr1.${randomBytes(16).toString("hex")}.${randomBytes(32).toString("base64url")}`

/** What the service says of a deletion that has just come this far. */
export function deletionAt(stage: DeletionStage): AccountDeletionStatus {
  const now = Date.now()
  const estimatedCompletionAt = new Date(now + WEEK_MS).toISOString()
  // The unfinished stages differ in their status only.
  if (stage !== "completed") {
    return {
      deleted: false,
      status: stage,
      localDataDeleted: true,
      identityDeletionPending: true,
      mediaDeletionPending: true,
      estimatedCompletionAt,
      completedAt: null,
    }
  }
  return {
    deleted: true,
    status: stage,
    localDataDeleted: true,
    identityDeletionPending: false,
    mediaDeletionPending: false,
    estimatedCompletionAt,
    completedAt: new Date(now).toISOString(),
  }
}

/** Takes the member and all that bears their name out of the community, and counts what went. */
export function removeMember(community: Community, memberId: string): number {
  const { members, tokens, invitations, conversations } = community
  // The map runs from token to member id, so a member's sessions are found by value, and there may
  // be several.
  const sessions = [...tokens].filter(([, id]) => id === memberId).map(([token]) => token)
  const letters = invitationsOf(invitations, memberId)
  const talks = conversationsOf(conversations, memberId)
  members.delete(memberId)
  for (const token of sessions) tokens.delete(token)
  for (const { id } of letters) invitations.delete(id)
  // A conversation is shared, so the other member loses it as well.
  for (const { id } of talks) conversations.delete(id)
  // The 1 stands for the member: two sessions, three invitations and one conversation make 7.
  return 1 + sessions.length + letters.length + talks.length
}
