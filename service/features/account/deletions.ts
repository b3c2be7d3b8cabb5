import { randomBytes } from "node:crypto"
import type { AccountDeletionStatus } from "@/core/deletion/accountDeletion"
import { type Community, defineState, endTokens } from "../../community"
import type { FeatureHooks } from "../../featureHooks"
import { forgetAnswers } from "../../http/answerOnce"
import type { Member } from "../../members/member"
import { isoTime, WEEK_MS } from "../../time"

export const DELETION_STAGES = ["pending", "delayed", "action_required", "completed"] as const
export type DeletionStage = (typeof DELETION_STAGES)[number]

/** The status of each account deletion, by its receipt. */
export const deletions = defineState(() => new Map<string, AccountDeletionStatus>())

export const newReceipt = () =>
  `idr1.${randomBytes(16).toString("hex")}.${randomBytes(32).toString("base64url")}`

/** The status of a deletion that reaches a stage now. */
export function deletionStatus(stage: DeletionStage, now: number): AccountDeletionStatus {
  const estimatedCompletionAt = isoTime(now + WEEK_MS)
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
    completedAt: isoTime(now),
  }
}

/** Deletes the member with their tokens and their records in every feature, and returns how many records went. */
export function removeMember(
  community: Community,
  member: Member,
  features: readonly FeatureHooks[],
): number {
  let count = 1
  for (const { forgetMember } of features) count += forgetMember?.(community, member) ?? 0
  count += endTokens(community, (memberId) => memberId === member.id)
  forgetAnswers(community, member.id)
  community.lastSeenAt.delete(member.id)
  community.members.delete(member.id)
  return count
}
